/*
 * Carries an adviser's choice between the bus and the server. A request event becomes a message,
 * and the reply closes the list and is announced as `CHANGE_ADVISER`, which the controller of that
 * battle kind stores in its manager. Nothing is stored here but the panel, which all kinds share.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { AdviserManager } from '#generals/data/growth/AdviserManager';
import { GuideManager } from '#guide/GuideManager';
import { C_SELECT_COUNSELLOR_SKILL, M_SELECT_COUNSELLOR_SKILL } from '#protocol';
import { ChoseAdviserPanel } from '../../shared/ChoseAdviserPanel';
import { startAdviserGuide } from './adviserGuide';

/** Opens the adviser list, and sets the adviser of a battle kind on the server. */
export class AdviserController extends Controller {
  private panel: ChoseAdviserPanel | undefined;

  static getInstance(): AdviserController {
    return singleton(AdviserController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_ADVISER_SELECT_PANEL, ({ data }) => {
      this.panel ??= new ChoseAdviserPanel();
      this.panel.open();
      // Set at each opening, because the same panel may have served another kind before.
      this.panel.setBattleType(data.battleType);
    });
    this.on(EventName.CLOSE_ADVISER_SELECT_PANEL, () => this.panel?.close());
    this.on(EventName.REQ_SELECT_ADVISER, ({ data }) => {
      this.socket.send(C_SELECT_COUNSELLOR_SKILL.of({ cityType: data.battleType, generalId: data.adviserId }));
    });
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, startAdviserGuide);
    // Either trigger may come at any time; `startAdviserGuide` returns at once unless its guide is
    // due.
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, startAdviserGuide, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_SELECT_COUNSELLOR_SKILL, ({ cityType, generalId }) => {
      // The reply to a removal comes here too, when the list may never have been made.
      this.panel?.close();
      this.dispatcher.emit(AdviserManager.CHANGE_ADVISER, { battleType: cityType.value, adviserId: generalId });
    });
  }
}
