/*
 * Gathers the rules for sub-generals into one object: the login message, requests, item uses and a
 * command. Moves beside a general and new recruits are handled here, on top of the functions in
 * roster; growth and equipment bring their own lists of requests, which are merged in. Requests
 * change the roster through assign or giveSubGenerals, which push the records, and the message
 * that answers the request follows. The re-export lets importers of this folder reach the roster
 * functions too.
 */
import {
  C_ASK_SUB_GENERAL_INFO,
  C_LOAD_SUB_GENERAL,
  C_UNLOAD_SUB_GENERAL,
  ComposeDebrisType,
  M_ASK_SUB_GENERAL_INFO,
  M_ITEM_COMPOSE,
  M_LOAD_SUB_GENERAL,
  M_SUB_GENERAL_CARD_USE,
  M_SUB_GENERAL_DATA,
  M_UNLOAD_SUB_GENERAL,
  UseEffectType,
} from '#protocol';
import { SUB_REFUSAL, subGeneralRows, subRoster } from '../../../content/subgenerals';
import { type ItemUse, on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { onCompose, onEffect } from '../bagUses';
import { withGeneral } from '../generals/roster';
import { expPillUse, growthRequests } from './growth';
import {
  assign,
  carriedBy,
  giveSubGenerals,
  hasRoomForSubGenerals,
  recordOf,
  subGeneralById,
  subGeneralsOf,
} from './roster';
import { wearingRequests } from './wearing';

export * from './roster';

function attach(player: Player, { subGeneralId, generalId }: C_LOAD_SUB_GENERAL): void {
  withGeneral(player, generalId, () => {
    // Looked up before anyone is moved, so an unknown id leaves the general's present companion in
    // place.
    const subGeneral = subGeneralById(player, subGeneralId);
    if (!subGeneral) return SUB_REFUSAL.noSubGeneral;
    // The array is built before the loop frees anyone, so carriedBy still sees the old companion.
    // Without this step two would name the same general, or the general left behind would keep
    // outdated attributes.
    for (const leaving of [carriedBy(player, generalId), subGeneral]) if (leaving) assign(player, leaving, 0);
    assign(player, subGeneral, generalId);
    player.send(M_LOAD_SUB_GENERAL.of({ result: 1, subGeneralId, generalId }));
  });
}

function detach(player: Player, { subGeneralId, generalId }: C_UNLOAD_SUB_GENERAL): void {
  withGeneral(player, generalId, () => {
    const subGeneral = carriedBy(player, generalId);
    // Also refuses when the general carries nobody, since undefined equals no id.
    if (subGeneral?.id !== subGeneralId) return SUB_REFUSAL.noSubGeneral;
    assign(player, subGeneral, 0);
    player.send(M_UNLOAD_SUB_GENERAL.of({ result: 1, subGeneralId, generalId }));
  });
}

function useCard(player: Player, { row, count, consume }: ItemUse): void {
  const [tid] = row.effectList;
  // Tells whether the template was owned before this card; after the gift it would always be true.
  const isHad = Number(subGeneralsOf(player).some((it) => it.tid === tid));
  if (!hasRoomForSubGenerals(player, count) || !consume()) return;
  // A count of 3 gives three separate members of one template, each with an id of his own.
  giveSubGenerals(player, Array(count).fill(tid));
  player.send(M_SUB_GENERAL_CARD_USE.of({ subGeneralTid: tid, isHad }));
}

function compose(player: Player, use: ItemUse, resultTid: number, num: number): void {
  // The room for all results is checked before the debris is consumed, so giveSubGenerals below
  // does not come back empty for lack of it.
  if (!hasRoomForSubGenerals(player, num) || !use.consume()) return;
  const draw = () => resultTid || subRoster[player.random.between(0, subRoster.length - 1)].tid;
  const [first] = giveSubGenerals(player, Array.from({ length: num }, draw));
  player.send(M_ITEM_COMPOSE.of({ itemTid: use.tid, num, generalTid: first.tid }));
}

export const subGeneralRules: Rules = {
  name: 'subgenerals',
  // Sends the full roster once; later messages carry just the members that changed.
  login: (player) => player.send(M_SUB_GENERAL_DATA.of({ subGeneralInfo: subGeneralsOf(player).map(recordOf) })),
  requests: [
    on(C_ASK_SUB_GENERAL_INFO, (player, { id }) => {
      const subGeneral = subGeneralById(player, id);
      if (subGeneral) player.send(M_ASK_SUB_GENERAL_INFO.of({ id, subGeneralInfo: recordOf(subGeneral) }));
      else player.hint(SUB_REFUSAL.noSubGeneral);
    }),
    on(C_LOAD_SUB_GENERAL, attach),
    on(C_UNLOAD_SUB_GENERAL, detach),
    ...growthRequests,
    ...wearingRequests,
  ],
  uses: [
    expPillUse,
    onEffect(UseEffectType.ADD_SUB_MASTER, useCard),
    onCompose([ComposeDebrisType.SUB_MASTER, ComposeDebrisType.RANDOM_SUB_MASTER], compose),
  ],
  gm: [
    {
      cmd: 'add sub general',
      desc: '增加副將',
      example: [3001],
      run(player, tid) {
        // Stops unknown templates here, because building a record reads the template's row and
        // would throw without one.
        if (!subGeneralRows[tid]) return '沒有這名副將';
        if (giveSubGenerals(player, [tid]).length === 0) return '副將數量已達上限';
      },
    },
  ],
};
