import { log } from '../lib/log';
import { singleton } from '../lib/singleton';
import { Controller } from './Controller';
import { Debug } from './Debug';
import { FeatureRegistry } from './FeatureRegistry';
import { PlatformStartController } from './PlatformStartController';

/** What the entered world shows as long as there is no home city. */
const FIRST_SCREEN = 'widgets';

/** Starts the controllers of all features, and after their start hooks opens the first screen. */
export class StartController extends PlatformStartController {
  /** All start hooks have run and the first screen was asked for. */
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
    const open = FeatureRegistry.getInstance().screen(wanted ?? FIRST_SCREEN);
    if (open) open();
    else if (wanted !== null) log.error(`No feature has a screen named "${wanted}"`);
  }
}
