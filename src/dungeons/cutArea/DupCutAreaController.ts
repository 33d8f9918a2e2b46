/*
 * Connects the cut-area to the server and to the events that open it. Most of the work lies in the
 * tiered base class, which gets the dungeon type, the manager and the window classes from the
 * fields here. A claim leaves through sendClaim, and its answer comes back to onClaimReply.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_GAIN_DUP_DIVIDE_AWARD, DupConst, M_DUP_DIVIDE_INFO, M_GAIN_DUP_DIVIDE_AWARD } from '#protocol';
import { DupTieredControllerBase } from '../map/DupTieredControllerBase';
import { DupCutAreaChapterView } from './DupCutAreaChapterView';
import { DupCutAreaManager } from './DupCutAreaManager';
import { DupCutAreaMaterialPanel } from './DupCutAreaMaterialPanel';
import { DupCutAreaStagePanel } from './DupCutAreaStagePanel';

/** Opens the windows of the cut-area and claims its tiers. */
export class DupCutAreaController extends DupTieredControllerBase {
  protected readonly dupType = DupConst.TYPE_CUTAREA;
  protected readonly manager = DupCutAreaManager.getInstance();
  protected readonly views = {
    map: DupCutAreaChapterView,
    stage: DupCutAreaStagePanel,
    sources: DupCutAreaMaterialPanel,
  };

  static getInstance(): DupCutAreaController {
    return singleton(DupCutAreaController);
  }

  protected override listNotification(): void {
    super.listNotification();
    // DUP_KINDS names the same event as the opener of this kind, so the two must change together.
    this.on(EventName.OPEN_DUP_CUTAREA_PANEL, this.openMap);
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    // Both messages wait for the config, since claimed ids mean nothing until the tiers are
    // loaded.
    this.onMsgAfterConfig(M_DUP_DIVIDE_INFO, this.onClaimedList);
    this.onMsgAfterConfig(M_GAIN_DUP_DIVIDE_AWARD, this.onClaimReply);
  }

  protected sendClaim(awardId: number): void {
    this.socket.send(C_GAIN_DUP_DIVIDE_AWARD.of({ awardId }));
  }
}
