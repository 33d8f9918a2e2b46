import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { InteriorBuildingType as BuildingType, MoneyType } from '#protocol';
import { InteriorManager } from './InteriorManager';
import { word } from './interiorTexts';

export { BuildingType };

/** Whether a building produces or stores. */
export enum EffectType {
  OUTPUT,
  SAVE,
}

const QUEUE_COST_PARAMS: Record<number, number | undefined> = {
  3: SysParamConst.INTERIOR_QUEUE_3_COST,
  4: SysParamConst.INTERIOR_QUEUE_4_COST,
  5: SysParamConst.INTERIOR_QUEUE_5_COST,
};

/** The fixed numbers of the interior, and what follows from a building's kind. */
export class InteriorConst {
  /** The id by which messages and events name the headquarters. */
  static readonly PRAETORIUM_ID = 0;
  static readonly MAX_QUEUE_COUNT = 5;
  /** The kinds that a player can put on a plot. */
  static readonly CHOOSABLE_TYPES = [BuildingType.FARMLAND, BuildingType.HOUSE];
  /** The foot point of the headquarters, in unscaled map pixels. */
  static readonly praetoriumPos = { x: 1255, y: 699 };

  /** A construction with at most this many seconds left is finished for nothing. */
  static get freeSpeedTime(): number {
    return 60 * SysParamManager.numberOf(SysParamConst.INTERIOR_FREE_SPEED_MINUTES);
  }

  /** The gold for finishing at once: one for each started minute, also for those that would be free. */
  static getSpeedCost(secondsLeft: number): number {
    return secondsLeft <= InteriorConst.freeSpeedTime ? 0 : Math.ceil(secondsLeft / 60);
  }

  /** The gold that the build queue with this number costs. */
  static getBuildingListCost(queueNumber: number): number {
    const id = QUEUE_COST_PARAMS[queueNumber];
    return id ? SysParamManager.numberOf(id) : 0;
  }

  static getBuildingTypeName(type: number): string {
    if (type === BuildingType.EMPTY) return word('emptyLand');
    if (type === BuildingType.PRAETORIUM) return word('praetorium');
    return InteriorManager.getInstance().getBuildingConfigVo(type)?.name ?? '';
  }

  /** The picture of a kind at a level. A building under its first construction looks like level 1. */
  static getBuildingSource(type: number, lv = 1): string {
    if (type === BuildingType.PRAETORIUM) return 'interior_json.0_png';
    const model = InteriorManager.getInstance().getBuildingLevelVo(type, Math.max(lv, 1))?.model;
    return model ? `interior_json.${model}_png` : '';
  }

  static getEffectMoneyType(type: number): number {
    const isFood = type === BuildingType.FARMLAND || type === BuildingType.GRANARY;
    return isFood ? MoneyType.FOOD_GRASS : MoneyType.SILVER_COIN;
  }

  static getEffectType(type: number): EffectType {
    return type === BuildingType.FARMLAND || type === BuildingType.HOUSE ? EffectType.OUTPUT : EffectType.SAVE;
  }

  static getEffectTypeStr(type: number): string {
    return word(InteriorConst.getEffectType(type) === EffectType.OUTPUT ? 'output' : 'storage');
  }
}
