/*
 * Carries a code from the page to the server and the answer back. `REQ_ACTIVE_CODE` holds the data
 * for the request; a granted answer opens the reward window and then emits `UPDATE_ACTIVE_CODE`,
 * on which the page empties its field.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_USE_PLAYER_CODE, M_USE_PLAYER_CODE } from '#protocol';
import { GRANTED } from '../offers/OfferConst';
import { AwardUtil } from '../shared/AwardUtil';

/** Sends gift codes and shows what they bring. Why a code is refused, the server says itself. */
export class ActiveCodeController extends Controller {
  static getInstance(): ActiveCodeController {
    return singleton(ActiveCodeController);
  }

  protected override listNotification(): void {
    this.on(EventName.REQ_ACTIVE_CODE, ({ data }) => this.socket.send(C_USE_PLAYER_CODE.of(data)));
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_USE_PLAYER_CODE, ({ result, award }) => {
      // A refusal, or a grant without awards, ends here, so the typed code stays in the field.
      if (result.value !== GRANTED || award.length === 0) return;
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
      this.dispatcher.emit(EventName.UPDATE_ACTIVE_CODE);
    });
  }
}
