/*
 * Stands between the exchange manager and the socket. A request event from a cell becomes a claim
 * message, an info message refills the manager, and a reply shows the award and refreshes the
 * tab's dot. The reply changes no counts: those come with the info message.
 */
import { Controller } from '#core/app/Controller';
import { forCopy } from '#core/lib/forCopy';
import { SoundUtil } from '#core/lib/SoundUtil';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { M_NATIONAL_DAY_EXCHANGE_GAIN } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import type { ExchangeCopy } from './ExchangeRow';
import { word } from './exchangeTexts';
import { NationalExchangeBaseManager } from './NationalExchangeBaseManager';
import { NationPreLinkPanel } from './NationPreLinkPanel';

/** Exchanges that take so many items show their award in the large panel. */
const GRAND_FROM = 5;
const EXCHANGE_SOUND = '10007';

/** Asks for a holiday's exchanges. The server answers only those that it makes. */
export class NationalExchangeBaseController extends Controller {
  declare readonly copy: ExchangeCopy;

  protected override listNotification(): void {
    const { claim, Manager } = this.copy;
    const manager = Manager.getInstance();
    const { REQ_EXCHANGE, OPEN_PRE_LINK_PANEL } = NationalExchangeBaseManager;
    // The cell has checked the time, the limit and the bag before it emits, so the id goes out as
    // it is.
    manager.addEventListener(REQ_EXCHANGE, ({ data: { id } }) => this.socket.send(claim.of({ id })), this);
    manager.addEventListener(
      OPEN_PRE_LINK_PANEL,
      () => forCopy(NationPreLinkPanel, this.copy).getInstance().open(),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { info, reply, Manager } = this.copy;
    this.onMsgAfterConfig(info, (message) => Manager.getInstance().updatePanelData(message));
    this.onMsgAfterConfig(reply, (message) => this.onExchanged(message));
  }

  /**
   * The length of the consume list picks the display: five entries give the large panel, four give
   * a message for each award item and one sound. An id that the manager does not know takes the
   * second way too.
   */
  private onExchanged({ id, awardList }: M_NATIONAL_DAY_EXCHANGE_GAIN): void {
    const manager = this.copy.Manager.getInstance();
    const items = AwardUtil.fromMessage(awardList);
    const exchange = manager.getExchangeVo(id.value);
    if (exchange && exchange.consumeList.length >= GRAND_FROM) ShowRewardPropPanel.showByPropsList(items);
    else {
      for (const { name, count, color } of items) {
        Message.show(word('obtained') + HtmlUtil.quality(`${name}x${count}`, color));
      }
      SoundUtil.playEffectSound(EXCHANGE_SOUND);
    }
    // The dot depends on the bag as well as on the limits, so it is worked out anew after an
    // exchange.
    manager.checkBubble();
  }
}
