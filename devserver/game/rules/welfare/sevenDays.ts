/*
 * Counts the days on which a player turns up and hands out one award for each day reached. Login
 * and midnight both lead to `countAndPush`, which moves the count on before it sends the panel.
 * Claims are checked against that count, so it must be up to date first.
 */
import { C_SEVEN_LOGIN_AWARD, M_SEVEN_LOGIN_AWARD, M_SEVEN_LOGIN_PANEL } from '#protocol';
import { LOGIN_DAYS } from '../../../content/welfare/tasks/tables';
import { on, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { claimOnce } from './goals';

/** `today` counts the days on which the player has been here, from 1. */
const logins = slice(({ isRich, clock }) => ({
  today: isRich ? 3 : 1,
  lastDate: clock.startOfDay,
  claimed: new Set(isRich ? [1] : []),
}));

/**
 * Today is included: with seven awards, day 1 leaves 7, day 7 leaves 1, and from day 8 on it is 0,
 * which also ends the claiming.
 */
const daysLeft = (player: Player) => Math.max(0, LOGIN_DAYS.length - logins(player).today + 1);

function countAndPush(player: Player): void {
  const state = logins(player);
  // A second login on the same day adds nothing, and an absence of many days adds one.
  if (player.clock.startOfDay > state.lastDate) state.today++;
  state.lastDate = player.clock.startOfDay;
  const sevenLoginData = LOGIN_DAYS.map((award, index) => ({ day: index + 1, awardList: awardList(award) }));
  player.send(M_SEVEN_LOGIN_PANEL.of({ sevenLoginData, awardDay: [...state.claimed], day: daysLeft(player) }));
}

export const sevenDayRules: Rules = {
  name: 'sevenDays',
  login: countAndPush,
  midnight: countAndPush,
  requests: [
    on(C_SEVEN_LOGIN_AWARD, (player, { day: { value: day } }) => {
      const { today, claimed } = logins(player);
      const earned = day <= today && daysLeft(player) > 0 ? LOGIN_DAYS[day - 1] : undefined;
      if (claimOnce(player, claimed, day, earned)) player.send(M_SEVEN_LOGIN_AWARD.of({ day }));
    }),
  ],
};
