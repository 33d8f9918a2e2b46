/*
 * Runs the boss screen against messages that each test makes up, and checks the texts shown and
 * the requests sent. Most tests begin with `openBoss`, which loads the screen and then cuts the
 * way to the server; from there `tell` and `receive` play the server's part. Since nothing is
 * answered by itself, the list of sent message types shows exactly what the screen asked for. Time
 * moves by `clock.advance`, or by a replaced `clientTime`.
 */
import { expect, test, vi } from 'vitest';
import { PreFightWorldBossManager } from '#battle/prebattle/kinds/pvp/PreFightWorldBossManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { PlainFields, ReplyMessage } from '#core/codec/index';
import { LogLines } from '#core/lib/log';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import {
  C_BOSS_PANEL_INFO,
  C_PLAYER_ENTER_WORLD_BOSS,
  C_RESET_CD_TIME,
  C_SYS_PING,
  M_BOSS_CHANGE_DATA,
  M_BOSS_PANEL_INFO,
  M_SELECT_GENERAL,
} from '#protocol';
import { playUntil } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { loseAnswers } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { CheckBox } from '#ui/widgets/CheckBox';
import { WorldBossManager } from './WorldBossManager';
import { WorldBossPanel } from './WorldBossPanel';

/**
 * The full health of boss 1, which the screen shows as 165万.
 */
const FULL = 1_650_000;
const bus = () => GameDispatcher.getInstance();
const manager = () => WorldBossManager.getInstance();
const texts = () => textsOf(firstShown(WorldBossPanel));

/**
 * Takes the same way in as a message from the server. The tests read the screen on the very next
 * line, so the handlers have to run at once.
 */
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

/** An open boss screen that the test alone feeds; `sent` has the types of what it asks for. */
async function openBoss() {
  await enterHud();
  bus().emit(EventName.OPEN_WORLD_BOSS_PANEL);
  // The template has to arrive while the server still answers. Afterwards its arrival can cause no
  // further redraw in the middle of a test.
  await playUntil(() => manager().currentBoss?.detailVo);
  const sent: unknown[] = [];
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => {
    // Pings go out by themselves and would upset the comparisons. The class alone is kept, enough
    // to tell one request from another.
    if (!(message instanceof C_SYS_PING)) sent.push(message.constructor);
    return true;
  });
  return sent;
}

const now = () => GameManager.getInstance().clientTime;
/**
 * A running event with boss 1 up, no cool-down, and two purchases left at 20 gold each. Any start
 * time but 0 counts as running.
 */
const UP = { tid: 1, isOpen: 1, actOpenTime: 1, leftCostChallenge: 2, buyGold: 20 };
/**
 * The given fields come last and so replace the defaults. The end lies an hour ahead, to keep it
 * out of tests that are not about it.
 */
const tell = (fields: Partial<PlainFields<M_BOSS_PANEL_INFO>>) =>
  receive(M_BOSS_PANEL_INFO.of({ ...UP, endTime: now() + 3600, ...fields }));

test('the boss keeps his health bar when the first answers are lost', async () => {
  const player = await enterHud();
  bus().emit(EventName.OPEN_WORLD_BOSS_PANEL);
  await loseAnswers(player);
  // Only the total after the slash matters here. It comes from the boss's template, so it can
  // appear only if that was obtained in spite of the lost answers.
  expect(texts()).toContainEqual(expect.stringMatching(/^[^/]+\/165/));
});

