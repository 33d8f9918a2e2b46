import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import type { Point } from '#engine';
import type { Livething } from '../field/Livething';
import { MapManager } from '../field/MapManager';
import { BaseImpactSkill, type ImpactRun } from './BaseImpactSkill';
import type { FightEffect } from './FightEffect';

export { ImpactSkillDir } from './BaseImpactSkill';

class IdleBoxes extends Pool<ImpactSkill> {
  constructor() {
    super(() => new ImpactSkill());
  }
}

/** The plain hit box: it runs along its caster's row. It is pooled, so its owner stops listening at its `END`. */
export class ImpactSkill extends BaseImpactSkill {
  static get CACHE(): Pool<ImpactSkill> {
    return singleton(IdleBoxes);
  }

  /** The box starts where the caster stands, whatever `_start` says. */
  static create(
    caster: Livething,
    skillId: number,
    dir: number,
    _start: Readonly<Point>,
    speed: number,
    effect?: FightEffect | null,
    stopsOnTouch = true,
  ): ImpactSkill {
    const box = ImpactSkill.CACHE.take();
    box.start({ caster: caster.vo, skillId, dir, speed, effect, stopsOnTouch }, caster);
    return box;
  }

  static cache(box: ImpactSkill): void {
    ImpactSkill.CACHE.release(box);
  }

  protected scan(run: ImpactRun, column: number, row: number): void {
    this.touch(run, MapManager.getInstance().getMapTileVo(column, row)?.locker);
  }

  protected onEnded(): void {
    ImpactSkill.cache(this);
  }
}
