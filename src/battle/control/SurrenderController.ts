/*
 * Holds the list of captured generals until the battle's result has gone, then shows it in a panel
 * and carries the player's choices to the server. The list and the end of the result can come in
 * either order, and whichever is later opens the panel. Each choice comes in as a SURRENDER event
 * and goes out as one request per general. The manager's surrenderDic holds the generals still
 * undecided, and the answers remove them from it.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { PropsComposePanel } from '#items/shared/PropsComposePanel';
import {
  C_DO_ZHAOXIANG_GENERAL,
  C_ZHAOXIANG_GENERAL_LIST,
  M_DO_ZHAOXIANG_GENERAL,
  M_ZHAOXIANG_GENERAL_LIST,
} from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { FightManager } from '../FightManager';
import { SurrenderManager } from '../screens/surrender/SurrenderManager';
import { SurrenderPanel } from '../screens/surrender/SurrenderPanel';
import { word } from './controlTexts';

/**
 * RECRUIT and RELEASE are compared with the kind of decision, SUCCESS with the result of an
 * answer; the 1 that two of them share means different things.
 */
const RECRUIT = 1;
const RELEASE = 2;
const SUCCESS = 1;
/** To the show of a new general: it is in the roster by now. */
const OWNED = 1;

/** The generals captured in a battle: offers them once its result has gone, and sends what the player decides. */
export class SurrenderController extends Controller {
  private readonly manager = SurrenderManager.getInstance();
  private gSurrenderPanel: SurrenderPanel | undefined;
  private waiting: M_ZHAOXIANG_GENERAL_LIST | undefined;

  static getInstance(): SurrenderController {
    return singleton(SurrenderController);
  }

  protected override listNotification(): void {
    this.on(EventName.SURRENDER, ({ data }) => this.onSurrenderHandler(data.ids, data.type));
    this.on(EventName.FIGHT_RESULT_OVER, this.showWaiting);
    hearReconnect(this.askAgain, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_ZHAOXIANG_GENERAL_LIST, this.onZhaoxiangGeneralListMsgHandler);
    this.onMsg(M_DO_ZHAOXIANG_GENERAL, this.onDoZhaoxiangGeneralMagHandler);
  }

  /** A general whose answer went with the connection would stay undecided, and the screen could never be left. */
  private askAgain(): void {
    if (this.gSurrenderPanel?.isPop) this.socket.send(C_ZHAOXIANG_GENERAL_LIST.of({}));
  }

  private onZhaoxiangGeneralListMsgHandler(message: M_ZHAOXIANG_GENERAL_LIST): void {
    // Nothing is left to decide, as can happen when the list is asked for again after a reconnect.
    if (message.generalId.length === 0) {
      this.gSurrenderPanel?.close();
      return;
    }
    // Ids and tids are parallel lists. The tid is kept by id because the handler of the answer
    // looks it up by generalId.
    for (const [index, id] of message.generalId.entries()) this.manager.surrenderDic.set(id, message.generalTid[index]);
    this.waiting = message;
    // The end of the result may already have been announced, and then no further event would open
    // the panel.
    if (FightManager.getInstance().isShowResultOver) this.showWaiting();
  }

  private showWaiting(): void {
    const { waiting } = this;
    if (!waiting) return;
    // Cleared before showing, so that the next FIGHT_RESULT_OVER does not offer the same list
    // again.
    this.waiting = undefined;
    this.gSurrenderPanel ??= new SurrenderPanel();
    this.gSurrenderPanel.show(waiting.generalId, waiting.generalTid);
  }

  private onSurrenderHandler(ids: readonly number[], type: number): void {
    // Only a release asks for confirmation, and only while tipsSurrender is set; a recruitment is
    // sent at once.
    if (type !== RELEASE || !this.manager.tipsSurrender) {
      this.doSurrender(ids, type);
      return;
    }
    Alert.ask({
      text: word('confirmRelease'),
      okLabel: word('ok'),
      onOk: () => this.doSurrender(ids, type),
      noLabel: word('cancel'),
      checkLabel: word('askNoMore'),
      onCheck: () => this.notTipsSurrender(),
    });
  }

  private doSurrender(ids: readonly number[], optType: number): void {
    // Two ids make two requests, and their answers are handled one by one.
    for (const generalId of ids) this.socket.send(C_DO_ZHAOXIANG_GENERAL.of({ generalId, optType }));
  }

  private notTipsSurrender(): void {
    this.manager.tipsSurrender = false;
  }

  private onDoZhaoxiangGeneralMagHandler({ generalId, optType, result }: M_DO_ZHAOXIANG_GENERAL): void {
    const isDone = result.value === SUCCESS;
    const tid = this.manager.surrenderDic.get(generalId);
    // Tapped again before the answer, a button asks twice; the refusal of the second must not undo the first.
    if (tid === undefined) return;
    // Only success settles a general. After a refusal the entry stays, so a later answer for the
    // same id is still handled.
    if (isDone) this.manager.surrenderDic.delete(generalId);
    if (this.gSurrenderPanel?.isPop) this.gSurrenderPanel.setState(generalId, optType.value, isDone);
    // A release needs no more than the panel's new state; what follows tells the player how a
    // recruitment went.
    if (optType.value !== RECRUIT) return;
    if (isDone) PropsComposePanel.showTip(tid, OWNED);
    else Message.show(word('recruitFailed'));
  }
}
