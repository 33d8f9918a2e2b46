/*
 * Connects the elite dungeon to the rest of the game: an event opens its panel, and two server
 * messages feed its manager. The first message replaces every stored record, the second a single
 * one.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { M_DUP_ELITE_CHALLENGE_DATA, M_DUP_ELITE_CHALLENGE_UPDATE } from '#protocol';
import { DupEliteManager } from './DupEliteManager';
import { DupEliteView } from './DupEliteView';

/** Opens the elite dungeon and keeps its stars. */
export class DupEliteController extends Controller {
  private readonly manager = DupEliteManager.getInstance();

  static getInstance(): DupEliteController {
    return singleton(DupEliteController);
  }

  /**
   * The view is looked up when the event fires, so registering the listener builds no panel.
   */
  protected override listNotification(): void {
    this.on(EventName.OPEN_DUP_ELITE_PANEL, () => singleton(DupEliteView).open());
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DUP_ELITE_CHALLENGE_DATA, (message) => this.manager.parseMsgDataInit(message));
    this.onMsgAfterConfig(M_DUP_ELITE_CHALLENGE_UPDATE, (message) => this.manager.parseMsgDataUpdate(message));
  }
}
