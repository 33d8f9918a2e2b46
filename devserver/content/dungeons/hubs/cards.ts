/*
 * Holds the dungeon cards of the hub in one list, from which `cardRows` makes the table rows; the
 * hub's pictures take emblem and banner from the same list.
 */
import { DupConst as Kind } from '#protocol';
import type { EmblemName, Material } from '../../art';

type Card = readonly [type: number, name: string, awards: string, emblem: EmblemName, banner: Material];

/** In their order on the hub. */
export const CARDS: readonly Card[] = [
  [Kind.TYPE_GENERAL, '名將副本', '武將碎片', 'helmet', 'vermilion'],
  [Kind.TYPE_STEP, '過關斬將', '突破點、破境丹', 'gate', 'jade'],
  [Kind.TYPE_HERO, '英雄副本', '武將裝備', 'sword', 'silk'],
  [Kind.TYPE_EXPEDITION, '遠征', '遠征幣、坐騎', 'horse', 'russet'],
  [Kind.TYPE_CRUSADE, '討伐', '進階材料', 'bow', 'plum'],
  [Kind.TYPE_COMPETITION, '群雄逐鹿', '將魂、武將碎片', 'drum', 'vermilion'],
  [Kind.TYPE_MILITARY, '軍機處', '幻境積分', 'tally', 'silk'],
  [Kind.TYPE_GOSSIP, '八卦陣', '陣法材料', 'bi', 'jade'],
  [Kind.TYPE_CUTAREA, '割據', '養成材料', 'flag', 'russet'],
  [Kind.TYPE_TRIAL, '試煉', '試煉寶箱', 'cauldron', 'plum'],
];

/**
 * Id and `sort` both follow the place in `CARDS`, so moving a card renumbers it. `dup_pic` is the
 * type, which also ends the names of the card's pictures.
 */
export const cardRows = Object.fromEntries(
  CARDS.map(([type, dup_name, awards], index) => [
    index + 1,
    { type, dup_name, dup_pic: type, sort: index + 1, show: `<font color="#f0c765">主要產出</font><br>${awards}` },
  ]),
);
