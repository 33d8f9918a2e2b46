import { LivethingVo } from './LivethingVo';

export const TileState = { BLOCK_ATTER: 0, BLOCK_DEFER: 1, FREE: 2 } as const;
export type TileState = (typeof TileState)[keyof typeof TileState];

/** A fallen general keeps his tile. */
const stands = (unit: LivethingVo) => !unit.isDead || unit.isMaster;

/** One tile of the battlefield, and who stands on it. */
export class MapTileVo {
  private holder: LivethingVo | undefined;
  /** Those whom a skill has pushed onto the tile, the newest first. They stand before the holder. */
  private jammed: LivethingVo[] = [];

  constructor(
    readonly x: number,
    readonly y: number,
  ) {}

  get locker(): LivethingVo | undefined {
    for (const unit of this.jammed) if (stands(unit)) return unit;
    return this.holder && stands(this.holder) ? this.holder : undefined;
  }

  get state(): TileState {
    const { locker } = this;
    if (!locker) return TileState.FREE;
    return locker.isAttacker ? TileState.BLOCK_ATTER : TileState.BLOCK_DEFER;
  }

  /** Takes the tile, unless somebody holds it. */
  lock(unit: LivethingVo): void {
    if (this.holder && stands(this.holder)) return;
    if (this.holder) this.unlock(this.holder);
    this.holder = unit;
    unit.once(LivethingVo.DEAD, this.releaseFallen, this);
  }

  jamLock(unit: LivethingVo): void {
    if (this.jammed.includes(unit)) return;
    this.jammed.unshift(unit);
    unit.once(LivethingVo.DEAD, this.releaseFallen, this);
  }

  unlock(unit: LivethingVo): void {
    if (this.holder === unit) this.holder = undefined;
    if (this.jammed.includes(unit)) this.jammed = this.jammed.filter((it) => it !== unit);
    unit.removeEventListener(LivethingVo.DEAD, this.releaseFallen, this);
  }

  reset(): void {
    for (const unit of [this.holder, ...this.jammed]) if (unit) this.unlock(unit);
  }

  private releaseFallen({ target }: { target: unknown }): void {
    if (target instanceof LivethingVo && !target.isMaster) this.unlock(target);
  }
}
