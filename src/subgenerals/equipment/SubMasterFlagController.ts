/*
 * Starts a recount of the sub-generals' red dots whenever something happens that they may depend
 * on. The bag, the roster, the worn equipment, the player's money and level, and the opening of
 * functions all lead to the same checkFlag, which does not look at what has changed.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { hearBag } from '#items/shared/hearBag';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterFlagManager } from './SubMasterFlagManager';
import { SubRoleEquipManager } from './SubRoleEquipManager';

/** Keeps the sub-generals' red dots current. Those of the generals follow them by their own controller. */
export class SubMasterFlagController extends Controller {
  static getInstance(): SubMasterFlagController {
    return singleton(SubMasterFlagController);
  }

  checkFlag(): void {
    // The recount runs in slices, so a pass under way may have judged some sub-generals by the old
    // state. Restarting makes it judge them again.
    SubMasterFlagManager.getInstance().setAllSubRoleFlag(true);
  }

  protected override listNotification(): void {
    const worn = SubRoleEquipManager.getInstance();
    // The listeners below hang on this very object, so it has to remain the player's roleInfo.
    const { roleInfo } = RoleManager.getInstance();
    hearBag(this.checkFlag, this);
    // It follows `INIT_DATA` as well.
    SubMasterManager.getInstance().addEventListener(SubMasterManager.UPDATE_DATA, this.checkFlag, this);
    worn.addEventListener(SubRoleEquipManager.EQUIP_LIST_INIT, this.checkFlag, this);
    worn.addEventListener(SubRoleEquipManager.EQUIP_UPDATE, this.checkFlag, this);
    roleInfo.addEventListener(RoleVo.CHANGE_MONEY, this.checkFlag, this);
    roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, this.checkFlag, this);
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.checkFlag);
  }
}
