/*
 * Passes the page's exchange requests to the server and brings the answers back into the exchange
 * manager. A REQ_EXCHANGE event on the manager becomes a claim message. The info message then
 * fills in the counts, while the reply shows the awards and tells the page to redraw.
 */
import { Controller } from '#core/app/Controller';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { RankedActConst } from '../../RankedActConst';
import { DupGeneralActExchangeBaseManager } from './DupGeneralActExchangeBaseManager';
import type { ExchangeCopy } from './ExchangeRow';

/** Asks for the exchanges of a general dungeon's activity. The new counts follow the reply in a message of their own. */
export class DupGeneralActExchangeBaseController extends Controller {
  declare readonly copy: ExchangeCopy;

  protected override listNotification(): void {
    const { exchange, Exchange } = this.copy;
    Exchange.getInstance().addEventListener(
      DupGeneralActExchangeBaseManager.REQ_EXCHANGE,
      ({ data: { id, times } }) => this.socket.send(exchange.claim.of({ id, times })),
      this,
    );
    // The flag depends on the bag as well as on the counts, so a bag change alone can raise or
    // clear it.
    BagManager.getInstance().addEventListener(BagManager.BAG_UPDATE, this.checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    const { exchange, Exchange } = this.copy;
    this.onMsgAfterConfig(exchange.info, (message) => {
      Exchange.getInstance().parsePanelInfoMsg(message);
      this.checkFlag();
    });
    this.onMsgAfterConfig(exchange.reply, ({ id, awardList }) => {
      const manager = Exchange.getInstance();
      // A reply for an entry that the table lacks shows no awards and emits nothing.
      if (!manager.getExchangeVoById(id.value)) return;
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
      // The counts may still be the old ones here; the info handler checks again once they arrive.
      this.checkFlag();
      manager.emit(DupGeneralActExchangeBaseManager.UPDATE_REC_RESULT);
    });
  }

  private checkFlag(): void {
    const { Manager, Exchange } = this.copy;
    Manager.getInstance().setFlagValue(RankedActConst.PAGE_EXCHANGE, Number(Exchange.getInstance().isFlag));
  }
}
