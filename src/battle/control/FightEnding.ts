/*
 * Leads a fight from its deciding event to the report. A fallen general first gets a slowed scene
 * with the camera on him, and `finish` runs once he is down; a timeout or a completed retreat goes
 * to `finish` directly. `finish` then shows the result and sends the winner after a delay. All
 * ways share `watches`, which is emptied as soon as one of them counts.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundUtil } from '#core/lib/SoundUtil';
import { clock, type Listener, stage, type Timeout } from '#engine';
import { BattleSide } from '#protocol';
import { FightManager } from '../FightManager';
import { CameraController } from '../field/CameraController';
import { CameraDir } from '../field/CameraDir';
import { CameraManager } from '../field/CameraManager';
import { Livething } from '../field/Livething';
import { SceneItemManager } from '../field/SceneItemManager';
import { SceneManager } from '../SceneManager';
import { FightResult } from '../screens/result/FightResult';
import type { FightGuide } from './FightGuide';
import type { LocalBattleServer } from './LocalBattleServer';

/** Wall time from the banner to the report. */
const REPORT_DELAY_MS = 1000;
/** A general this near the middle of the view is seen well enough. */
const IN_VIEW_PX = 200;
const FALL_SOUND = '10005';

/** Watches for the three ends of a fight: a general falls, the clock runs out, the attacker retreats. The first counts. */
export class FightEnding {
  private readonly bus = GameDispatcher.getInstance();
  private readonly manager = FightManager.getInstance();
  private readonly scene = SceneManager.getInstance();
  /**
   * Used only for its identity: `lookAt` locks the camera with this object, and `reset` hands in
   * the same one to clear the lock.
   */
  private readonly gCameraKey = {};
  private watches: Listener[] = [];
  private gSendFightResultTimer: Timeout | undefined;

  constructor(
    private readonly guide: FightGuide,
    private readonly server: LocalBattleServer,
    private readonly sendFightResult: (winner: number) => void,
  ) {}

  /** From the round's start on, since an adviser's skill can kill. */
  watch(): void {
    this.watches.push(
      this.scene.addEventListener(SceneManager.MASTER_DEAD, ({ data }) => this.onMasterDead(data.isAttacker), this),
      this.bus.addEventListener(EventName.FIGHT_TIME_OUT, () => this.finish(true), this),
    );
  }

  /**
   * Tile column 0 is where the attacker leaves the field. It is tested after each completed move,
   * so passing orders alone never ends the fight.
   */
  watchRetreat(): void {
    const general = SceneItemManager.getInstance().attackMaster;
    if (!general) return;
    const onStep = () => {
      if (general.tilePos.x !== 0) return;
      this.lookAt(general);
      this.finish(true);
    };
    this.watches.push(general.addEventListener(Livething.MOVE_COMPLETE, onStep, this));
  }

  /** The fight stands still from here on, and no report is on its way. */
  abort(): void {
    this.stopFight();
    this.server.switchOff();
    this.scene.resetRate();
    this.gSendFightResultTimer?.cancel();
  }

  /**
   * Unlike `abort`, this also gives up the camera lock and closes the result. `finish` calls only
   * `abort`, so the view stays on the general while the result shows.
   */
  reset(): void {
    this.abort();
    CameraManager.getInstance().clearLockerKey(this.gCameraKey);
    FightResult.close();
  }

  private stopFight(): void {
    this.manager.isFighting = false;
    // `splice(0)` empties the list as it hands out the listeners, so a second call finds nothing
    // left to cancel.
    for (const watch of this.watches.splice(0)) watch.cancel();
    this.guide.reset();
  }

  private onMasterDead(isAttacker: boolean): void {
    const bodies = SceneItemManager.getInstance();
    const general = isAttacker ? bodies.attackMaster : bodies.defensiveMaster;
    if (!general) {
      this.finish(isAttacker);
      return;
    }
    // This must come before the next line, or it would cancel the new DEAD listener too. It also
    // resets the guide, which would otherwise wipe out the story that `guide.onMasterDead` may
    // start below.
    this.stopFight();
    this.watches.push(general.once(Livething.DEAD, () => this.finish(isAttacker), this));
    this.lookAt(general);
    this.scene.setDeadRate();
    SoundUtil.playEffectSound(FALL_SOUND);
    this.guide.onMasterDead(isAttacker);
  }

  private finish(hasAttackerLost: boolean): void {
    this.abort();
    const winner = hasAttackerLost ? BattleSide.DEFENSE : BattleSide.ATTACK;
    this.gSendFightResultTimer = clock.setTimeout(() => this.sendFightResult(winner), REPORT_DELAY_MS);
    this.bus.emit(EventName.FIGHT_FINISH, hasAttackerLost);
    const isSeenByDefender = CameraManager.getInstance().cameraDir === CameraDir.RIGHT;
    // True when the side being watched has won: attacker lost and camera on the right gives true,
    // attacker lost and camera elsewhere gives false.
    FightResult.show(hasAttackerLost === isSeenByDefender);
  }

  private lookAt({ pixelPos }: Livething): void {
    const camera = CameraManager.getInstance();
    // The sum is the middle of the view. With a focus of 500 on a stage 1280 wide it is 1140, so a
    // general at 1300 is 160 away and the camera stays.
    if (Math.abs(camera.cameraFocus.x + stage.width / 2 - pixelPos.x) <= IN_VIEW_PX) return;
    camera.lockerKey = this.gCameraKey;
    CameraController.getInstance().focusToPoint(pixelPos, true, this.gCameraKey);
  }
}
