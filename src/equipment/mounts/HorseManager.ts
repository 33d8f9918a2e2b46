import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import { type M_RIDE_DAN_USE_NUM, PropsEquipSubType, RideDanUseSocketVo } from '#protocol';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { GearSelectionBase } from '../shared/GearSelectionBase';
import { HorseAdvanceManager } from './HorseAdvanceManager';
import { HorseBaseVo } from './HorseBaseVo';
import { HorseConst } from './HorseConst';
import { HorseFlyUpManager } from './HorseFlyUpManager';
import { HorseStrengthManager } from './HorseStrengthManager';

/** The pages that have a red dot, each with its rule. */
const DOT_RULES = new Map<number, (mount: PropsVo) => boolean>([
  [HorseConst.VIEW_INDEX_STRENGTH, (mount) => HorseStrengthManager.getInstance().checkCanStrength(mount)],
  [HorseConst.VIEW_INDEX_ADVANCE, (mount) => HorseAdvanceManager.getInstance().checkCanAdvance(mount)],
  [HorseConst.VIEW_INDEX_FLY_UP, (mount) => HorseFlyUpManager.getInstance().checkCanFlyUp(mount)],
]);

/** Holds the mount table, the selection of the mount window and the counts of inner pills eaten. */
export class HorseManager extends GearSelectionBase {
  /** `HorseController` asks the server. */
  static readonly REQ_DAN_INFO = eventType<{ generalId: number; equipId: number }>('REQ_DAN_INFO');
  /** The counts of a mount's inner pills have arrived. */
  static readonly DAN_INFO_COMPLETE = eventType('DAN_INFO_COMPLETE');

  /** A pill has been used, and its result is still out. */
  isSendIng = false;
  private mounts = new Map<number, HorseBaseVo>();
  private readonly pillCounts = new Map<string, RideDanUseSocketVo>();

  static getInstance(): HorseManager {
    return singleton(HorseManager);
  }

  override get store(): RoleEquipManager {
    return RoleEquipManager.getInstance();
  }

  protected override get followedSlot(): number {
    return PropsEquipSubType.HORSE;
  }

  parseConfigData(table: unknown): void {
    this.mounts = mapTable(table, (tid, row) => new HorseBaseVo(tid, row));
  }

  getBaseVoByTid(tid: number): HorseBaseVo | undefined {
    return this.mounts.get(tid);
  }

  /** The mount templates made for a general's template before quality-up. */
  getEquipListByGeneralId(baseTid: number): number[] {
    return [...this.mounts.values()].filter((mount) => mount.exclusiveList.includes(baseTid)).map(({ tid }) => tid);
  }

  /** Whether it can be grown now, and so deserves a red dot. */
  checkEquipFlag(mount: PropsVo | undefined): boolean {
    return [...DOT_RULES.keys()].some((page) => this.checkPageFlag(mount, page));
  }

  /** The same for one page of the window. */
  checkPageFlag(mount: PropsVo | undefined, page: number): boolean {
    if (!mount || !DOT_RULES.get(page)?.(mount)) return false;
    return FunctionOpenManager.getInstance().isOpen(HorseConst.getFunIdByPage(page));
  }

  /** An empty list means none of any kind; otherwise the kinds that it leaves out keep their counts. */
  parseMsgDanInfo({ generalId, rideId, useList }: M_RIDE_DAN_USE_NUM): void {
    const counts = useList.length > 0 ? useList : HorseConst.DAN_TIDS.map((tid) => RideDanUseSocketVo.of({ tid }));
    for (const count of counts) this.pillCounts.set(`${generalId}_${rideId}_${count.tid}`, count);
    this.isSendIng = false;
    this.emit(HorseManager.DAN_INFO_COMPLETE);
  }

  getDanInfo(generalId: number, equipId: number, tid: number): RideDanUseSocketVo | undefined {
    return this.pillCounts.get(`${generalId}_${equipId}_${tid}`);
  }
}
