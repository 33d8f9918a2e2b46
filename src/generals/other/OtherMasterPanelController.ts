/*
 * Connects events and store news to the read-only panels. Requests for details, awakening or god
 * cloth open their panel and pass the data on, while arrivals in the other-player store open the
 * preview or the general. A general that arrives goes through `ItemTips`, the same route that
 * other features use, and so ends in `OtherMasterPanel`.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { ItemTips } from '#ui/util/ItemTips';
import { opened } from '../controllers/opened';
import { MasterManager } from '../data/MasterManager';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { OtherMasterAwakenDesPanel } from './OtherMasterAwakenDesPanel';
import { OtherMasterGodClothPanel } from './OtherMasterGodClothPanel';
import { OtherMasterPanel } from './OtherMasterPanel';
import { OtherPlayerMasterPanel } from './OtherPlayerMasterPanel';
import { OtherPlayerPreviewPanel } from './OtherPlayerPreviewPanel';

/** Opens the read-only panels of generals. */
export class OtherMasterPanelController extends Controller {
  static getInstance(): OtherMasterPanelController {
    return singleton(OtherMasterPanelController);
  }

  protected override listNotification(): void {
    const store = OtherPlayerManager.getInstance();
    // Only the general is handed on, without a player id, so it is shown at once and not asked for
    // again.
    ItemTips.register({ master: (general) => OtherMasterPanel.getInstance().setMasterVo(general) });
    store.addEventListener(OtherPlayerManager.OTHER_PLAYER_READY, () => opened(OtherPlayerPreviewPanel).setType());
    store.addEventListener(OtherPlayerManager.OTHER_MASTER_READY, ({ data }) => ItemTips.open('master', data));
    this.on(EventName.OPEN_OTHER_MASTER_DETAIL_PANEL, ({ data }) =>
      opened(OtherPlayerMasterPanel).setType(data.masterTabType, data.masterId),
    );
    this.on(EventName.OPEN_OTHER_MASTER_AWAKEN_PANEL, ({ data }) =>
      opened(OtherMasterAwakenDesPanel).setData(data.masterTid),
    );
    this.on(EventName.OPEN_OTHER_MASTER_GOD_CLOTH_PANEL, ({ data }) => opened(OtherMasterGodClothPanel).setData(data));
  }
}

/**
 * Ways to bring up these screens without a choice by the player: the first asks for player '1' and
 * depends on the answer, the second shows the first template at once. With no templates
 * `setMasterVo` gets undefined and does nothing.
 */
export const otherScreens: Feature['screens'] = {
  otherPlayer: () => GameDispatcher.getInstance().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId: '1' }),
  generalTemplate: () => {
    const [template] = MasterManager.getInstance().getAllMasterConfigVo().values();
    OtherMasterPanel.getInstance().setMasterVo(template);
  },
};
