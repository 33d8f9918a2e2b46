import { ProjectilePlayerBase, type Shot } from './ProjectilePlayerBase';

/** A broad wave that strikes all up to the target's column, and sets off the sub-skills there. */
export class WavePlayerBase extends ProjectilePlayerBase {
  protected sendWave(wave: Pick<Shot, 'effectId' | 'speed' | 'rows' | 'pictureAt'>): void {
    this.shoot({
      ...wave,
      focus: true,
      onTouch: (unit) => this.strike(unit),
      onReachTarget: () => {
        this.castSubSkills();
        this.reset();
      },
    });
  }
}
