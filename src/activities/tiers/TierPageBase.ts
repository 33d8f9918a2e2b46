/*
 * Keeps a list of tiers in step with its manager: it is drawn when the page becomes active and
 * again on each update or granted claim. A subclass supplies the manager and the `claims` to show,
 * and must have made `list` before `active` runs.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType, GameTouch } from '#engine';
import { Message } from '#ui/base/Message';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import type { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { Claim, ClaimRow } from '#welfare/shared/ClaimRow';
import { word } from '../activityTexts';
import { HubPageBase } from '../HubPageBase';
import type { TierListManager } from './TierListManager';

/** The base of the page of an activity whose tiers are claimed one by one. */
export abstract class TierPageBase<Granted> extends HubPageBase {
  declare readonly copy: { events: { update: DataEventType; award: DataEventType<Granted> } };
  /** The tiers. */
  protected list: ZorScroller<ClaimRow>;

  protected abstract get manager(): TierListManager;
  protected abstract get claims(): Claim[];

  protected override active(): void {
    // The page listens on the channel, not the manager, because the events of some copies travel
    // on the bus.
    const { channel } = this.manager;
    const { update, award } = this.copy.events;
    this.listen(channel, update, this.draw);
    this.listen(channel, award, this.draw);
    this.draw();
    // Only a page that is shown anew goes to the top; a redraw after a claim does not pass here.
    this.list.scrollV = 0;
  }

  protected draw(): void {
    this.list.replaceAllDataProvider(this.claims);
  }

  protected addRechargeButton(x: number, y: number): void {
    // Whether the activity runs is asked at the tap, as it may end while the page is open.
    const pay = () => this.whileRunning(() => GameDispatcher.getInstance().emit(EventName.OPEN_RECHARGE_PANEL));
    this.onTap(this.add(new SimpleButton('activitySkin_json.btn_recharge_png'), { x, y }), pay);
  }

  protected addHelpButton(explain: () => string): void {
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 840, y: 70 }), (touch: GameTouch) => {
      // Keeps the tap from the listeners further up, which would otherwise get it too.
      touch.stopPropagation();
      RequestTipBaseView.setWindowContent(explain(), 855, 90);
    });
  }

  /** The player is told when the activity has ended. */
  protected whileRunning(act: () => void): void {
    if (this.manager.isOpen) act();
    else Message.show(word('hasEnded'));
  }
}
