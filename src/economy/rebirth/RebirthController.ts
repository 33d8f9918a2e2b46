/*
 * Sends the two chosen generals for rebirth and passes the reply to the result display of its
 * base, which also clears the choice.
 */
import { singleton } from '#core/lib/singleton';
import { C_GENERAL_REBORN, M_GENERAL_REBORN } from '#protocol';
import { RebirthControllerBase } from './RebirthControllerBase';
import { RebirthManager } from './RebirthManager';

/** Sends the rebirth of a pair and shows whom it gave. */
export class RebirthController extends RebirthControllerBase {
  protected readonly manager = RebirthManager.getInstance();

  static getInstance(): RebirthController {
    return singleton(RebirthController);
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    this.onMsgAfterConfig(M_GENERAL_REBORN, this.showResult);
  }

  protected sendRebirth(): void {
    // An empty place would go out as 0. The base only rules out an empty choice, so completeness
    // must be checked before the event.
    this.socket.send(C_GENERAL_REBORN.of({ generalList: [this.manager.masterId1, this.manager.masterId2] }));
  }
}
