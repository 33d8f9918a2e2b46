/*
 * Checks the text forms of chat lines and notices, what `ChatManager` keeps and announces, and
 * what following a link does. Lines go in through `parseChatMsg`, as they do from the server, and
 * are read back from the manager or from recorded events. The expected counts hold only if each
 * test begins with an empty manager.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { RoleManager } from '#core/role/RoleManager';
import { parseMarkup, plainText } from '#engine';
import { HearsayParamSocketVo, LinkType, M_CHAT } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { recordData, textsOf } from '#testing/watch';
import { ZorDownMenu } from '#ui/menu/ZorDownMenu';
import { GuildManager } from '../GuildManager';
import { NoticeParamVo } from '../notice/NoticeParamVo';
import { HrefUtil } from '../shared/HrefUtil';
import { ChatConst } from './ChatConst';
import { ChatManager } from './ChatManager';
import { ChatUtil } from './ChatUtil';
import { LinkHelp } from './LinkHelp';

/**
 * `ChatVo.isSelf` and the sorting of private lines compare sender ids with this one, which
 * `beforeEach` gives to the player.
 */
const SELF = '7';
const { WORLD, GUILD, PRIVATE, ALL, SYSTEM } = ChatConst;
/**
 * Looked up at each call, so nothing is fetched while the module loads, before the sample content
 * is there.
 */
const manager = () => ChatManager.getInstance();

/**
 * A world line from player 20, unless the fields say otherwise.
 */
const message = (fields: Parameters<typeof M_CHAT.of>[0]) =>
  M_CHAT.of({ channel: WORLD, content: 'x', senderId: 20, senderName: '甲', ...fields });
const say = (fields: Parameters<typeof M_CHAT.of>[0]) => manager().parseChatMsg(message(fields));
const param = (type: number, value: string, item: object[] = []) =>
  new NoticeParamVo(HearsayParamSocketVo.of({ type, value, item }));
/**
 * Runs of text without a link add nothing to the list.
 */
const linksIn = (html: string) => parseMarkup(html).flatMap(({ style }) => style.link ?? []);

beforeEach(async () => {
  await loadSampleContent();
  RoleManager.getInstance().roleInfo.playerID = SELF;
});

// The blank test trims, but the text sent does not: outer spaces of a line that says something are
// kept.
test.each([
  ['   ', ''],
  [' a<b>c ', ' a&lt;b&gt;c '],
])('what is typed as %j goes out as %j', (typed, sent) => expect(ChatUtil.checkMessage(typed)).toBe(sent));

const { MSG_TYPE_STRING, MSG_TYPE_NUM, MSG_TYPE_PLAYER, MSG_TYPE_CROSS_PLAYER } = LinkType;
const { MSG_TYPE_GUILD, MSG_TYPE_PROPS, MSG_TYPE_MASTER, MSG_TYPE_SUB_MASTER } = LinkType;

// The rows cover a quality after a word, a name with a space and a line break to clean, a VIP
// level above 0, a guild name that is not shown, a template id that is not configured and an item
// parameter without an item.
test.each([
  [MSG_TYPE_STRING, '長安', '長安', []],
  [MSG_TYPE_NUM, '5#&5', "<font color='#edac00'>5</font>", []],
  [MSG_TYPE_PLAYER, '20#& 甲\n#&0', '甲', ['HREF_ROLE:20']],
  [MSG_TYPE_PLAYER, '20#&甲#&3', '@01甲', ['HREF_ROLE:20']],
  [MSG_TYPE_CROSS_PLAYER, '20#&甲#&0#&900005', '[5]甲', ['HREF_ROLE:20']],
  [MSG_TYPE_GUILD, '30#&天策府', '申請入團', ['HREF_GUILD_PANEL:30']],
  [MSG_TYPE_MASTER, '20#&5#&1001', '[顧長纓]', []],
  [MSG_TYPE_SUB_MASTER, '999999', '', []],
  [MSG_TYPE_PROPS, '', '', []],
])('a parameter of kind %i and value %j shows as %j', (type, value, shown, links) => {
  const html = LinkHelp.parseParamList('{0}', [param(type, value)]);
  // An expected value that begins with a tag is compared with the markup itself, since plain text
  // would lose the colour.
  expect([shown.startsWith('<') ? html : plainText(html), linksIn(html)]).toEqual([shown, links]);
});

