/*
 * Derives each debris item together with the rule for composing it, so that the two cannot drift
 * apart. `piecesOf` makes such a pair from a description of the whole; `pieces` collects the
 * pairs, and the two exports at the end split them into items and rules.
 */
import { ComposeDebrisType as Compose, DebrisSubType, PropsEquipSubType, PropsType } from '#protocol';
import type { Quality } from '../art';
import { emblem, portrait } from '../art/painters';
import { roster } from '../generals/roster';
import { subRoster } from '../subgenerals';
import type { Painter } from '../types';
import { equipment } from './equipment';
import { debris } from './icons';
import { type ComposeRow, kind, type SampleItem } from './rows';

/** What debris makes; `tid` is 0 when the server draws it. */
interface Whole {
  tid: number;
  name: string;
  color: Quality;
  /**
   * The icon of the whole, over which `debris` lays a shard.
   */
  paint: Painter;
}

/**
 * Debris with a random result shares the sub-type of the debris with a fixed one; only the compose
 * type tells them apart.
 */
const SUB_TYPES = {
  [Compose.EQUIP]: DebrisSubType.EQUIP,
  [Compose.HORSE]: DebrisSubType.HORSE,
  [Compose.MASTER]: DebrisSubType.MASTER,
  [Compose.RANDOM_MASTER]: DebrisSubType.MASTER,
  [Compose.SUB_MASTER]: DebrisSubType.SUB_MASTER,
  [Compose.RANDOM_SUB_MASTER]: DebrisSubType.SUB_MASTER,
};

/** The debris of a general or sub-general. */
export const debrisTid = (generalTid: number) => 140000 + generalTid;

function piecesOf(tid: number, type: Compose, whole: Whole): { item: SampleItem; rule: ComposeRow } {
  // The quality sets the price: the sword 154001 has color 4 and takes 40 pieces, the mount 160002
  // has color 5 and takes 50.
  const needed = whole.color * 10;
  const des = `集齊${needed}個，可合成${whole.name}。`;
  const [item] = kind(PropsType.DEBRIS, SUB_TYPES[type], [
    tid,
    `${whole.name}碎片`,
    whole.color,
    debris(whole.paint),
    des,
  ]);
  // `pic` is the id of the debris itself, while `compose_id` is that of the result.
  return { item, rule: { compose_type: type, compose_id: whole.tid, compose_num: needed, pic: tid } };
}

/** The debris of equipment or a mount has the id of the whole and 100,000. */
const gearPieces = equipment
  .filter(({ tid }) => [154001, 155002, 160002, 160003].includes(tid))
  .flatMap(({ tid, paint, row: { name, color, subType } }) => {
    const type = subType === PropsEquipSubType.HORSE ? Compose.HORSE : Compose.EQUIP;
    // Gear without a painter gets no debris, since there would be nothing to draw the shard on.
    return paint ? piecesOf(tid + 100000, type, { tid, name, color, paint }) : [];
  });

/**
 * The first two ids are fixed by hand and share the range of `debrisTid`, so no general may have
 * the id 1 or 2.
 */
const pieces = [
  piecesOf(140001, Compose.RANDOM_MASTER, { tid: 0, name: '隨機紫將', color: 4, paint: emblem('helmet', 'plum') }),
  piecesOf(140002, Compose.RANDOM_SUB_MASTER, { tid: 0, name: '隨機副將', color: 4, paint: emblem('helmet', 'steel') }),
  ...roster.map((it) => piecesOf(debrisTid(it.tid), Compose.MASTER, { ...it, paint: portrait(it.look) })),
  ...subRoster.map((it) => piecesOf(debrisTid(it.tid), Compose.SUB_MASTER, { ...it, paint: portrait(it.look) })),
  ...gearPieces,
];

export const debrisItems: SampleItem[] = pieces.map(({ item }) => item);

/**
 * Keyed by the debris, not by the result. startingBags.ts looks up `compose_num` here without a
 * check, so an id that it names has to stay.
 */
export const composeRows: Record<number, ComposeRow> = Object.fromEntries(
  pieces.map(({ item, rule }) => [item.tid, rule]),
);
