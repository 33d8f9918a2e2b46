import type { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { RosterLimitUtil } from '#items/RosterLimitUtil';
import { PropsType, UseEffectType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { generalRow } from '../data/generalRow';
import { GENERAL_PUBS, type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { GeneralDrawCard } from './GeneralDrawCard';
import type { PubDrawVo } from './PubDrawVo';
import { SubGeneralDrawCard } from './SubGeneralDrawCard';
import { SubGeneralSpecialCard } from './SubGeneralSpecialCard';

/** A large card, of the size of `PubHeadSubView`. */
export interface DrawCard extends Box {
  /** False for a template without a row. */
  show(tid: number): boolean;
}

/** What a result needs to know of those whom a family of pubs recruits. */
export interface DrawKind {
  readonly family: PubFamily;
  /** The type and the effect of the items that give one. */
  readonly cardType: number;
  readonly cardEffect: number;
  /** Whether the presentation's card glows. */
  readonly hasSpecialGlow: boolean;
  rowOf(tid: number): { readonly color: number; readonly colorName: string } | undefined;
  isOwned(tid: number): boolean;
  /** The roster has no room for so many more. */
  overflowsBy(count: number): boolean;
  makeCard(): DrawCard;
  makeSpecialCard(): DrawCard;
}

export const GENERAL_DRAWS: DrawKind = {
  get family() {
    return GENERAL_PUBS;
  },
  cardType: PropsType.MASTER_CARD,
  cardEffect: UseEffectType.ADD_GENERAL,
  hasSpecialGlow: true,
  rowOf: (tid) => generalRow(tid),
  isOwned: (tid) => MasterManager.getInstance().getIdListByTid(tid).length > 0,
  overflowsBy: (count) => MasterManager.getInstance().masterListLen + count > RosterLimitUtil.maxMasters,
  makeCard: () => new GeneralDrawCard(),
  makeSpecialCard: () => new GeneralDrawCard(),
};

export const SUB_GENERAL_DRAWS: DrawKind = {
  get family() {
    return SUB_GENERAL_PUBS;
  },
  cardType: PropsType.SUB_MASTER_CARD,
  cardEffect: UseEffectType.ADD_SUB_MASTER,
  hasSpecialGlow: false,
  rowOf: (tid) => SubMasterManager.getInstance().getSubMasterConfigVo(tid),
  isOwned: (tid) => SubMasterManager.getInstance().getListByMasterTid(tid).length > 0,
  overflowsBy: (count) => SubMasterManager.getInstance().subMasterListLen + count > RosterLimitUtil.maxSubMasters,
  makeCard: () => new SubGeneralDrawCard(),
  makeSpecialCard: () => new SubGeneralSpecialCard(),
};

/** The template of the one whom a card recruits; nothing for any other item. */
export function recruitOf({ masterVo, propsVo }: PubDrawVo, kind: DrawKind): number | undefined {
  return masterVo?.tid ?? (propsVo?.effectType === kind.cardEffect ? propsVo.effectList[0] : undefined);
}