test('a parameter of an unknown kind takes no placeholder, an item opens its own card', () => {
  const item = { id: 3, tid: 133007 };
  const params = [param(99, 'a'), param(MSG_TYPE_STRING, 'b'), param(MSG_TYPE_PROPS, '', [item])];
  const html = LinkHelp.parseParamList('{0},{1},{2}', params);
  // Type 99 yields no text, so "b" takes {0}, the item takes {1}, and {2} finds nothing to fill
  // it.
  expect(plainText(html)).toMatch(/^b,\[.+\],\{2\}$/);
  expect(linksIn(html)).toEqual(['HREF_PROPS:3|133007']);
});

test('hostile words show as they are, without a link or a picture, and shift no parameter', () => {
  // Besides the tags it holds a placeholder and "$&", which `String.replace` would expand if the
  // text were used as a replacement pattern.
  const hostile = '<a href="event:HREF_ROLE:1">a</a><img src="bgSkin_json.bg_1_png">{1}$&';
  // This content arrives as raw markup; the next line goes through `checkMessage`, as typed text
  // does. So the first loses its tags when shown and the second shows them as characters.
  say({ content: hostile, senderName: hostile });
  say({ content: ChatUtil.checkMessage(hostile), senderId: SELF, senderName: hostile });
  const [forged, typed] = manager().getChannelData(WORLD);
  expect(plainText(forged.content)).toBe('a{1}$&');
  expect(plainText(typed.content)).toBe(hostile);
  expect(plainText(ChatUtil.makeName(forged))).toBe(`${hostile}:`);
  // Not all digits, so `idLink` gives coloured text without a link.
  const forgedId = '1" onclick="';
  const texts = [
    forged.content,
    typed.content,
    ChatUtil.makeName(forged),
    LinkHelp.parseParamList('{0}{1}', [param(MSG_TYPE_STRING, hostile), param(MSG_TYPE_NUM, `${hostile}#&5`)]),
    LinkHelp.parseParamList('{0}', [param(MSG_TYPE_PLAYER, `${forgedId}#&${hostile}#&0`)]),
    LinkHelp.parseParamList('{0}', [param(MSG_TYPE_GUILD, forgedId)]),
  ];
  const runs = texts.flatMap(parseMarkup);
  // The one link left is the real sender's, made by `makeName` for player 20.
  expect(runs.flatMap(({ picture, style }) => picture ?? style.link ?? [])).toEqual(['HREF_ROLE:20']);
  // The {1} inside the first parameter stays as it is, while the template's own {1} takes the
  // second.
  expect(plainText(texts[3])).toBe(hostile.repeat(2));
});

test("a player's endless line is cut before it is searched for banned words, the server's stays whole", () => {
  const endless = 'x'.repeat(32_000);
  say({ content: endless });
  manager().addSystemChat(SYSTEM, endless, []);
  // Reading `content` is what runs the filter, and with it the cut to 1000 characters.
  const lengths = [WORLD, SYSTEM].map((channel) => manager().getChannelData(channel)[0].content.length);
  expect(lengths).toEqual([1000, 32_000]);
});

test('a channel keeps its newest lines, and wants to be read for those of others', () => {
  say({ senderId: SELF });
  expect(manager().getChannelNeedRead(WORLD)).toBe(false);
  // Odd numbers go to the world and even ones to the guild, 15 each.
  for (let line = 0; line < 30; line++) say({ content: String(line), channel: line % 2 ? WORLD : GUILD });
  manager().addSystemChat(SYSTEM, '<b>通告</b>', []);
  const count = (channel: number) => manager().getChannelData(channel).length;
  // The world has 15 lines and the player's own before them. The list of all channels was given 1
  // + 30 + 1 = 32 and keeps 30.
  expect([count(ALL), count(WORLD), count(GUILD), count(SYSTEM)]).toEqual([30, 16, 15, 1]);
  // Only the channel that a line belongs to is marked, so ALL stays unmarked; a system line marks
  // nothing.
  expect([ALL, SYSTEM, WORLD, GUILD].map((it) => manager().getChannelNeedRead(it))).toEqual([false, false, true, true]);
  expect(manager().getChannelData(SYSTEM)[0].content).toBe('<b>通告</b>');
});

