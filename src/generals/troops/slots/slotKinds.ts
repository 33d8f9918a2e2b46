/*
 * Describes troop slots and formation slots in one shared shape, so that code working on a slot
 * can be written once and take the kind as a value. Both constants pair their events, parameter
 * ids and icons with functions that read the slots off a general and judge the red dots. Event
 * names and parameter ids are read when the module loads, while the managers are looked up inside
 * the functions, at the call.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { SysParamConst } from '#core/role/SysParamConst';
import type { MasterVo } from '../../data/MasterVo';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { FormationManager } from '../../data/troops/FormationManager';
import { TroopManager } from '../../data/troops/TroopManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';

export type SlotRequest = 'learn' | 'reset' | 'levelUp' | 'use' | 'attr';

/** All that tells troop slots from formation slots. */
export interface SlotKind {
  /**
   * The keys are the short names that a slot's request call takes, as in request('use'). Record
   * makes a kind that leaves one out fail to compile.
   */
  requests: Record<SlotRequest, typeof EventName.REQ_MASTER_TROOP_LEARN>;
  dataEvent: typeof EventName.UPDATE_MASTER_TROOP_DATA;
  attrEvent: typeof EventName.UPDATE_MASTER_TROOP_ATTR;
  /** Ids of system parameters. */
  params: { firstLevel: number; learnGold: number; resetGold: number };
  /**
   * By id. The ids in restraint belong to the same map, where the restraint tip looks them up
   * again for their names.
   */
  rows(): ReadonlyMap<number, { name: string; restraint: readonly number[] }>;
  allIcon(): string[];
  getIcon(id: number): string;
  slotsOf(general: MasterVo): readonly BaseLearnVo[];
  nextLearnPos(general: MasterVo): number;
  /** The red-dot rules of an empty and of a learned slot. */
  canLearn(general: MasterVo, pos: number): boolean;
  /**
   * Troops grow by level alone, formations by level or by refining.
   */
  canGrow(general: MasterVo, pos: number): boolean;
}

/**
 * Called at each use, so that building the constants below does not yet ask for the manager.
 */
const flags = () => MasterFlagManager.getInstance();

export const TROOPS: SlotKind = {
  requests: {
    learn: EventName.REQ_MASTER_TROOP_LEARN,
    reset: EventName.REQ_MASTER_TROOP_RESET,
    levelUp: EventName.REQ_MASTER_TROOP_LVLUP,
    use: EventName.REQ_MASTER_TROOP_USE,
    attr: EventName.REQ_MASTER_TROOP_ATTR,
  },
  dataEvent: EventName.UPDATE_MASTER_TROOP_DATA,
  attrEvent: EventName.UPDATE_MASTER_TROOP_ATTR,
  params: {
    firstLevel: SysParamConst.FIRST_TROOP_POS_LVL,
    learnGold: SysParamConst.LEARN_TROOP_CONSUME_GOLDCOIN,
    resetGold: SysParamConst.RESET_TROOP_CONSUME_GOLDCOIN,
  },
  rows: () => TroopManager.getInstance().getAllTroopConfigVo(),
  allIcon: () => TroopManager.getInstance().allIcon,
  getIcon: UrlManager.getTroopIcon,
  slotsOf: (general) => general.hasTroopList,
  nextLearnPos: (general) => general.nextTroopLearnPos,
  canLearn: (general, pos) => flags().canTroopLearn(general, pos),
  canGrow: (general, pos) => flags().canTroopLvlUp(general, pos),
};

export const FORMATIONS: SlotKind = {
  requests: {
    learn: EventName.REQ_MASTER_FORMATION_LEARN,
    reset: EventName.REQ_MASTER_FORMATION_RESET,
    levelUp: EventName.REQ_MASTER_FORMATION_LVLUP,
    use: EventName.REQ_MASTER_FORMATION_USE,
    attr: EventName.REQ_MASTER_FORMATION_ATTR,
  },
  dataEvent: EventName.UPDATE_MASTER_FORMATION_DATA,
  attrEvent: EventName.UPDATE_MASTER_FORMATION_ATTR,
  params: {
    firstLevel: SysParamConst.FIRST_FORMATION_POS_LVL,
    learnGold: SysParamConst.LEARN_FORMATION_CONSUME_GOLDCOIN,
    resetGold: SysParamConst.RESET_FORMATION_CONSUME_GOLDCOIN,
  },
  rows: () => FormationManager.getInstance().getAllFormationConfigVo(),
  allIcon: () => FormationManager.getInstance().allIcon,
  getIcon: UrlManager.getFormationIcon,
  slotsOf: (general) => general.hasFormationList,
  nextLearnPos: (general) => general.nextFormationLearnPos,
  canLearn: (general, pos) => flags().canFormationLearn(general, pos),
  // Either way of growing is enough for the dot; refining is asked about only when no level-up is
  // possible.
  canGrow: (general, pos) => flags().canFormationLvlUp(general, pos) || flags().canFormationRefine(general, pos),
};
