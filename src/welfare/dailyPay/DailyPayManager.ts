import { OperationActivityBaseManager } from '#activities/operation/OperationActivityBaseManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { type M_DAILY_PAY_ACC_INFO, OperationActivityBaseConst, ReceiveState } from '#protocol';
import { DailyPayVo } from './DailyPayVo';

const LIST_ORDER: readonly ReceiveState[] = [ReceiveState.CanReceive, ReceiveState.UnReceive, ReceiveState.HasReceive];

/** What the player has paid today, and the tiers that this earns. */
export class DailyPayManager {
  /** In server seconds. */
  endTime = 0;
  /** In hundredths. */
  dailyPay = 0;
  /** By rising target. */
  private tiers: readonly DailyPayVo[] = [];

  static getInstance(): DailyPayManager {
    return singleton(DailyPayManager);
  }

  get isOpen(): boolean {
    return OperationActivityBaseManager.getInstance().isOpen(OperationActivityBaseConst.DailyPay);
  }

  /** The seconds that the activity has left. */
  get remainTime(): number {
    const activity = OperationActivityBaseManager.getInstance().getActivityById(OperationActivityBaseConst.DailyPay);
    return activity?.isOpen() ? activity.endTime - GameManager.getInstance().clientTime : 0;
  }

  updatePanelData({ endTime, todayPay, pacAccAwardList }: M_DAILY_PAY_ACC_INFO): void {
    this.endTime = endTime;
    this.dailyPay = todayPay;
    this.tiers = pacAccAwardList.map((tier) => new DailyPayVo(tier)).sort((a, b) => a.targetMoney - b.targetMoney);
    GameDispatcher.getInstance().emit(EventName.UPDATE_DAILY_PAY_PANEL);
  }

  recBackAward(id: number): void {
    const tier = this.getDataVoById(id);
    if (tier) tier.state = ReceiveState.HasReceive;
    GameDispatcher.getInstance().emit(EventName.UPDATE_DAILY_PAY_AWARD, { id });
  }

  getDataVoById(id: number): DailyPayVo | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  /** The tier's state, and `CanReceive` where the day's sum has reached it. */
  stateOf({ state, targetMoney }: DailyPayVo): ReceiveState {
    return state === ReceiveState.UnReceive && this.dailyPay >= targetMoney ? ReceiveState.CanReceive : state;
  }

  /** The claimable tiers first and the claimed ones last, each by rising target. */
  getList(): DailyPayVo[] {
    return LIST_ORDER.flatMap((state) => this.tiers.filter((tier) => this.stateOf(tier) === state));
  }

  checkBubble(): boolean {
    return this.tiers.some((tier) => this.stateOf(tier) === ReceiveState.CanReceive);
  }
}
