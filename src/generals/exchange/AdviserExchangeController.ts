/*
 * Links the exchange page to the server and keeps its flag current. A request event becomes a
 * message carrying the general's template. The info message hands its list to the manager and then
 * has the flag worked out again; the reply to an exchange and changes of the bag do the same
 * without touching the counts.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { hearBag } from '#items/shared/hearBag';
import { PropsComposePanel } from '#items/shared/PropsComposePanel';
import { C_GENERAL_EXCHANGE, M_GENERAL_EXCHANGE, M_GENERAL_EXCHANGE_INFO } from '#protocol';
import { AdviserExchangeManager } from './AdviserExchangeManager';

const SUCCESS = 1;

/** Asks for an exchange and presents its general. `MasterExchangeController` starts it. */
export class AdviserExchangeController extends Controller {
  private readonly manager = AdviserExchangeManager.getInstance();

  static getInstance(): AdviserExchangeController {
    return singleton(AdviserExchangeController);
  }

  protected override listNotification(): void {
    this.on(EventName.REQ_ADVISER_EXCHANGE, ({ data }) =>
      this.socket.send(C_GENERAL_EXCHANGE.of({ generalTid: data })),
    );
    hearBag(this.manager.checkBubble, this.manager);
  }

  protected override registerMsgHandler(): void {
    // The counts must be stored before `checkBubble`, since each offer compares them with its
    // limit when it is asked for its state.
    this.onMsgAfterConfig(M_GENERAL_EXCHANGE_INFO, ({ exchangeList }) => {
      this.manager.updatePanelDataHandler(exchangeList);
      this.manager.checkBubble();
    });
    this.onMsgAfterConfig(M_GENERAL_EXCHANGE, ({ generalTid, result }) => {
      if (result.value === SUCCESS) PropsComposePanel.showTip(generalTid);
      this.manager.checkBubble();
    });
  }
}
