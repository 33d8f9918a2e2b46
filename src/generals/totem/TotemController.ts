/*
 * Links the totem's manager to the server. Panels emit requests on the manager, and this class
 * turns them into messages to the socket; the server's update goes back into the manager, whose
 * events then redraw the panels. A rise of the star comes back here as an event that opens the
 * success panel.
 */
import { Controller } from '#core/app/Controller';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { C_PLAYER_TOTEM_DATA, C_TOTEM_UPGRADE, M_UPDATE_PLAYER_TOTEM } from '#protocol';
import { MasterLinkConst } from '../link/MasterLinkConst';
import { TotemManager } from './TotemManager';
import { TotemStarSucPanel } from './TotemStarSucPanel';

/** Asks for the totem's state and for its next star, and celebrates that. `MasterLinkController` starts it. */
export class TotemController extends Controller {
  private readonly manager = TotemManager.getInstance();

  static getInstance(): TotemController {
    return singleton(TotemController);
  }

  override gameStartCallBack(): void {
    this.askForState();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    hearReconnect(this.askForState, this);
    // The manager is passed as the owner, so `checkCanStep` runs on it and the red dot follows
    // each change of money.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_MONEY, manager.checkCanStep, manager);
    manager.addEventListener(TotemManager.REQ_TOTEM_DATA, () => socket.send(C_PLAYER_TOTEM_DATA.of({})), this);
    manager.addEventListener(TotemManager.REQ_TOTEM_UP, () => socket.send(C_TOTEM_UPGRADE.of({})), this);
    manager.addEventListener(TotemManager.OPEN_TOTEM_SUC_PANEL, this.celebrate, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_UPDATE_PLAYER_TOTEM, (message) => this.manager.updateMsg(message));
  }

  private askForState(): void {
    // Serves both the game's start and a reconnect; where the feature is not offered, no request
    // goes out.
    if (MasterLinkConst.isOffered) this.manager.emit(TotemManager.REQ_TOTEM_DATA);
  }

  private celebrate(): void {
    const panel = singleton(TotemStarSucPanel);
    panel.open();
    // The manager stores the new star before it emits the event that leads here, so this is the
    // star just reached.
    panel.setData(this.manager.curTotemStar);
  }
}