test('each state shows its own controls, also before the clock is set', async () => {
  await openBoss();
  const time = now();
  const clientTime = vi.spyOn(GameManager.getInstance(), 'clientTime', 'get');
  const NAME = '鐵面魔君 80級';
  const markers = ['挑戰首領', '立即再戰', '交戰', '來襲', '活動已結束', '剩餘時間', NAME];
  // Gives the markers in their own order, not in that of the screen, so the expected lists below
  // have to follow `markers`.
  const shown = () => markers.filter((marker) => texts().some((text) => text.includes(marker)));
  const up = ['剩餘時間', NAME];
  // A row holds the picture's name, the fields that differ from `UP`, the expected markers, and
  // whether a result is awaited and the clock known. An awaited result hides both the challenge
  // and the buy-off button. With a cool-down but no clock, the rest is NaN, which is not above 0,
  // so the state is `WaitReq` and just the `up` markers remain.
  for (const [picture, fields, expected, isChallenging = false, clockIsSet = true] of [
    ['closed', { actOpenTime: 0, nextRefreshTime: time + 9 }, []],
    ['over', { isOpen: 0, lastKillName: '<b>無雙</b>' }, ['活動已結束']],
    ['waiting', { isOpen: 0, nextRefreshTime: time + 9 }, ['來襲', NAME]],
    ['start', {}, ['挑戰首領', ...up]],
    ['cooldown', { nextChallengeTime: time + 9 }, ['立即再戰', ...up]],
    ['challenging', {}, ['交戰', ...up], true],
    ['challenging', { nextChallengeTime: time + 9 }, ['交戰', ...up], true],
    ['asking', { nextChallengeTime: time - 9 }, up],
    ['noClock', {}, ['挑戰首領', ...up], false, false],
    ['noClock', { nextChallengeTime: time + 9 }, up, false, false],
    ['noClock', { isOpen: 0, nextRefreshTime: time + 9 }, ['來襲', NAME], false, false],
  ] as const) {
    // Set before the record arrives, because receiving it draws the screen.
    clientTime.mockReturnValue(clockIsSet ? time : Number.NaN);
    manager().isChallenging = isChallenging;
    // Built without `tell`, whose end time comes from the replaced clock and would be NaN in the
    // rows without one.
    receive(M_BOSS_PANEL_INFO.of({ ...UP, endTime: time + 60, ...fields }));
    expect([picture, shown()]).toEqual([picture, expected]);
    // The rows that set `isOpen` have no boss up; the bar must then stand at full health.
    if ('isOpen' in fields) expect(texts()).toContain('165万/165万');
    if (picture === 'over') expect(texts()).toContain('最後一擊：<b>無雙</b>');
    await settle(200);
    await screenshot(`boss-state-${picture}`);
  }
});

test('while the clocks disagree it asks once a second, and a lost result is given up after five', async () => {
  const sent = await openBoss();
  for (let answer = 0; answer < 3; answer++) {
    tell({ nextChallengeTime: now() - 1 });
    tell({ nextChallengeTime: now() - 1 });
    clock.advance(400);
  }
  // Six overdue records came in, at 0, 400 and 800 ms, yet the 1200 ms hold only two requests: the
  // pace does not depend on how many answers arrive.
  expect(sent).toEqual([C_BOSS_PANEL_INFO, C_BOSS_PANEL_INFO]);
  // A next boss who is due but not up falls under the same limit, so these two records add no
  // request.
  tell({ isOpen: 0, nextRefreshTime: now() });
  tell({ isOpen: 0, nextRefreshTime: now() });
  expect(sent).toHaveLength(2);

  bus().emit(EventName.COMPLETE_FIGHT, { type: 8 });
  tell({});
  clock.advance(4900);
  expect([manager().isChallenging, texts().includes('挑戰首領')]).toEqual([true, false]);
  // Another record must not start the five seconds anew: 4900 + 200 ms is past the limit counted
  // from the first.
  tell({});
  clock.advance(200);
  expect([manager().isChallenging, texts().includes('挑戰首領')]).toEqual([false, true]);
  bus().emit(EventName.COMPLETE_FIGHT, { type: 8 });
  // A boss who goes down also ends the wait for the result. Once one is up again, the challenge is
  // offered without any time passing.
  tell({ isOpen: 0 });
  tell({});
  expect(texts()).toContain('挑戰首領');
});

test('it asks what comes next when others have felled the boss, and when his time is over', async () => {
  const sent = await openBoss();
  // The one number serves as life and health alike: 1 is a living boss with 1 health left, 0 a
  // dead one.
  const hear = (isAlive: number) =>
    receive(M_BOSS_CHANGE_DATA.of({ bossInfo: [{ tid: 1, isAlive, bossHp: isAlive }] }));
  tell({});
  hear(1);
  expect(sent).toEqual([]);
  hear(0);
  expect(sent).toEqual([C_BOSS_PANEL_INFO]);
  // The record itself causes no request. Three seconds then lead past the end, which lies two
  // ahead, and exactly one more goes out.
  tell({ endTime: now() + 2 });
  expect(sent).toHaveLength(1);
  clock.advance(3000);
  expect(sent).toEqual([C_BOSS_PANEL_INFO, C_BOSS_PANEL_INFO]);
});

test('a kill is told, and the next boss announced, before his template has come', async () => {
  await openBoss();
  tell({});
  // The request for the template of boss 2 gets no answer, as sending is cut off. The announcement
  // has to do without it and must not show the name of boss 1 instead.
  tell({ tid: 2, isOpen: 0, nextRefreshTime: now() + 30, lastKillName: '無雙' });
  clock.advance(2000);
  expect(texts()).toEqual(expect.arrayContaining([expect.stringContaining('來襲'), '最後一擊：無雙']));
  // A refresh time other than 0 means that another boss comes, so the event is not over.
  expect(texts()).not.toContain('活動已結束');
  expect(texts()).not.toContain('鐵面魔君 80級');
});

