/*
 * Checks guild state by feeding it server replies: `receive` passes a built message to
 * `SocketProxy.receiveMsg`, and the tests then read `GuildManager`, recorded events, notices or
 * the request behind a tapped button. Sample content is loaded and `GuildController` initialised
 * before each test, since the replies need their handlers in place. The tests of the member menu
 * and of the log lines call their helper functions directly instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import * as wire from '#protocol';
import { buttonLabelled } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { tap } from '#testing/screen';
import { recordEvents } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { ZorDownMenuConst as Kind } from '#ui/menu/ZorDownMenuConst';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { GuildManager } from '../GuildManager';
import { GuildController } from './GuildController';
import { GuildCard } from './main/GuildCard';
import { guildLogLine } from './main/guildLogLine';
import { appointedJob, memberMenuKinds } from './main/memberMenu';

const { JOB_MASTER, JOB_FU_MASTER, JOB_MEMBER } = wire.GuildConst;
const manager = () => GuildManager.getInstance();
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

beforeEach(async () => {
  await loadSampleContent();
  GuildController.getInstance().init();
});

test('only a member who comes or changes his post redraws the list, and all who leave count', () => {
  const update = (...updateList: object[]) => receive(wire.M_GUILD_MEMBER_UPDATE_LIST.of({ updateList }));
  const redraws = recordEvents([GuildManager.GUILD_UPDATE_MEMBER_LIST], manager());
  // No guild info has come yet, so this update must leave the member list empty.
  update({ playerId: '7' });
  expect(manager().memberList).toEqual([]);

  // The count starts at 5 and three newcomers raise it to 8. They come in one message, so the list
  // is redrawn once, not three times.
  receive(wire.M_GUILD_INFO.of({ baseInfo: { memberNum: 5 } }));
  update({ playerId: '7', guildJob: 2 }, { playerId: '8', guildJob: 2 }, { playerId: '9', guildJob: 2 });
  // The post stays 2, so the new level is stored without an event and the number of redraws
  // remains 1.
  update({ playerId: '7', guildJob: 2, playerLevel: 30, onlineState: 1 });
  expect([redraws.length, manager().guildVo?.memberNumNow]).toEqual([1, 8]);
  expect(manager().memberList[0]).toMatchObject({ playerId: '7', playerLevel: 30 });
  // A change of post from 2 to 1 fires the second redraw and moves this member to the front, while
  // '7' and '8' keep their order.
  update({ playerId: '9', guildJob: 1 });
  expect([redraws.length, manager().memberList.map(({ playerId }) => playerId)]).toEqual([2, ['9', '7', '8']]);

  // The id '404' is not in the list, yet it lowers the count as well: 8 falls to 5 while the list
  // shrinks from three entries to one.
  receive(wire.M_GUILD_MEMBER_DELETE_LIST.of({ deleteList: ['7', '8', '404'].map((playerId) => ({ playerId })) }));
  expect([manager().guildVo?.memberNumNow, manager().memberList.length]).toEqual([5, 1]);
});

test('a dot shows to the posts that can act, and goes with the guild', () => {
  const join = (guildId: string, guildJob: number) => receive(wire.M_PLAYER_GUILD.of({ guildId, guildJob }));
  const dots = () => [manager().checkApplyRed(), manager().checkLevelUpRed(), manager().checkTaskHasGet()];
  receive(wire.M_INVITE_INFO.of({ guildList: [{ id: '3' }] }));
  // This id is 2^53 + 1, which a JavaScript number cannot hold exactly, so it survives only if it
  // stays a string throughout. Joining also has to empty the list of invitations.
  join('9007199254740993', JOB_FU_MASTER);
  expect([manager().guildId, manager().inviteList]).toEqual(['9007199254740993', []]);
  receive(wire.M_GUILD_APPLY_LIST.of({ guildApplyList: [{ playerId: '7' }] }));
  // The fund equals the cost, which already counts as enough for the level-up dot.
  receive(wire.M_GUILD_INFO.of({ baseInfo: { fund: 50, level: 4, nation: 2 }, costNum: 50 }));
  const task = { taskColor: 3, taskName: 1, conditionFirst: 1, conditionSecond: 1, conditionThird: 1 };
  receive(wire.M_GUILD_TASK_PANEL_INFO.of({ guildTask: [{ ...task, state: wire.GuildTaskState.CLAIMABLE }] }));
  expect(dots()).toEqual([true, true, true]);
  join('9007199254740993', JOB_MEMBER);
  expect(dots()).toEqual([false, false, true]);
  // A cost of 0 means that no higher level exists, so the dot stays off although the fund of 50
  // exceeds it.
  receive(wire.M_GUILD_INFO.of({ baseInfo: { fund: 50 }, costNum: 0 }));
  join('9007199254740993', JOB_MASTER);
  expect(dots()).toEqual([true, false, true]);
  // The guild id '0' stands for having no guild, whatever post comes with it.
  join('0', JOB_MASTER);
  expect([manager().isFlag, manager().country, manager().guildLevel]).toEqual([false, 0, 0]);
});

test('only a level that exists is asked about before it is requested', () => {
  const requests = recordEvents([GuildManager.REQ_LEVEL_UP], manager());
  const card = LayerManager.popLayer.addChild(new GuildCard());
  receive(wire.M_PLAYER_GUILD.of({ guildId: '7', guildJob: JOB_MASTER }));
  // The order matters because `requests` accumulates: the tap at cost 50 must add nothing, and the
  // one at cost 0 must then add the single request. `Alert.close` clears the question before the
  // next round.
  for (const costNum of [50, 0]) {
    receive(wire.M_GUILD_INFO.of({ costNum }));
    tap(buttonLabelled(card, '升級'));
    expect(requests).toHaveLength(costNum ? 0 : 1);
    Alert.close();
  }
});

test('the menu on a member follows both posts', () => {
  const lead = [Kind.TYPE_WEI_PAI, Kind.TYPE_SHAN_RANG, Kind.TYPE_OUT_GUILD];
  const posts = [JOB_MASTER, JOB_FU_MASTER, JOB_MEMBER];
  // Rows take the player's own post and columns the other member's, both in the order of `posts`.
  // So `memberMenuKinds(JOB_FU_MASTER, JOB_MASTER)` is the first cell of the second row,
  // `[Kind.TYPE_TAN_HE]`.
  expect(posts.map((own) => posts.map((other) => memberMenuKinds(own, other)))).toEqual([
    [lead, lead, lead],
    [[Kind.TYPE_TAN_HE], [Kind.TYPE_OUT_GUILD], [Kind.TYPE_OUT_GUILD]],
    [[Kind.TYPE_TAN_HE], [], []],
  ]);
  expect(posts.map(appointedJob)).toEqual([JOB_MASTER, JOB_MEMBER, JOB_FU_MASTER]);
});

// The second name holds tags, `{0}` and `$&` to prove that a name is shown literally: not read as
// markup, not filled in as a placeholder, not expanded as a replacement pattern.
test.each([
  [1, 0, '甲加入軍團'],
  [3, 0, '<b>乙{0}$&</b>被甲逐出軍團'],
  [4, 5, '軍團升至5級'],
  [5, 1, '<b>乙{0}$&</b>被甲委任為副軍團長'],
  [5, 0, '<b>乙{0}$&</b>被甲委任為'],
  [7, 0, '甲彈劾了<b>乙{0}$&</b>，接任軍團長'],
  [10, 0, ''],
])('a log entry of kind %i with %i reads so', (opt, intArgc, line) => {
  const entry = wire.GuildLogSocketVo.of({ time: 0, opt, optName: '甲', optedName: '<b>乙{0}$&</b>', intArgc });
  const shown = HtmlUtil.parser(guildLogLine(entry))
    .map(({ text }) => text)
    .join('');
  // The sentence follows three spaces, and what stands before them is not compared. Kind 10 still
  // needs the separator, or this would be undefined instead of an empty string.
  expect(shown.split('   ')[1]).toBe(line);
});

test('each result has its text, and an unknown one none', () => {
  const notices = watchNotices();
  receive(wire.M_PLAYER_APPLY_GUILD.of({ type: 1, result: 19 }));
  receive(wire.M_PLAYER_APPLY_GUILD.of({ type: 2, result: 1 }));
  receive(wire.M_PLAYER_APPLY_GUILD.of({ type: 3, result: 1 }));
  receive(wire.M_GUILD_UPGRADE_LVL.of({ result: 5 }));
  receive(wire.M_GUILD_UPGRADE_LVL.of({ result: 99 }));
  receive(wire.M_QUIT_GUILD.of({ result: 30 }));
  receive(wire.M_MASTER_DEMISE.of({ result: 99 }));
  // Seven replies give five notices. Type 3 and the upgrade result 99 stay silent, while 99 for
  // `M_MASTER_DEMISE` ends in the general failure text.
  expect(notices()).toEqual([
    '離開軍團24小時內不能加入其他軍團',
    '已撤回申請',
    '你的職位沒有這個權限',
    '軍團還有其他成員，軍團長不能離開',
    '操作失敗，請稍後再試',
  ]);
});
