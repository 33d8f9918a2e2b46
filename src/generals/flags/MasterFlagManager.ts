/*
 * Gathers the separate rules into one object and groups them by the tabs of the general panel. A
 * tab has a badge when it is open and one of its rules holds, and a general has his dot when one
 * of his tabs has a badge. The answers for generals are remembered by id, so isFlag and
 * getFlagValue read the last count without asking a rule. Single checks and the sliced pass over
 * the roster both end in store, which announces real changes only.
 */
import { SlicedScan } from '#core/lib/SlicedScan';
import { singleton } from '#core/lib/singleton';
import { DupStepManager } from '#dungeons/step/DupStepManager';
import { Emitter, eventType } from '#engine';
import { MasterConst } from '../data/MasterConst';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import * as gear from './gearRules';
import * as growth from './growthRules';
import * as material from './materialRules';
import * as slots from './slotRules';
import { stageFor } from './stepTower';

/**
 * The table of tabs passes a rule nothing but the general; a rule that needs more is wrapped in an
 * arrow function there.
 */
type Rule = (general: MasterVo) => boolean;

/** Knows what can be done for each general right now: every rule on its own, and one red-dot flag over all of them. */
export class MasterFlagManager extends Emitter {
  /** With the id of the general. */
  static readonly FLAG_VALUE_CHANGE = eventType<number>('FLAG_VALUE_CHANGE');

  /**
   * The rules are plain functions held as fields. The table below calls them detached from this
   * object, so a rule must not rely on `this`.
   */
  readonly canAwaken = material.canAwaken;
  readonly isAwakenHasOperate = material.isAwakenHasOperate;
  readonly isAwakenCanOperate = material.isAwakenCanOperate;
  readonly canUpQuality = material.canUpQuality;
  readonly isUpQualityCanOperate = material.isUpQualityCanOperate;

  readonly canLvlUp = growth.canLvlUp;
  readonly getLvlUpConsumeNum = growth.getLvlUpConsumeNum;
  readonly canAdvance = growth.canAdvance;
  readonly canTuPo = growth.canTuPo;
  readonly canTuPoSkillUp = growth.canTuPoSkillUp;
  readonly canAdviserLvlUp = growth.canAdviserLvlUp;
  readonly canOfficer = growth.canOfficer;
  readonly canUseShuXinDan = growth.canUseShuXinDan;
  readonly isCanFetterUp = growth.isCanFetterUp;
  readonly canXiuLain = growth.canXiuLain;
  readonly isEnoughXiuLianPoint = growth.isEnoughXiuLianPoint;

  readonly canTroop = slots.canTroop;
  readonly canTroopLearn = slots.canTroopLearn;
  readonly canTroopLvlUp = slots.canTroopLvlUp;
  readonly canFormation = slots.canFormation;
  readonly canFormationLearn = slots.canFormationLearn;
  readonly canFormationLvlUp = slots.canFormationLvlUp;
  readonly canFormationRefine = slots.canFormationRefine;

  readonly canWearEquipByType = gear.canWearEquipByType;
  readonly canWearEquip = gear.canWearEquip;
  readonly canWearHorse = gear.canWearHorse;
  readonly canWearGodEquip = gear.canWearGodEquip;
  readonly canWearGodCloth = gear.canWearGodCloth;
  readonly isHasGoodEquip = gear.isHasGoodEquip;
  readonly canGoodEquip = gear.canGoodEquip;
  readonly canGoodHorse = gear.canGoodHorse;
  readonly canEquip = gear.canEquip;
  readonly canGodEquip = gear.canGodEquip;
  readonly canGodCloth = gear.canGodCloth;
  readonly canHorse = gear.canHorse;
  readonly canSubMasterWear = gear.canSubMasterWear;
  readonly canSubMasterGood = gear.canSubMasterGood;
  readonly canSubMaster = gear.canSubMaster;

