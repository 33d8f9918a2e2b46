import type { PrepFightOpening } from '#core/app/events/battle';
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightArenaReplaceManager } from './PrepFightArenaReplaceManager';
import { PrepFightArenaReplacePanel } from './PrepFightArenaReplacePanel';

/** Opens the army selection of the arena: for a challenge, or with rank 0 for the player's defence team. */
export class PrepFightArenaReplaceController extends PrepFightBaseController<PrepFightArenaReplaceManager> {
  constructor() {
    super(PrepFightArenaReplaceManager.getInstance(), PrepFightArenaReplacePanel);
  }

  static getInstance(): PrepFightArenaReplaceController {
    return singleton(PrepFightArenaReplaceController);
  }

  protected override openPrepFightPanel({ cityId = 0, playerId = '' }: PrepFightOpening): void {
    this.gMgr.currCity = cityId;
    this.gMgr.playerId = playerId;
    if (cityId > 0) this.onReqDefualMaster();
    else this.gMgr.takeDefenceTeam();
    this.openPanel();
  }

  /** The arena's own controller sends what is confirmed, and has a challenge checked before its battle. */
  protected override onSendToFight(): void {}
}
