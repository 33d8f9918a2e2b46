import { GameManager } from '#core/app/GameManager';
import { Emitter, eventType } from '#engine';
import { type BuildInfoListSocketVo, InteriorBuildingType as BuildingType } from '#protocol';
import type { ConstructionVo } from './InteriorConfigVo';
import { InteriorManager } from './InteriorManager';

/** One plot of the interior, or with id 0 the headquarters. It is updated in place, so a view can keep it. */
export class TileVo extends Emitter {
  static readonly ACTIVE = eventType('ACTIVE');
  static readonly LV_UP = eventType('LV_UP');
  static readonly BUILDING_TYPE_CHANGE = eventType('BUILDING_TYPE_CHANGE');
  static readonly FINISH_TIME_CHANGE = eventType('FINISH_TIME_CHANGE');
  static readonly OUT_PUT_CHANGE = eventType('OUT_PUT_CHANGE');

  /** Still locked, but announced as coming with the next headquarters level. */
  herald = false;
  /** False until the first update has raised its events: views play no change effects for that one. */
  init = false;
  /** The server second at which the building's first construction ends or ended. */
  buildTime = 0;

  private gIsActive = false;
  private gLv: number | undefined;
  private gBuildingType: number = BuildingType.EMPTY;
  private gFinishTime = 0;
  private gOutput = 0;

  /**
   * @param x With `y`, the foot point in unscaled map pixels.
   * @param unlockLv The headquarters level from which it can be opened.
   * @param cost The silver that opening it costs.
   */
  constructor(
    readonly id: number,
    readonly x: number,
    readonly y: number,
    readonly unlockLv = 0,
    readonly cost = 0,
  ) {
    super();
  }

  /** Whether the plot is opened. */
  get isActive(): boolean {
    return this.gIsActive;
  }

  set isActive(value: boolean) {
    if (value === this.gIsActive) return;
    this.gIsActive = value;
    this.emit(TileVo.ACTIVE);
  }

  /** 0 while the first construction runs. */
  get lv(): number {
    return this.gLv ?? 0;
  }

  set lv(value: number) {
    if (value === this.gLv) return;
    this.gLv = value;
    this.emit(TileVo.LV_UP);
  }

  /** A `BuildingType`. */
  get buildingType(): number {
    return this.gBuildingType;
  }

  set buildingType(value: number) {
    if (value === this.gBuildingType) return;
    this.gBuildingType = value;
    this.emit(TileVo.BUILDING_TYPE_CHANGE);
  }

  /** The server second at which the running construction ends; 0 when none runs. */
  get finishTime(): number {
    return this.gFinishTime;
  }

  set finishTime(value: number) {
    if (value === this.gFinishTime) return;
    this.gFinishTime = value;
    this.emit(TileVo.FINISH_TIME_CHANGE);
  }

  /** The produce that waits to be collected. */
  get output(): number {
    return this.gOutput;
  }

  set output(value: number) {
    if (value === this.gOutput) return;
    this.gOutput = value;
    this.emit(TileVo.OUT_PUT_CHANGE);
  }

  /** The seconds that the running construction still takes. */
  get oddBuildTime(): number {
    return Math.max(this.finishTime - GameManager.getInstance().clientTime, 0);
  }

  get buildStartTime(): number {
    return this.finishTime - (this.nextLevel?.time ?? 0);
  }

  /** The level that a construction leads to; nothing at the top level. */
  get nextLevel(): ConstructionVo | undefined {
    const manager = InteriorManager.getInstance();
    if (this.buildingType === BuildingType.PRAETORIUM) return manager.getPraetoriumConfigVo(manager.praetoriumLv + 1);
    return manager.getBuildingLevelVo(this.buildingType, this.lv + 1);
  }

  update(info: BuildInfoListSocketVo): void {
    this.isActive = info.status.value > 0;
    this.lv = info.lev.value;
    this.buildingType = info.type.value;
    this.buildTime = info.buildEndTime;
    if (this.buildingType === BuildingType.EMPTY) this.finishTime = 0;
    else this.finishTime = this.lv === 0 ? info.buildEndTime : info.upEndTime;
    this.output = info.output;
    this.init = true;
  }
}
