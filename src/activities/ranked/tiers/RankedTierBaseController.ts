/*
 * Links the tier page, the server and the tier manager of a copy: the page's request goes out as a
 * claim, and the reply marks the tier, shows its awards and updates the flag on the tab.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { RankedActConst } from '../RankedActConst';
import type { TiersCopy } from '../RankedRow';
import { RankedTierBaseManager } from './RankedTierBaseManager';

/** Takes in the total of a ranked activity, and claims its tiers. */
export class RankedTierBaseController extends Controller {
  declare readonly copy: TiersCopy;

  protected override listNotification(): void {
    const { tiers, Tiers } = this.copy;
    Tiers.getInstance().addEventListener(
      RankedTierBaseManager.REQ_AWARD,
      ({ data: { id } }) => this.socket.send(tiers.claim.of({ id })),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { tiers, Tiers } = this.copy;
    // Has to follow the configuration: parseConfigData builds the tiers afresh as unclaimed, so
    // claims taken in earlier would be lost.
    this.onMsgAfterConfig(tiers.info, (message) => {
      Tiers.getInstance().parsePanelInfoMsg(message);
      this.checkFlag();
    });
    this.onMsgAfterConfig(tiers.reply, ({ id }) => {
      const tier = Tiers.getInstance().markClaimed(id.value);
      // An id that the table lacks changes nothing and shows no awards.
      if (!tier) return;
      ShowRewardPropPanel.showByPropsList(tier.awardList);
      this.checkFlag();
    });
  }

  private checkFlag(): void {
    const { Manager, Tiers } = this.copy;
    Manager.getInstance().setFlagValue(RankedActConst.PAGE_EXCHANGE, Number(Tiers.getInstance().isFlag));
  }
}
