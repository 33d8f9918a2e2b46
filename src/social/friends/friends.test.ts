/*
 * Checks the lists, the icon's dot and the private chats without a server. The tests hand protocol
 * messages straight to the managers' parsers or emit events on the bus, then compare lists,
 * recorded events and shown panels. A controller is initialised only in the tests that need its
 * listeners.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  M_BLACK_LIST,
  M_CHAT_PLAYER,
  M_FRIEND_APPLY_LIST,
  M_FRIEND_APPLY_REQ,
  M_FRIEND_DEL_BACK,
  M_FRIEND_LIST,
} from '#protocol';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { recordData, textsOf } from '#testing/watch';
import { ChatManager } from '../chat/ChatManager';
import { FriendController } from './FriendController';
import { FriendManager } from './FriendManager';
import { SocialController } from './SocialController';
import { SOCIAL_TYPE, SocialManager } from './SocialManager';
import { SocialPanel } from './SocialPanel';

const manager = () => FriendManager.getInstance();
const chat = () => ChatManager.getInstance();
const bus = () => GameDispatcher.getInstance();

beforeEach(loadSampleContent);

/**
 * Fields left out count as 0, so a player given by id alone is offline and has no level.
 */
const merge = (...friendList: { id: number; lvl?: number; onlineState?: number }[]) =>
  manager().parseFriendListMsg(M_FRIEND_LIST.of({ friendList }));
const idsOf = (list: readonly { id: string }[]) => list.map(({ id }) => id);

test('a friend list merges by id and sorts: online, level, id as text', () => {
  merge({ id: 3, onlineState: 1 }, { id: 20, onlineState: 1 }, { id: 4, lvl: 9 }, { id: 5, lvl: 8 });
  // 20 and 3 are online with equal levels, and as text '20' comes before '3'. 4 and 5 are offline,
  // so level 9 goes before 8.
  expect(idsOf(manager().friendList)).toEqual(['20', '3', '4', '5']);
  merge({ id: 5, onlineState: 1, lvl: 1 }, { id: 6 });
  // 5 is online now, and his level 1 beats the 0 of 20 and 3. Players whom the second message does
  // not name stay in the list.
  expect(idsOf(manager().friendList)).toEqual(['5', '20', '3', '4', '6']);
  manager().parseFriendDelMsg(M_FRIEND_DEL_BACK.of({ id: 20 }));
  // Deleting ends the friendship, but the chat still knows him.
  expect([manager().getFriendVoByPlayerId('20'), chat().allRoleDic.has('20')]).toEqual([undefined, true]);
  expect(manager().checkIsBlack('3')).toBeUndefined();
  manager().parseFriendBlackMsg(M_BLACK_LIST.of({ blackList: [{ id: 3 }] }));
  expect(manager().checkIsBlack('3')?.id).toBe('3');
});

test('after a lost connection the whole list tells who is a friend, and whether a private chat goes on', () => {
  FriendController.getInstance().init();
  merge({ id: 1 }, { id: 2 });
  chat().parseChatPlayerMsg(M_CHAT_PLAYER.of({ id: 1 }));
  // The next list now replaces the old one instead of merging: 2 is not in it and is gone, while
  // the chat's record of 1 turns online.
  bus().emit(EventName.SOCKET_RECONNECT);
  merge({ id: 1, onlineState: 1 });
  expect([idsOf(manager().friendList), chat().getRoleInfoById('1')?.onLine]).toEqual([['1'], true]);
});

test('only a list of applications lights the icon, a single one does not', () => {
  SocialController.getInstance().init();
  const [lit, put] = [EventName.THING_TIP_ADD, EventName.THING_TIP_REMOVE].map((type) => recordData(type));
  const apply = (id: number) => manager().parseFriendApplyReqMsg(M_FRIEND_APPLY_REQ.of({ friendApplyInfo: { id } }));
  const list = (...ids: number[]) =>
    manager().parseFriendApplyListMsg(M_FRIEND_APPLY_LIST.of({ friendApplyList: ids.map((id) => ({ id })) }));
  list();
  // The same applicant twice makes one row, and neither message lights the icon.
  apply(1);
  apply(1);
  expect([idsOf(manager().friendApplyList), lit]).toEqual([['1'], []]);
  list(1, 2);
  bus().emit(EventName.EVENT_PRIVATE_CHAT_UNREAD, { count: 2 });
  // The unread messages hold a flag of their own, so the icon stays lit without applications and
  // goes out only when their count falls to 0.
  list();
  expect(put).toEqual([]);
  bus().emit(EventName.EVENT_PRIVATE_CHAT_UNREAD, { count: 0 });
  expect([put, SocialManager.getInstance().isFlag]).toEqual([[{ downId: ActivityIconConst.ICON_FRIEND }], false]);
});

test('a private chat opens the panel on its conversation, but not for a friend who was only selected', () => {
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValue(true);
  SocialController.getInstance().init();
  const notices = watchNotices();
  const panels = () => shownIn(stage, SocialPanel).map(({ index }) => index);
  // Plays both halves of a question: the request with its selection flag, then the server's
  // answer.
  const ask = (id: number, isSelection = false, onLine = 1) => {
    bus().emit(EventName.CHAT_OTHER_PLAYER_INFO_SEND, { roleID: String(id), isSelection });
    chat().parseChatPlayerMsg(M_CHAT_PLAYER.of({ id, name: String(id), onLine }));
  };
  ask(1, true);
  ask(2, true, 0);
  ask(3, false, 0);
  // 1 and 2 were only selected, so not even the offline 2 brings a notice. The one notice is for
  // 3.
  expect([panels(), notices(), chat().privateChatList]).toEqual([[], ['對方不在線上'], []]);
  // This request takes back the earlier selection of 1, so his answer opens the panel. Asked again
  // after 4, he moves to the front without a second entry.
  ask(1);
  ask(4);
  ask(1);
  expect([panels(), chat().privateChatList.map(({ playerName }) => playerName)]).toEqual([
    [SOCIAL_TYPE.MESSAGE],
    ['1', '4'],
  ]);
  bus().emit(EventName.OPEN_FRIEND_PANEL, { index: SOCIAL_TYPE.FRIEND });
  // The friend tab is on show, so its chat turns to 5, although he is no friend, and no third
  // conversation is added.
  ask(5);
  expect([panels(), chat().privateChatList.length]).toEqual([[SOCIAL_TYPE.FRIEND], 2]);
  expect(textsOf()).toContain('與5私聊中');
});
