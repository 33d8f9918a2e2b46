/*
 * Carries the direct gifts between the server and their manager. Lists go into the manager, a
 * claim request from the page goes out as a message, and the answer marks the gift as claimed and
 * shows its items.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_DIRECT_GIFT_AWARD, M_DIRECT_GIFT_AWARD, M_DIRECT_GIFT_INFO } from '#protocol';
import { DirectBuyManager } from './DirectBuyManager';

/** Receives the direct gifts and claims those that are bought. */
export class DirectBuyController extends Controller {
  private readonly manager = DirectBuyManager.getInstance();

  static getInstance(): DirectBuyController {
    return singleton(DirectBuyController);
  }

  protected override listNotification(): void {
    // The message's showLv holds the gift's id, the same field from which DirectBuyVo takes its
    // id.
    this.on(EventName.REQ_DIRECT_BUY, ({ data }) => this.socket.send(C_DIRECT_GIFT_AWARD.of({ showLv: data.id })));
    this.on(GameManager.GET_PING_SUCCESS, this.onClockSet);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DIRECT_GIFT_INFO, (message) => this.manager.updateInfo(message));
    this.onMsgAfterConfig(M_DIRECT_GIFT_AWARD, ({ showLv }) => {
      // The manager has already marked the gifts and announced the change when the loop starts. An
      // id that is not listed yields an empty array, so no awards are shown.
      for (const gift of this.manager.updateRecResult(showLv.value))
        ShowRewardPropPanel.showByPropsList(gift.awardList);
    });
  }

  /** Until now no gift counted as live. */
  private onClockSet(): void {
    // One refresh is enough, so the handler takes itself off before it emits. From here on the end
    // times can be compared with a known clock.
    this.dispatcher.removeEventListener(GameManager.GET_PING_SUCCESS, this.onClockSet, this);
    this.dispatcher.emit(EventName.UPDATE_ACTIVITY_GIFT_ICON, { funcOpenId: FunctionOpenConst.FUNOPEN_ACTIVITY_GIFT });
  }
}
