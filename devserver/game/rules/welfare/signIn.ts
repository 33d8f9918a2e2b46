/*
 * Runs a sign-in calendar: one step a day, a second helping of the same day's award for a high
 * enough VIP level, and chests for the number of sign-ins. Requests change the state and
 * `pushInfo` shows it to the client. The same function starts a new period, so it has to run at
 * login and midnight before the next sign-in.
 */
import {
  C_WELFARE_SIGN,
  C_WELFARE_SIGN_AWARD,
  M_WELFARE_SIGN,
  M_WELFARE_SIGN_AWARD,
  M_WELFARE_SIGN_INFO,
} from '#protocol';
import { signInAwardRows, signInRows } from '../../../content/welfare/awards/tables';
import { AWARD_HINTS } from '../../../content/welfare/awards/texts';
import { countDeed } from '../../deeds';
import { on, type Rules, slice } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { claimOnce } from './goals';
import { vipLevelOf } from './vip';

const DAYS = Object.keys(signInRows).length;
/** The first chest waits, and the next day has a double. */
const RICH_DAYS = 5;

const signIns = slice(({ isRich }) => ({
  times: isRich ? RICH_DAYS : 0,
  claimedTiers: new Set<number>(),
  /** The starts of the days of the last sign-in and of the last double. */
  signedOn: 0,
  doubledOn: 0,
  toldDouble: false,
}));

/**
 * The initial 0 matches no current day, so a new player may sign at once.
 */
const maySign = (player: Player) => signIns(player).signedOn !== player.clock.startOfDay;

function mayDouble(player: Player): boolean {
  const { times, doubledOn } = signIns(player);
  // The double belongs to a day already signed. That also means `times` is at least 1 here, so the
  // row below exists.
  if (maySign(player) || doubledOn === player.clock.startOfDay) return false;
  const { vip } = signInRows[times];
  return vip > 0 && vipLevelOf(player) >= vip;
}

function pushInfo(player: Player): void {
  const state = signIns(player);
  // A new period begins on the day after the last one's end.
  if (state.times === DAYS && maySign(player)) Object.assign(state, { times: 0, claimedTiers: new Set() });
  // Remembering what was told lets `update` push again only when the answer has changed.
  state.toldDouble = mayDouble(player);
  const flags = { isSign: Number(maySign(player)), isDouble: Number(state.toldDouble) };
  player.send(M_WELFARE_SIGN_INFO.of({ signTimes: state.times, ...flags, hasSignAward: [...state.claimedTiers] }));
}

function sign(player: Player): void {
  const state = signIns(player);
  // On the day the last step is signed, `times` stays at `DAYS`; the reset waits for the next
  // day's push.
  const isNextDay = maySign(player) && state.times < DAYS;
  if (!isNextDay && !mayDouble(player)) {
    player.hint(AWARD_HINTS.signedToday);
    return;
  }
  // With 5 sign-ins behind, the next one gives row 6. A double later that day adds 0 and gives row
  // 6 again.
  const times = state.times + Number(isNextDay);
  // If the award cannot be given, nothing is recorded and the player can try again.
  if (!give(player, [signInRows[times]])) return;
  state.times = times;
  state[isNextDay ? 'signedOn' : 'doubledOn'] = player.clock.startOfDay;
  if (isNextDay) countDeed(player, 'signIn');
  player.send(M_WELFARE_SIGN.of({ signTimes: times }));
  pushInfo(player);
}

function claimTier(player: Player, times: number): void {
  const state = signIns(player);
  // A chest is keyed by the sign-ins it needs. Too few of them, or a number without a row, leaves
  // nothing earned.
  const earned = times <= state.times ? signInAwardRows[times]?.award : undefined;
  if (claimOnce(player, state.claimedTiers, times, earned))
    player.send(M_WELFARE_SIGN_AWARD.of({ signAwardTimes: times }));
}

export const signInRules: Rules = {
  name: 'signIn',
  login: pushInfo,
  midnight: pushInfo,
  // A higher VIP level may bring today's double.
  update: (player) => mayDouble(player) !== signIns(player).toldDouble && pushInfo(player),
  requests: [
    on(C_WELFARE_SIGN, sign),
    on(C_WELFARE_SIGN_AWARD, (player, { signAwardTimes }) => claimTier(player, signAwardTimes.value)),
  ],
};
