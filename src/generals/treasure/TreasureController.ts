/*
 * Links the treasure's manager to the server and to two dialogs. Requests emitted on the manager
 * become messages to the socket, and the answers return as state or as a result event. The manager
 * also announces when a step is to be celebrated or when material must be bought, and this class
 * opens the fitting panel and fills it. The attributes from before an update are kept so that the
 * celebration can compare them.
 */
import { Controller } from '#core/app/Controller';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { C_PLAYER_TREASURE_DATA, C_TREASURE_UPGRADE, M_TREASURE_UPGRADE, M_UPDATE_PLAYER_TREASURE } from '#protocol';
import { MasterLinkConst } from '../link/MasterLinkConst';
import { TreasureAutoBuyPanel } from './TreasureAutoBuyPanel';
import { TreasureManager } from './TreasureManager';
import { TreasureStepSucPanel } from './TreasureStepSucPanel';

/**
 * The one result value that counts as a success; any other is passed on as false.
 */
const SUCCESS = 1;

/** Asks for the treasure's state and its upgrades, and opens its two dialogs. `MasterLinkController` starts it. */
export class TreasureController extends Controller {
  private readonly manager = TreasureManager.getInstance();

  static getInstance(): TreasureController {
    return singleton(TreasureController);
  }

  override gameStartCallBack(): void {
    this.askForState();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    const upgrade = (autoBuy: number) => socket.send(C_TREASURE_UPGRADE.of({ autoBuy }));
    hearReconnect(this.askForState, this);
    // The material is an item, so whether a step is possible is checked again when the bag
    // changes, with the manager as the owner.
    hearBag(manager.checkCanStep, manager);
    manager.addEventListener(TreasureManager.REQ_TREASURE_DATA, () => socket.send(C_PLAYER_TREASURE_DATA.of({})), this);
    // The number in the request goes to the server unchanged as `autoBuy`.
    manager.addEventListener(TreasureManager.REQ_TREASURE_UP, ({ data }) => upgrade(data.isAutoBuy), this);
    manager.addEventListener(TreasureManager.OPEN_TREASURE_SUC_PANEL, this.celebrate, this);
    manager.addEventListener(TreasureManager.OPEN_AUTO_BUY_PANEL, ({ data }) => this.offer(data), this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_UPDATE_PLAYER_TREASURE, (message) => {
      // Must come before `updateMsg`: afterwards the current list would belong to the new state,
      // and the celebration would have nothing to compare it with.
      manager.oldAttList = manager.curAttList;
      manager.updateMsg(message);
    });
    this.onMsgAfterConfig(M_TREASURE_UPGRADE, ({ result }) => {
      // This tells only how the upgrade went; the treasure's new state comes with the other
      // message.
      manager.emit(TreasureManager.TREASURE_UP_RESULT, { result: result.value === SUCCESS });
    });
  }

  private askForState(): void {
    // Runs at the game's start and after a reconnect, and asks for nothing where the feature is
    // not offered.
    if (MasterLinkConst.isOffered) this.manager.emit(TreasureManager.REQ_TREASURE_DATA);
  }

  private celebrate(): void {
    const panel = singleton(TreasureStepSucPanel);
    // Opened first and filled afterwards, the same order that `offer` keeps.
    panel.open();
    panel.setData(this.manager.oldAttList, this.manager.curAttList, this.manager.curTreasureStep);
  }

  private offer({ isAutoClick, list }: { isAutoClick: boolean; list: readonly PropsVo[] }): void {
    const panel = singleton(TreasureAutoBuyPanel);
    panel.open();
    // `TreasureAutoBuyPanel.setData` writes to parts that `configUI` creates, which is why the
    // panel has to be open by now.
    panel.setData(isAutoClick, list);
  }
}
