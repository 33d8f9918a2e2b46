import * as wire from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { itemRows } from '../../../content/items';
import { generalPubs, subGeneralPubs } from '../../../content/recruit/pubTables';
import { MAX_SUB_GENERALS, SUB_REFUSAL } from '../../../content/subgenerals';
import type { Player } from '../../Player';
import { generalsOf, giveGenerals } from '../generals/roster';
import { giveSubGenerals, subGeneralsOf } from '../subgenerals/roster';

/** The general or sub-general behind a card; nothing for any other item. */
export function recruitOf(itemTid: number): number | undefined {
  const { type, effectList } = itemRows[itemTid];
  return type === wire.PropsType.MASTER_CARD || type === wire.PropsType.SUB_MASTER_CARD ? effectList[0] : undefined;
}

export const GENERALS = {
  name: 'pubs',
  content: generalPubs,
  /** Free places in the roster, and the refusal when they are too few. */
  room: (player: Player) => LIMITS.rosterSize - generalsOf(player).length,
  rosterFull: REFUSAL.rosterFull as number,
  enlist: (player: Player, tids: readonly number[]): unknown => giveGenerals(player, tids),
  /** What a draw's reply and the log name for an item of the pool. */
  shownAs: (itemTid: number) => recruitOf(itemTid) ?? itemTid,
  /** The messages of this family, by the names of the generals'. */
  twin: <T>(message: T): T => message,
};

export type Family = typeof GENERALS;

const TWINS = new Map<unknown, unknown>(
  Object.entries(wire).map(([name, message]) => [message, Reflect.get(wire, `${name}_2`)]),
);

export const SUB_GENERALS: Family = {
  name: 'subPubs',
  content: subGeneralPubs,
  room: (player) => MAX_SUB_GENERALS - subGeneralsOf(player).length,
  rosterFull: SUB_REFUSAL.rosterFull,
  enlist: giveSubGenerals,
  shownAs: (itemTid) => itemTid,
  twin: <T>(message: T) => TWINS.get(message) as T,
};
