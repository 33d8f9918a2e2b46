import { hearReconnect } from '#core/app/hearReconnect';
import type { RequestClass, RequestMessage } from '#core/codec/index';
import { TimedActivityBaseController, type TimedCopy } from './TimedActivityBaseController';

/** What the row of such an activity's controller names. */
export interface AskingCopy extends TimedCopy {
  /** It has no fields. */
  askInfo: RequestClass<RequestMessage>;
}

/**
 * The base of an activity whose state comes only when it is asked for: at the start of the game, on opening, on each new
 * day and after a lost connection. Its icon goes with the end of the countdown.
 */
export abstract class AskingActivityBaseController extends TimedActivityBaseController {
  declare readonly copy: AskingCopy;

  override gameStartCallBack(): void {
    this.askForState();
  }

  protected override openPanel(): void {
    this.askForState();
    super.openPanel();
  }

  protected override onCrossDayHandler(): void {
    this.askForState();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.checkAtCountdownEnd();
    // An answer may have been lost with the connection.
    hearReconnect(this.askForState, this);
  }

  private askForState(): void {
    this.socket.send(this.copy.askInfo.of({}));
  }
}
