/*
 * Gives the dungeon's screens their words by key: `word` looks up texts by number, while `ownWord`
 * has its texts written out beside their numbers.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  cancel: 104,
  none: 446,
  rank: 515,
  name: 516,
  myRank: 527,
  doorsClosed: 1229,
  floorFrame: 1231,
  unknownDoor: 1232,
  rankAwardTab: 1233,
  doorsTab: 1234,
  award: 1235,
  floor: 1243,
  rightDoor: 1244,
  ranking: 1245,
  time: 1246,
  onFloor: 1247,
  throughDoor: 1248,
  passTime: 1249,
});

/**
 * The argument takes the place of `{0}`: `ownWord('runTime', '00:01:35')` reads 本次用時：00:01:35.
 */
export const { texts, word: ownWord } = ownTexts({
  floorAward: [4110, '首次通過獎勵'],
  runTime: [4111, '本次用時：{0}'],
  notStarted: [4112, '尚未入陣'],
  mazePassed: [4113, '八卦陣已破'],
  resetsLeft: [4114, '重置次數：{0}'],
  reset: [4115, '重置'],
  askReset: [4116, '重置後將回到第一層並重新計時，確定重置嗎？'],
  noResets: [4117, '今日重置次數已用完'],
  resetDone: [4118, '八卦陣已重置'],
  chooseDoor: [4119, '八門之中，只有一門通往上層'],
  leaveDoor: [4120, '破陣失利，點擊亮著的門重新選擇'],
});
