/*
 * Stands between the contest's screens and the server. Bus events open the panels, events of
 * `BiWuManager` become socket messages, and the answers go back into the manager, whose update
 * events make the screens redraw. Purchases, cool-down clearing and refreshes are answered by a
 * bare result, so a success leads to a further request for the changed state. A refresh therefore
 * takes two round trips, and `isRefreshing` links them.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { Int8 } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  C_CLEAR_REFRESH_CD,
  C_REFRESH_WUDAO_ENEMY,
  C_SEND_WUDAO_ENEMY,
  C_WATCH_WUDAO_REPORT,
  C_WUDAO_ADD_TIMES,
  C_WUDAO_CHALLENGE_PRE,
  C_WUDAO_INFO,
  C_WUDAO_LOG_DETAIL,
  C_WUDAO_RANK,
  C_WUDAO_REPORT_INFO,
  M_CLEAR_REFRESH_CD,
  M_REFRESH_WUDAO_ENEMY,
  M_SEND_WUDAO_ENEMY,
  M_WUDAO_ADD_TIMES,
  M_WUDAO_INFO,
  M_WUDAO_LOG_DETAIL,
  M_WUDAO_RANK,
  M_WUDAO_REPORT_INFO,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { BiWuAwardPanel } from './award/BiWuAwardPanel';
import { BiWuConst } from './BiWuConst';
import { BiWuManager } from './BiWuManager';
import { BiWuPanel } from './BiWuPanel';
import { ownWord } from './biWuTexts';
import { BiWuFightController } from './fight/BiWuFightController';
import { BiWuLogPanel } from './log/BiWuLogPanel';
import { BiWuPlayBackPane } from './log/BiWuPlayBackPane';

const SUCCESS = 1;

/** Opens the contest's panels, and turns their requests into messages. `BiWuFightController` runs the fights. */
export class BiWuController extends Controller {
  private readonly manager = BiWuManager.getInstance();
  /** A refresh has succeeded, and its challengers are on their way. */
  private isRefreshing = false;

  static getInstance(): BiWuController {
    return singleton(BiWuController);
  }

  override init(): void {
    super.init();
    // Starting this controller starts the fights' one too, so nobody has to init both.
    BiWuFightController.getInstance().init();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_BI_WU_PANEL, () => {
      // The home panel opens only if the function is open for the player; the log and award panels
      // below are opened without this check.
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_BI_WU, true)) singleton(BiWuPanel).open();
    });
    this.on(EventName.OPEN_BI_WU_LOG_PANEL, () => singleton(BiWuLogPanel).open());
    this.on(EventName.OPEN_BI_WU_AWARD_PANEL, () => {
      const panel = singleton(BiWuAwardPanel);
      panel.open();
      panel.setPage(BiWuConst.TYPE_SPORTS_AWARD);
    });
    this.listenToScreens();
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsg(M_WUDAO_INFO, (message) => manager.parseInfoMsg(message));
    this.onMsg(M_WUDAO_RANK, (message) => manager.parseRankMsg(message));
    this.onMsg(M_WUDAO_REPORT_INFO, (message) => manager.parseLogMsg(message));
    this.onMsg(M_SEND_WUDAO_ENEMY, (message) => {
      // The list is stored before `UPDATE_REFRESH` goes out, so its listeners find the new
      // challengers. A list that was asked for without a refresh gives `UPDATE_DATA` alone.
      manager.parseEnemyMsg(message);
      if (this.isRefreshing) manager.emit(BiWuManager.UPDATE_REFRESH);
      // Cleared with the first list that comes, so later lists do not pass for a refresh.
      this.isRefreshing = false;
    });
    this.onMsg(M_WUDAO_ADD_TIMES, ({ result }) => this.takeResult(result));
    this.onMsg(M_CLEAR_REFRESH_CD, ({ result }) => this.takeResult(result));
    this.onMsg(M_REFRESH_WUDAO_ENEMY, ({ result }) => {
      if (!this.takeResult(result)) return;
      // The answer says only that the refresh worked, not who the new challengers are. The flag is
      // set before they are asked for, and `takeResult` has already asked for the new counts and
      // cool-down.
      this.isRefreshing = true;
      this.socket.send(C_SEND_WUDAO_ENEMY.of({}));
    });
    this.onMsg(M_WUDAO_LOG_DETAIL, this.onDetail);
  }

  private listenToScreens(): void {
    const { manager, socket } = this;
    // These requests carry no fields, so one loop serves them. `as const` keeps each pair a tuple,
    // which lets `Request` be typed as a message class and not as a mix of event and class.
    for (const [event, Request] of [
      [BiWuManager.REQ_PANEL_INFO, C_WUDAO_INFO],
      [BiWuManager.REQ_ENEMY_INFO, C_SEND_WUDAO_ENEMY],
      [BiWuManager.REQ_RANK, C_WUDAO_RANK],
      [BiWuManager.REQ_LOG, C_WUDAO_REPORT_INFO],
      [BiWuManager.REQ_REFRESH, C_REFRESH_WUDAO_ENEMY],
      [BiWuManager.REQ_CLEAR_CD, C_CLEAR_REFRESH_CD],
      [BiWuManager.REQ_ADD_TIMES, C_WUDAO_ADD_TIMES],
    ] as const) {
      manager.addEventListener(event, () => socket.send(Request.of({})), this);
    }
    manager.addEventListener(
      BiWuManager.REQ_CHALLENGE_PRE,
      ({ data }) => socket.send(C_WUDAO_CHALLENGE_PRE.of({ playerId: data.playerId })),
      this,
    );
    // Without a chosen log entry there is no id to ask about, and nothing is sent.
    manager.addEventListener(
      BiWuManager.REQ_REPORT_MASTER,
      () => manager.logVo && socket.send(C_WUDAO_LOG_DETAIL.of({ id: manager.logVo.id })),
      this,
    );
    // The screens' `row`, counted from 1, goes out unchanged as `roundId`.
    manager.addEventListener(
      BiWuManager.REQ_WATCH_REPORT,
      ({ data: { id, row } }) => socket.send(C_WATCH_WUDAO_REPORT.of({ id, roundId: row })),
      this,
    );
  }

  /** A success changes the player's counts; anything else changes nothing. */
  private takeResult({ value }: Int8): boolean {
    // Anything but 1 is a refusal and shows one common message. After a 1 the info is asked for
    // again, and its answer reaches the screens through `parseInfoMsg` and `UPDATE_DATA`.
    const isDone = value === SUCCESS;
    if (isDone) this.socket.send(C_WUDAO_INFO.of({}));
    else Message.show(ownWord('refused'));
    return isDone;
  }

  private onDetail(detail: M_WUDAO_LOG_DETAIL): void {
    // The player may have left the log meanwhile.
    if (!singleton(BiWuLogPanel).isPop) return;
    // The detail has only the rows' side of the fight, and the pane also needs the log entry. Each
    // log message replaces the whole list, so the entry may be gone by now.
    const entry = this.manager.getLogById(detail.id);
    if (!entry) {
      Message.show(ownWord('logGone'));
      return;
    }
    const pane = singleton(BiWuPlayBackPane);
    // Filled before it opens, so the pane does not come up with the fight looked at before.
    pane.setData(detail, entry);
    pane.open();
  }
}
