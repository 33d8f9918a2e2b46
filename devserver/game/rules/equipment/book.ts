/*
 * Answers the collection pages with the distinct templates the player has at the moment of asking.
 * Nothing is recorded, so what is given away drops out of the book. Generals and sub-generals come
 * from their rosters, the three gear pages from `gearTids`.
 */
import {
  C_BAOJIA_MANUAL,
  C_GENERAL_MANUAL,
  C_GOD_EQUIP_MANUAL,
  C_RIDE_MANUAL,
  C_SUB_GENERAL_MANUAL,
  M_BAOJIA_MANUAL,
  M_GENERAL_MANUAL,
  M_GOD_EQUIP_MANUAL,
  M_RIDE_MANUAL,
  M_SUB_GENERAL_MANUAL,
  PropsEquipSubType,
  PropsType,
} from '#protocol';
import { itemRows } from '../../../content/items';
import { on, type Rules } from '../../feature';
import { itemsOf } from '../../inventory';
import type { Player } from '../../Player';
import { baseTidOf } from '../generals/General';
import { generalsOf } from '../generals/roster';
import { subGeneralsOf } from '../subgenerals/roster';
import { wornItems } from './worn';

const { HORSE, GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;
const distinct = (tids: number[]) => [...new Set(tids)];

function gearTids(player: Player, subType: number): number[] {
  // Bag and worn items are read together, or a piece would leave the book when a general puts it
  // on.
  const tids = distinct([...itemsOf(player), ...wornItems(player)].map(({ tid }) => tid));
  return tids.filter((tid) => itemRows[tid].type === PropsType.EQUIP && itemRows[tid].subType === subType);
}

/** Collected is what the player holds now. */
export const bookRules: Rules = {
  name: 'book',
  requests: [
    on(C_GENERAL_MANUAL, (player) => {
      // A general whose template has changed counts for both the present and the base one, so his
      // earlier entry stays collected.
      const generalTidList = distinct(generalsOf(player).flatMap((general) => [general.tid, baseTidOf(general)]));
      player.send(M_GENERAL_MANUAL.of({ generalTidList }));
    }),
    on(C_SUB_GENERAL_MANUAL, (player) => {
      const subGeneralTidList = distinct(subGeneralsOf(player).map(({ tid }) => tid));
      player.send(M_SUB_GENERAL_MANUAL.of({ subGeneralTidList }));
    }),
    on(C_RIDE_MANUAL, (player) => player.send(M_RIDE_MANUAL.of({ rideTidList: gearTids(player, HORSE) }))),
    on(C_GOD_EQUIP_MANUAL, (player) =>
      player.send(M_GOD_EQUIP_MANUAL.of({ godEquipTidList: gearTids(player, GOD_WEAPON) })),
    ),
    on(C_BAOJIA_MANUAL, (player) => player.send(M_BAOJIA_MANUAL.of({ baojiaTidList: gearTids(player, GOD_CLOTH) }))),
  ],
};
