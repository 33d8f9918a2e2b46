/*
 * Raises god equipment and god armour by one step, paid for with other pieces and, for some steps,
 * an item. Both requests run through one function, given a table and a matching rule that differ
 * by kind. The piece may be worn or lie in the bag, which decides where it is looked up and how
 * its change is pushed. The handlers turn a refusal into a hint themselves, as a bag piece has no
 * general to go through.
 */
import { C_BAOJIA_UPGRADE, C_GOD_EQUIP_AWAKE, M_BAOJIA_UPGRADE, M_GOD_EQUIP_AWAKE } from '#protocol';
import { DRESS_REFUSAL } from '../../../content/equipment';
import {
  GOD_AT_TOP,
  type GodAwakenTable,
  godClothAwakenRows,
  godEquipAwakenRows,
} from '../../../content/equipment/godGear';
import { on, type Rules } from '../../feature';
import { itemById, pushItems } from '../../inventory';
import type { Player } from '../../Player';
import { changeGeneral, generalById, type Refusal } from '../generals/roster';
import { sacrificePieces } from './sacrifice';
import { pushWorn, wornBy } from './worn';

interface Kind {
  rows: GodAwakenTable;
  /** Whether better pieces than those asked for will do. */
  isLeast: boolean;
}

/**
 * Equipment accepts sacrifices of a higher colour or step than asked; armour below wants exact
 * matches.
 */
const EQUIPMENT: Kind = { rows: godEquipAwakenRows, isLeast: true };
const ARMOUR: Kind = { rows: godClothAwakenRows, isLeast: false };

/** Without a `generalId` the piece lies in the bag. */
function awaken(player: Player, { rows, isLeast }: Kind, generalId: number, id: number, eatenIds: number[]): Refusal {
  const general = generalById(player, generalId);
  // Above 0, only what that general wears is searched, so a bag piece sent with a general's id is
  // not found.
  const piece = generalId > 0 ? wornBy(player, generalId).find((it) => it.id === id) : itemById(player, id);
  if (!piece) return DRESS_REFUSAL.noItem;
  // A template without a row ends up here as well, and is reported as being at the top.
  const next = rows[piece.tid]?.awake_list.find(({ step }) => step === piece.upgrade + 1);
  if (!next) return GOD_AT_TOP;
  const needs = next.awake_cost2.map(([kind, color, step, count]) => ({ kind, color, step, count, isLeast }));
  // step_item1 is optional; without it only pieces are paid.
  const cost = next.step_item1 ? [{ tid: next.step_item1[0], num: next.step_item1[1] }] : [];
  // Checks and takes pieces and item together, so it has to precede the raise.
  const refusal = sacrificePieces(player, piece, eatenIds, needs, cost);
  if (refusal) return refusal;
  // Kept as a function so that a worn piece changes inside changeGeneral, not before it. It alters
  // the item in place and returns it for the push.
  const raise = () => Object.assign(piece, { upgrade: next.step });
  if (general) changeGeneral(player, general, () => pushWorn(player, generalId, [raise()]));
  else pushItems(player, raise());
}

/** The replies have no result, so a refusal gets none. */
export const godGearRules: Rules = {
  name: 'godGear',
  requests: [
    on(C_GOD_EQUIP_AWAKE, (player, { generalId, godEquipId, equipEatIdList }) => {
      const refusal = awaken(player, EQUIPMENT, generalId, godEquipId, equipEatIdList);
      if (refusal) player.hint(refusal);
      else player.send(M_GOD_EQUIP_AWAKE.of({ generalId, godEquipId }));
    }),
    on(C_BAOJIA_UPGRADE, (player, { generalId, baojiaId, equipEatIdList }) => {
      const refusal = awaken(player, ARMOUR, generalId, baojiaId, equipEatIdList);
      if (refusal) player.hint(refusal);
      else player.send(M_BAOJIA_UPGRADE.of({ generalId, baojiaId }));
    }),
  ],
};
