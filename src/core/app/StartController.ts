import { singleton } from '../lib/singleton';
import { Controller } from './Controller';
import { Debug } from './Debug';
import { FeatureRegistry } from './FeatureRegistry';
import { openScreen } from './openScreen';
import { PlatformStartController } from './PlatformStartController';

/** Starts the controllers of all features, and after their start hooks opens the screen that `?open=` names. */
export class StartController extends PlatformStartController {
  /** All start hooks have run. */
  isStarted = false;

  static getInstance(): StartController {
    return singleton(StartController);
  }

  protected override registerStartController(): void {
    for (const type of FeatureRegistry.getInstance().controllers) {
      const controller = type.getInstance();
      this.initController(controller, controller.gameStartCallBack !== Controller.prototype.gameStartCallBack);
    }
  }

  protected override onStarted(): void {
    this.isStarted = true;
    const wanted = Debug.IS_DEBUG ? new URLSearchParams(location.search).get('open') : null;
    // `npm run shot` waits for the mark.
    if (wanted !== null) void openScreen(wanted).finally(() => performance.mark('start:SCREEN'));
  }
}
