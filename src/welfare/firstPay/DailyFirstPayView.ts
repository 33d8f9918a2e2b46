/*
 * Shows the award and one button whose look and action follow the manager's state. `active` marks
 * the offer as seen and draws it; `updateData` is also called by the controller when a message
 * arrives while the window is up. The view changes no award state itself: it asks for the claim
 * and waits to be redrawn.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { FirstPayState } from '#protocol';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { OfferAwardRow } from '../offers/OfferAwardRow';
import { OfferPanelBase } from '../offers/OfferPanelBase';
import { ownWord, word } from '../offers/offerTexts';
import { DailyFirstPayManager } from './DailyFirstPayManager';

/** The award for the day's first payment, with a button that leads to paying or claims. */
export class DailyFirstPayView extends OfferPanelBase {
  private awards: OfferAwardRow;
  private button: SimpleButton;

  updateData(): void {
    const { state, awardList } = DailyFirstPayManager.getInstance();
    const canClaim = state === FirstPayState.CanRec;
    this.button.source = canClaim ? 'btnSkin_json.btn_21_png' : 'btnSkin_json.btn_firstPay_png';
    // The label is empty for the paying button, which has a picture of its own.
    this.button.label = canClaim ? word('claim') : '';
    this.button.setBubble(canClaim);
    this.awards.show(awardList);
  }

  protected override configUI(): void {
    this.addPoster(UrlManager.getDailyFirstPayBg());
    const table = this.addTable();
    this.addLine(table, 28, ownWord('payAnything'));
    this.awards = this.addAwardRow(table, 74);
    this.addLine(table, 240, ownWord('newEachDay'), 20).textColor = 0xa58d70;
    this.button = this.addMainButton(this.onButton, 150, 56);
  }

  protected override active(): void {
    // The first time, this emits `FLAG_VALUE_CHANGE`, and the controller recomputes the dot, which
    // then stays just for a claimable award. Later the value is the same and nothing is emitted.
    DailyFirstPayManager.getInstance().isFirst = false;
    this.startShine();
    this.updateData();
  }

  private onButton(): void {
    const manager = DailyFirstPayManager.getInstance();
    // With the award already claimed, or before any state has come, a tap does nothing.
    if (manager.state === FirstPayState.UnReach) GameDispatcher.getInstance().emit(EventName.OPEN_RECHARGE_PANEL);
    else if (manager.state === FirstPayState.CanRec) manager.emit(DailyFirstPayManager.REQ_GET_AWARD);
  }
}