test('a challenge wants an army, and a running cool-down gold', async () => {
  const sent = await openBoss();
  const told = vi.spyOn(Message, 'show').mockReturnValue(undefined);
  const fights = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  const challenge = () => tap(buttonLabelled(stage, '挑戰首領'));
  tell({ generalId: [] });
  PreFightWorldBossManager.getInstance().isRemind = false;
  challenge();
  expect([told.mock.lastCall, fights]).toEqual([['請先編排出戰的陣容'], []]);
  receive(M_SELECT_GENERAL.of({ generalId: [1001, 1004] }));
  challenge();
  expect(fights).toEqual([{ cityId: 1, battleType: 8, masterIdList: [1001, 1004] }]);

  const buyOff = () => tap(buttonLabelled(stage, '立即再戰'));
  // Emptied in place, because the replaced `send` goes on writing to this same array.
  sent.length = 0;
  tell({ nextChallengeTime: now() + 60, leftCostChallenge: 0 });
  buyOff();
  expect(told.mock.lastCall).toEqual(['今日購買次數已用完']);
  tell({ nextChallengeTime: now() + 60 });
  // One short of the price of 20: the dialog that opens is cancelled, and nothing may have been
  // sent.
  RoleManager.getInstance().roleInfo.goldCoin = 19;
  buyOff();
  await settle();
  tap(buttonLabelled(Alert.getInstance(), '取消'));
  expect(sent).toEqual([]);
  // Exactly the price is enough.
  RoleManager.getInstance().roleInfo.goldCoin = 20;
  buyOff();
  await settle();
  await screenshot('boss-buy');
  tap(shownIn(Alert.getInstance(), CheckBox)[0]);
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  // The box was ticked before confirming, so this second purchase is sent without a question. That
  // makes two requests in the end.
  buyOff();
  expect(sent).toEqual([C_RESET_CD_TIME, C_RESET_CD_TIME]);
});

test('it follows the current boss, and shows each hit of others once', async () => {
  await openBoss();
  const errors: unknown[] = [];
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  // Gathers what is logged, so that the test can demand silence first and one certain error at the
  // end.
  LogLines.getInstance().addEventListener(LogLines.LINE, ({ data }) => errors.push(...data.values), null);
  const { playerID } = RoleManager.getInstance().roleInfo;
  const hit = (id: string, playerName: string) => ({ id, playerName, attHurt: 77 });
  // One hit is the player's own and must not appear among those of others. The other id lies above
  // 2 ** 53 and is odd, so a number could not hold it exactly; it is passed as text.
  const live = (tid: number, bossHp: number) => ({
    tid,
    bossHp,
    playerHurtList: [hit(playerID, '自己'), hit('9007199254750001', '<b>甲</b>')],
  });
  const hits = () => texts().filter((text) => text.endsWith('-77'));
  tell({});
  clock.advance(5000);
  // Boss 2 stands first in the message, so taking the first entry instead of the current boss
  // would show the wrong health.
  receive(M_BOSS_CHANGE_DATA.of({ bossInfo: [live(2, 5), live(1, 330_000)] }));
  // A new record for the same boss keeps his known health, 33万, and must not show the hit a second
  // time.
  tell({});
  expect([hits(), texts().includes('33万/165万')]).toEqual([['<b>甲</b> -77'], true]);
  // Without an entry for boss 1 the message is passed over, and hit and health stay as they were.
  receive(M_BOSS_CHANGE_DATA.of({ bossInfo: [live(2, 5)] }));
  expect([hits().length, texts().includes('33万/165万'), errors]).toEqual([1, true, []]);
  // One above the full health: the bar stops at 165万, and the excess is logged once.
  receive(M_BOSS_CHANGE_DATA.of({ bossInfo: [live(1, FULL + 1)] }));
  expect([texts().includes('165万/165万'), errors]).toEqual([true, ['出错啦，世界BOSS当前血量大于总血量']]);
});

test('after a reconnect it enters the room again, and spends nothing; on a new day it asks for the boss', async () => {
  const sent = await openBoss();
  // A cool-down is running, so there is something that a reconnect could wrongly buy off.
  tell({ nextChallengeTime: now() + 60 });
  for (const event of [EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]) {
    sent.length = 0;
    bus().emit(event);
    // Other requests may go out as well; what counts is that entering is among them and a purchase
    // is not.
    expect(sent).toContain(C_PLAYER_ENTER_WORLD_BOSS);
    expect(sent).not.toContain(C_RESET_CD_TIME);
  }
  // So that the purchases of the new day count.
  sent.length = 0;
  bus().emit(GameManager.CROSS_NEXT_DAY);
  expect(sent).toContain(C_BOSS_PANEL_INFO);
});
