/*
 * Connects a pay shop to the server: state messages fill the manager and then refresh the icon, a
 * purchase event becomes a buy request, and the reply is shown as a message. The copy supplies the
 * message types and the manager, so one class can serve several shops.
 */
import { EventName } from '#core/app/EventName';
import { forCopy } from '#core/lib/forCopy';
import { PropsManager } from '#items/PropsManager';
import type { M_PAY_SHOP_BUY } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimedActivityBaseController } from '../TimedActivityBaseController';
import { PayShopPanel } from './PayShopPanel';
import type { PayShopCopy } from './PayShopRow';
import { word } from './payShopTexts';

/** Keeps the icon of a pay shop, sends the purchases and announces what they bring. Its icon never has a dot. */
export class PayShopBaseController extends TimedActivityBaseController {
  declare readonly copy: PayShopCopy;

  protected createPanel(): PayShopPanel {
    return new (forCopy(PayShopPanel, this.copy))();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.SEND_PAY_SHOP_BUY, ({ data: { sortId, id, times } }) => {
      // The purchase event is shared between the shops. Without this test, every listening shop
      // controller would send a request for the same tap.
      if (sortId === this.sortIconId) this.socket.send(this.copy.buy.of({ id, times }));
    });
  }

  protected override registerMsgHandler(): void {
    const { info, bought, Manager } = this.copy;
    this.onMsgAfterConfig(info, (message) => {
      // This has to come first, because onNewState is given no data and the manager must already
      // hold the new state.
      Manager.getInstance().parsePayShopInfoMsg(message);
      this.onNewState();
    });
    this.onMsgAfterConfig(bought, this.onPayShopBuyHandler);
  }

  /** Score and goods follow with the next state. */
  private onPayShopBuyHandler({ itemInfo: [good] }: M_PAY_SHOP_BUY): void {
    // Only the first item of the reply is announced; an empty list or an item without config shows
    // nothing.
    const item = good && PropsManager.getInstance().getPropConfigData(good.tid);
    if (item) Message.show(word('bought') + HtmlUtil.quality(`${item.name}x${good.num}`, item.color));
  }
}
