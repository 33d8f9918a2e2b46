/*
 * Plays the chat through the whole main screen by tapping what a player would tap. Each test
 * starts with openPanel, which waits for three world lines, so the later counts build on three.
 * Answers are awaited with until, and the clock is moved by hand where the cool-down matters.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, clock, stage } from '#engine';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { doubleTap, screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { RichLabel } from '#ui/widgets/RichLabel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { SocialPanel } from '../../friends/SocialPanel';
import { GuildManager } from '../../GuildManager';
import { ChatConst } from '../ChatConst';
import { ChatInput } from '../ChatInput';
import { ChatManager } from '../ChatManager';
import { FacePanel } from '../FacePanel';
import { ChatCommonItem } from '../lines/ChatCommonItem';
import { ChatCommonPanel } from './ChatCommonPanel';
import { ChatHistoryPanel } from './ChatHistoryPanel';

/**
 * Gives the first match; with none shown it is undefined, and the use that follows throws.
 */
const only = <T extends Box>(type: abstract new (...args: never[]) => T): T => shownIn(stage, type)[0];
const tapPicture = (part: string, touch = tap) => {
  // Finds a button by part of its picture's name, taking the last if several match.
  const button = shownIn(stage, SimpleButton).findLast(({ source }) => source.includes(part));
  if (!button) throw new Error(`No button shows ${part}`);
  touch(button);
};
const tapTab = async (channel: number) => {
  const tabs = shownIn(only(ChatCommonPanel), TabBar)[0];
  // The bar's buttons are in tab order, so the channel is first turned into an index.
  tap(tabs.getTabBtns()[tabs.getIndexByPage(channel)]);
  await settle();
};
const linesOf = (channel: number) => ChatManager.getInstance().getChannelData(channel);
const linesShown = () => shownIn(only(ChatCommonPanel), ChatCommonItem).length;

async function openPanel(): Promise<void> {
  await enterHud();
  await until(() => linesOf(ChatConst.WORLD).length === 3);
  // The screen comes to rest before the tap, and the slide is over before the test goes on.
  await settle();
  tapPicture('main_chat');
  await settle();
}

test('a line with a face goes to the world, and the next one has to wait', async () => {
  await openPanel();
  const notices = watchNotices();
  const sent = recordData(EventName.CHAT_SEND);
  const input = only(ChatInput);
  tapPicture('sendBtn');
  input.text = '大家好<b>';
  tapPicture('faceBtn');
  await settle();
  doubleTap(only(FacePanel).localToStage(110, 35));
  await screenshot('chat-faces');
  tapPicture('sendBtn');
  // The double tap put in two faces. The text is escaped for sending, and the notice comes from
  // the first tap, made with an empty input.
  expect([notices(), sent, input.text]).toEqual([
    ['請先輸入內容'],
    [{ channel: ChatConst.WORLD, content: '大家好&lt;b&gt;#002#002' }],
    '',
  ]);
  await until(() => linesShown() === 4);
  clock.advance(1500);
  // While it cools down, the button is found by the seconds on it. The tap is refused for the
  // wait; after another 3.5 seconds the same empty input is refused for being empty.
  tap(buttonLabelled(stage, '4s'));
  clock.advance(3500);
  tapPicture('sendBtn');
  expect(notices()).toEqual(['發言太快了，請4秒後再試', '請先輸入內容']);

  // The second tap asks for a history that is already open, and still one panel is there.
  tapPicture('shortCutBtn', doubleTap);
  await settle();
  expect(textsOf(only(ChatHistoryPanel))).toEqual(['大家好<b>']);
  tap(only(ChatHistoryPanel).localToStage(100, 30));
  // The list showed the words without face codes, but the input gets the text back with them.
  expect([input.text, shownIn(stage, ChatHistoryPanel)]).toEqual(['大家好<b>#002#002', []]);
  tapPicture('closeBtn');
  await settle();
  await screenshot('chat-corner');
  expect(shownIn(stage, ChatCommonPanel)).toEqual([]);
});

test('each channel shows its own lines, and what it shows is read', async () => {
  await openPanel();
  const notices = watchNotices();
  const bubble = () => [ChatConst.WORLD, ChatConst.GUILD].map((it) => ChatManager.getInstance().getChannelNeedRead(it));
  // The page of all shows the world's lines, yet the world stays unread until its own tab is
  // opened.
  expect([linesShown(), bubble()]).toEqual([3, [true, false]]);
  await tapTab(ChatConst.WORLD);
  expect(bubble()).toEqual([false, false]);
  await tapTab(ChatConst.SYSTEM);
  only(ChatInput).text = '聽';
  tapPicture('sendBtn');
  tapPicture('shortCutBtn');
  tapPicture('voiceBtn');
  expect(notices()).toEqual(['系統頻道不能發言', '系統頻道沒有發言記錄', '功能暫未開放']);
  await tapTab(ChatConst.GUILD);
  // The text refused on the system page is still in the input, and a refusal starts no cool-down,
  // so it goes to the guild at once.
  tapPicture('sendBtn');
  await until(() => linesShown() === 1);

  const guild = GuildManager.getInstance();
  guild.guildId = '0';
  // Setting the id announces nothing by itself; this event makes the open panel draw its cover.
  guild.emit(GuildManager.GUILD_ID_CHANGE);
  const opened = recordData(EventName.OPEN_GUILD_PANEL);
  await settle();
  await screenshot('chat-no-guild');
  tapPicture('guildBtn');
  expect(opened).toEqual([undefined]);
});

test('a name leads to its menu and to a private chat, which answers', async () => {
  await openPanel();
  const [, second] = shownIn(only(ChatCommonPanel), ChatCommonItem);
  // The first label in the item is the headline's, where the sender's name is a link.
  tap(shownIn(second, RichLabel)[0].localToStage(70, 10));
  await screenshot('chat-menu');
  tap(buttonLabelled(stage, '私聊'));
  await until(() => shownIn(stage, SocialPanel).length === 1);
  const [chat] = ChatManager.getInstance().privateChatList;
  expect(chat.playerName).toBe('<SS>無雙');
  GameDispatcher.getInstance().emit(EventName.CHAT_PRIVATE_SEND, { recvId: chat.playerId, content: '在嗎' });
  await until(() => chat.chatList.length === 2);
  // The player's own line comes first and the reply second.
  expect(chat.chatList.map(({ isSelf }) => isSelf)).toEqual([true, false]);
  // Private lines do not join the page of all, which still has its three.
  expect(linesOf(ChatConst.ALL)).toHaveLength(3);
});
