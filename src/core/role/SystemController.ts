/*
 * Links the event bus and the socket for settings. A save event becomes one C_SETTING message and
 * changes nothing locally. The stored values change when an M_SETTING arrives, which SystemManager
 * parses before SYSTEM_SETTING_INFO goes out, so listeners read the new values.
 */
import { C_SETTING, M_SETTING } from '#protocol';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { singleton } from '../lib/singleton';
import { SystemManager } from './SystemManager';

/** Saves the player's settings on the server and takes them from it. */
export class SystemController extends Controller {
  static getInstance(): SystemController {
    return singleton(SystemController);
  }

  protected override listNotification(): void {
    this.on(EventName.SAVE_SYSTEM_SETTING_INFO, ({ data }) => {
      this.socket.send(C_SETTING.of({ key: data.type, val: data.value }));
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_SETTING, (message) => {
      SystemManager.getInstance().parseSettingMsg(message);
      this.dispatcher.emit(EventName.SYSTEM_SETTING_INFO);
    });
  }
}
