import { YunyingActBaseController } from '#activities/YunyingActBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GAIN_PAY_ACC_AWARD,
  M_DAILY_PAY_ACC_INFO,
  M_GAIN_PAY_ACC_AWARD,
  OperationActivityBaseConst,
} from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';
import { DailyPayManager } from './DailyPayManager';
import { DailyPayPanel } from './DailyPayPanel';

/** Keeps the icon of the daily pay while the server lists that, opens its window, and claims its tiers. */
export class DailyPayController extends YunyingActBaseController {
  private readonly manager = DailyPayManager.getInstance();

  static getInstance(): DailyPayController {
    return singleton(DailyPayController);
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_ACTIVITY_DAILYPAY;
  }

  override get sortIconRes(): number {
    return ActivityIconConst.RES_ID_ACTIVITY_DAILYPAY;
  }

  override get activityIdList(): readonly number[] {
    return [OperationActivityBaseConst.DailyPay];
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_ACTIVITY_DAILYPAY_PANEL, this.openPanel);
    this.on(EventName.REQ_REC_DAILY_PAY, ({ data }) =>
      this.socket.send(C_GAIN_PAY_ACC_AWARD.of({ payAccId: data.id })),
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DAILY_PAY_ACC_INFO, (message) => {
      this.manager.updatePanelData(message);
      this.checkFlag();
    });
    this.onMsgAfterConfig(M_GAIN_PAY_ACC_AWARD, ({ payAccId, award }) => {
      this.manager.recBackAward(payAccId.value);
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
      this.checkFlag();
    });
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.checkBubble());
  }

  protected override openPanel(): void {
    if (this.isOpen) singleton(DailyPayPanel).open();
  }
}
