import type { Table } from '../types';

/** The language ids with which the server refuses. */
export const MELEE_HINTS = {
  noGuild: 101205,
  notRunning: 101208,
  duringDonation: 101209,
  notLinked: 101210,
  notIdle: 1479,
  isThere: 1480,
  notATarget: 1481,
  strikeCools: 1462,
  noTarget: 1463,
  cannotTakeOrder: 1464,
  duringStrike: 101220,
  duringCentre: 101221,
  duringDonationFight: 101222,
  busy: 101567,
  wounded: 101568,
  twin: 101238,
};

/** Those that no panel's texts have. */
export const meleeHintTexts: Table = {
  101205: '加入軍團後才能參加亂戰',
  101208: '亂戰尚未開始',
  101209: '捐糧期間不能行軍',
  101210: '只能前往與己方城池相連的城池',
  1479: '只有空閒的武將才能行軍',
  1480: '該武將已在此城',
  1462: '突襲尚在冷卻',
  1463: '附近沒有可以突襲的城池',
  1464: '城中沒有可以執行此命令的武將',
  101220: '突襲活動期間不能下令突襲',
  101221: '中原活動期間不能下令突襲',
  101222: '捐糧活動期間不能下令突襲',
};
