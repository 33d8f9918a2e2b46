import {
  C_DO_ZHAOXIANG_GENERAL,
  C_ZHAOXIANG_GENERAL_LIST,
  M_DO_ZHAOXIANG_GENERAL,
  M_ZHAOXIANG_GENERAL_LIST,
  SurrenderChoice,
} from '#protocol';
import { on, slice } from '../../feature';
import type { Player } from '../../Player';
import { giveGenerals } from '../generals/roster';

const RECRUIT_CHANCE = 0.6;
/** The rich sample holds these at first, so that the surrender screen has someone to show when it asks. */
const FIRST_CAPTIVES = [1002, 1003, 1004, 1005, 1006];

/** By template id, which is also a captive's id. One who has refused to serve is not asked again. */
const captives = slice(
  ({ isRich }) => new Map((isRich ? FIRST_CAPTIVES : []).map((tid) => [tid, { hasRefused: false }])),
);

function pushCaptives(player: Player): void {
  const tids = [...captives(player).keys()];
  player.send(M_ZHAOXIANG_GENERAL_LIST.of({ generalId: tids, generalTid: tids }));
}

/** They take the place of those whose fate was left open. */
export function capture(player: Player, tids: readonly number[]): void {
  captives(player).clear();
  for (const tid of tids) captives(player).set(tid, { hasRefused: false });
  pushCaptives(player);
}

/** Whether it is done. */
function decide(player: Player, tid: number, choice: number): boolean {
  const captive = captives(player).get(tid);
  if (!captive) return false;
  if (choice !== SurrenderChoice.RECRUIT) return choice === SurrenderChoice.RELEASE || choice === SurrenderChoice.KILL;
  captive.hasRefused ||= player.random.next() >= RECRUIT_CHANCE;
  return !captive.hasRefused && giveGenerals(player, [tid]).length > 0;
}

export const captiveRequests = [
  on(C_ZHAOXIANG_GENERAL_LIST, pushCaptives),
  on(C_DO_ZHAOXIANG_GENERAL, (player, { generalId, optType }) => {
    const isDone = decide(player, generalId, optType.value);
    if (isDone) captives(player).delete(generalId);
    player.send(M_DO_ZHAOXIANG_GENERAL.of({ generalId, optType, result: Number(isDone) }));
  }),
];
