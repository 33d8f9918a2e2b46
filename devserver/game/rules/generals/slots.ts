/*
 * Handles the troop and formation slots of a general: learning, redrawing, levelling, refining,
 * choosing and looking. `onSlot` turns a request into a `Place`, runs one rule on it and, when
 * that rule gives no refusal, sends the reply built from the state after the change. Both kinds
 * share the same rules; what differs between them sits in `KINDS`. A rule checks its limits first,
 * charges next and changes the slot last, so a refused request leaves the slot as it was.
 */
import type { ReplyMessage } from '#core/codec/index';
import {
  C_GENERAL_FORMATION_ATTR,
  C_GENERAL_TROOP_ATTR,
  C_LEARN_GENERAL_FORMATION,
  C_LEARN_GENERAL_TROOP,
  C_RESET_GENERAL_FORMATION,
  C_RESET_GENERAL_TROOP,
  C_TRAIN_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_TROOP,
  C_USE_GENERAL_FORMATION,
  C_USE_GENERAL_TROOP,
  M_GENERAL_FORMATION_ATTR,
  M_GENERAL_TROOP_ATTR,
  M_LEARN_GENERAL_FORMATION,
  M_LEARN_GENERAL_TROOP,
  M_RESET_GENERAL_FORMATION,
  M_RESET_GENERAL_TROOP,
  M_TRAIN_GENERAL_FORMATION,
  M_UPGRADE_GENERAL_FORMATION,
  M_UPGRADE_GENERAL_TROOP,
  M_USE_GENERAL_FORMATION,
  M_USE_GENERAL_TROOP,
} from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import { MATERIAL } from '../../../content/generals/rows';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import {
  formationLevelRows,
  MAX_REFINE,
  MAX_SLOT_LEVEL,
  refineRows,
  troopRows,
} from '../../../content/generals/troops';
import type { Player } from '../../Player';
import { slotAttributes } from './attributes';
import type { General, Slot, SlotKind } from './General';
import { slotRecords } from './records';
import { changeGeneral, charge, onGeneral, type Refusal } from './roster';

/**
 * The keys are also the names of the general's slot arrays, so one `kind` picks both the tables
 * and the slots.
 */
const KINDS = {
  troops: {
    ids: Object.keys(troopRows).map(Number),
    openLevels: LIMITS.troopSlotLevels,
    // Indexed by the level the slot has now: going from level 1 to 2 costs what stands at index 1.
    costOf: ({ id, level }: Slot) => troopRows[id].troop_cost[level],
  },
  formations: {
    ids: Object.keys(formationLevelRows).map(Number),
    openLevels: LIMITS.formationSlotLevels,
    costOf: ({ id, level }: Slot) => formationLevelRows[id].formation_cost[level],
  },
};

/** One slot of one general, as a request names it. */
interface Place {
  player: Player;
  general: General;
  kind: SlotKind;
  /**
   * Counted from 0, and the same as the index in the general's array.
   */
  pos: number;
  /** Nothing while it is not learned. */
  slot: Slot | undefined;
}

/** One that the general has in none of his slots. */
function draw({ player, general, kind }: Place): number {
  // Expects that at least one id is still unused. As a redrawn slot still holds its old id at this
  // point, a reset cannot draw the same one again.
  const unknown = KINDS[kind].ids.filter((id) => !general[kind].some((slot) => slot.id === id));
  return unknown[player.random.between(0, unknown.length - 1)];
}

function learn(place: Place): Refusal {
  const { player, general, kind, pos } = place;
  const { openLevels } = KINDS[kind];
  // Slots are learned in order and without gaps: with two learned, only position 2 is accepted.
  // This keeps array index and position equal. The length of `openLevels` is the number of slots
  // there can be.
  if (pos !== general[kind].length || pos >= openLevels.length) return REFUSAL.badSlot;
  if (general.level < openLevels[pos]) return REFUSAL.lowLevel;
  const refusal = charge(player, [MATERIAL.gold, LIMITS.learnGold]);
  if (!refusal) general[kind].push({ id: draw(place), level: 1, refine: 0 });
  return refusal;
}

/** The slot keeps its levels. */
function reset(place: Place): Refusal {
  const { player, general, slot } = place;
  if (!slot) return REFUSAL.badSlot;
  const refusal = charge(player, [MATERIAL.gold, LIMITS.resetGold]);
  // The slot object is changed in place and only its id is replaced, so level and refinement carry
  // over to the new draw.
  if (!refusal) changeGeneral(player, general, () => Object.assign(slot, { id: draw(place) }));
  return refusal;
}

function levelUp({ player, general, kind, slot }: Place): Refusal {
  if (!slot) return REFUSAL.badSlot;
  if (slot.level >= MAX_SLOT_LEVEL) return REFUSAL.atTop;
  // A slot cannot outgrow its general: at general level 42 a slot goes from 41 to 42 and is then
  // refused until he rises.
  if (slot.level >= general.level) return REFUSAL.lowLevel;
  // The cost is read before the change, because it depends on the level that the slot is about to
  // leave.
  const { lvl_item, item_num } = KINDS[kind].costOf(slot);
  const refusal = charge(player, [lvl_item, item_num]);
  if (!refusal) changeGeneral(player, general, () => slot.level++);
  return refusal;
}

