import { distance, eventType, type Point } from '#engine';
import { raisedBy } from '../../rates';
import { PoseState } from '../../shared/PoseState';
import { MapManager } from '../MapManager';
import { PosedBodyBase } from './PosedBodyBase';

/** A walk with no more ms than this left is over. */
const ARRIVAL_MS = 10;

/** The part of `Livething` that stands on a tile and walks to the next. Its points are replaced, never changed. */
export abstract class WalkingBodyBase extends PosedBodyBase {
  /** A walk has reached its point. */
  static readonly MOVE_COMPLETE = eventType('MOVE_COMPLETE');
  static readonly STOP_MOVE = eventType('STOP_MOVE');

  /** The point of the tile that it holds: where it stands, or where it walks to. */
  targetPos: Readonly<Point> = { x: 0, y: 0 };
  /** The tile of `targetPos`. */
  targetTile: Readonly<Point> = { x: 0, y: 0 };
  /** The tile that it is on. After a stopped walk that is the one it holds. */
  tilePos: Readonly<Point> = { x: 0, y: 0 };
  private moveTimeLeft = 0;
  /** Pixels a ms. */
  private stepX = 0;
  private stepY = 0;
  private isForcedMove = false;

  get pixelPos(): Point {
    return { x: this.x, y: this.y };
  }

  get isMoving(): boolean {
    return this.moveTimeLeft > 0;
  }

  get canMove(): boolean {
    return this.vo.canMove && !this.vo.isDead && this.speed > 0;
  }

  /** Pixels a second. */
  private get speed(): number {
    const { moveSpeed, moveSpeedInc, moveSpeedDec } = this.vo;
    return raisedBy(moveSpeed, moveSpeedInc - moveSpeedDec);
  }

  /** Walks there at its own pace, as long as it can move; or is forced there in `time` ms. */
  moveTo(point: Readonly<Point>, time?: number): void {
    this.aimAt(point);
    this.turnTo(point);
    this.isForcedMove = time !== undefined;
    this.timeWalk(time);
    if (this.poseState !== PoseState.ATTACK || this.isForcedMove) this.takeRestPose();
  }

  /** Halts it where it is. It still holds the tile that it was walking to. */
  stopMove(): void {
    if (!this.isMoving) return;
    this.moveTimeLeft = 0;
    this.tilePos = this.targetTile;
    if (this.poseState === PoseState.MOVE) this.takeRestPose();
    this.emit(WalkingBodyBase.STOP_MOVE);
  }

  /** Puts it on the point at once. */
  updatePos(point: Readonly<Point>): void {
    this.stopMove();
    this.aimAt(point);
    this.tilePos = this.targetTile;
    this.move(point.x, point.y);
  }

  /** The pose between two actions. */
  protected takeRestPose(): void {
    this.poseState = this.isMoving && (this.isForcedMove || this.canMove) ? PoseState.MOVE : PoseState.STAND;
  }

  protected stepWalk(ms: number): void {
    if (!this.isMoving || !(this.isForcedMove || this.canMove)) return;
    this.moveTimeLeft -= ms;
    if (this.moveTimeLeft <= ARRIVAL_MS) this.moveComplete();
    else {
      this.move(this.x + this.stepX * ms, this.y + this.stepY * ms);
      if (this.tilePos !== this.targetTile) this.notifiPositionChange();
    }
  }

  /** Takes up a walk that a cast has stopped between two tiles. */
  protected walkOntoTile(): void {
    const { x, y } = this.targetPos;
    if ((x === this.x && y === this.y) || this.isMoving) return;
    if (this.poseState === PoseState.STAND && this.canMove) this.moveTo(this.targetPos);
  }

  protected moveComplete(): void {
    this.moveTimeLeft = 0;
    this.tilePos = this.targetTile;
    this.move(this.targetPos.x, this.targetPos.y);
    this.emit(WalkingBodyBase.MOVE_COMPLETE);
    // Only now, so that the legs go on where a listener has begun the next step.
    if (this.poseState === PoseState.MOVE) this.takeRestPose();
  }

  protected onPaceChange(): void {
    if (!this.isMoving) return;
    if (!this.isForcedMove) this.timeWalk();
    if (this.poseState === PoseState.MOVE || this.poseState === PoseState.STAND) this.takeRestPose();
  }

  protected resetMoveData(): void {
    this.moveTimeLeft = 0;
    this.isForcedMove = false;
  }

  private aimAt({ x, y }: Readonly<Point>): void {
    this.targetPos = { x, y };
    this.targetTile = MapManager.getInstance().convert2TilePos(this.targetPos);
  }

  /** Without speed the walk waits, and is timed anew when the speed changes. */
  private timeWalk(time = (1000 * distance(this, this.targetPos)) / Math.max(this.speed, 1)): void {
    this.moveTimeLeft = Math.max(time, 1);
    this.stepX = (this.targetPos.x - this.x) / this.moveTimeLeft;
    this.stepY = (this.targetPos.y - this.y) / this.moveTimeLeft;
  }

  private notifiPositionChange(): void {
    const { x, y } = MapManager.getInstance().convert2TilePos(this);
    if (x === this.targetTile.x && y === this.targetTile.y) this.tilePos = this.targetTile;
    else if (x !== this.tilePos.x || y !== this.tilePos.y) this.tilePos = { x, y };
  }
}
