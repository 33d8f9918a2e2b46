/*
 * Brings a player's dead generals back for items, with gold for the missing ones. Who qualifies
 * and what it costs is settled before bag, purse or generals are touched, so a refusal changes
 * nothing.
 */
import { WarGeneralState } from '#protocol';
import { mallGoods } from '../../../content/economy/mallGoods';
import { WAR_HINTS } from '../../../content/war/hints';
import { RELIVE_ITEMS } from '../../../content/war/tables';
import { countOf, take } from '../../inventory';
import type { Player } from '../../Player';
import { canPay, pay } from '../../wallet';
import { MAX_REVIVALS, type WarGeneral } from './countryState';

const RELIVE_ITEM = 130002;
const RELIVE_PRICE = mallGoods.find(({ itemTid }) => itemTid === RELIVE_ITEM)?.price ?? 0;

/** Takes the items, and gold for those that the bag lacks. False when nobody is revived. */
export function reviveFallen(player: Player, generals: Map<number, WarGeneral>, ids: readonly number[]): boolean {
  // A repeated id would be charged twice, so it counts once. Unknown, living and too often revived
  // generals are left out, and the others still return.
  const fallen = [...new Set(ids)].flatMap((id) => {
    const general = generals.get(id);
    return general?.state === WarGeneralState.DEAD && general.times < MAX_REVIVALS ? [general] : [];
  });
  const needed = RELIVE_ITEMS * fallen.length;
  const held = Math.min(countOf(player, RELIVE_ITEM), needed);
  // If 6 items are needed and the bag holds 4, the price is that of 2.
  const price = { goldCoin: (needed - held) * RELIVE_PRICE };
  if (fallen.length === 0) player.hint(WAR_HINTS.noRevival);
  // Asked before `take`, so that no items are lost when the gold falls short.
  if (fallen.length === 0 || !canPay(player, price)) return false;
  if (held > 0) take(player, [{ tid: RELIVE_ITEM, num: held }]);
  pay(player, price);
  for (const general of fallen) {
    general.state = WarGeneralState.WITHOUT_ARMY;
    general.times++;
  }
  return true;
}
