import { Emitter, eventType } from '#engine';
import { type MeleeGeneralSocketVo, MeleeGeneralState } from '#protocol';

/** One of the player's generals in the melee. Times are server seconds. */
export class MeleeGeneralVo extends Emitter {
  /** His state, health, recovery or place has changed: once for each of these. */
  static readonly UPDATE = eventType('UPDATE');

  generalId = 0;
  /** Where he stands, or walks from. */
  sourceCity = 0;
  /** 0 unless he walks. */
  targetCity = 0;
  /** The start of his walk. */
  beginTime = 0;
  /** A `MeleeGeneralState`. */
  state: number = MeleeGeneralState.IDLE;
  /** The end of his recovery. */
  reliveTime = 0;
  maxHp = 0;
  nowHp = 0;
  maxMp = 0;
  nowMp = 0;
  maxSoldier = 0;
  nowSoldier = 0;

  /** He stands in the city, and does not walk from it. */
  isIn(cityId: number): boolean {
    return this.sourceCity === cityId && this.state !== MeleeGeneralState.MOVE;
  }

  parseData({ sourceCity, targetCity, state, ...rest }: MeleeGeneralSocketVo): void {
    const { state: oldState, reliveTime, nowHp, sourceCity: oldSource, targetCity: oldTarget } = this;
    Object.assign(this, rest);
    this.sourceCity = sourceCity.value;
    this.targetCity = targetCity.value;
    this.state = state.value;
    const changes = [
      this.state !== oldState,
      this.reliveTime !== reliveTime,
      this.nowHp !== nowHp,
      this.sourceCity !== oldSource || this.targetCity !== oldTarget,
    ];
    for (const isChanged of changes) if (isChanged) this.emit(MeleeGeneralVo.UPDATE);
  }
}
