/*
 * Sends the chosen violet generals for rebirth and passes the reply to the result display of its
 * base, which also clears the choice.
 */
import { singleton } from '#core/lib/singleton';
import { C_PURPLE_GENERAL_REBORN, M_PURPLE_GENERAL_REBORN } from '#protocol';
import { RebirthControllerBase } from './RebirthControllerBase';
import { RebirthNewManager } from './RebirthNewManager';

/** Sends the rebirth of six violet generals and shows whom it gave. */
export class RebirthNewController extends RebirthControllerBase {
  protected readonly manager = RebirthNewManager.getInstance();

  static getInstance(): RebirthNewController {
    return singleton(RebirthNewController);
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    this.onMsgAfterConfig(M_PURPLE_GENERAL_REBORN, this.showResult);
  }

  protected sendRebirth(): void {
    // The manager's list is readonly, so the message gets a copy, in the order of choosing.
    this.socket.send(C_PURPLE_GENERAL_REBORN.of({ generalList: [...this.manager.masterList] }));
  }
}
