import { FrameTimer } from '../lib/FrameTimer';
import { Controller } from './Controller';
import { EventName } from './EventName';
import { GameManager } from './GameManager';

/** A start registry: it initialises controllers and, from `GAME_START` on, runs one of their start hooks a frame. */
export class PlatformStartController extends Controller {
  /** The controllers whose start hook is still to run. */
  protected readonly gCallBackList: Controller[] = [];

  override init(): void {
    this.registerStartController();
    this.dispatcher.once(EventName.GAME_START, this.onGameStart, this);
  }

  initController(controller: Controller, withStartHook = false): void {
    controller.init();
    if (withStartHook) this.gCallBackList.push(controller);
  }

  /** The place for `initController`. */
  protected registerStartController(): void {}

  /** The last start hook has run. */
  protected onStarted(): void {}

  private onGameStart(): void {
    FrameTimer.add(1, 0, this, this.runNextHook);
    this.runNextHook();
  }

  private runNextHook(): void {
    // A hook runs only once, and what it asked for during a reconnect would be dropped.
    if (GameManager.getInstance().isTryReConnect) return;
    this.gCallBackList.shift()?.gameStartCallBack();
    if (this.gCallBackList.length > 0) return;
    FrameTimer.remove(this, this.runNextHook);
    this.onStarted();
  }
}
