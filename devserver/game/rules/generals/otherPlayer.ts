// Whoever is looked at, he has the same generals and sub-generals.
import {
  C_OTHER_GENERAL_PRE_INFO,
  C_OTHER_SINGLE_GENERAL,
  C_OTHER_SINGLE_GENERAL_INFO,
  C_OTHER_SINGLE_SUB_GENERAL_INFO,
  C_OTHER_SUB_GENERAL_PRE_INFO,
  M_OTHER_GENERAL_PRE_INFO,
  M_OTHER_SINGLE_GENERAL,
  M_OTHER_SINGLE_GENERAL_INFO,
  M_OTHER_SINGLE_SUB_GENERAL_INFO,
  M_OTHER_SUB_GENERAL_PRE_INFO,
  PropsEquipSubType,
} from '#protocol';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { equipment } from '../../../content/items/equipment';
import { subRoster } from '../../../content/subgenerals';
import { on } from '../../feature';
import { pointsInAll, withShownKeys } from './attributes';
import { createGeneral, type General } from './General';
import { fullRecord, lightRecord } from './records';
import { generalById, recordOf as ownRecordOf } from './roster';

const { WEAPON, CLOTH, JADE, BOOK, HORSE } = PropsEquipSubType;

/** The best first. */
export const othersGenerals: readonly General[] = [
  createGeneral(1008, 1008, { level: 85, step: 9, awaken: 4, quality: 1, adviser: 6, rank: 9, fetters: { 3: 1 } }),
  createGeneral(1039, 1039, { level: 80, step: 7, awaken: 3, adviser: 4, rank: 6 }),
  createGeneral(1015, 1015, { level: 74, step: 5, awaken: 2, rank: 4 }),
  createGeneral(1002, 1002, { level: 66, step: 4, awaken: 1, adviser: 3 }),
  createGeneral(1011, 1011, { level: 50, step: 2 }),
  createGeneral(1014, 1014, { level: 41, step: 1 }),
  createGeneral(1012, 1012, { level: 22 }),
];

/** The first two wear the best of each kind; a kind is also its slot. */
function recordOf(general: General) {
  // The place in the list is found by object identity, so pass an entry of `othersGenerals`
  // itself. A copy would give -1, which is also below 2, and would come out fully dressed.
  const kinds = othersGenerals.indexOf(general) < 2 ? [WEAPON, CLOTH, JADE, BOOK, HORSE] : [];
  const worn = kinds.flatMap((pos) => {
    // The last match counts as the best, so the pick depends on the order of the equipment table.
    // A kind without a match is left out of the list.
    const best = equipment.findLast(({ row }) => row.subType === pos);
    // The item id is made up from wearer and slot: for general 1008 it is 10080 + `pos`. Ids of
    // different wearers stay apart as long as `pos` is below 10.
    const place = { id: general.id * 10 + pos, generalId: general.id, pos, count: 1, strength: 10 + pos };
    return best ? { ...place, tid: best.tid, color: best.row.color } : [];
  });
  // No `outfit` is passed, so the items are listed in the record without adding to its attributes
  // or power.
  return fullRecord(general, { worn });
}

/** The first serves the first general. */
const subGenerals = subRoster.map(({ tid, color }, index) => ({
  id: tid,
  tid,
  generalId: index === 0 ? othersGenerals[0].id : 0,
  level: 10 * color,
  awake: index === 0 ? 2 : 0,
  subGeneralLevelLimit: 80,
  attrList: withShownKeys(pointsInAll(60 * color)),
}));

export const otherPlayerRequests = [
  on(C_OTHER_GENERAL_PRE_INFO, (player, { playerId }) =>
    player.send(M_OTHER_GENERAL_PRE_INFO.of({ playerId, generalList: othersGenerals.map(lightRecord) })),
  ),
  on(C_OTHER_SINGLE_GENERAL_INFO, (player, { playerId, generalId }) => {
    // An unknown id is answered with an empty list, while the request for a single general below
    // answers with a hint.
    const generalList = othersGenerals.filter(({ id }) => id === generalId).map(recordOf);
    player.send(M_OTHER_SINGLE_GENERAL_INFO.of({ playerId, generalList }));
  }),
  on(C_OTHER_SINGLE_GENERAL, (player, { playerId, generalId }) => {
    // The player's own roster is searched only when he asks about himself. Ids are compared as
    // strings because `player.id` is one.
    const own = playerId.toString() === player.id ? generalById(player, generalId) : undefined;
    const foreign = othersGenerals.find(({ id }) => id === generalId);
    // An owned general comes with his real outfit. Otherwise the fixed list decides, also when the
    // player asks about himself but does not own that id.
    const generalInfo = own ? ownRecordOf(player, own) : foreign && recordOf(foreign);
    if (generalInfo) player.send(M_OTHER_SINGLE_GENERAL.of({ playerId, generalInfo }));
    else player.hint(REFUSAL.noGeneral);
  }),
  on(C_OTHER_SUB_GENERAL_PRE_INFO, (player, { playerId }) =>
    player.send(M_OTHER_SUB_GENERAL_PRE_INFO.of({ playerId, subGeneralList: subGenerals })),
  ),
  on(C_OTHER_SINGLE_SUB_GENERAL_INFO, (player, { playerId, subGeneralId }) => {
    // Sub-general ids equal their template ids here, so the id from the list sent before finds the
    // same entry again.
    const subGeneralList = subGenerals.filter(({ id }) => id === subGeneralId);
    player.send(M_OTHER_SINGLE_SUB_GENERAL_INFO.of({ playerId, subGeneralList }));
  }),
];
