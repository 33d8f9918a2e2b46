import { Emitter, eventType, type Point } from '#engine';
import { FightRenderTimer } from '../control/FightRenderTimer';
import type { LivethingVo } from '../field/LivethingVo';
import { MapManager } from '../field/MapManager';
import { MapConst } from '../MapConst';
import { SceneManager } from '../SceneManager';
import type { FightEffect } from './FightEffect';

export const ImpactSkillDir = { LEFT: -1, RIGHT: 1 } as const;

/** One run of a box, from its start to its reset. */
export interface ImpactRun {
  readonly caster: LivethingVo;
  readonly skillId: number;
  /** An `ImpactSkillDir`. */
  readonly dir: number;
  /** Pixels a frame, at rate 1. */
  readonly speed: number;
  readonly effect: FightEffect | null | undefined;
  readonly stopsOnTouch: boolean;
}

/** A hit box that runs along the grid, carries an effect, and reports each enemy of its caster that it reaches. */
export abstract class BaseImpactSkill extends Emitter {
  static readonly TOUCH = eventType<LivethingVo>('TOUCH');
  /** Raised once: the box has run its course or was reset. */
  static readonly END = eventType('END');

  /** None while the box is idle. */
  protected run: ImpactRun | undefined;
  private x = 0;
  private y = 0;
  private touched: number[] = [];

  get pos(): Point {
    return { x: this.x, y: this.y };
  }

  /** Ends the run and its effect. A second time, also from a listener of `END`, it does nothing. */
  reset(): void {
    const { run } = this;
    if (!run) return;
    this.run = undefined;
    FightRenderTimer.remove(this, this.step);
    this.emit(BaseImpactSkill.END);
    run.effect?.reset();
    this.onEnded();
  }

  protected start(run: ImpactRun, from: Readonly<Point>): void {
    this.run = run;
    this.x = from.x;
    this.y = from.y;
    this.touched = [];
    FightRenderTimer.add(1, 0, this, this.step);
  }

  /** Looks at one column that the box has swept. */
  protected abstract scan(run: ImpactRun, column: number, row: number): void;

  protected abstract onEnded(): void;

  /** Reports the unit if it is a living enemy that this run has not touched yet. */
  protected touch(run: ImpactRun, unit: LivethingVo | undefined): void {
    // A listener may have ended the run, and another may have begun in this very box.
    if (this.run !== run || !unit || unit.isDead || unit.isAttacker === run.caster.isAttacker) return;
    if (this.touched.includes(unit.id)) return;
    this.touched.push(unit.id);
    this.emit(BaseImpactSkill.TOUCH, unit);
    if (run.stopsOnTouch && this.run === run) this.reset();
  }

  protected step(): void {
    const { run } = this;
    if (!run) return;
    const grid = MapManager.getInstance();
    const { x: first, y: row } = grid.convert2TilePos(this.pos);
    this.x += run.dir * run.speed * SceneManager.getInstance().rate;
    if (run.effect) run.effect.x = this.x;
    const count = Math.abs(grid.convert2TilePos(this.pos).x - first);
    for (let i = 0; i <= count && this.run === run; i++) {
      const column = first + i * run.dir;
      this.scan(run, column, row);
      if (this.run === run && (column < -1 || column > MapConst.COL_COUNT + 1)) this.reset();
    }
  }
}
