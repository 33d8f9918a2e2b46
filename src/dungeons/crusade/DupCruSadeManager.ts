/*
 * Answers the crusade's questions about levels, award tiers and item sources on top of the shared
 * manager for tiered maps. The base keeps chapters, cities, tiers and the player's record; the
 * overrides here tell it when a tier is earned and which cities feature an item. Marker and stage
 * panel share `getLackedLevel`, so both refuse by the same rule.
 */
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { DupConst } from '#protocol';
import { TierState } from '../map/DupTierBaseVo';
import { DupTieredManagerBase } from '../map/DupTieredManagerBase';
import { reportDot } from '../map/reportDot';
import { DupCruSadeAwardBaseVo } from './DupCruSadeAwardBaseVo';
import { DupCruSadeBaseVo } from './DupCruSadeBaseVo';
import type { DupCruSadeListBaseVo } from './DupCruSadeListBaseVo';

/** The chapters, cities and award tiers of the crusade. */
export class DupCruSadeManager extends DupTieredManagerBase<DupCruSadeBaseVo, DupCruSadeAwardBaseVo> {
  constructor() {
    super(DupConst.TYPE_CRUSADE, DupCruSadeBaseVo, DupCruSadeAwardBaseVo);
  }

  static getInstance(): DupCruSadeManager {
    return singleton(DupCruSadeManager);
  }

  get allChapterNum(): number {
    return this.baseData.length;
  }

  /** The `TierState` of the tier on show. */
  get awardState(): number {
    const tier = this.curAwardBaseVo;
    // Without a tier on show there is nothing to claim, so it counts as unearned.
    return tier ? this.stateOfTier(tier) : TierState.UNEARNED;
  }

  /** The level of a city's chapter while the player is below it, else 0. */
  getLackedLevel(cityId: number): number {
    // An unknown city counts as level 0 and so lacks nothing. For a chapter of level 40, a player
    // of 39 gets 40 back and a player of 40 gets 0.
    const level = this.getBaseVoById(cityId)?.pageLv ?? 0;
    return RoleManager.getInstance().roleInfo.playerLvl < level ? level : 0;
  }

  getStageName(cityId: number): string | undefined {
    return this.getBaseListVoById(cityId)?.name;
  }

  setFlag(): void {
    reportDot(DupConst.TYPE_CRUSADE, this.canClaimAny(this.tiers));
  }

  protected isEarned({ level }: DupCruSadeAwardBaseVo): boolean {
    // Compares city ids, so it relies on them rising along the crusade. With `maxId` 12 the tiers
    // of cities up to 12 are earned; without a record the bound is 0.
    return level <= (this.atlas.record?.maxId ?? 0);
  }

  protected isSourceOf({ showProp }: DupCruSadeListBaseVo, itemTid: number): boolean {
    return showProp === itemTid;
  }
}
