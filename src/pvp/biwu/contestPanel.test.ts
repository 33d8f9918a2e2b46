/*
 * Checks the contest's texts, refusals, questions and ranking against replies that the tests feed
 * in themselves. `receive` hands a message to the socket proxy as if it had arrived. For the tests
 * of the panel, `openContest` also replaces `send` with a recorder, so from then on requests are
 * noted and not sent. `tell` sets the state of the contest, with defaults that a test overrides
 * field by field. Within a test the order counts, since later steps work on what earlier replies
 * have left.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { PlainFields, ReplyMessage } from '#core/codec/index';
import { Image } from '#core/lib/Image';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import {
  BattleSide,
  C_CLEAR_REFRESH_CD,
  C_REFRESH_WUDAO_ENEMY,
  C_SEND_WUDAO_ENEMY,
  C_SYS_PING,
  C_WUDAO_ADD_TIMES,
  C_WUDAO_CHALLENGE_PRE,
  C_WUDAO_INFO,
  C_WUDAO_RANK,
  M_CLEAR_REFRESH_CD,
  M_REFRESH_WUDAO_ENEMY,
  M_SEND_WUDAO_ENEMY,
  M_WUDAO_INFO,
  M_WUDAO_LOG_DETAIL,
  M_WUDAO_RANK,
  WudaoLogSocketVo,
} from '#protocol';
import { loadSampleContent } from '#testing/content';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PveConst } from '../pve/PveConst';
import { PveManager } from '../pve/PveManager';
import { BiWuChallengeItem } from './BiWuChallengeItem';
import { BiWuConst } from './BiWuConst';
import { BiWuLogVo } from './BiWuLogVo';
import { BiWuManager } from './BiWuManager';
import { BiWuPanel } from './BiWuPanel';
import { BiWuRankItem } from './BiWuRankItem';
import { BiWuPlayBackPane } from './log/BiWuPlayBackPane';
import { logText } from './log/logText';

const OWN_ID = '12';
/**
 * Beyond 2 to the power of 53, so this id would lose digits as a number. It comes through whole
 * only while ids stay strings.
 */
const RIVAL = '9007199254750019';
/**
 * Read at each call, because the tests move the clock on.
 */
const now = () => GameManager.getInstance().clientTime;
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);

// Each row gives the attacker, his result, the scores, the text id and the values expected in the
// text. A result of 1 is a win for the attacker. Old score and change add up: 1200 and 25 make
// 1225, 1200 less 25 makes 1175. For the defender 1010 less 40 would be 970, but the text stops at
// 1000. A leading g or r stands for the colour.
test.each([
  ['won as attacker', OWN_ID, 1, { attScoreOld: 1200, attAddScore: 25 }, 101463, ['g+25', 'g1225 ↑']],
  ['lost nothing as attacker', OWN_ID, 0, { attScoreOld: 1000 }, 101464, [1000]],
  ['lost as attacker', OWN_ID, 2, { attScoreOld: 1200, attAddScore: -25 }, 101465, ['r-25', 'r1175 ↓']],
  [
    'lost as defender, to the least score',
    RIVAL,
    1,
    { defScoreOld: 1010, defDecScore: 40 },
    101466,
    ['r-40', 'r1000 ↓'],
  ],
  ['won as defender', RIVAL, 0, { defScoreOld: 1010 }, 101467, [1010]],
])('the log of a player who %s', async (_, attPlayerId, attResult, scores, textId, values) => {
  await loadSampleContent();
  // Which side the entry is told from depends on the attacker's id being the player's own, so that
  // id is set first.
  RoleManager.getInstance().roleInfo.playerID = OWN_ID;
  // The name holds a bold tag, so the expected text shows that names are escaped. Both sides share
  // it, which keeps `name` below right whichever side the rival is on.
  const names = { attPlayerName: '<b>甲</b>', attGameId: 3, defPlayerName: '<b>甲</b>', defGameId: 3 };
  const entry = new BiWuLogVo().parseMsgData(WudaoLogSocketVo.of({ attPlayerId, attResult, ...names, ...scores }));
  // Turns 'g+25' into +25 in the gain's colour and 'r-25' into -25 in the loss's. A value without
  // a letter, such as 1000, passes through as plain text.
  const paint = (value: string | number) =>
    String(value).replace(/^([gr])(.*)/, (_match, color, text) => {
      return `<font color='${color === 'g' ? '#05df38' : '#f12b2b'}'>${text}</font>`;
    });
  const name = "<font color='#edac00'>[3]&lt;b&gt;甲&lt;/b&gt;</font>";
  expect(logText(entry)).toBe(LanguageUtil.getLanguage(textId, name, ...values.map(paint)));
});

