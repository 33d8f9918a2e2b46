/*
 * Ties the GM console to the game. At game start it places the button and requests the catalogue,
 * whose reply fills the manager. Commands to send wait in the manager's queue until `DEBUG_CMD` is
 * raised, and the results come back as messages.
 */
import { GameTouch } from '#engine';
import { C_GM_COMMAND, C_GM_LIST, M_GM_COMMAND, M_GM_LIST } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Controller } from '../app/Controller';
import { Debug } from '../app/Debug';
import { EventName } from '../app/EventName';
import { LayerManager } from '../app/LayerManager';
import { singleton } from '../lib/singleton';
import { RoleManager } from '../role/RoleManager';
import { GmButton } from './GmButton';
import { GmManager } from './GmManager';
import { GmView } from './GmView';

/** Gives a game master the console in debug builds. The gate only hides it: the server checks every command again. */
export class GmController extends Controller {
  private readonly manager = GmManager.getInstance();
  private button: GmButton | undefined;
  private view: GmView | undefined;

  static getInstance(): GmController {
    return singleton(GmController);
  }

  override gameStartCallBack(): void {
    // The check of `button` keeps a second game start from adding another button and requesting
    // the catalogue again.
    if (!Debug.IS_DEBUG || !RoleManager.getInstance().roleInfo.isOpenGM || this.button) return;
    // Index 0 puts the button beneath the console, which is added on top.
    this.button = LayerManager.gmLayer.addChildAt(new GmButton(), 0);
    this.button.addEventListener(GameTouch.TAP, this.showView, this);
    this.placeButton();
    this.socket.send(C_GM_LIST.of({}));
  }

  /** The console is kept, so that it comes back with what was typed. */
  showView(): void {
    this.view ??= new GmView();
    LayerManager.gmLayer.addChild(this.view);
  }

  protected override listNotification(): void {
    this.on(EventName.DEBUG_CMD, this.sendQueue);
    this.on(EventName.STAGE_RESIZE, this.placeButton);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_GM_LIST, ({ cmdList }) => this.manager.parseCmdData(cmdList));
    this.onMsg(M_GM_COMMAND, ({ result }) => Message.show(result));
  }

  private placeButton(): void {
    // A resize may come before there is a button, or where the gate allows none.
    this.button?.move(0, 410);
  }

  private sendQueue(): void {
    for (const command of this.manager.waitSendCmdList) {
      this.socket.send(C_GM_COMMAND.of({ command }));
      // Escaped, so that a command like `say <b>1` is shown with its tag as plain text.
      Message.show(`请求GM命令：${HtmlUtil.escape(command)}`);
    }
    this.manager.clearWaitSendCmd();
  }
}
