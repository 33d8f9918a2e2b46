/*
 * Lets generals be trained in their main attributes for training points, and turns cards into such
 * points. Progress is kept as one number per attribute in `general.training`; level, bounds and
 * price are derived from it each time. The points belong to the player and not to the general, so
 * a push carries the same balance for each general in it.
 */
import {
  C_GENERAL_TRAIN_INFO,
  C_GENERAL_TRAIN_POINT,
  C_REQ_GENERAL_TRAIN,
  C_USE_GENERAL_CARD,
  M_GENERAL_TRAIN_INFO,
  M_GENERAL_TRAIN_POINT,
} from '#protocol';
import { MATERIAL } from '../../../content/generals/rows';
import { generalRows } from '../../../content/generals/templates';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { itemRows } from '../../../content/items';
import { on } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import type { Player } from '../../Player';
import { balance, grant, pay } from '../../wallet';
import { MAIN_KEYS, points } from './attributes';
import type { General } from './General';
import { changeGeneral, charge, onGeneral, type Refusal, withGeneral } from './roster';

/** The progress that one level spans. */
const SPAN = 50;
/**
 * Full progress is therefore 10 * 50 = 500.
 */
const TOP_LEVEL = 10;

function trainingsOf(general: General) {
  // A template that cannot be trained gets an empty list, so `train` finds nothing to raise.
  return (generalRows[general.tid].can_train ? MAIN_KEYS : []).map((key) => {
    const value = general.training[key] ?? 0;
    const lv = Math.floor(value / SPAN);
    // Zero marks the top level. A value of 120 gives level 2, bounds 100 and 150 and a price of
    // 300 points; a value of 500 gives level 10 and 0 here.
    const maxValue = lv < TOP_LEVEL ? (lv + 1) * SPAN : 0;
    const showValue = points(key, value).value;
    return { key, value, lv, minValue: lv * SPAN, maxValue, pointNum: 100 * (lv + 1), showValue };
  });
}

/**
 * Returns undefined so that it can end a rule directly, where that means no refusal.
 */
export function pushTraining(player: Player, generals: readonly General[]): undefined {
  // This is the player's balance, while the `pointNum` inside each training is the price of one
  // attempt.
  const pointNum = balance(player, 'trainPoint');
  const list = generals.map((general) => ({ id: general.id, pointNum, generalTrainPoint: trainingsOf(general) }));
  player.send(M_GENERAL_TRAIN_POINT.of({ generalTrainPoint: list }));
}

function train(player: Player, general: General, request: C_REQ_GENERAL_TRAIN): Refusal {
  const training = trainingsOf(general).find(({ key }) => key === request.key.value);
  // Catches both an attribute that is not in the list and one whose `maxValue` is 0.
  if (!training?.maxValue) return REFUSAL.atTop;
  if (!pay(player, { trainPoint: training.pointNum })) return BAG_HINTS.notEnough;
  // The gain stops at the end of the current level: 145 plus a draw of 12 becomes 150, and the
  // next attempt starts at level 3 with its higher price.
  const value = Math.min(training.value + player.random.between(5, 15), training.maxValue);
  changeGeneral(player, general, () => Object.assign(general.training, { [training.key]: value }));
  pushTraining(player, [general]);
}

function useCards(player: Player, general: General, tid: number, count: number): Refusal {
  // Any other item is refused before anything is charged.
  const refusal = tid === MATERIAL.trainingCard ? charge(player, [tid, count]) : BAG_HINTS.notEnough;
  if (refusal) return refusal;
  // The first effect value of the card is its worth in points, multiplied by the number used.
  grant(player, { trainPoint: itemRows[tid].effectList[0] * count });
  pushTraining(player, [general]);
}

export const trainingRequests = [
  onGeneral(C_GENERAL_TRAIN_POINT, (player, general) => pushTraining(player, [general])),
  onGeneral(C_REQ_GENERAL_TRAIN, train),
  onGeneral(C_GENERAL_TRAIN_INFO, (player, general) => {
    // At level 2 this gives 30 gold and 3 cards.
    const price = (lv: number) => ({ gold: 10 * (lv + 1), itemTid: MATERIAL.trainingCard, itemNum: lv + 1 });
    const generalTrainInfo = trainingsOf(general).map((training) => ({ ...training, ...price(training.lv) }));
    player.send(M_GENERAL_TRAIN_INFO.of({ id: general.id, generalTrainInfo }));
  }),
  on(C_USE_GENERAL_CARD, (player, { generalCardList }) => {
    // Entries are handled one by one: a refused one shows its hint, and the rest still go on.
    for (const { generalId, itemTid, itemNum } of generalCardList) {
      withGeneral(player, generalId, (general) => useCards(player, general, itemTid, itemNum));
    }
  }),
];