test.each([
  ['attacked', OWN_ID, ['win', 'fail']],
  ['defended', RIVAL, ['fail', 'win']],
])('the playback tells a player who %s which rows are won', async (_, attPlayerId, outcomes) => {
  await loadSampleContent();
  RoleManager.getInstance().roleInfo.playerID = OWN_ID;
  const playback = new BiWuPlayBackPane();
  const entry = new BiWuLogVo().parseMsgData(WudaoLogSocketVo.of({ attPlayerId }));
  // The attacker takes the first row and the defender the second. A player who attacked sees win,
  // fail; one who defended sees the reverse.
  playback.setData(M_WUDAO_LOG_DETAIL.of({ resultList: [BattleSide.ATTACK, BattleSide.DEFENSE] }), entry);
  // Pictures that are not outcome icons give an empty array, which `flatMap` drops, so just the
  // words win and fail are left.
  const shown = shownIn(playback, Image).flatMap(({ source }) => /icon_(win|fail)/.exec(source)?.[1] ?? []);
  // Two results were sent, so only the first two icons count.
  expect(shown.slice(0, 2)).toEqual(outcomes);
});

/**
 * With 2 of 5 challenges used the player can still fight, and having used some he may also buy
 * more.
 */
const INFO = { todayTotalChallenge: 5, todayHadChallenge: 2, addChallengeCost: 50, clearRefreshCost: 20 };
/**
 * The season ends a day, or 86,400 seconds, from now. `fields` is spread last and wins over the
 * defaults, so an `endTime` of 0 leaves no season running.
 */
const tell = (fields: Partial<PlainFields<M_WUDAO_INFO>> = {}) =>
  receive(M_WUDAO_INFO.of({ endTime: now() + 86_400, leftBuyChallenge: 2, ...INFO, ...fields }));

/** An open contest that the test alone feeds; `sent` has the types of what it asks for. */
async function openContest() {
  // Done before `send` is replaced, so that the requests of entering are neither held back nor
  // recorded.
  await enterHud();
  const sent: unknown[] = [];
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => {
    // Pings come by the clock and would upset the exact comparisons of `sent`.
    if (!(message instanceof C_SYS_PING)) sent.push(message.constructor);
    return true;
  });
  const told = vi.spyOn(Message, 'show').mockReturnValue(undefined);
  GameDispatcher.getInstance().emit(EventName.OPEN_BI_WU_PANEL);
  tell();
  const rival = { playerId: RIVAL, playerName: '<b>甲</b>', gameId: 3, playerAvatar: 1001 };
  receive(M_SEND_WUDAO_ENEMY.of({ wudaoEnemyList: [{ ...rival, rank: 3 }, rival] }));
  await settle();
  return { sent, told, panel: firstShown(BiWuPanel) };
}

test('every refusal has its words and sends nothing', async () => {
  const { sent, told, panel } = await openContest();
  // Opening asks for the state and the challengers, and the ranking view adds its own request.
  expect(sent).toEqual([C_WUDAO_INFO, C_SEND_WUDAO_ENEMY, C_WUDAO_RANK]);
  await screenshot('contest-ranks');
  const { refreshButton, clearButton, addButton } = panel;
  const cooling = { nextRefreshTime: now() + 60 };
  const challenge = shownIn(stage, BiWuChallengeItem)[0].challengeButton;
  // Each case changes just enough of the default state to forbid one button: no season, no
  // challenge used yet, none left to buy, or all five used.
  for (const [button, fields, textId] of [
    [refreshButton, { endTime: 0 }, 100080],
    [clearButton, { endTime: 0, ...cooling }, 100080],
    [addButton, { endTime: 0 }, 100080],
    [addButton, { todayHadChallenge: 0 }, 1291],
    [addButton, { leftBuyChallenge: 0 }, 1292],
    [challenge, { todayHadChallenge: 5 }, 1277],
  ] as const) {
    // The pause sets each tap apart from the one before. `sent` is emptied after it, so that timed
    // requests such as the ranking's do not count.
    clock.advance(1000);
    sent.length = 0;
    tell(fields);
    if (textId === 100080) expect(textsOf(panel)).toContain('賽季尚未開啟，暫無對手');
    if (button === addButton) await screenshot(`contest-refused-${textId}`);
    tap(button);
    expect([told.mock.lastCall, sent]).toEqual([[LanguageUtil.getLanguage(textId)], []]);
  }
  tell();
  tap(refreshButton);
  // The second tap of a double one does not pay for what has come in its place.
  BiWuManager.getInstance().cDTodayNoTips = true;
  // With `cDTodayNoTips` set, no question would stand between a tap on the clear button and the
  // payment. That `sent` holds only the refresh shows that the tap was ignored.
  tell(cooling);
  tap(clearButton);
  tell();
  // Two seconds on, the refresh is still locked, and the message names the 3 seconds that remain.
  clock.advance(2000);
  tap(refreshButton);
  expect([sent, told.mock.lastCall]).toEqual([[C_REFRESH_WUDAO_ENEMY], [LanguageUtil.getLanguage(100079, 3)]]);
  // No log entry with the id 77 has been given. The same detail comes once before the log opens
  // and once after, and only the second brings a message.
  const detail = M_WUDAO_LOG_DETAIL.of({ id: 77 });
  told.mockClear();
  receive(detail);
  GameDispatcher.getInstance().emit(EventName.OPEN_BI_WU_LOG_PANEL);
  receive(detail);
  // Only while the log is open.
  expect(told.mock.calls).toEqual([['該場比武的記錄已不存在']]);
});

