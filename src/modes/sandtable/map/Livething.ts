import { LivethingVo } from '#battle/field/LivethingVo';
import { DirState } from '#battle/shared/DirState';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { eventType, type Point } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';

const MS_PER_TILE = 250;

/** The general who leads a march over the map. */
export class Livething extends BaseContainer {
  /** He has moved a little. */
  static readonly UPDATE_POSITION = eventType('UPDATE_POSITION');
  static readonly MOVE_COMPLETE = eventType('MOVE_COMPLETE');

  private figure: MasterLivething | undefined;

  /** Takes the look of a template; an unknown one leaves him unseen, but he marches all the same. */
  dress(tid: number): void {
    this.undress();
    const config = MasterManager.getInstance().getMasterConfigVo(tid);
    if (!config) return;
    const vo = new LivethingVo();
    vo.isAttacker = true;
    vo.setMasterBaseData(config);
    this.figure = this.add(MasterLivething.create(vo, false, true), { x: 0, y: 0 });
  }

  /** Visits the points in their order. */
  walk(points: readonly Point[]): void {
    const march = this.startTween(this, { onChange: () => this.emit(Livething.UPDATE_POSITION) });
    for (const point of points) {
      march.call(() => this.face(point)).to({ x: point.x, y: point.y }, MS_PER_TILE);
    }
    march.call(() => this.emit(Livething.MOVE_COMPLETE));
  }

  protected override active(): void {
    this.startFrameTimer(1, () => this.figure?.step());
    if (this.figure) this.figure.poseState = PoseState.MOVE;
  }

  protected override deActive(): void {
    this.undress();
  }

  private undress(): void {
    this.figure?.reset();
    this.figure = undefined;
  }

  private face({ x }: Point): void {
    if (this.figure && x !== this.x) this.figure.dir = x < this.x ? DirState.LEFT : DirState.RIGHT;
  }
}
