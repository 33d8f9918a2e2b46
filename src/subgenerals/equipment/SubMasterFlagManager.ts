import { SlicedScan } from '#core/lib/SlicedScan';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { ColorType, PropsType } from '#protocol';
import { SubBuildManager } from '../forge/SubBuildManager';
import { SubMasterAwakenManager } from '../growth/SubMasterAwakenManager';
import { SubMasterSkillManager } from '../growth/SubMasterSkillManager';
import { SubMasterUpManager } from '../growth/SubMasterUpManager';
import { SubMasterConst } from '../roster/SubMasterConst';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterFlagTable } from './SubMasterFlagTable';
import { SubRoleEquipManager } from './SubRoleEquipManager';

const isWorthDressing = ({ color }: SubMasterVo) => color >= ColorType.VIOLET;
const isWorthGrowing = ({ color }: SubMasterVo) => color > ColorType.VIOLET;
const wornBy = ({ id }: SubMasterVo) => SubRoleEquipManager.getInstance().getEquipByRoleId(id);

/** The red dots of the player's sub-generals, and the checks behind those on their slots. */
export class SubMasterFlagManager extends Emitter {
  /** The payload is the sub-general's id. */
  static readonly FLAG_VALUE_CHANGE = eventType<number>('flag_change');

  private readonly flagged = SubMasterFlagTable.getInstance().flagged;
  private readonly scan = new SlicedScan(
    () => [...SubMasterManager.getInstance().getSubMasterDic().keys()].reverse(),
    (id) => {
      const subGeneral = SubMasterManager.getInstance().getSubMasterVo(id);
      if (subGeneral) this.setSubRoleFlag(subGeneral);
    },
  );

  static getInstance(): SubMasterFlagManager {
    return singleton(SubMasterFlagManager);
  }

  /** Some sub-general has his dot. */
  get isFlag(): boolean {
    return this.flagged.size > 0;
  }

  /** 1 for a red dot, else 0. */
  getFlagValue(id: number): number {
    return Number(this.flagged.has(id));
  }

  setFlagValue(id: number, value: number): void {
    if (value === this.getFlagValue(id)) return;
    if (value) this.flagged.add(id);
    else this.flagged.delete(id);
    this.emit(SubMasterFlagManager.FLAG_VALUE_CHANGE, id);
  }

  /** Recounts all flags in slices, the first at once. A restart drops the pass that is running. */
  setAllSubRoleFlag(restart: boolean): void {
    this.scan.run(restart);
  }

  setSubRoleFlag(subGeneral: SubMasterVo): void {
    this.setFlagValue(subGeneral.id, Number(this.checkSubRoleFlag(subGeneral)));
  }

  checkSubRoleFlag(subGeneral: SubMasterVo | undefined): boolean {
    const rules = [this.canWearEquip, this.canBuild, this.canGoodEquip, this.canLvlUp, this.canAwaken, this.canSkillUp];
    return subGeneral !== undefined && rules.some((rule) => rule.call(this, subGeneral));
  }

  /** An empty slot for which the bag holds something, whatever its use level. */
  canWearEquip(subGeneral: SubMasterVo): boolean {
    if (!isWorthDressing(subGeneral)) return false;
    const filled = wornBy(subGeneral).map(({ subType }) => subType);
    return SubMasterConst.EQUIP_SUB_TYPE_LIST.some((slot) => !filled.includes(slot) && this.canWearEquipByType(slot));
  }

  canBuild(subGeneral: SubMasterVo): boolean {
    const forge = SubBuildManager.getInstance();
    return isWorthDressing(subGeneral) && wornBy(subGeneral).some((item) => forge.checkEquipFlag(item));
  }

  canGoodEquip(subGeneral: SubMasterVo): boolean {
    return isWorthDressing(subGeneral) && wornBy(subGeneral).some((item) => this.isHasGoodEquip(item));
  }

  canLvlUp(subGeneral: SubMasterVo): boolean {
    return isWorthGrowing(subGeneral) && SubMasterUpManager.getInstance().checkCanUp(subGeneral);
  }

  canAwaken(subGeneral: SubMasterVo): boolean {
    return isWorthGrowing(subGeneral) && SubMasterAwakenManager.getInstance().checkCanAwaken(subGeneral);
  }

  canSkillUp(subGeneral: SubMasterVo): boolean {
    return isWorthGrowing(subGeneral) && SubMasterSkillManager.getInstance().checkCanSkillUp(subGeneral);
  }

  /** Whether the bag holds anything for that slot, whoever is to wear it. */
  canWearEquipByType(subType: number, _subGeneralId = 0): boolean {
    return BagManager.getInstance().getPropListByType(PropsType.EQUIP, subType).length > 0;
  }

  /** Whether the bag holds a better one than this worn item of violet quality or above. */
  isHasGoodEquip(worn: PropsVo | undefined): boolean {
    if (!worn || worn.color < ColorType.VIOLET) return false;
    const sameKind = BagManager.getInstance().getPropListByType(worn.type, worn.subType);
    return sameKind.some(({ color }) => color > worn.color);
  }
}
