/*
 * Connects the gossip dungeon's manager, its server messages and its panels. Requests that screens
 * emit on the manager are sent from here, and the answers are parsed back into it. A door's result
 * is stored at once but shown only when no battle is running, with a flag carrying it over until
 * then.
 */
import { FightManager } from '#battle/FightManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import {
  C_ASK_RIGHT_DOOR,
  C_DUP_BAGUA_INFO,
  C_DUP_BAGUA_RESET,
  C_FAIL_AFTER_RE_SELECT_DOOR,
  C_PLAYER_DUP_RANK,
  DupConst,
  M_ASK_RIGHT_DOOR,
  M_BAGUA_CHALLENGE_RESULT,
  M_DUP_BAGUA_INFO,
  M_DUP_BAGUA_RESET,
  M_FAIL_AFTER_RE_SELECT_DOOR,
  M_PLAYER_DUP_RANK,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { DupGossipConst } from './DupGossipConst';
import { DupGossipManager } from './DupGossipManager';
import { DupGossipView } from './DupGossipView';
import { ownWord } from './gossipTexts';
import { DupGossipFailPanel } from './results/DupGossipFailPanel';
import { DupGossipWinPanel } from './results/DupGossipWinPanel';

const RESET_DONE = 1;

/** Opens the gossip dungeon, keeps its run, and shows where a door has led. */
export class DupGossipController extends Controller {
  private readonly manager = DupGossipManager.getInstance();
  /** A door's result waits for the battle's to close. */
  private isResultDue = false;

  static getInstance(): DupGossipController {
    return singleton(DupGossipController);
  }

  override gameStartCallBack(): void {
    this.requestInfo();
  }

  protected override listNotification(): void {
    const { manager } = this;
    this.on(EventName.OPEN_DUP_GOSSIP_PANEL, () => {
      singleton(DupGossipView).open();
      this.requestInfo();
    });
    // A new day gives new resets.
    this.on(GameManager.CROSS_NEXT_DAY, this.requestInfo);
    // This comes after other battles too; the flag makes those pass without a panel.
    this.on(EventName.FIGHT_RESULT_OVER, this.showResult);
    const requests = [
      [DupGossipManager.REQ_RIGHT_DOOR, () => C_ASK_RIGHT_DOOR.of({})],
      [DupGossipManager.REQ_FAIL_SEL_DOOR, () => C_FAIL_AFTER_RE_SELECT_DOOR.of({ floorId: manager.floorId })],
      [DupGossipManager.REQ_RANK, () => C_PLAYER_DUP_RANK.of({ dupType: DupConst.TYPE_GOSSIP })],
      [DupGossipManager.REQ_RESET, () => C_DUP_BAGUA_RESET.of({})],
    ] as const;
    // Each message is built when its event arrives, not here, so the request to leave a door
    // carries the floor of that moment.
    for (const [type, request] of requests) manager.addEventListener(type, () => this.socket.send(request()), this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_DUP_BAGUA_INFO, (message) => manager.parseInfoMsg(message));
    this.onMsgAfterConfig(M_BAGUA_CHALLENGE_RESULT, this.onResult);
    this.onMsgAfterConfig(M_FAIL_AFTER_RE_SELECT_DOOR, (message) => manager.parseReselectMsg(message));
    this.onMsgAfterConfig(M_ASK_RIGHT_DOOR, (message) => manager.parseRightDoorMsg(message));
    this.onMsg(M_DUP_BAGUA_RESET, ({ res }) => {
      if (res.value === RESET_DONE) Message.show(ownWord('resetDone'));
    });
    this.onMsg(M_PLAYER_DUP_RANK, (message) => {
      // The ranking message carries a dungeon type, and one for another dungeon must not replace
      // this list.
      if (message.dupType.value === DupConst.TYPE_GOSSIP) manager.parseRankMsg(message);
    });
  }

  private requestInfo(): void {
    this.socket.send(C_DUP_BAGUA_INFO.of({}));
  }

  private onResult(message: M_BAGUA_CHALLENGE_RESULT): void {
    // The order matters. Parsing takes the old floor and the run time from the manager, which the
    // answer to the request below will overwrite. The flag has to be set before the panel is
    // tried, or nothing would open.
    this.manager.parseResultMsg(message);
    this.isResultDue = true;
    if (!FightManager.getInstance().isBattleRunning) this.showResult();
    this.requestInfo();
  }

  private showResult(): void {
    if (!this.isResultDue) return;
    // Cleared before opening, so one result opens one panel even if the battle's end is reported
    // again.
    this.isResultDue = false;
    if (this.manager.selectResult === DupGossipConst.RESULT_FELL) singleton(DupGossipFailPanel).open();
    else singleton(DupGossipWinPanel).open();
  }
}
