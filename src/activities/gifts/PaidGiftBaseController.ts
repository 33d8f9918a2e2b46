/*
 * Carries gifts between the socket and the manager, with the message classes and their readers
 * taken from the copy. A claim event on the manager's channel becomes a request, and the reply to
 * it changes the list.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { PaidGiftCopy } from './PaidGiftRow';

/** Takes in the gifts that an activity sells, and claims those that are paid. */
export class PaidGiftBaseController extends Controller {
  declare readonly copy: PaidGiftCopy;

  protected override listNotification(): void {
    const { claim, ask, claimEvent, Manager } = this.copy;
    const { channel } = Manager.getInstance();
    channel.addEventListener(claimEvent, ({ data }) => this.socket.send(claim.of(ask(data.id))), this);
  }

  protected override registerMsgHandler(): void {
    const { info, read, reply, granted, Manager } = this.copy;
    const manager = Manager.getInstance();
    this.onMsgAfterConfig(info, (message) => {
      // The flag is worked out from the list, so the gifts must be in before checkBubble.
      manager.showGifts(read(message));
      manager.checkBubble();
    });
    this.onMsgAfterConfig(reply, (message) => {
      const id = granted(message);
      if (id === undefined) return;
      // No mere lookup: it also counts the claim, so it may run only once for each granted reply.
      const gift = manager.getAwardGiftItemVoById(id);
      if (gift) ShowRewardPropPanel.showByPropsList(gift.awardList);
      manager.checkBubble();
    });
  }
}
