/*
 * Stands between the dice views, their manager and the server. Request events emitted on the
 * manager are turned into messages here, and what the server sends goes to the manager, which
 * tells its listeners. The board and the pass view open through app events; each is made once and
 * then used again.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { closeSubPanels } from '#modes/shared/closeSubPanels';
import {
  C_DICE_INDEX,
  C_DICE_INFO,
  C_DICE_RESET,
  C_DICE_ROLL,
  C_UPDATE_DICE_LOG,
  M_DICE_INFO,
  M_DICE_ROLL,
  M_UPDATE_DICE_LOG,
  M_UPDATE_PRI_DICE_LOG,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { DicePassView } from './awards/DicePassView';
import { DicePanel } from './board/DicePanel';
import { DiceManager } from './DiceManager';
import { word } from './diceTexts';

/** Opens the dice board and what belongs to it, and sends what they ask for. */
export class DiceController extends Controller {
  private readonly manager = DiceManager.getInstance();
  /** Made at the first opening. */
  private panel: DicePanel | undefined;
  private passView: DicePassView | undefined;

  static getInstance(): DiceController {
    return singleton(DiceController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DICE_PANEL, this.openBoard);
    this.on(EventName.OPEN_DICE_PASS_PANEL, () => {
      this.passView ??= new DicePassView();
      this.passView.open();
    });
    // The consent to pay gold without being asked lasts for one day, so it lapses when the day
    // changes.
    this.on(GameManager.CROSS_NEXT_DAY, () => {
      this.manager.rollTodayNoTips = false;
    });
    this.listenToViews();
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_DICE_INFO, (message) => manager.parsePanelInfoMsg(message));
    this.onMsgAfterConfig(M_DICE_ROLL, (message) => manager.parseRollMsg(message));
    // The flag picks the log: false adds to that of all players, true to the player's own.
    this.onMsgAfterConfig(M_UPDATE_DICE_LOG, ({ logList }) => manager.addLogs(logList, false));
    this.onMsgAfterConfig(M_UPDATE_PRI_DICE_LOG, ({ logList }) => manager.addLogs(logList, true));
  }

  private listenToViews(): void {
    const { manager, socket } = this;
    const plain = [
      [DiceManager.REQ_INFO, C_DICE_INFO],
      // The new day's board comes with the next state.
      [DiceManager.DAY_RESET, C_DICE_INFO],
      [DiceManager.REQ_ROLL, C_DICE_ROLL],
      [DiceManager.REQ_RESET, C_DICE_RESET],
      [DiceManager.REQ_LOG, C_UPDATE_DICE_LOG],
    ] as const;
    // These requests carry no data, so one loop serves them. REQ_INDEX is kept apart because the
    // number in its event has to travel as pos.
    for (const [type, request] of plain) manager.addEventListener(type, () => socket.send(request.of({})), this);
    manager.addEventListener(DiceManager.REQ_INDEX, ({ data: pos }) => socket.send(C_DICE_INDEX.of({ pos })), this);
  }

  private openBoard(): void {
    // A board needs at least one square and all the system parameters that hasBoard checks; until
    // then the player gets a short text and the other panels stay open.
    if (!this.manager.hasBoard) {
      Message.show(word('notOpen'));
      return;
    }
    closeSubPanels();
    if (!this.panel) {
      this.panel = new DicePanel();
      // Added together with the panel, so opening it again does not pile up listeners. The pass
      // view may not exist yet when the board closes, hence the optional call.
      this.panel.addEventListener(PopPanel.CLOSE, () => this.passView?.close(), this);
    }
    this.panel.open();
  }
}
