/*
 * Relays between the manager of one copy and the server. A claim event on the manager's channel
 * becomes a request, info messages go straight to the manager, and a granted reply shows its
 * awards before the manager tells the channel.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import type { DayTierCopy } from './DayTierRow';

const GRANTED = 1;

/** Takes in the state of an activity with recharge days, and claims its tiers. */
export class DayTierBaseController extends Controller {
  declare readonly copy: DayTierCopy;

  protected override listNotification(): void {
    const { claim, events, Manager } = this.copy;
    const { channel } = Manager.getInstance();
    channel.addEventListener(events.claim, ({ data: { id } }) => this.socket.send(claim.of({ id })), this);
  }

  protected override registerMsgHandler(): void {
    const { info, reply, Manager } = this.copy;
    const manager = Manager.getInstance();
    this.onMsgAfterConfig(info, (message) => manager.updatePanelData(message));
    this.onMsgAfterConfig(reply, ({ result, award }) => {
      // With another result the reply ends here: no award panel opens and no award event goes out.
      if (result.value !== GRANTED) return;
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
      manager.recBackAward();
    });
  }
}
