/*
 * Plays through the social panel in the running game. The tests enter the main screen, tap what a
 * player would tap, and wait for lists and lines to change before they look at rows, titles and
 * notices. The first follows private conversations, the second the chat with friends, the third
 * applications, the search by name and the black list. The helpers search the stage anew at each
 * call, so they see what is shown now.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { type Box, clock, parseMarkup, stage } from '#engine';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { RichLabel } from '#ui/widgets/RichLabel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatManager } from '../chat/ChatManager';
import { ChatCommonItem } from '../chat/lines/ChatCommonItem';
import { ChatCommonPanel } from '../chat/panel/ChatCommonPanel';
import { FriendChatView } from './FriendChatView';
import { FriendItem } from './FriendItem';
import { FriendManager } from './FriendManager';
import { FriendQueryView } from './FriendQueryView';
import { SocialPanel } from './SocialPanel';

/**
 * In milliseconds, two minutes for a test.
 */
const SLOW = 120_000;
/**
 * Link and picture markup, a placeholder and a replacement pattern in one line, which has to
 * appear in the chat exactly as typed.
 */
const HOSTILE = '<a href="event:HREF_ROLE:1">a</a><img src="x">{1}$&';

/**
 * Takes the first one shown, so the caller must know that there is one.
 */
const only = <T extends Box>(type: abstract new (...args: never[]) => T): T => shownIn(stage, type)[0];
const friends = () => FriendManager.getInstance();
const chats = () => ChatManager.getInstance().privateChatList;
const lines = () => shownIn(only(FriendChatView), ChatCommonItem);
const title = () => textsOf(only(FriendChatView))[0];
const names = () => shownIn(only(SocialPanel), FriendItem).map(({ data }) => data.name);
const selected = () => shownIn(stage, FriendItem).find((row) => row.selected)?.data.name;

const rowOf = (name: string, root: Box = stage): FriendItem => {
  const row = shownIn(root, FriendItem).find(({ data }) => data.name === name);
  if (!row) throw new Error(`Nobody is called ${name}`);
  return row;
};

async function press(label: string): Promise<void> {
  tap(buttonLabelled(stage, label));
  await settle();
}

async function tapPicture(picture: string, root: Box = stage): Promise<void> {
  // The suffix closes the name, so btn_1 does not match btn_10_png. Of several matches the last is
  // tapped; a narrower root picks the button of one row.
  const button = shownIn(root, SimpleButton).findLast(({ source }) => source.includes(`${picture}_png`));
  if (!button) throw new Error(`No button shows ${picture}`);
  tap(button);
  await settle();
}

function type(text: string): void {
  // The first field in the panel depends on the tab: the chat's beside conversations and friends,
  // the search's among the applications.
  const input = shownIn(only(SocialPanel), EditableText)[0];
  input.text = text;
}

async function say(text: string): Promise<void> {
  type(text);
  await tapPicture('friend_6');
}

test('a name in the chat leads to a private chat, which goes on where friends are', { timeout: SLOW }, async () => {
  await enterHud();
  // The tap below needs the second line of this channel, so its lines must have arrived.
  await until(() => ChatManager.getInstance().getChannelData(0).length === 3);
  const notices = watchNotices();
  await tapPicture('main_chat');
  // The point lies within the line's label, 70 across and 10 down, on the name that opens the
  // menu.
  tap(shownIn(shownIn(only(ChatCommonPanel), ChatCommonItem)[1], RichLabel)[0].localToStage(70, 10));
  await press('私聊');
  await until(() => shownIn(stage, SocialPanel).length > 0);
  await settle();
  expect([title(), selected(), lines()]).toEqual(['與<SS>無雙私聊中', '<SS>無雙', []]);
  // Spaces alone are refused with the notice checked below and add no line.
  await say('  ');
  await say(HOSTILE);
  await until(() => lines().length === 2);
  await settle();
  await screenshot('social-messages');
  expect(notices()).toEqual(['請先輸入內容']);
  const [own] = lines();
  expect(textsOf(own)).toContain(HOSTILE);
  const runs = shownIn(own, RichLabel).flatMap(({ htmlText }) => parseMarkup(htmlText));
  // Seeing the text is not enough: no run of the line may have become a picture or a link.
  expect(runs.flatMap(({ picture, style }) => picture ?? style.link ?? [])).toEqual([]);

  // He is a friend too, and the other tab has a view of its own.
  await press('好友');
  tap(rowOf('<SS>無雙'));
  await until(() => lines().length === 2);
  await say('還在嗎#001');
  await until(() => lines().length === 4);
  await press('消息');
  // Lines sent from the friend tab belong to the same conversation, so the message tab shows all
  // four.
  expect(lines()).toHaveLength(4);

  sendGm('whisper');
  await until(() => chats().length === 2);
  await settle();
  await screenshot('social-unread');
  // The new conversation goes to the top with one unread message, but the selection stays where
  // the player left it.
  expect([names()[0], selected(), chats()[0].unReadCount]).toEqual([chats()[0].playerName, '<SS>無雙', 1]);
  await tapPicture('btn_9', rowOf('<SS>無雙'));
  await until(() => chats().length === 1);
  // Once the selected conversation is closed, the remaining one is selected. Its single line is
  // now on show and counts as read, so 1 falls to 0.
  expect([selected(), lines().length, chats()[0].unReadCount]).toEqual([names()[0], 1, 0]);
  await tapPicture('btn_9');
  await until(() => chats().length === 0);
  expect([title(), shownIn(only(FriendChatView), SimpleButton)[0].source]).toEqual([
    '請選擇私聊對象',
    'chatSkin_json.voiceBtn_png',
  ]);
});

