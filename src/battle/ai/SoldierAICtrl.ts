import type { Point } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { AttConst } from '../AttConst';
import { FightController } from '../FightController';
import { FightState } from '../FightState';
import type { Livething } from '../field/Livething';
import { MapConst } from '../MapConst';
import { SeedRandom } from '../SeedRandom';
import type { ILivethingAICtrl } from './ILivethingAICtrl';
import { stepOrder } from './stepOrder';
import {
  closeCombatTarget,
  farthestEnemyInRow,
  hasClearLine,
  nearestEnemy,
  randomOther,
  searchRowsOutward,
} from './targetSearch';
import { alongRow, MIDDLE_ROW, neighbour, opposite, StepDir, standingTile } from './tiles';
import { WalkingAICtrl } from './WalkingAICtrl';

const ACTION_PERIOD_MS = 100;
/** Soldiers decide in this many shifts, so that they do not all search in one tick. */
const SHIFTS = 4;
const KEEP_TARGET_MS = 1000;
const KEEP_CHOICE_MS = 3000;
const RESET_LAST_MOVE_TIME = 1000;
const CLOSE_COMBAT_REACH = 1;
/** Toward a target further off than this, a unit aims at some tile around it, which spreads the army out. */
const FAR_TILES = 11;
const SCATTER_RADIUS = 3;
const SCATTER_TRIES = 50;

/** The brain of a soldier: whom it goes for, how it walks there or back to its edge, and when it strikes. */
export class SoldierAICtrl extends WalkingAICtrl implements ILivethingAICtrl {
  target: Livething | undefined;
  protected gRunAIActionTime = 0;
  private gNextSetTargetTime = 0;
  /** Where it heads while both flanks of its target are taken. */
  private gRandomMovePoint: Point | undefined;
  /** How long that aim, or the side of a retreat, is kept. */
  private gNextRandomMoveTime = 0;
  /** The side on which a retreat leaves the generals' row, and elsewhere the side on which it passes others. */
  private gBackMoveY: { dir: StepDir; isOnMiddleRow: boolean } | undefined;
  private gLastMoveDir: StepDir | undefined;
  private gResetLastMoveDirTime = 0;

  override create(body: Livething): void {
    super.create(body);
    this.gRunAIActionTime = ((body.vo.id % SHIFTS) * ACTION_PERIOD_MS) / SHIFTS;
  }

  /** The timers stand before the fight and in a pause: how long those last must not change its course. */
  step(ms: number): void {
    if (ms <= 0 || !this.fight.isFighting || this.gLivething.vo.isDead) return;
    this.gNextSetTargetTime -= ms;
    this.gNextRandomMoveTime -= ms;
    this.gResetLastMoveDirTime -= ms;
    if (this.gResetLastMoveDirTime <= 0) this.gLastMoveDir = undefined;
    this.gRunAIActionTime -= ms;
    if (this.gRunAIActionTime > 0) return;
    this.gRunAIActionTime = Math.max(this.gRunAIActionTime + ACTION_PERIOD_MS, 0);
    this.tryRunAIAction();
  }

  override reset(): void {
    super.reset();
    this.target = undefined;
    if (!this.gLivething.vo.isMaster) this.releaseTile();
  }

  get defaultSkillVo(): SkillVo | undefined {
    return this.gLivething.vo.defaultSkill;
  }

  /** The reach in columns. */
  get defaultSkillDis(): number {
    return this.defaultSkillVo?.dis ?? CLOSE_COMBAT_REACH;
  }

  /** One decision. */
  tryRunAIAction(): void {
    if (this.gLivething.isMoving) return;
    if (this.state === FightState.BACK) this.tryBackMove();
    else if (!this.tryAttackNearEnemy() && this.state === FightState.ATTACK) this.tryMove();
  }

  tryContinueMove(): void {
    this.stopMove();
    if (!this.fight.isFighting || this.state === FightState.IDLE || this.getCanAttackNearEnemy()) return;
    if (this.state === FightState.BACK) this.tryBackMove();
    else this.tryMove();
  }

  setTarget(): void {
    const body = this.gLivething;
    const isAfraid = body.vo.getAtt(AttConst.STATE_FEAR) !== 0;
    if (!isAfraid && this.forcedTarget) this.target = this.forcedTarget;
    else if (!isAlive(this.target) || this.gNextSetTargetTime <= 0) {
      this.gNextSetTargetTime = KEEP_TARGET_MS;
      this.target = isAfraid ? randomOther(body) : (this.searchTarget() ?? this.enemyMaster);
    }
  }

