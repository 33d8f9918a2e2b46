/*
 * Links the manager of an activity to the server: a claim event becomes a request, and the replies
 * go back into the manager. The messages, events and readers all come from `copy`.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import type { TierCopy } from './TierRow';

/** Takes in the state of an activity with tiers, and claims them. The server answers only what it grants. */
export class TierBaseController extends Controller {
  declare readonly copy: TierCopy;

  protected override listNotification(): void {
    const { claim, ask, events, Manager } = this.copy;
    // The channel is the bus or the manager itself; a claim emitted elsewhere is not heard.
    const { channel } = Manager.getInstance();
    channel.addEventListener(events.claim, ({ data }) => this.socket.send(claim.of(ask(data.id))), this);
  }

  protected override registerMsgHandler(): void {
    const { info, reply, granted, Manager } = this.copy;
    const manager = Manager.getInstance();
    this.onMsgAfterConfig(info, (message) => manager.updatePanelData(message));
    // Sending a claim changes no state; the tier is marked as received when this reply arrives.
    this.onMsgAfterConfig(reply, (message) => {
      const { id, award } = granted(message);
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
      manager.recBackAward(id);
    });
  }
}
