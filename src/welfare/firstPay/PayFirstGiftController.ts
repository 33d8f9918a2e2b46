/*
 * Feeds the manager from the server, sends the claims that the panel asks for, and keeps the icon
 * up to date. A panel message is parsed first, since both gifts decide about the shared icon by
 * what this manager then holds. A claim's reply only shows the awards: the states of the days
 * change with a panel message.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GAIN_DOUBLE_FIRST_PAY_AWARD,
  FirstPayState,
  M_DOUBLE_FIRST_PAY_PANEL,
  M_GAIN_DOUBLE_FIRST_PAY_AWARD,
} from '#protocol';
import { GRANTED } from '../offers/OfferConst';
import { AwardUtil } from '../shared/AwardUtil';
import { FirstPayBaseController } from './FirstPayBaseController';
import { FundFirstPayController } from './FundFirstPayController';
import { FundFirstPayManager } from './FundFirstPayManager';
import { PayFirstGiftManager } from './PayFirstGiftManager';
import { PayFirstGiftPanel } from './PayFirstGiftPanel';

const [FIRST_OFFER, SECOND_OFFER] = [1, 2];

/** Runs the double first-pay gift, which pays out day by day once a target is reached. */
export class PayFirstGiftController extends FirstPayBaseController {
  private readonly manager = PayFirstGiftManager.getInstance();

  static getInstance(): PayFirstGiftController {
    return singleton(PayFirstGiftController);
  }

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  /** With no tiered gift to hand it to, this one takes the icon away when it ends. */
  protected override get ownsIcon(): boolean {
    return this.isOpen || !FundFirstPayManager.getInstance().isOpen;
  }

  protected get resId(): number {
    return ActivityIconConst.RES_ID_FUND_FIRST_PAY;
  }

  protected get hasDot(): boolean {
    return this.manager.isFlag;
  }

  /**
   * Opens on the second offer only when the first has nothing more to give for now and the second
   * is not in the same state. With the first `HasRec` and the second `UnReach` it gives 2; with
   * both `HasRec`, or no second offer, it gives 1.
   */
  private get defaultPage(): number {
    const [first, second] = [FIRST_OFFER, SECOND_OFFER].map((type) => this.manager.getPayFirstGiftListByType(type));
    const isFirstDone = first?.state === FirstPayState.HasRec;
    return isFirstDone && second && second.state !== FirstPayState.HasRec ? SECOND_OFFER : FIRST_OFFER;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.manager.addEventListener(PayFirstGiftManager.FLAG_VALUE_CHANGE, this.checkFlag, this);
    this.manager.addEventListener(
      PayFirstGiftManager.AWARD_REQ,
      ({ data }) => this.socket.send(C_GAIN_DOUBLE_FIRST_PAY_AWARD.of({ id: data.type })),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DOUBLE_FIRST_PAY_PANEL, (message) => {
      this.manager.parsePanelInfoMsg(message);
      this.gHasData = true;
      this.checkIconShow();
      // The tiered gift owns the icon only while this one is closed, and this message may just
      // have closed it, so the other controller has to look again.
      FundFirstPayController.getInstance().checkIconShow();
    });
    this.onMsgAfterConfig(M_GAIN_DOUBLE_FIRST_PAY_AWARD, ({ result, award }) => {
      if (result.value !== GRANTED) return;
      this.checkIconShow();
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
    });
  }

  protected openPanel(page = this.defaultPage): void {
    const panel = singleton(PayFirstGiftPanel);
    // Set before opening, so that the first draw already has its page.
    panel.setPage(page);
    panel.open();
  }
}
