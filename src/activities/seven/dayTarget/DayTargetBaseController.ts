/*
 * Serves any copy of the day targets: the messages, the manager and the panel come from `copy`, so
 * the code names no particular one. The panel's wishes arrive as events on the manager and go out
 * through the socket. The replies change the manager, whose `UPDATE_BUBBLE` event leads back to
 * the dot on the icon.
 */
import { forCopy } from '#core/lib/forCopy';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { AskingActivityBaseController } from '../../AskingActivityBaseController';
import { DayTargetBaseManager } from './DayTargetBaseManager';
import { DayTargetPanel } from './DayTargetPanel';
import type { DayTargetCopy } from './DayTargetRow';

/** Keeps the icon of the day targets until their end, claims the targets, buys the gifts and shows what they give. */
export class DayTargetBaseController extends AskingActivityBaseController {
  /**
   * `declare` narrows the type without creating a field; a plain field could set `copy` to
   * undefined on each new instance.
   */
  declare readonly copy: DayTargetCopy;

  private get manager(): DayTargetBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected createPanel(): DayTargetPanel {
    // Binds the panel to the same copy, so that both work on one manager.
    return new (forCopy(DayTargetPanel, this.copy))();
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.checkBubble());
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager, socket } = this;
    const { claim, buy } = this.copy;
    const { UPDATE_BUBBLE, REQ_TARGET_AWARD, REQ_BUY_GIFT } = DayTargetBaseManager;
    // Without an icon there is nothing to put a dot on, so the check is skipped.
    manager.addEventListener(UPDATE_BUBBLE, () => this.icon && this.checkFlag(), this);
    manager.addEventListener(REQ_TARGET_AWARD, ({ data: id }) => socket.send(claim.of({ id })), this);
    manager.addEventListener(REQ_BUY_GIFT, ({ data: giftId }) => socket.send(buy.of({ giftId })), this);
  }

  /** The replies come only for what is granted. */
  protected override registerMsgHandler(): void {
    const { manager } = this;
    const { info, change, claimed, bought } = this.copy;
    this.onMsgAfterConfig(info, (message) => {
      // The manager must hold the new data before `onNewState` runs.
      manager.updateInfo(message);
      this.onNewState();
    });
    // Replaces the state of single targets and leaves `onNewState` out, unlike the full info
    // above.
    this.onMsgAfterConfig(change, ({ taskInfo }) => manager.updateTarget(taskInfo));
    this.onMsgAfterConfig(claimed, ({ id, awardList }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
      // The id comes from the reply, not from the request, so nothing has to be remembered between
      // the two.
      manager.markClaimed(id.value);
    });
    this.onMsgAfterConfig(bought, ({ giftId, awardList }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
      manager.markBought(giftId.value);
    });
  }
}
