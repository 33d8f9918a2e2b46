/*
 * Lets a player trade a listed cost for a general, up to a limit per template. The counts are sent
 * at login, at midnight and after a successful trade. A request is answered with 1 or 0 either
 * way.
 */
import { C_GENERAL_EXCHANGE, M_GENERAL_EXCHANGE, M_GENERAL_EXCHANGE_INFO } from '#protocol';
import { ACCOUNT_HINTS, exchangeRows } from '../../../content/generals/accountTables';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { charge, giveGenerals, hasRoomForGenerals } from './roster';

/** How often each template has been taken. */
const taken = slice(() => new Map<number, number>());

function pushInfo(player: Player): void {
  player.send(M_GENERAL_EXCHANGE_INFO.of({ exchangeList: [...taken(player)].map(([tid, times]) => ({ tid, times })) }));
}

function exchange(player: Player, tid: number): boolean {
  const offer = exchangeRows[tid];
  const times = taken(player).get(tid) ?? 0;
  // Tested before the charge, so a full roster costs nothing.
  if (!hasRoomForGenerals(player, 1)) return false;
  // A template that is not on offer gets the same hint as one used up. With a limit of 3, a count
  // of 2 still passes and 3 does not.
  const refusal = offer && times < offer.limit ? charge(player, ...offer.cost) : ACCOUNT_HINTS.exchangeUsedUp;
  if (refusal) {
    player.hint(refusal);
    return false;
  }
  giveGenerals(player, [tid]);
  taken(player).set(tid, times + 1);
  return true;
}

export const exchangeRules: Rules = {
  name: 'general exchange',
  login: pushInfo,
  midnight: pushInfo,
  requests: [
    on(C_GENERAL_EXCHANGE, (player, { generalTid }) => {
      const isDone = exchange(player, generalTid);
      player.send(M_GENERAL_EXCHANGE.of({ generalTid, result: Number(isDone) }));
      if (isDone) pushInfo(player);
    }),
  ],
};
