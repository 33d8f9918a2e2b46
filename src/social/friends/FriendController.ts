/*
 * Turns requests from the event bus into socket messages and hands the server's answers to
 * `FriendManager`, which stores them and tells the views. Views therefore never wait for a reply
 * to their own request; they listen to the manager. The answers to adding a friend and to a search
 * are handled here instead, since no stored list changes with them. The start of the game and a
 * reconnection both lead to `askForLists`.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import {
  C_BLACK_ADD,
  C_BLACK_DEL,
  C_BLACK_LIST,
  C_FRIEND_ADD,
  C_FRIEND_APPLY_LIST,
  C_FRIEND_APPLY_REPLY,
  C_FRIEND_DEL,
  C_FRIEND_LIST,
  C_FRIEND_QUERY,
  C_FRIEND_RECOM_REFRESH,
  C_FRIEND_RECOMMEND,
  M_BLACK_LIST,
  M_FRIEND_ADD,
  M_FRIEND_APPLY_LIST,
  M_FRIEND_APPLY_REQ,
  M_FRIEND_DEL_BACK,
  M_FRIEND_LIST,
  M_FRIEND_QUERY,
  M_FRIEND_RECOMMEND,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { FriendManager } from './FriendManager';
import { FriendVo } from './FriendVo';
import { friendWord } from './friendTexts';

const SUCCESS = 1;

/** Carries what the player does with his friends to the server, and the lists back. */
export class FriendController extends Controller {
  private readonly manager = FriendManager.getInstance();

  static getInstance(): FriendController {
    return singleton(FriendController);
  }

  override gameStartCallBack(): void {
    this.askForLists();
  }

  protected override listNotification(): void {
    const { socket } = this;
    // After a reconnection the lists are asked for again, since changes may have been missed in
    // between.
    hearReconnect(this.askForLists, this);
    this.on(EventName.REQ_FRIEND_ADD, ({ data }) => socket.send(C_FRIEND_ADD.of(data)));
    // The events and the messages name the same id differently, so it is renamed on the way. The
    // friend stays in the manager until `M_FRIEND_DEL_BACK` arrives.
    this.on(EventName.REQ_FRIEND_DEL, ({ data }) => socket.send(C_FRIEND_DEL.of({ friendId: data.id })));
    this.on(EventName.REQ_FRIEND_QUERY, ({ data }) => socket.send(C_FRIEND_QUERY.of(data)));
    this.on(EventName.REQ_FRIEND_APPLY_LIST, () => socket.send(C_FRIEND_APPLY_LIST.of({})));
    this.on(EventName.REQ_FRIEND_APPLY_REPLY, ({ data }) => {
      // The list is passed on as it is, so one message can carry several answers, though
      // `FriendApplyItem` puts one in each.
      socket.send(C_FRIEND_APPLY_REPLY.of({ applyReplyList: data.list }));
    });
    this.on(EventName.REQ_FRIEND_RECOMMEND, () => socket.send(C_FRIEND_RECOMMEND.of({})));
    this.on(EventName.REQ_FRIEND_RECOMMEND_REFRESH, () => socket.send(C_FRIEND_RECOM_REFRESH.of({})));
    this.on(EventName.REQ_BLACK_LIST, () => socket.send(C_BLACK_LIST.of({})));
    this.on(EventName.REQ_BLACK_ADD, ({ data }) => socket.send(C_BLACK_ADD.of({ playerId: data.id })));
    // The black list is not touched here; the manager replaces it as a whole when `M_BLACK_LIST`
    // comes.
    this.on(EventName.REQ_BLACK_DEL, ({ data }) => socket.send(C_BLACK_DEL.of({ blackId: data.playerId })));
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsg(M_FRIEND_LIST, (message) => manager.parseFriendListMsg(message));
    this.onMsg(M_FRIEND_APPLY_LIST, (message) => manager.parseFriendApplyListMsg(message));
    this.onMsg(M_FRIEND_APPLY_REQ, (message) => manager.parseFriendApplyReqMsg(message));
    this.onMsg(M_FRIEND_DEL_BACK, (message) => manager.parseFriendDelMsg(message));
    this.onMsg(M_FRIEND_RECOMMEND, (message) => manager.parseFriendRecommendMsg(message));
    this.onMsg(M_BLACK_LIST, (message) => manager.parseFriendBlackMsg(message));
    // Tells only whether the application was accepted for sending on; a new friend enters the list
    // through `M_FRIEND_LIST`.
    this.onMsg(M_FRIEND_ADD, ({ friendAddResult }) => {
      Message.show(friendWord(friendAddResult.value === SUCCESS ? 'applied' : 'notApplied'));
    });
    this.onMsg(M_FRIEND_QUERY, ({ friendQueryResult, friendQueryInfo }) => {
      // The result is checked before the player's data is read, so that data sent along with a
      // failure is not taken for a player.
      const isFound = friendQueryResult.value === SUCCESS;
      if (!isFound) Message.show(friendWord('notFound'));
      const found = isFound ? new FriendVo().setData(friendQueryInfo) : undefined;
      // Emitted in both cases. A failed search carries `undefined`, which lets a listener drop
      // what it showed before.
      manager.emit(FriendManager.EVENT_FRIEND_QUERY_RETURN, found);
    });
  }

  private askForLists(): void {
    // Friend lists are merged by id and that never removes anybody, so a friend lost while
    // disconnected would stay without this. Applicants and blocked players need no such step,
    // because their lists are replaced whole. No event is emitted yet, so views keep their rows
    // until the answer comes.
    this.manager.forgetFriends();
    for (const request of [C_FRIEND_LIST, C_FRIEND_APPLY_LIST, C_BLACK_LIST]) this.socket.send(request.of({}));
  }
}
