import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import type { M_DUP_TAOFA_INFO, M_GAIN_DUP_TAOFA_AWARD } from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';
import { DupRankedControllerBase } from '../rank/DupRankedControllerBase';
import type { DupSourcePanelBase } from './DupSourcePanelBase';
import type { DupStagePanelBase } from './DupStagePanelBase';
import { DupTieredManagerBase } from './DupTieredManagerBase';
import { showClaim } from './showClaim';

/** What the controllers of the crusade and the cut-area share; each binds its own three messages. */
export abstract class DupTieredControllerBase extends DupRankedControllerBase {
  protected abstract override readonly manager: DupTieredManagerBase;
  protected abstract readonly views: {
    map: new () => PopPanel;
    stage: new () => DupStagePanelBase;
    sources: new () => DupSourcePanelBase;
  };
  /** The claims that wait for their replies, which do not name the tier. */
  private askedTiers: number[] = [];

  protected override listNotification(): void {
    super.listNotification();
    const { manager, views } = this;
    manager.addEventListener(
      DupTieredManagerBase.OPEN_DEFENSE_PANEL,
      ({ data }) => singleton(views.stage).show(data),
      this,
    );
    manager.addEventListener(DupTieredManagerBase.OPEN_MATERIAL_PANEL, ({ data }) => this.openSources(data), this);
    manager.addEventListener(DupTieredManagerBase.REQ_GET_AWARD, ({ data }) => this.claim(data), this);
    const forget = () => {
      this.askedTiers = [];
    };
    hearReconnect(forget, this);
  }

  protected abstract sendClaim(awardId: number): void;

  protected openMap(): void {
    singleton(this.views.map).open();
    this.requestRank();
  }

  protected onClaimedList({ hadGainList }: Pick<M_DUP_TAOFA_INFO, 'hadGainList'>): void {
    this.manager.setClaimed(hadGainList.map(({ value }) => value));
  }

  protected onClaimReply(reply: Pick<M_GAIN_DUP_TAOFA_AWARD, 'result' | 'awardList'>): void {
    const { manager } = this;
    const askedTier = this.askedTiers.shift();
    if (showClaim(reply) && askedTier !== undefined) manager.setClaimed([...manager.awardGainIdList, askedTier]);
  }

  private claim(tierId: number): void {
    this.askedTiers.push(tierId);
    this.sendClaim(tierId);
  }

  private openSources(itemTid: number): void {
    const panel = singleton(this.views.sources);
    panel.open();
    panel.setData(itemTid);
  }
}