test('a first line reaches a friend and is answered, and half a line goes to nobody else', {
  timeout: SLOW,
}, async () => {
  await enterHud();
  await until(() => friends().friendList.length === 5);
  const notices = watchNotices();
  OpenLinkUtil.open(OpenLinkUtil.CODE_FRIEND_LIST);
  await settle();
  const [first, second] = friends().friendList;
  // The answer about the selected friend must be in before the check, which shows that it starts
  // no conversation.
  await until(() => ChatManager.getInstance().getRoleInfoById(first.id));
  expect([selected(), chats()]).toEqual([first.name, []]);
  await say('你好');
  await until(() => lines().length === 2);
  await screenshot('social-friends');

  tap(rowOf(second.name));
  await until(() => ChatManager.getInstance().getRoleInfoById(second.id));
  // Typed but not sent: the line has to outlast a list update and a visit to another tab.
  type('明天');
  sendGm('friend offline 1');
  await until(() => textsOf().some((text) => text === '在線好友：3/5'));
  await press('申請');
  await press('好友');
  expect([selected(), textsOf(only(FriendChatView)).includes('明天')]).toEqual([second.name, true]);
  await tapPicture('friend_5');
  await screenshot('social-menu');
  // Recording starts before the deletion is asked for, so that no update is missed.
  const updates = recordEvents([FriendManager.EVENT_FRIEND_LIST_UPDATE], friends());
  await press('刪除好友');
  await press('確定');
  await until(() => updates.length === 2);
  // The unsent line goes with the friend for whom it was written and does not pass to the next
  // one.
  expect(textsOf(only(FriendChatView))).not.toContain('明天');

  const away = friends().friendList.find(({ onlineState }) => onlineState === 0);
  tap(rowOf(away?.name ?? ''));
  await until(() => ChatManager.getInstance().getRoleInfoById(away?.id ?? ''));
  // Takes out the notices so far, so that the check below sees only what the next line brings.
  notices();
  await say('在嗎');
  // A line to somebody offline is refused but not lost: its text is still there.
  expect([notices(), textsOf(only(FriendChatView)).includes('在嗎')]).toEqual([['對方不在線上'], true]);
});

test('players apply, are found by name, and go to the black list and back', { timeout: SLOW }, async () => {
  const player = await enterHud();
  await until(() => friends().friendApplyList.length === 2);
  const notices = watchNotices();
  tap(hudIcon(ActivityIconConst.ICON_FRIEND));
  await settle();
  await press('申請');
  await until(() => friends().friendRecommendList.length === 4);
  await settle();
  await screenshot('social-applicants');
  const [{ name }] = friends().friendApplyList;
  // The button is looked for in the row of this applicant, since the other row has one like it.
  await tapPicture('friend_2', rowOf(name));
  await until(() => friends().friendApplyList.length === 1);
  await tapPicture('friend_9');
  await until(() => friends().friendApplyList.length === 0);
  expect(friends().friendList.map((friend) => friend.name)).toContain(name);

  // Kept to tell the next batch from this one by its first player.
  const [recommended] = friends().friendRecommendList;
  await press('換一批');
  await until(() => friends().friendRecommendList[0].id !== recommended.id);
  clock.advance(1000);
  // During the cool-down the button bears the seconds left as its label, so it is found by them.
  tap(buttonLabelled(stage, '3s'));
  // Nothing has been typed yet, so this search ends with the prompt and sends no name.
  await press('搜尋');
  type('無此人');
  await press('搜尋');
  await until(() => notices().includes('找不到這位玩家'));
  type('臥龍崗主');
  await press('搜尋');
  // The row of the found player is added after the recommendations and so comes last.
  const found = () => shownIn(only(FriendQueryView), FriendItem).at(-1) ?? stage;
  await until(() => textsOf(found()).includes('臥龍崗主'));
  await settle();
  await screenshot('social-applications');
  await tapPicture('friend_3', found());
  await press('加為好友');
  await until(() => notices().includes('已發出好友申請'));
  await player.control({ do: 'advanceClock', seconds: 6 });
  await until(() => friends().friendList.some((friend) => friend.name === '臥龍崗主'));
  await tapPicture('friend_3', found());
  await press('加入黑名單');
  await press('確定');
  await until(() => friends().blackList.length === 2);

  await press('黑名單');
  expect([names(), friends().friendList.length]).toEqual([friends().blackList.map((it) => it.name), 6]);
  await screenshot('social-black-list');
  // Waits for the list to fall from 2 to 1 and then to 0, so that each tap meets the row that is
  // left.
  for (const left of [1, 0]) {
    await press('移出黑名單');
    await until(() => friends().blackList.length === left);
    await settle();
  }
  await screenshot('social-nobody');
  notices();
  // The list is empty, so nobody is selected and the button can only answer with a notice.
  await press('查看資訊');
  expect(notices()).toEqual(['請先選擇一位玩家']);
});
