/*
 * Links the leaderboards with the server. The manager emits requests, which are turned into
 * messages here, and the replies are parsed back into the manager, which announces the update.
 * News of a changed list either fetches it at once or marks it as stale. Worship given brings an
 * award tip, and worship received is queued and shown notice by notice.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { FrameTimer } from '#core/lib/FrameTimer';
import { singleton } from '#core/lib/singleton';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsVo } from '#items/PropsVo';
import { PropAwardTip } from '#items/shared/PropAwardTip';
import {
  C_RANK_LIST,
  C_RANK_PLAYER,
  C_WORSHIP_PLAYER,
  M_BE_WORSHIPED,
  M_HAS_WORSHIPED_PLAYER,
  M_RANK_LIST,
  M_RANK_PLAYER,
  M_UPDATE_RANK,
  M_WORSHIP_PLAYER,
} from '#protocol';
import { ChatUtil } from '#social/chat/ChatUtil';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RankConst } from './RankConst';
import { RankManager } from './RankManager';
import { RankPanel } from './RankPanel';
import { word } from './rankTexts';

const SUCCESS = 1;
/**
 * The pause between two notices, counted in frames.
 */
const NOTICE_FRAMES = 16;
const NOTICE_EXTRA_MS = 100;

/** Opens the leaderboards, fetches them, and carries worship both ways. */
export class RankController extends Controller {
  private readonly manager = RankManager.getInstance();
  /** Made when the player first opens it. */
  private panel: RankPanel | undefined;
  /** Notices of worship are being shown, one after the other. */
  private isNotice = false;

  static getInstance(): RankController {
    return singleton(RankController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    this.on(EventName.OPEN_RANK_PANEL, ({ data }) => {
      if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_RANK, true)) return;
      // Until this first opening `panel` is undefined, which `renew` relies on.
      this.panel ??= singleton(RankPanel);
      this.panel.showPanel(data?.page ?? RankConst.PAGE_LV);
    });
    // Requests go through the manager as events, so rows and pages never touch the socket.
    manager.addEventListener(RankManager.RANK_REQ, ({ data: type }) => socket.send(C_RANK_LIST.of({ type })), this);
    manager.addEventListener(
      RankManager.RANK_SELF_REQ,
      ({ data: type }) => socket.send(C_RANK_PLAYER.of({ type })),
      this,
    );
    manager.addEventListener(RankManager.MO_BAI_REQ, ({ data }) => socket.send(C_WORSHIP_PLAYER.of(data)), this);
    // The news of a change may be lost with the connection.
    hearReconnect(() => this.renew(RankConst.PAGES), this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsg(M_RANK_LIST, (message) => manager.parseDataMsg(message));
    this.onMsg(M_UPDATE_RANK, ({ typeList }) => this.renew(typeList.map(({ value }) => value)));
    this.onMsg(M_RANK_PLAYER, (message) => manager.parseDataPlayerMsg(message));
    this.onMsg(M_HAS_WORSHIPED_PLAYER, (message) => manager.parseMoBaiListMsg(message));
    this.onMsgAfterConfig(M_WORSHIP_PLAYER, this.onWorshipped);
    this.onMsgAfterConfig(M_BE_WORSHIPED, (message) => {
      manager.parseMoBaiNoticeMsg(message);
      // A running timer also takes notices that have just joined the queue. Adding another one
      // would be needless, so only the first message starts it.
      if (this.isNotice) return;
      this.isNotice = true;
      FrameTimer.add(NOTICE_FRAMES, 0, this, this.showNotice);
    });
  }

  /** Only the list that the player looks at is fetched at once. */
  private renew(types: readonly number[]): void {
    const { manager } = this;
    for (const type of types) {
      // Without a panel the page is undefined and matches no type, so lists are only marked. For
      // the page in view both the player's own place and the list are requested, as a change may
      // have moved either.
      if (this.panel?.gCurPage === type) {
        manager.emit(RankManager.RANK_SELF_REQ, type);
        manager.emit(RankManager.RANK_REQ, type);
      } else manager.setUpdateMap(type);
    }
  }

  private onWorshipped(message: M_WORSHIP_PLAYER): void {
    // Any other result changes nothing, so the row keeps its button for another try.
    if (message.result.value !== SUCCESS) return;
    // Records the worship first; the update that this emits lets rows show it even when there is
    // no award.
    this.manager.parseMoBaiPlayerMsg(message);
    const awards = AwardPackageManager.getInstance().getAwardList(this.manager.moBaiAwardId);
    if (awards.length > 0) PropAwardTip.setPropsList(PropsVo.fromEntries(awards));
  }

  private showNotice(): void {
    // Takes the oldest notice, one per run. The run that finds the queue empty removes the timer
    // and clears the flag, so that a later message can start again. With two notices queued, the
    // third run is the one that stops.
    const notice = this.manager.noticeList.shift();
    if (!notice) {
      FrameTimer.remove(this, this.showNotice);
      this.isNotice = false;
      return;
    }
    // The name is typed by a player, so it is escaped before it enters the markup. Colouring first
    // would escape the colour tags too.
    const name = HtmlUtil.color(HtmlUtil.escape(notice.playerName), ChatUtil.OTHER_NAME_COLOR);
    const text = word('worshipped', name, RankConst.getRankNameByType(notice.type));
    Message.show(text, Message.COLOR_WHITE, null, true, NOTICE_EXTRA_MS);
  }
}