test('the history has each text once, the last one at the end', () => {
  for (let text = 0; text < 25; text++) manager().addHistory(String(text));
  manager().addHistory('10');
  // Of 0 to 24 the last twenty stay, 5 to 24. Sending 10 again moves it, so the length is still 20
  // and 5 is still first.
  expect([manager().historyList.length, manager().historyList[0], manager().historyList.at(-1)]).toEqual([
    20,
    '5',
    '10',
  ]);
});

test('a private conversation counts what its partner said, and only that', () => {
  const added = recordData(EventName.CHAT_PRIVATE_ADD);
  const unread = recordData(EventName.EVENT_PRIVATE_CHAT_UNREAD);
  const hear = (senderId: string) => say({ channel: PRIVATE, senderId, senderName: senderId, recvId: SELF });
  for (let line = 0; line < 31; line++) hear('20');
  hear('21');
  // His own line is filed under its recipient, and changes neither the unread count nor the
  // partner's name.
  say({ channel: PRIVATE, senderId: SELF, senderName: '我', recvId: '20' });
  // The later conversation stands first; a new line in an older one does not move it up.
  const [second, first] = manager().privateChatList;
  expect([added, second.playerId, first.playerName, first.chatList.length]).toEqual([[first, second], '21', '20', 30]);
  // Unread lines are counted beyond the 30 that are kept: 31 from player 20 and one from 21 make
  // 32.
  expect([first.unReadCount, unread.at(-1), manager().getRoleInfoById('20')?.name]).toEqual([31, { count: 32 }, '20']);
  // Emptied in place, because the recorder goes on adding to this same array.
  unread.length = 0;
  first.unReadCount = 0;
  // Setting the same count again emits nothing, so the two events expected below come from the
  // first reset, which leaves 1, and from the removal, which leaves 0.
  first.unReadCount = 0;
  manager().removePrivateChat('21');
  expect([unread, manager().getChannelData(ALL)]).toEqual([[{ count: 1 }, { count: 0 }], []]);
});

test('a player who looks different is announced, unless only his frame has changed', () => {
  const changed = recordData(EventName.UPDATE_CHAT_SHOW_DATA);
  say({});
  say({ senderFrame: 5 });
  say({ senderAvatar: 1002 });
  // The first line announces a new player and the third a new avatar. The frame is stored each
  // time all the same: the third line carries none, which puts it back to 0.
  expect([changed, manager().allRoleDic.get('20')?.frame]).toEqual([[{ id: '20' }, { id: '20' }], 0]);
});

test('a link does what it promises', () => {
  const notices = watchNotices();
  const applied = recordData(EventName.REQ_JOIN_GUILD);
  const general = recordData(EventName.SEND_OTHER_MASTER_INFO);
  const follow = (link: string) => HrefUtil.parseTxt(link, 100, 100, []);
  const guild = GuildManager.getInstance();
  follow(`HREF_ROLE:${SELF}`);
  // His own name gives a notice and opens no menu.
  expect([notices(), ZorDownMenu.getInstance().onStage]).toEqual([['這是您自己'], false]);
  follow('HREF_ROLE:20');
  const entries = ['查看資訊', '加為好友', '加入黑名單', '私聊'];
  expect(textsOf(ZorDownMenu.getInstance())).toEqual(entries);
  follow('HREF_GUILD_PANEL:30');
  // From here on the player has a guild, so the same link gives a notice in place of a second
  // application, and the menu gains the invitation.
  Object.assign(guild, { guildId: '30', guildJob: 1 });
  follow('HREF_GUILD_PANEL:30');
  follow('HREF_ROLE:20');
  expect(textsOf(ZorDownMenu.getInstance())).toEqual([...entries, '邀請入團']);
  follow('HREF_MASTER:20|5|1001');
  follow('HREF_PROPS:1|1');
  follow('HREF_ELSE:1');
  // The item link and the unknown kind leave no trace in these three records. `notices()` returns
  // what came since its last call, so the first notice is not repeated.
  expect([applied, notices(), general]).toEqual([
    [{ id: '30', type: 1 }],
    ['您已有軍團'],
    [{ playerId: '20', generalId: 5 }],
  ]);
});
