/*
 * Links the wheel's manager to the socket: requests that the manager emits go out as messages, and
 * the replies are handed back to it to store and announce to its listeners. Draws, log requests
 * and the end of a draw are sent on as they come, while a refresh first passes the checks on the
 * wait, the price and the gold.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { log } from '#core/lib/log';
import { clock } from '#engine';
import { hearBag } from '#items/shared/hearBag';
import { MoneyType } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { RankedActConst } from '../../RankedActConst';
import { TravelActRollBaseManager } from './TravelActRollBaseManager';
import type { TravelWheelCopy } from './WheelRow';
import { word } from './wheelTexts';

/** A refused refresh gets no reply. */
const LONGEST_WAIT_MS = 10_000;

/** Sends the draws and refreshes of an activity's wheel, and takes in what they bring. */
export class TravelActRollBaseController extends Controller {
  declare readonly copy: TravelWheelCopy;
  /** Until then a refresh waits for its reply: the next might cost gold unasked. */
  private waitsUntil = 0;

  private get manager(): TravelActRollBaseManager {
    return this.copy.Roll.getInstance();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    const { draw, end, askLog } = this.copy.wheel;
    const { REQ_ROLL, REQ_REFRESH_AWARD, REQ_GET_AWARD, REQ_LOG } = TravelActRollBaseManager;
    manager.addEventListener(REQ_ROLL, ({ data: times }) => socket.send(draw.of({ times })), this);
    manager.addEventListener(REQ_REFRESH_AWARD, this.refresh, this);
    manager.addEventListener(REQ_GET_AWARD, () => socket.send(end.of({})), this);
    manager.addEventListener(REQ_LOG, () => socket.send(askLog.of({})), this);
    hearBag(this.checkFlag, this);
    // A reply to a refresh sent before the close is not expected any more, so the next one need
    // not sit out the ten seconds.
    this.on(EventName.SOCKET_CLOSE, this.endWait);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    const { info, drawn, log: logReply, refreshed } = this.copy.wheel;
    this.onMsgAfterConfig(info, (message) => {
      // The wait ends here and not at `refreshed`, because only this message renews `freeCount`.
      // With one free refresh left, a tap between the two would still read 1 and go out as free,
      // without the question.
      this.endWait();
      manager.parsePanelInfoMsg(message);
      this.checkFlag();
    });
    this.onMsgAfterConfig(drawn, (message) => manager.parseRollMsg(message));
    this.onMsgAfterConfig(logReply, (message) => manager.parseLogsMsg(message));
    this.onMsgAfterConfig(refreshed, () => manager.emit(TravelActRollBaseManager.UPDATE_REFRESH));
  }

  /** Free while there are free ones, else for gold, of which the player is asked first. */
  private refresh(): void {
    const { manager } = this;
    if (clock.now < this.waitsUntil) return;
    if (manager.freeCount > 0) this.sendRefresh(false);
    else if (manager.refreshCost === 0) log.warn('The wheel is not refreshed: the tables give no price');
    else {
      const text = word('askPaidRefresh', manager.refreshCost);
      askUnlessMuted(text, manager, 'refreshTodayNoTips', () => this.sendRefresh());
    }
  }

  private sendRefresh(costsGold = true): void {
    const { refreshCost } = this.manager;
    // Runs after the player has agreed, and before the wait begins, so that a refresh given up for
    // lack of gold does not block the next tap.
    if (costsGold && !MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, refreshCost)) return;
    this.waitsUntil = clock.now + LONGEST_WAIT_MS;
    this.socket.send(this.copy.wheel.refresh.of({}));
  }

  private endWait(): void {
    this.waitsUntil = 0;
  }

  private checkFlag(): void {
    this.copy.Manager.getInstance().setFlagValue(RankedActConst.PAGE_ROLL, Number(this.manager.canRoll(1)));
  }
}
