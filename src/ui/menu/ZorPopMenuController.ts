/*
 * Waits for `OPEN_POP_MENU` and fills the one window it keeps before opening it, with `data.list`
 * as the actions and `data.data` as the player's id.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ZorPopMenu } from './ZorPopMenu';

/** Opens the player pop menu for whoever asks on the bus. */
export class ZorPopMenuController extends Controller {
  private menu: ZorPopMenu | undefined;

  static getInstance(): ZorPopMenuController {
    return singleton(ZorPopMenuController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_POP_MENU, ({ data }) => {
      // Made at the first request and reused afterwards.
      this.menu ??= new ZorPopMenu();
      this.menu.setMenuList(data.list, data.data);
      this.menu.open();
    });
  }
}
