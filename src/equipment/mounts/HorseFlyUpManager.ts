import { LevelTable } from '#core/config/LevelTable';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType, STEP_FLY_UP } from '#protocol';
import { ItemSacrificeManagerBase } from '../sacrifice/ItemSacrificeManagerBase';
import { HorseFlyUpBaseVo } from './HorseFlyUpBaseVo';
import type { HorseFlyUpConsumeVo } from './HorseFlyUpConsumeVo';
import { HorseManager } from './HorseManager';

/**
 * Holds the fly-up levels of mounts and the mounts chosen for the next. The table `ride_evolution` goes by the first
 * template of each chain; a mount changes its template as it flies up, so every template of a chain finds its levels.
 */
export class HorseFlyUpManager extends ItemSacrificeManagerBase<HorseFlyUpConsumeVo> {
  static readonly REQ_FLYUP = eventType('REQ_FLYUP');
  static readonly STEP_FLY_UP = STEP_FLY_UP;

  /** The player is not asked again during this run. */
  todayNoTipsUp = false;
  protected readonly subType = PropsEquipSubType.HORSE;
  private readonly levels = new LevelTable<HorseFlyUpBaseVo>((row) => row.flyUpLv);
  private firstTids = new Map<number, number>();

  static getInstance(): HorseFlyUpManager {
    return singleton(HorseFlyUpManager);
  }

  override get subject(): PropsVo | undefined {
    return HorseManager.getInstance().selecteEquip;
  }

  parseConfigData(table: unknown): void {
    const chains = readTable(table, { evolution_list: raw.list((row) => row) });
    this.levels.fill(chains, (tid, chain) => chain.evolution_list.map((row) => new HorseFlyUpBaseVo(tid, row)));
    this.firstTids = new Map(this.levels.getAllRows().map(({ flyUpTid, tid }) => [flyUpTid, tid]));
  }

  getFlyUpBaseVo(tid: number, level: number): HorseFlyUpBaseVo | undefined {
    return this.levels.getRow(this.firstTids.get(tid) ?? tid, level);
  }

  getNextFlyUpBaseVo(mount: PropsVo | undefined): HorseFlyUpBaseVo | undefined {
    return mount && this.getFlyUpBaseVo(mount.tid, mount.flyUpLv + 1);
  }

  override getNextCost(mount: PropsVo): HorseFlyUpBaseVo | undefined {
    return this.getNextFlyUpBaseVo(mount);
  }

  /** A copy as it will be after its next fly-up; nothing at the top. */
  getFlownCopy(mount: PropsVo): PropsVo | undefined {
    const next = this.getNextFlyUpBaseVo(mount);
    return next && Object.assign(mount.clone(), { tid: next.flyUpTid, flyUpLv: next.flyUpLv });
  }

  /** 0 for a mount that does not fly up. */
  getMaxStepByTid(tid: number): number {
    return this.levels.getMaxLevel(this.firstTids.get(tid) ?? tid);
  }

  checkCanFlyUp(mount: PropsVo | undefined): boolean {
    return mount !== undefined && mount.step >= STEP_FLY_UP && this.canGrow(mount);
  }

  /** Exactly what is asked for, so that nothing better is eaten unasked. */
  protected override fits(mount: PropsVo, need: HorseFlyUpConsumeVo): boolean {
    return mount.step === need.step && (need.tid > 0 ? mount.tid === need.tid : mount.color === need.color);
  }
}