  getCanAttackNearEnemy(): Livething | undefined {
    const { forcedTarget, defaultSkillDis: reach } = this;
    if (forcedTarget) return hasClearLine(this.gLivething, forcedTarget, reach) ? forcedTarget : undefined;
    const { x, y } = this.gLivething.targetTile;
    return this.getRowFirstEnemyThing(y, x, reach);
  }

  /** Looks toward the enemy general first, then behind. */
  getRowFirstEnemyThing(row: number, column: number, reach: number): Livething | undefined {
    const body = this.gLivething;
    const from = { x: column, y: row };
    const forward = body.x < (this.enemyMaster?.x ?? body.x) ? 1 : -1;
    return (
      farthestEnemyInRow(body, from, forward, reach, this.blocksLine) ??
      farthestEnemyInRow(body, from, -forward, reach, this.blocksLine)
    );
  }

  /** True whenever an enemy is in reach: between two blows a unit holds its ground. */
  tryAttackNearEnemy(): boolean {
    const enemy = this.getCanAttackNearEnemy();
    if (enemy) this.tryAttack(enemy);
    return enemy !== undefined;
  }

  tryAttack(enemy: Livething): void {
    const { gLivething: body, defaultSkillVo: skill } = this;
    if (!skill || body.isMoving || !body.canAttack || enemy.vo.isDead) return;
    FightController.getInstance().useSkill(skill, body, enemy);
  }

  /** Starts one step of an advance, and tells whether it did. */
  tryMove(): boolean {
    if (!this.gLivething.canMove) return false;
    this.setTarget();
    if (!this.target) return false;
    const from = this.gLivething.targetTile;
    const to = this.target.targetTile;
    const columns = Math.abs(to.x - from.x);
    const rows = Math.abs(to.y - from.y);
    if (rows === 0 && columns <= 1) return false;
    const aim = (Math.max(rows, columns) > FAR_TILES && this.scatteredAim(to)) || this.flankAim(to);
    return (aim.x !== from.x || aim.y !== from.y) && this.findMove(aim, from);
  }

  /** One step toward the aim, never straight back where the last one came from. */
  findMove(aim: Point, from: Point): boolean {
    const mustLeaveRow = from.y === MIDDLE_ROW && this.isPastEnemyMaster(from.x);
    const order = stepOrder(from, aim, this.defaultSkillDis, mustLeaveRow);
    const last = this.gLastMoveDir;
    const allowed = last === undefined ? order.slice(0, -1) : order.filter((dir) => dir !== opposite(last));
    const taken = allowed.find((dir) => this.tryToMove(dir));
    if (taken === undefined) return false;
    this.gLastMoveDir = taken;
    this.gResetLastMoveDirTime = RESET_LAST_MOVE_TIME;
    return true;
  }

  tryBackMove(): void {
    const { vo, canMove } = this.gLivething;
    if (!canMove) return;
    const tile = standingTile(this.gLivething);
    if (this.tryAttackBlocker(tile, this.getMoveXDir())) return;
    if (tile.x === (this.isAttacker ? 0 : MapConst.COL_COUNT - 1)) {
      if (vo.forceBack) {
        vo.backComplete();
        return;
      }
      if (tile.y !== MIDDLE_ROW && !this.map.tileIsBookByOther(tile.x, tile.y, vo)) return;
    }
    if (tile.y === MIDDLE_ROW) this.leaveMiddleRow(tile);
    else this.stepBack(tile);
  }

  /** The pixel point that the unit travels toward. */
  getMoveTargetPos(): Point {
    const { x, y } = this.gLivething;
    const ahead = this.isAttacker ? MapConst.TILE_WIDTH : -MapConst.TILE_WIDTH;
    if (this.state === FightState.BACK) return { x: x - ahead, y };
    return this.target?.pixelPos ?? { x: x + ahead, y };
  }

  /** +1 toward rising columns, else -1. In its target's column a unit faces the way of its side. */
  getMoveXDir(): number {
    return Math.sign(this.getMoveTargetPos().x - this.gLivething.x) || (this.isAttacker ? 1 : -1);
  }

  /** The order that the unit follows: its side's, unless it is fleeing. */
  protected get state(): FightState {
    return this.gLivething.vo.forceBack ? FightState.BACK : this.gLivething.state;
  }

