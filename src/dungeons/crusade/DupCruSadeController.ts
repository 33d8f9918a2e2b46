/*
 * Binds the shared controller for tiered maps to the crusade by naming its type, its manager and
 * its three windows. The map opens on `OPEN_DUP_CRUSADE_PANEL`, and the two server messages about
 * awards go to inherited handlers. What is written here is only the request to claim.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_GAIN_DUP_TAOFA_AWARD, DupConst, M_DUP_TAOFA_INFO, M_GAIN_DUP_TAOFA_AWARD } from '#protocol';
import { dupGuides } from '../guides/dupGuides';
import { DupTieredControllerBase } from '../map/DupTieredControllerBase';
import { DupCruSadeManager } from './DupCruSadeManager';
import { DupCruSadeMaterialPanel } from './DupCruSadeMaterialPanel';
import { DupCruSadeStagePanel } from './DupCruSadeStagePanel';
import { DupCruSadeView } from './DupCruSadeView';

/** Opens the windows of the crusade and claims its tiers. */
export class DupCruSadeController extends DupTieredControllerBase {
  protected readonly dupType = DupConst.TYPE_CRUSADE;
  protected readonly manager = DupCruSadeManager.getInstance();
  protected readonly views = { map: DupCruSadeView, stage: DupCruSadeStagePanel, sources: DupCruSadeMaterialPanel };

  static getInstance(): DupCruSadeController {
    return singleton(DupCruSadeController);
  }

  protected override listNotification(): void {
    // The inherited listeners are kept; without this call the crusade would answer to its own
    // event alone.
    super.listNotification();
    this.on(EventName.OPEN_DUP_CRUSADE_PANEL, this.openMap);
    dupGuides.crusade.watchEntry();
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    this.onMsgAfterConfig(M_DUP_TAOFA_INFO, this.onClaimedList);
    this.onMsgAfterConfig(M_GAIN_DUP_TAOFA_AWARD, this.onClaimReply);
  }

  /**
   * `awardId` is the id of a tier, not of the city that earns it.
   */
  protected sendClaim(awardId: number): void {
    this.socket.send(C_GAIN_DUP_TAOFA_AWARD.of({ awardId }));
  }
}
