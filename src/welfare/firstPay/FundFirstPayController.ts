/*
 * Ties the tier data to the server, the icon and the panel. A panel message refills the manager
 * and refreshes the icon. A claim asked for through an event goes out as a request, and its reply
 * marks the tier as claimed, shows its awards and moves the gift on to the next tier. The icon is
 * shared with the double gift, which goes first for as long as it is open.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_FIRST_PAY_AWARD, FirstPayState, M_FIRST_PAY_AWARD, M_FIRST_PAY_PANEL } from '#protocol';
import { FirstPayBaseController } from './FirstPayBaseController';
import { FundFirstPayManager } from './FundFirstPayManager';
import { FundFirstPayPanel } from './FundFirstPayPanel';
import { PayFirstGiftManager } from './PayFirstGiftManager';

/** Runs the tiered first-pay gift, whose icon stands for the lowest tier that is not claimed. */
export class FundFirstPayController extends FirstPayBaseController {
  private readonly manager = FundFirstPayManager.getInstance();
  private panel: FundFirstPayPanel | undefined;

  static getInstance(): FundFirstPayController {
    return singleton(FundFirstPayController);
  }

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  /**
   * Read from the other manager on each call, so the answer changes as soon as the double gift
   * closes.
   */
  protected override get ownsIcon(): boolean {
    return !PayFirstGiftManager.getInstance().isOpen;
  }

  protected get resId(): number {
    return this.manager.resId;
  }

  protected get hasDot(): boolean {
    return this.manager.checkBubble();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.REQ_REC_FIRST_PAY, ({ data }) => this.socket.send(C_FIRST_PAY_AWARD.of({ dangwei: data })));
    this.manager.addEventListener(FundFirstPayManager.FLAG_CHANGE, this.checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_FIRST_PAY_PANEL, (message) => {
      this.manager.updateDataMsg(message);
      this.gHasData = true;
      this.checkIconShow();
    });
    this.onMsgAfterConfig(M_FIRST_PAY_AWARD, ({ dangwei }) => this.onClaimed(dangwei.value));
  }

  openPanel(): void {
    this.panel ??= new FundFirstPayPanel();
    this.panel.open();
  }

  private onClaimed(id: number): void {
    this.panel?.close();
    const tier = this.manager.getFirstPayVo(id);
    if (tier) {
      tier.state = FirstPayState.HasRec;
      ShowRewardPropPanel.showByPropsList(tier.awardList);
    }
    // Has to follow the change of state above: it picks the first tier that is not `HasRec`, so
    // run earlier it would stay on the tier just claimed.
    this.manager.updateCurVo();
    this.checkIconShow();
  }
}