test('a ticked question is asked no more, and only a success or a new day asks for the news', async () => {
  const { sent, told, panel } = await openContest();
  // The cooldown brings out the clear button, which the first case taps.
  tell({ nextRefreshTime: now() + 60 });
  const challenge = shownIn(stage, BiWuChallengeItem)[0].challengeButton;
  // The first tap raises a question, which is ticked and confirmed; the second sends at once.
  // Hence two equal requests for each button.
  for (const [button, request] of [
    [panel.clearButton, C_CLEAR_REFRESH_CD],
    [panel.addButton, C_WUDAO_ADD_TIMES],
    [challenge, C_WUDAO_CHALLENGE_PRE],
  ] as const) {
    sent.length = 0;
    tap(button);
    await settle(100);
    const alert = Alert.getInstance();
    tap(shownIn(alert, CheckBox)[0]);
    // A labelled button, or one with its own lettering.
    const ok = shownIn(alert, SimpleButton).find(({ label, source }) => label === '確定' || source.includes('okBtn'));
    // Without a matching button the tap lands on the alert itself, and the missing request then
    // fails the comparison.
    tap(ok ?? alert);
    clock.advance(1000);
    tap(button);
    expect(sent).toEqual([request, request]);
  }
  sent.length = 0;
  // A result of 0 is a failure: the player is told, and nothing new is asked for.
  receive(M_CLEAR_REFRESH_CD.of({ result: 0 }));
  expect([sent, told.mock.lastCall]).toEqual([[], ['操作未成功，請稍後再試']]);
  const refreshed = recordEvents([BiWuManager.UPDATE_REFRESH], BiWuManager.getInstance());
  // Challengers that come before the success do not announce a refresh. The success first asks for
  // the news, and the list that answers it sets off the one event.
  receive(M_SEND_WUDAO_ENEMY.of({}));
  receive(M_REFRESH_WUDAO_ENEMY.of({ result: 1 }));
  expect([sent, refreshed]).toEqual([[C_WUDAO_INFO, C_SEND_WUDAO_ENEMY], []]);
  receive(M_SEND_WUDAO_ENEMY.of({}));
  expect(refreshed).toHaveLength(1);
  sent.length = 0;
  // Other features may send requests on a new day too, so only the contest's two are looked for.
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  expect(sent).toEqual(expect.arrayContaining([C_WUDAO_INFO, C_SEND_WUDAO_ENEMY]));
});

test('a short ranking is filled up, and the dot of the shop climbs to the hub', async () => {
  const { panel } = await openContest();
  const own = RoleManager.getInstance().roleInfo.playerID;
  const row = { gameId: 1, playerName: '甲', score: 1100 };
  // The places run from 6 to 8. Three players leave five of the eight rows to the fillers, which
  // show no text.
  const ranks = [own, '2', '3'].map((playerId, index) => ({ ...row, playerId, rank: index + 6 }));
  receive(M_WUDAO_RANK.of({ myRank: 6, wudaoRankList: ranks }));
  const rows = shownIn(panel, BiWuRankItem).map((item) => textsOf(item).join());
  expect(rows).toEqual(['6,[1]甲,1100', '7,[1]甲,1100', '8,[1]甲,1100', '', '', '', '', '']);
  // The dot is read from the hub while the flag is set on the contest. Going back to 0 shows that
  // it is also cleared there.
  const dot = () => PveManager.getInstance().getFlagValue(PveConst.TYPE_BI_WU);
  const dots = [0, 1, 0].map((value) => {
    BiWuManager.getInstance().setFlagValue(BiWuConst.FLAG_SCORE_SHOP, value);
    return dot();
  });
  expect(dots).toEqual([0, 1, 0]);
});