function refine({ player, general, slot }: Place): Refusal {
  if (!slot) return REFUSAL.badSlot;
  if (slot.refine >= MAX_REFINE) return REFUSAL.atTop;
  // The row is picked by the refinement reached so far, so a fresh slot with `refine` 0 reads the
  // first one.
  const { limit_lv, lvl_item } = refineRows[slot.id].formation_cost[slot.refine];
  if (general.level < limit_lv) return REFUSAL.lowLevel;
  // The cell is a flat list of two item and count pairs. Both go into one charge, so there is one
  // refusal for the two.
  const [first, firstCount, second, secondCount] = lvl_item;
  const refusal = charge(player, [first, firstCount], [second, secondCount]);
  if (!refusal) changeGeneral(player, general, () => slot.refine++);
  return refusal;
}

function use({ player, general, kind, pos, slot }: Place): Refusal {
  if (!slot) return REFUSAL.badSlot;
  // Only the entry of this kind is replaced; the choice for the other kind stays.
  changeGeneral(player, general, () => Object.assign(general.inUse, { [kind]: pos }));
}

/**
 * Changes nothing. It only makes sure that the slot exists, which `attributes` relies on.
 */
const look = ({ slot }: Place): Refusal => (slot ? undefined : REFUSAL.badSlot);

/** The fields of a reply about the slot; each reply takes those that it has. */
function one({ general, kind, pos }: Place) {
  // Read afresh by position: after learning, `place.slot` is still undefined although the general
  // now has the slot.
  const record = slotRecords(general, kind)[pos];
  return { id: general.id, troopInfo: record, formationInfo: record };
}

function all({ general, kind }: Place) {
  // Choosing one slot also clears the flag of the one before, so the reply carries the whole list.
  const records = slotRecords(general, kind);
  return { id: general.id, troopInfo: records, formationInfo: records };
}

function attributes({ general, kind, pos }: Place) {
  const slot = general[kind][pos];
  // The next level is computed on a copy, so looking does not raise the slot. At the top the list
  // is empty.
  const nextLvlAttr = slot.level < MAX_SLOT_LEVEL ? slotAttributes(kind, { ...slot, level: slot.level + 1 }) : [];
  return { id: general.id, pos, thisLvlAttr: slotAttributes(kind, slot), nextLvlAttr };
}

/**
 * Every request of this module passes through here. `NoInfer` makes `fieldsOf` alone decide the
 * type of the fields, so the reply is checked against what is really built.
 */
function onSlot<Fields>(
  kind: SlotKind,
  request: typeof C_LEARN_GENERAL_TROOP,
  rule: (place: Place) => Refusal,
  reply: { of(fields: NoInfer<Fields>): ReplyMessage },
  fieldsOf: (place: Place) => Fields,
) {
  return onGeneral(request, (player, general, { pos }) => {
    // A position beyond the learned slots leaves `slot` undefined, which the rules answer with
    // `badSlot`; only `learn` expects it.
    const place = { player, general, kind, pos: pos.value, slot: general[kind][pos.value] };
    const refusal = rule(place);
    // The reply follows the rule, so the pushes made by `changeGeneral` go out before it. A
    // refusal is returned for `onGeneral` to show as a hint.
    if (!refusal) player.send(reply.of(fieldsOf(place)));
    return refusal;
  });
}

/**
 * Each row ties a request to its rule and reply. Refining is offered for formations only, since
 * `refine` reads the formation tables.
 */
export const slotRequests = [
  onSlot('troops', C_LEARN_GENERAL_TROOP, learn, M_LEARN_GENERAL_TROOP, one),
  onSlot('troops', C_RESET_GENERAL_TROOP, reset, M_RESET_GENERAL_TROOP, one),
  onSlot('troops', C_UPGRADE_GENERAL_TROOP, levelUp, M_UPGRADE_GENERAL_TROOP, one),
  onSlot('troops', C_USE_GENERAL_TROOP, use, M_USE_GENERAL_TROOP, all),
  onSlot('troops', C_GENERAL_TROOP_ATTR, look, M_GENERAL_TROOP_ATTR, attributes),
  onSlot('formations', C_LEARN_GENERAL_FORMATION, learn, M_LEARN_GENERAL_FORMATION, one),
  onSlot('formations', C_RESET_GENERAL_FORMATION, reset, M_RESET_GENERAL_FORMATION, one),
  onSlot('formations', C_UPGRADE_GENERAL_FORMATION, levelUp, M_UPGRADE_GENERAL_FORMATION, one),
  onSlot('formations', C_TRAIN_GENERAL_FORMATION, refine, M_TRAIN_GENERAL_FORMATION, one),
  onSlot('formations', C_USE_GENERAL_FORMATION, use, M_USE_GENERAL_FORMATION, all),
  onSlot('formations', C_GENERAL_FORMATION_ATTR, look, M_GENERAL_FORMATION_ATTR, attributes),
];
