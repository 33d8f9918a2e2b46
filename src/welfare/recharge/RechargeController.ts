import { ConfigManager } from '#core/app/ConfigManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { RechargeRequest } from '#core/app/events/welfare';
import { hearReconnect } from '#core/app/hearReconnect';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { readEnvelope } from '#core/app/webQuery';
import { raw } from '#core/config/raw';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { clock } from '#engine';
import { C_PAY_DATA, M_PAY_DATA } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { startWord } from '#ui/util/startWord';
import { RechargeManager } from './RechargeManager';
import type { RechargeVo } from './RechargeVo';

/** From the tap on; a second one would place the order again. */
const ORDER_REST_MS = 5000;

const readOrder = raw.record({ order_id: raw.text });

/** Keeps the pay catalogue, gets an order id for a purchase and hands it to the host page. It never grants anything. */
export class RechargeController extends Controller {
  private readonly manager = RechargeManager.getInstance();
  /** By item. An order that failed is taken out. */
  private readonly orders = new Map<string, { placedAt: number; isFetched: boolean }>();

  static getInstance(): RechargeController {
    return singleton(RechargeController);
  }

  override gameStartCallBack(): void {
    this.askForCatalogue();
  }

  protected override listNotification(): void {
    this.on(EventName.REQ_RECHARGE, ({ data }) => this.placeOrder(data));
    // The reply may have been lost, or a payment may have arrived meanwhile.
    hearReconnect(this.askForCatalogue, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_PAY_DATA, (message) => this.manager.setRechargeData(message));
  }

  private askForCatalogue(): void {
    this.socket.send(C_PAY_DATA.of({ flag: ConfigManager.item_version }));
  }

  private placeOrder({ type, subType, id }: RechargeRequest): void {
    const list = this.manager.getAllRechList(type, subType);
    const item = list.find((listed) => listed.id === id);
    if (!item || item.money <= 0) {
      log.warn(list.length === 0 && !subType ? '无对应充值列表' : '充值价格有误');
      return;
    }
    const last = this.orders.get(item.id);
    if (last && (!last.isFetched || clock.now - last.placedAt < ORDER_REST_MS)) return;
    this.orders.set(item.id, { placedAt: clock.now, isFetched: false });
    this.manager.curChargerMoney = item.money;
    const url = ConfigManager.getRechargeOrderUrl(item.id, item.money);
    if (!WebInterfaceUtil.getDataXHR(url, this.onOrderReply, this, { data: item })) this.orders.delete(item.id);
  }

  private onOrderReply(text: string, item: RechargeVo): void {
    const reply = readEnvelope(text, readOrder);
    const order = this.orders.get(item.id);
    if (order) order.isFetched = true;
    if (reply.kind !== 'ok' || !reply.data.order_id) {
      this.orders.delete(item.id);
      const code = reply.kind === 'refused' ? `:${HtmlUtil.escape(reply.errorcode)}` : '';
      Alert.ask({ text: startWord('payFailed') + code, okLabel: startWord('ok') });
      return;
    }
    // Another order may have been placed since.
    this.manager.curChargerMoney = item.money;
    WebInterfaceUtil.recharge(reply.data.order_id, item.id);
    this.manager.curChargerMoney = 0;
  }
}
