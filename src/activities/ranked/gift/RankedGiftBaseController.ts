/*
 * Links the gift manager with the server for gifts that are already paid. A claim event from the
 * page is sent on as a message, and the server's list and replies go back into the manager, after
 * which the tab's flag is set again. Buying does not pass through here.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { RankedActConst } from '../RankedActConst';
import type { GiftsCopy } from '../RankedRow';
import { RankedGiftBaseManager } from './RankedGiftBaseManager';

/** Takes in the gifts of a ranked activity, and claims those that are paid. */
export class RankedGiftBaseController extends Controller {
  declare readonly copy: GiftsCopy;

  protected override listNotification(): void {
    const { gifts, Gifts } = this.copy;
    Gifts.getInstance().addEventListener(
      RankedGiftBaseManager.REQ_REC_GIFT,
      ({ data: { id } }) => this.socket.send(gifts.claim.of({ id })),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { gifts, Gifts } = this.copy;
    this.onMsgAfterConfig(gifts.info, ({ infoList }) => {
      Gifts.getInstance().updatePanelData(infoList);
      this.checkFlag();
    });
    this.onMsgAfterConfig(gifts.reply, ({ id, awardList }) => {
      // Marking comes first because it also tells whether the gift is listed. For an unknown id it
      // returns false, and neither awards nor flag follow; otherwise the page has been told to
      // redraw before the awards appear.
      if (!Gifts.getInstance().markClaimed(id.value)) return;
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
      this.checkFlag();
    });
  }

  private checkFlag(): void {
    const { Manager, Gifts } = this.copy;
    Manager.getInstance().setFlagValue(RankedActConst.PAGE_GIFT, Number(Gifts.getInstance().isFlag));
  }
}
