import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

/** The state of the battle field. */
export class SceneManager extends Emitter {
  /** Multiplies the frame time of everything on the field. */
  rate = 1;

  static getInstance(): SceneManager {
    return singleton(SceneManager);
  }

  /** The rate as it was chosen, which a pause does not change. */
  get originalRate(): number {
    return this.rate;
  }
}