  /**
   * Fields are initialised from top to bottom, so this table has to stay below the rules it reads;
   * above them it would collect undefined. Only what is listed here counts for badges and dots.
   * The order within a tab does not change the answer, only which rule is asked first.
   */
  private readonly tabRules = new Map<MasterFunType, Rule[]>([
    [
      MasterFunType.XINGXI,
      [
        this.canUseShuXinDan,
        this.canAdviserLvlUp,
        this.canLvlUp,
        this.canWearEquip,
        this.canEquip,
        (general) => this.canGoodEquip(general, gear.WORN.EQUIP),
        this.canWearHorse,
        this.canHorse,
        this.canGoodHorse,
        this.canWearGodEquip,
        this.canGodEquip,
        (general) => this.canGoodEquip(general, gear.WORN.GOD_EQUIP),
        this.canOfficer,
        this.canSubMaster,
      ],
    ],
    [MasterFunType.JINJIE, [this.canAdvance]],
    [MasterFunType.BINGZHONG, [this.canTroop, this.canFormation]],
    [MasterFunType.JUEXING, [this.canAwaken]],
    [MasterFunType.TUPO, [this.canTuPo, this.canTuPoSkillUp]],
    [MasterFunType.XIULIAN, [this.canXiuLain]],
    [MasterFunType.FETTER, [this.isCanFetterUp]],
    [
      MasterFunType.GODCLOTH,
      [this.canWearGodCloth, this.canGodCloth, (general) => this.canGoodEquip(general, gear.WORN.GOD_CLOTH)],
    ],
    [MasterFunType.UPQUAILTY, [this.canUpQuality]],
  ]);

  /**
   * Ids of the generals with a dot. Change it through store alone, or the listeners miss the
   * change.
   */
  private readonly flagged = new Set<number>();
  private readonly scan = new SlicedScan(
    () => [...MasterManager.getInstance().getMasterDic().keys()],
    (id) => {
      // The pass rests between slices, and a general may leave the roster meanwhile. His id then
      // finds nobody, and setRoleFlag would fail on reading the id of undefined.
      const general = MasterManager.getInstance().getMasterVoById(id);
      if (general) this.setRoleFlag(general);
    },
  );

  static getInstance(): MasterFlagManager {
    return singleton(MasterFlagManager);
  }

  /** Some general has his dot. */
  get isFlag(): boolean {
    return this.flagged.size > 0;
  }

  /** 1 or 0, as last counted. */
  getFlagValue(masterId: number): number {
    return Number(this.flagged.has(masterId));
  }

  /** The badge of one tab of the general panel; a tab that is closed for the general has none. */
  checkTabFlag(general: MasterVo, tab: MasterFunType): boolean {
    const rules = this.tabRules.get(tab) ?? [];
    // The gate is asked first, so the rules of a closed tab are not run. A tab without an entry in
    // the table has no rules and therefore no badge.
    return MasterConst.getFunTabIsOpen(tab, general.id) && rules.some((rule) => rule(general));
  }

  /**
   * Stops at the first tab with a badge, so a general with nothing to do costs the most: all his
   * open tabs are asked.
   */
  checkRoleFlag(general: MasterVo | undefined): boolean {
    return general !== undefined && [...this.tabRules.keys()].some((tab) => this.checkTabFlag(general, tab));
  }

  /**
   * Judges and stores at once, without waiting for the general's turn in a pass.
   */
  setRoleFlag(general: MasterVo): void {
    this.store(general.id, this.checkRoleFlag(general));
  }

  /** For a general who has left the roster. */
  removeRoleFlag(masterId: number): void {
    this.store(masterId, false);
  }

  /** Recounts all flags in slices, the first at once. A restart drops the pass that is running. */
  setAllRoleFlag(restart: boolean): void {
    this.scan.run(restart);
  }

  /** The stage of the step tower that the general qualifies for; -1 for none. */
  getStepUpTowerStag(general: MasterVo): number {
    return stageFor(DupStepManager.getInstance(), general.stepLvl);
  }

  private store(masterId: number, isSet: boolean): void {
    // An unchanged answer is silent: a general flagged in two passes running emits once, not
    // twice.
    if (isSet === this.flagged.has(masterId)) return;
    if (isSet) this.flagged.add(masterId);
    else this.flagged.delete(masterId);
    // Emitted after the set has changed, because listeners read isFlag in their handler. Emitting
    // earlier would leave the dot on when the last flagged general is removed.
    this.emit(MasterFlagManager.FLAG_VALUE_CHANGE, masterId);
  }
}
