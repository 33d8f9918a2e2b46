import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DebugView } from './debug/DebugView';

/** The battle's controller. It opens the game masters' battle launcher. */
export class FightController extends Controller {
  private debugView: DebugView | undefined;

  static getInstance(): FightController {
    return singleton(FightController);
  }

  onShowDebugViewHandler(): void {
    this.debugView ??= new DebugView();
    this.debugView.open();
  }

  protected override listNotification(): void {
    this.on(EventName.SHOW_FIGHT_DEBUG_VIEW, this.onShowDebugViewHandler);
  }
}
