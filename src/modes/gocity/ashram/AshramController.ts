/*
 * Carries the retreat between its manager, its panels and the server. Events from the manager
 * become messages to the server, and the answers are filed in the manager before a panel is opened
 * or a payment is asked for. The generals come from the selection kept by `PreFightAshramManager`,
 * and the payment's answer leads to the result panel.
 */
import { PreFightAshramManager } from '#battle/prebattle/kinds/outings/PreFightAshramManager';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import {
  C_GENERAL_TOWER_INFO,
  C_GENERAL_TOWER_POINT,
  C_START_GENERAL_TOWER,
  C_TOWER_CANCEL_TRAIN,
  type GeneralTrainTowerIdSocketVo,
  M_GENERAL_TOWER_INFO,
  M_GENERAL_TOWER_POINT,
  M_START_GENERAL_TOWER,
  OutingState,
} from '#protocol';
import { AshramManager } from '../AshramManager';
import { GoCityConst } from '../GoCityConst';
import { OutingControllerBase } from '../outing/OutingControllerBase';
import { AshramGuide } from './AshramGuide';
import { AshramPanel } from './AshramPanel';
import { AshramResultPanel } from './AshramResultPanel';

/** Opens the retreat and its result, and asks the server for what they want. */
export class AshramController extends OutingControllerBase<AshramManager> {
  constructor() {
    super(AshramManager.getInstance(), GoCityConst.TYPE_ASHRAM, FunctionOpenConst.FUNOPEN_ASHRAM, new AshramGuide());
  }

  static getInstance(): AshramController {
    return singleton(AshramController);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager } = this;
    const chosen = PreFightAshramManager.getInstance();
    this.on(EventName.OPEN_ASHRAM_PANEL, () => this.openScreen(singleton(AshramPanel)));
    // Hands the finished selection to the manager; the start request below does not use that copy
    // but reads the selection again.
    chosen.addEventListener(
      PreFightAshramManager.SELECT_MASTER_FINISH,
      () => manager.selectGeneralListFinish(chosen.getSeletedList()),
      this,
    );
    // The manager also emits this when a checkpoint has passed, so new points arrive by the same
    // road as the first state.
    manager.addEventListener(AshramManager.REQ_PANEL_INFO, this.askForInfo, this);
    // The list is read when the request is made, not when the listener is added, and is copied so
    // that the message has an array of its own.
    manager.addEventListener(
      AshramManager.REQ_START,
      () => this.socket.send(C_START_GENERAL_TOWER.of({ generalList: [...chosen.getSeletedList()] })),
      this,
    );
    manager.addEventListener(AshramManager.REQ_FINISH, this.endRetreat, this);
    manager.addEventListener(
      AshramManager.REQ_CANCEL,
      () => {
        // No answer to the cancel is handled here, so the request for the state that follows it is
        // what brings the change to the manager.
        this.socket.send(C_TOWER_CANCEL_TRAIN.of({}));
        this.askForInfo();
      },
      this,
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_GENERAL_TOWER_INFO, (message) => {
      // Has to come first, since the check below reads the state that this call has just stored.
      this.manager.parsePanelInfo(message);
      // A retreat that is over has no button: to look at it is to be paid.
      if (this.manager.state === OutingState.FINISHED && singleton(AshramPanel).isPop) this.endRetreat();
    });
    this.onMsg(M_START_GENERAL_TOWER, this.checkResult);
    this.onMsg(M_GENERAL_TOWER_POINT, ({ generalPointList }) => this.showResult(generalPointList));
  }

  private askForInfo(): void {
    this.socket.send(C_GENERAL_TOWER_INFO.of({}));
  }

  /** Ends the retreat, early or not, and has it paid. */
  private endRetreat(): void {
    // Serves both the player's wish to finish and the automatic payment when a finished retreat is
    // looked at.
    this.socket.send(C_GENERAL_TOWER_POINT.of({}));
  }

  private showResult(generals: readonly GeneralTrainTowerIdSocketVo[]): void {
    // The state is the one last stored by `parsePanelInfo`: points that arrive while it still says
    // `RUNNING` open nothing, and neither does an empty list.
    if (generals.length === 0 || this.manager.state === OutingState.RUNNING) return;
    // Stored before the panel opens, so that the panel finds the result in the manager.
    this.manager.setResult(generals);
    singleton(AshramResultPanel).open();
  }
}
