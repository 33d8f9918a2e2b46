/*
 * Decides what happens when a bag item that concerns generals is used or composed. The exported
 * list ties effects, one item id and debris types to handlers: those that improve a general reach
 * him through onTarget, while cards and composing gain new ones through recruit. The handlers
 * check what could refuse the use before they call consume, and they grant nothing when consume
 * fails.
 */
import {
  ComposeDebrisType,
  M_GENERAL_CARD_USE,
  M_GENERAL_DAN,
  M_ITEM_COMPOSE,
  M_UPDATE_GENERAL_OFFICER,
  UseEffectType,
} from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import { roster } from '../../../content/generals/roster';
import { MATERIAL } from '../../../content/generals/rows';
import { generalRows } from '../../../content/generals/templates';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { composeRows, debrisTid } from '../../../content/items/debris';
import type { ItemUse, UseRule } from '../../feature';
import type { Player } from '../../Player';
import { onCompose, onEffect } from '../bagUses';
import { pillAttributes } from './attributes';
import { grantGeneralExp, levelRefusal } from './experience';
import type { General } from './General';
import { nextRank } from './records';
import {
  changeGeneral,
  generalById,
  giveGenerals,
  hasRoomForGenerals,
  ownsTemplate,
  type Refusal,
  withGeneral,
} from './roster';

function addExperience(player: Player, general: General, { row, count, consume }: ItemUse): Refusal {
  // Asked before consume, so a general who cannot gain experience costs the player no items. A
  // failed consume yields no refusal here either.
  const refusal = levelRefusal(general);
  if (!refusal && consume()) grantGeneralExp(player, general, row.effectList[0] * count);
  return refusal;
}

function addMerit(player: Player, general: General, { row, count, consume }: ItemUse): Refusal {
  if (!nextRank(general)) return REFUSAL.atTop;
  if (!consume()) return;
  // Merit only piles up here; the rank is sent along unchanged.
  general.merit += row.effectList[0] * count;
  player.send(M_UPDATE_GENERAL_OFFICER.of({ id: general.id, step: general.rank, stepExp: general.merit }));
}

function takePills(player: Player, general: General, { count, consume }: ItemUse): Refusal {
  const useNum = general.pills + count;
  // Colours count from 1 and the limits from index 0, so colour 1 reads the first entry. The batch
  // is taken whole or not at all: with 8 pills taken and a limit of 10, using 3 more is refused.
  if (useNum > LIMITS.pills[generalRows[general.tid].color - 1]) return REFUSAL.atTop;
  if (!consume()) return;
  changeGeneral(player, general, () => Object.assign(general, { pills: useNum }));
  // The attributes sent are those of the pills just used, while useNum is the general's new total.
  player.send(M_GENERAL_DAN.of({ id: general.id, danAttr: pillAttributes(count), useNum }));
}

/**
 * Turns a rule about one general into a handler of an item use; the type of addMerit merely stands
 * for the signature that the three rules share.
 */
const onTarget = (rule: typeof addMerit) => (player: Player, use: ItemUse) =>
  withGeneral(player, use.target, (general) => rule(player, general, use));

/** A template of 0 is drawn among those of the item's colour. */
function recruit(player: Player, { row, consume }: ItemUse, tid: number, count: number): General[] {
  // Room is checked first because consume takes the items. Either failure gives an empty list,
  // which callers read as nothing gained.
  if (!hasRoomForGenerals(player, count) || !consume()) return [];
  const pool = roster.filter(({ color }) => color === row.color);
  // Each general is drawn separately, so one template can come up more than once in the same
  // batch.
  const tids = Array.from({ length: count }, () => tid || pool[player.random.between(0, pool.length - 1)].tid);
  return giveGenerals(player, tids);
}

function useCard(player: Player, use: ItemUse): void {
  const [generalTid] = use.row.effectList;
  // As the client shows without waiting: the card of an owned general turns into his debris.
  if (generalById(player, generalTid)) {
    const tid = debrisTid(generalTid);
    // The debris is handed to consume instead of being given separately: 3 cards with a
    // compose_num of 20 bring 60 pieces.
    use.consume([{ tid, num: composeRows[tid].compose_num * use.count }]);
    return;
  }
  // Must be read before recruit adds the general, or the flag would describe the state after the
  // gain.
  const isHad = Number(ownsTemplate(player, generalTid));
  const [general] = recruit(player, use, generalTid, use.count);
  if (general) player.send(M_GENERAL_CARD_USE.of({ generalTid, isHad }));
}

function compose(player: Player, use: ItemUse, tid: number, num: number): void {
  const [general] = recruit(player, use, tid, num);
  // The client learns a template id only when it was drawn; a fixed one is reported as 0. A batch
  // names just its first general.
  if (general) player.send(M_ITEM_COMPOSE.of({ itemTid: use.tid, num, generalTid: tid ? 0 : general.tid }));
}

/**
 * Pills are recognised by their item id, the other uses by effect or debris type.
 */
export const generalUses: UseRule[] = [
  onEffect(UseEffectType.ADD_GENERAL_EXP, onTarget(addExperience)),
  onEffect(UseEffectType.ADD_MASTER_FEATS, onTarget(addMerit)),
  { fits: (_row, tid) => tid === MATERIAL.pill, run: onTarget(takePills) },
  onEffect(UseEffectType.ADD_GENERAL, useCard),
  onCompose([ComposeDebrisType.MASTER, ComposeDebrisType.RANDOM_MASTER], compose),
];
