/*
 * Makes one bag item for each general and sub-general, so a new entry in either roster gets its
 * card without a change here.
 */
import { PropsType, UseEffectType } from '#protocol';
import { portrait } from '../art/painters';
import { roster } from '../generals/roster';
import { subRoster } from '../subgenerals';
import { kind, type SampleItem } from './rows';

/** The card of a general or sub-general. */
export const cardTid = (generalTid: number) => 210000 + generalTid;

/**
 * General 1004 gets card 211004, while `effectList` keeps the plain 1004. Both rosters share
 * `cardTid`, so their ids must not overlap.
 */
export const cards: SampleItem[] = [
  ...roster.flatMap(({ tid, name, color, camp, look }) =>
    kind(PropsType.MASTER_CARD, camp, [
      cardTid(tid),
      name,
      color,
      portrait(look),
      `使用後，武將${name}即投入麾下。`,
      { effectType: UseEffectType.ADD_GENERAL, effectList: [tid] },
    ]),
  ),
  ...subRoster.flatMap(({ tid, name, color, look }) =>
    kind(PropsType.SUB_MASTER_CARD, 0, [
      cardTid(tid),
      name,
      color,
      portrait(look),
      `使用後，副將${name}即投入麾下。`,
      { effectType: UseEffectType.ADD_SUB_MASTER, effectList: [tid] },
    ]),
  ),
];
