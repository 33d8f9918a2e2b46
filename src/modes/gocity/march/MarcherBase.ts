import { LivethingVo } from '#battle/field/LivethingVo';
import { MasterLivething } from '#battle/shared/MasterLivething';
import type { PoseState } from '#battle/shared/PoseState';
import { PoseState as Pose } from '#battle/shared/PoseState';
import { SoldierLivething } from '#battle/shared/SoldierLivething';
import { stopTweens, type Timeout, type Tween } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { TroopManager } from '#generals/data/troops/TroopManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { basePace, walkMs } from './pace';

/** Where those who fight are carried, together with the land. */
const BEHIND = -100;

/** The base of the figures on a lane of the march, which walk and fight as one. */
export abstract class MarcherBase extends BaseContainer {
  /** The lane, from 1. */
  row: number;
  /** It walks, and may run into the other side. */
  isMove: boolean;
  private bodies: (MasterLivething | SoldierLivething)[];
  private timeouts: Timeout[];
  private way: Tween | undefined;

  get posX(): number {
    return this.x;
  }

  protected override configUI(): void {
    this.bodies = [];
    this.timeouts = [];
    this.isMove = false;
  }

  protected override active(): void {
    this.startFrameTimer(1, () => {
      for (const body of this.bodies) body.step();
    });
  }

  protected set poseState(pose: PoseState) {
    for (const body of this.bodies) body.poseState = pose;
  }

  protected addGeneral(tid: number, isAttacker: boolean, x = 0): void {
    const general = MasterManager.getInstance().getMasterConfigVo(tid);
    if (!general) return;
    const vo = new LivethingVo();
    vo.isAttacker = isAttacker;
    vo.setMasterBaseData(general);
    this.addBody(MasterLivething.create(vo, false, true), x, 0);
  }

  protected addSoldier(troopId: number, x: number, y: number): void {
    const troop = TroopManager.getInstance().getTroopConfigVo(troopId);
    if (!troop) return;
    const vo = new LivethingVo();
    vo.isAttacker = false;
    vo.setSoldierBaseData(troop);
    this.addBody(SoldierLivething.create(vo, false, true), x, y);
  }

  protected walkTo(x: number, pace: number): Tween {
    this.isMove = true;
    this.poseState = Pose.MOVE;
    return this.goTo(x, pace);
  }

  /** The two sides have met: they strike, and fall behind with the land. */
  protected strike(): void {
    this.isMove = false;
    this.poseState = Pose.ATTACK;
    this.goTo(BEHIND, basePace());
  }

  protected after(ms: number, then: () => void): void {
    this.timeouts.push(this.startTimeout(ms, then));
  }

  protected reset(): void {
    for (const timeout of this.timeouts.splice(0)) timeout.cancel();
    for (const body of this.bodies.splice(0)) body.reset();
    stopTweens(this);
    this.isMove = false;
  }

  /** Leaves a fade to its end. */
  private goTo(x: number, pace: number): Tween {
    this.way?.cancel();
    this.way = this.startTween<MarcherBase>(this).to({ x }, walkMs(Math.abs(x - this.x), pace));
    return this.way;
  }

  private addBody(body: MasterLivething | SoldierLivething, x: number, y: number): void {
    this.bodies.push(this.addChild(body));
    body.move(x, y);
  }
}