  /** Whether this ally keeps the unit from striking past it. */
  protected blocksLine(ally: Livething): boolean {
    return !ally.vo.isMaster;
  }

  /** Strikes the enemy that stands in the way of a retreat; false when there is none. */
  protected tryAttackBlocker(tile: Point, xDir: number): boolean {
    const other = this.bodies.getLivethingByTilePos(tile.x + xDir, tile.y);
    if (!other || other.vo.isAttacker === this.isAttacker) return false;
    this.tryAttack(other);
    return true;
  }

  private get forcedTarget(): Livething | undefined {
    return this.gLivething.vo.aiTarget;
  }

  private searchTarget(): Livething | undefined {
    const { gLivething: body, defaultSkillDis: reach } = this;
    if (reach === CLOSE_COMBAT_REACH) return closeCombatTarget(body);
    const { x, y } = body.targetTile;
    return searchRowsOutward(y, (row) => this.getRowFirstEnemyThing(row, x, reach)) ?? nearestEnemy(body);
  }

  private scatteredAim(target: Point): Point | undefined {
    const offset = () => Math.floor(SeedRandom.random() * (2 * SCATTER_RADIUS + 1)) - SCATTER_RADIUS;
    for (let tries = 0; tries < SCATTER_TRIES; tries++) {
      const aim = { x: target.x + offset(), y: target.y + offset() };
      if (this.checkTileCanMove(aim.x, aim.y)) return aim;
    }
    return undefined;
  }

  /** The far flank of the target, else the near one, else one of the two or the target itself by chance. */
  private flankAim({ x, y }: Point): Point {
    const xDir = this.getMoveXDir();
    if (this.checkTileCanMove(x + xDir, y)) return { x: x + xDir, y };
    if (this.checkTileCanMove(x - xDir, y)) return { x: x - xDir, y };
    if (!this.gRandomMovePoint || this.gNextRandomMoveTime <= 0) {
      const chance = SeedRandom.random();
      const side = chance < 0.333 ? xDir : -xDir;
      this.gRandomMovePoint = { x: chance < 0.666 ? x + side : x, y };
      this.gNextRandomMoveTime = KEEP_CHOICE_MS;
    }
    return this.gRandomMovePoint;
  }

  private isPastEnemyMaster(column: number): boolean {
    const { enemyMaster, target } = this;
    if (!enemyMaster || !target) return false;
    const isBehind = (enemyMaster.targetTile.x - column) * this.getMoveXDir() < 0;
    return isBehind && Math.abs(target.targetTile.x - column) > this.defaultSkillDis + 1;
  }

  /** The general retreats along this row. With both sides taken, a booking makes the neighbour give way. */
  private leaveMiddleRow(tile: Point): void {
    if (!this.gBackMoveY?.isOnMiddleRow) this.gBackMoveY = { dir: anySide(), isOnMiddleRow: true };
    const wanted = neighbour(tile, this.gBackMoveY.dir);
    const other = neighbour(tile, opposite(this.gBackMoveY.dir));
    if (this.tryToEnter(wanted.x, wanted.y) || this.tryToEnter(other.x, other.y)) this.gBackMoveY = undefined;
    else this.map.bookTile(wanted.x, wanted.y, this.gLivething.vo);
  }

  private stepBack(tile: Point): void {
    if (!this.gBackMoveY || this.gBackMoveY.isOnMiddleRow || this.gNextRandomMoveTime <= 0) {
      const outward = tile.y > MIDDLE_ROW ? StepDir.DOWN : StepDir.UP;
      this.gBackMoveY = { dir: Math.abs(tile.y - MIDDLE_ROW) === 1 ? outward : anySide(), isOnMiddleRow: false };
      this.gNextRandomMoveTime = KEEP_CHOICE_MS;
    }
    const back = alongRow(this.getMoveXDir());
    const { dir } = this.gBackMoveY;
    const sides = [dir, opposite(dir)].filter((side) => neighbour(tile, side).y !== MIDDLE_ROW);
    [back, ...sides, opposite(back)].some((it) => this.tryToMove(it));
  }
}

const isAlive = (body: Livething | undefined) => body !== undefined && !body.vo.isDead;

const anySide = (): StepDir => (SeedRandom.random() > 0.5 ? StepDir.UP : StepDir.DOWN);
