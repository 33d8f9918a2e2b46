/*
 * Moves a body one tile at a time over a map whose tiles are locked by the units that take them. A
 * subclass picks a direction, the step is checked against the boss lane and the map, and then the
 * lock passes from the old tile to the new one and the walk starts. When the body reports the end
 * of the step, control returns to the subclass, which may start the next one. create has to run
 * before anything else, since the rest works on the body it stores.
 */
import type { Point } from '#engine';
import { PrepFightBattleConst } from '#protocol';
import { FightManager } from '../FightManager';
import { Livething } from '../field/Livething';
import { MapManager } from '../field/MapManager';
import { SceneItemManager } from '../field/SceneItemManager';
import { LivethingConst } from '../LivethingConst';
import { SceneManager } from '../SceneManager';
import { MIDDLE_ROW, neighbour, type StepDir } from './tiles';

/** The legs of a brain: single steps from tile to tile, always holding the lock of the tile ahead. */
export abstract class WalkingAICtrl {
  protected readonly fight = FightManager.getInstance();
  protected readonly map = MapManager.getInstance();
  protected readonly bodies = SceneItemManager.getInstance();
  protected gLivething: Livething;

  create(body: Livething): void {
    this.gLivething = body;
  }

  reset(): void {
    this.stopMove();
  }

  get isAttacker(): boolean {
    return this.gLivething.vo.isAttacker;
  }

  checkTileCanMove(column: number, row: number): boolean {
    return this.map.checkTileCanMove(column, row, this.gLivething.vo);
  }

  /** Whether a step has started. */
  tryToMove(dir: StepDir): boolean {
    const from = this.gLivething.targetTile;
    const to = neighbour(from, dir);
    return !this.isInBossLane(from, to) && this.tryToEnter(to.x, to.y);
  }

  /**
   * Checks nothing itself, so callers come through tryToEnter. The old lock is found by targetTile
   * and therefore goes before the body is sent to its new tile.
   */
  moveTo(column: number, row: number): void {
    const body = this.gLivething;
    this.releaseTile();
    this.map.lockTile(column, row, body.vo);
    body.addEventListener(Livething.MOVE_COMPLETE, this.tryContinueMove, this);
    body.addEventListener(Livething.STOP_MOVE, this.stopMove, this);
    body.moveTo(this.map.convert2PixelPos({ x: column, y: row }));
  }

  /**
   * Only unhooks the two listeners: the tile stays locked, which is why SoldierAICtrl.reset
   * releases it separately.
   */
  stopMove(): void {
    this.gLivething.removeEventListener(Livething.MOVE_COMPLETE, this.tryContinueMove, this);
    this.gLivething.removeEventListener(Livething.STOP_MOVE, this.stopMove, this);
  }

  /** A step is over. */
  abstract tryContinueMove(): void;

  protected get enemyMaster(): Livething | undefined {
    return this.bodies.getAttackMaster(this.gLivething);
  }

  protected get isWorldBossFight(): boolean {
    return this.fight.cityType === PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS;
  }

  protected tryToEnter(column: number, row: number): boolean {
    if (!this.checkTileCanMove(column, row)) return false;
    this.moveTo(column, row);
    return true;
  }

  protected releaseTile(): void {
    const { x, y } = this.gLivething.targetTile;
    this.map.unLockTile(x, y, this.gLivething.vo);
  }

  /** A martial general must get at the world boss, who never comes to him: his soldiers keep the row between free. */
  private isInBossLane(from: Point, to: Point): boolean {
    if (to.y !== MIDDLE_ROW || !this.isWorldBossFight || !this.isAttacker) return false;
    if (SceneManager.getInstance().attackerMaster?.masterType !== LivethingConst.MASTER_TYPE_MARTIAL) return false;
    const { attackMaster, defensiveMaster } = this.bodies;
    if (!attackMaster || !defensiveMaster) return false;
    // Negative only strictly between the two generals. With them in columns 10 and 30, a step from
    // 20 gives 10 * -10 = -100 and is refused, while one from 35 gives 25 * 5 = 125 and passes.
    // From a general's own column it is 0.
    return (from.x - attackMaster.targetTile.x) * (from.x - defensiveMaster.targetTile.x) < 0;
  }
}
