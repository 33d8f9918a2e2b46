import { eventType, type Point } from '#engine';
import { CameraController } from '../field/CameraController';
import { CameraManager } from '../field/CameraManager';
import type { Livething } from '../field/Livething';
import { MapManager } from '../field/MapManager';
import { MapConst } from '../MapConst';
import { SceneManager } from '../SceneManager';
import { BaseImpactSkill, type ImpactRun } from './BaseImpactSkill';
import type { FightEffect } from './FightEffect';

/** The projectile of skills and default attacks. It is never reused, so resetting one that has long ended does no harm. */
export class LineImpactSkill extends BaseImpactSkill {
  /** The box has reached the column of its stop target, in whatever row. It runs on. */
  static readonly TOUCH_STOP_TARGET = eventType('TOUCH_STOP_TARGET');

  private stopBody: Livething | null | undefined;
  private stopTarget: Livething | null | undefined;
  private cameraKey: object | undefined;
  private rowCount = 1;
  private isPicture = false;

  /**
   * @param speed Pixels a frame, at rate 1.
   * @param stopBody Only this one is touched, and there the box ends.
   * @param canFocus The camera follows the box, under `cameraKey` or a key of its own, and is let go at the end.
   * @param rowCount The rows that it sweeps, centred on its own; `ROW_COUNT` means all.
   * @param isPicture It touches nobody.
   */
  static create(
    caster: Livething,
    skillId: number,
    dir: number,
    start: Readonly<Point>,
    speed: number,
    stopBody?: Livething | null,
    effect?: FightEffect | null,
    stopsOnTouch = true,
    canFocus = false,
    cameraKey?: object | null,
    rowCount?: number | null,
    stopTarget?: Livething | null,
    isPicture = false,
  ): LineImpactSkill {
    const box = new LineImpactSkill();
    box.stopBody = stopBody;
    box.stopTarget = stopTarget;
    box.cameraKey = canFocus ? (cameraKey ?? box) : undefined;
    box.rowCount = rowCount ?? 1;
    box.isPicture = isPicture;
    box.start({ caster: caster.vo, skillId, dir, speed, effect, stopsOnTouch: stopsOnTouch || !!stopBody }, start);
    return box;
  }

  protected override step(): void {
    if (SceneManager.getInstance().rate === 0) return;
    super.step();
    if (this.run && this.cameraKey) CameraController.getInstance().focusToPoint(this.pos, true, this.cameraKey);
  }

  protected scan(run: ImpactRun, column: number, row: number): void {
    if (!this.isPicture) this.touchColumn(run, column, row);
    if (!this.run || this.stopTarget?.targetTile.x !== column) return;
    this.stopTarget = undefined;
    this.emit(LineImpactSkill.TOUCH_STOP_TARGET);
  }

  protected onEnded(): void {
    if (this.cameraKey) CameraManager.getInstance().clearLockerKey(this.cameraKey);
  }

  private touchColumn(run: ImpactRun, column: number, row: number): void {
    const { rowCount, stopBody } = this;
    const top = rowCount >= MapConst.ROW_COUNT ? 0 : row - Math.floor(rowCount / 2);
    for (let y = top; y < top + rowCount; y++) {
      if (!stopBody) this.touch(run, MapManager.getInstance().getMapTileVo(column, y)?.locker);
      // By its own tile, since somebody who was pushed onto that would hide it.
      else if (stopBody.targetTile.x === column && stopBody.targetTile.y === y) this.touch(run, stopBody.vo);
    }
  }
}
