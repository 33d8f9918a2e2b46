import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { type M_BUILD_AWARD_NOTICE, type M_DEF_GENERAL_LIST, NOBODY } from '#protocol';
import { BuildingVo } from './model/BuildingVo';
import { SandFightMenuType as Menu } from './model/SandFightMenuType';
import type { TileRecord } from './SandTableManager';

const FOOD_PER_STEP = 10;

/** The player's guards and awards on the sand table, and what he can do with what stands there. */
export class SandFightManager extends Emitter {
  static readonly EVENT_BUILD_AWARD_NOTICE = eventType('EVENT_BUILD_AWARD_NOTICE');
  static readonly OPEN_INFO_PANEL = eventType('OPEN_INFO_PANEL');
  /** The player has chosen an entry of the menu over a building or camp. */
  static readonly REQ_MENU_ACTION = eventType<{ type: Menu; record: TileRecord }>('REQ_MENU_ACTION');

  /** The buildings whose award can be collected now. */
  buildAwardList: readonly number[] = [];
  private guardsByBuilding = new Map<number, number[]>();

  static getInstance(): SandFightManager {
    return singleton(SandFightManager);
  }

  parseAwardNoticMsg({ buildId }: M_BUILD_AWARD_NOTICE): void {
    this.buildAwardList = buildId;
    this.emit(SandFightManager.EVENT_BUILD_AWARD_NOTICE);
  }

  parseDefMasterMsg({ defGeneral }: M_DEF_GENERAL_LIST): void {
    this.guardsByBuilding = new Map(defGeneral.map(({ buildId, generalId }) => [buildId, generalId]));
  }

  /** The food that a march costs: its start and its end are free. */
  getFoodGrass(path: readonly unknown[]): number {
    return FOOD_PER_STEP * Math.max(0, path.length - 2);
  }

  getDefMasterList(buildId: number): readonly number[] {
    return this.guardsByBuilding.get(buildId) ?? [];
  }

  getMasterIsGuard(generalId: number): boolean {
    return this.getMasterPostion(generalId) !== 0;
  }

  /** The lowest id of a building that he guards; 0 for none. */
  getMasterPostion(generalId: number): number {
    const guarded = [...this.guardsByBuilding].filter(([, guards]) => guards.includes(generalId));
    return guarded.length > 0 ? Math.min(...guarded.map(([buildId]) => buildId)) : 0;
  }

  /** The entries of the menu over a building or camp. */
  getTypeList(record: TileRecord): Menu[] {
    if (!(record instanceof BuildingVo)) return [Menu.ATTACK_MON, Menu.SEARCH];
    const { playerID } = RoleManager.getInstance().roleInfo;
    const { belongId, ownerId, hadSearch } = record;
    if (belongId === NOBODY) return [hadSearch ? Menu.DETAILS : Menu.SEARCH];
    if (ownerId === playerID) return [Menu.GUARD, Menu.RETREAT, Menu.DETAILS];
    if (belongId === playerID) return [Menu.ATTACK_BACK, Menu.DETAILS];
    return [Menu.ATTACK, hadSearch ? Menu.DETAILS : Menu.SEARCH];
  }
}
