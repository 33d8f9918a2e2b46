/*
 * Turns the world button's event into an entry to the country war or into the panel of cards, once
 * the world function is open. The panel also opens when the war itself is closed.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { MeleeEnterConst } from './MeleeEnterConst';
import { MeleeEnterPanel } from './MeleeEnterPanel';

/** Answers the world button. While the country war is the only one open, it leads there at once. */
export class MeleeEnterController extends Controller {
  static getInstance(): MeleeEnterController {
    return singleton(MeleeEnterController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MELEE_WORLD_PANEL, this.openWorld);
  }

  private openWorld(): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_WORLD, true)) return;
    // The method is taken off its class and called without `this`; that works because it names
    // MeleeEnterConst in its body.
    const { WAR, DEFENSE, getFunctionIsOpenByType } = MeleeEnterConst;
    if (getFunctionIsOpenByType(WAR) && !getFunctionIsOpenByType(DEFENSE)) {
      this.dispatcher.emit(EventName.ENTER_COUNTRY_WAR_SCENE);
    } else singleton(MeleeEnterPanel).open();
  }
}
