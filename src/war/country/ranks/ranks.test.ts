/*
 * Tests the choice of award tiers, the ranking panels, the claiming of kill awards and the layout
 * of the box card. The first test works on a fresh `ScoreRankManager` without a screen. The others
 * enter the game and share its singletons, so panels, managers and their state are the very ones
 * the game uses.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { PropsVo } from '#items/PropsVo';
import { C_COUNTRY_WAR_KILL_AWARD, M_COUNTRY_WAR_KILL_INFO, M_COUNTRY_WAR_KILL_RANK } from '#protocol';
import { enterCountryMap } from '#testing/countryWar';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarKillAwardPanel } from './CountryWarKillAwardPanel';
import { CountryWarKillBoxTips } from './CountryWarKillBoxTips';
import { CountryWarKillRankItem } from './CountryWarKillRankItem';
import { CountryWarKillRankPanel } from './CountryWarKillRankPanel';
import { ScoreAwardPanel } from './ScoreAwardPanel';
import { ScoreRankItem } from './ScoreRankItem';
import { ScoreRankManager } from './ScoreRankManager';
import { ScoreRankPanel } from './ScoreRankPanel';

/**
 * Makes a table as the config loader would hand it over: `tierTable(200, 100)` gives row 1 with a
 * score of 200 and row 2 with 100.
 */
const tierTable = (...scores: number[]) =>
  Object.fromEntries(scores.map((score, index) => [index + 1, { score, award: [] }]));

test('shows two tiers for every score, with a mark before the first and after the last', () => {
  const manager = new ScoreRankManager();
  // Turns the entries into plain numbers: null stays null, and -1 is the score of `END`.
  const shownFor = (score: number) => manager.getScoreAwardList(score).map((tier) => tier?.score ?? null);
  expect(shownFor(50)).toEqual([]);
  // The scores are out of order on purpose of the test, since `parseConfigData` has to sort them.
  manager.parseConfigData(tierTable(200, 100, 300));
  // At 150 the tiers of 200 and 300 lie ahead. At 250 just one does, so the highest is paired with
  // the end mark, and at 400, with none ahead, the result is the same.
  expect([50, 100, 150, 250, 300, 400].map(shownFor)).toEqual([
    [null, 100],
    [100, 200],
    [200, 300],
    [300, -1],
    [300, -1],
    [300, -1],
  ]);
  // With a single tier there are never two ahead, so from 100 on the end mark fills the second
  // place.
  manager.parseConfigData(tierTable(100));
  expect([50, 100, 200].map(shownFor)).toEqual([
    [null, 100],
    [100, -1],
    [100, -1],
  ]);
});

test('the icons of the country map open the rankings and, from there, their awards', async () => {
  await enterCountryMap();
  tap(hudIcon(ActivityIconConst.ICON_WAR_SCORE_RANK));
  const scores = singleton(ScoreRankPanel);
  // The panel opens before the server's answer, so the rows have to be waited for.
  await until(() => shownIn(scores, ScoreRankItem).length > 0);
  await settle();
  await screenshot('war-score-rank');
  expect(shownIn(scores, ScoreRankItem).map(({ data }) => data.rank)).toEqual([1, 2, 3, 4, 5, 6]);
  tap(buttonLabelled(scores, '積分獎勵'));
  await settle();
  await screenshot('war-score-award');
  // A score of 0 lies below the lowest tier of 100, so the first card holds the words for null and
  // the second the points needed.
  expect(textsOf(singleton(ScoreAwardPanel))).toEqual(
    expect.arrayContaining(['我的積分：0', '積分不足，還沒有獎勵', '積分達到100可獲得']),
  );
  for (const panel of [singleton(ScoreAwardPanel), scores]) panel.close();

  const notices = watchNotices();
  tap(hudIcon(ActivityIconConst.ICON_WAR_KILL_RANK));
  const kills = singleton(CountryWarKillRankPanel);
  await until(() => shownIn(kills, CountryWarKillRankItem).length > 0);
  await settle();
  await screenshot('war-kill-rank');
  const [first, second] = shownIn(kills, CountryWarKillRankItem);
  const ownBox = shownIn(kills, SimpleButton).filter(({ source }) => source.includes('box_png'));
  // The rows carry boxes too. The player's own is the last, because the panel adds it after the
  // list.
  tap(ownBox[ownBox.length - 1]);
  expect(notices()).toEqual(['您還沒有上榜']);
  expect([first, second].map(({ data }) => data.rank.value)).toEqual([1, 2]);
  tap(shownIn(second, SimpleButton)[0]);
  await settle();
  await screenshot('war-kill-box');
  const cells = shownIn(singleton(CountryWarKillBoxTips), PropsNameGrid);
  expect(cells.map(({ propVo }) => propVo?.count)).toEqual([30_000, 5]);
  GameDispatcher.getInstance().emit(EventName.OPEN_PROPS_TIPS_LINK);
  expect(singleton(CountryWarKillBoxTips).onStage).toBe(false);

  // An empty message clears the rows, so those that appear after the reconnect must come from a
  // new answer.
  kills.setData(M_COUNTRY_WAR_KILL_RANK.of({}));
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  await until(() => shownIn(kills, CountryWarKillRankItem).length > 0);
});

test('a kill award is claimed only once the kills are there, and the last one leaves nothing to claim', async () => {
  await enterHud();
  const send = vi.spyOn(SocketProxy.getInstance(), 'send');
  // Counts the claims by the type of the request, so other traffic through the spied `send` does
  // not matter.
  const claims = () => send.mock.calls.filter(([request]) => request instanceof C_COUNTRY_WAR_KILL_AWARD).length;
  const manager = CountryWarManager.getInstance();
  const tell = (achieveId: number, killNum: number) =>
    manager.parseMsgKillAchieveAward(M_COUNTRY_WAR_KILL_INFO.of({ achieveId, killNum }));
  // One kill short of the goal: the tap below must send nothing, while at 20 kills the same button
  // sends one claim.
  tell(2, 19);
  GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_KILL_AWARD_PANEL);
  const panel = singleton(CountryWarKillAwardPanel);
  const claim = buttonLabelled(panel, '領取');
  tap(claim);
  expect(claims()).toBe(0);
  tell(2, 20);
  await settle();
  await screenshot('war-kill-award');
  tap(claim);
  expect(claims()).toBe(1);
  // With `achieveId` at 4 no award is left, so the words for that appear and the button goes.
  tell(4, 60);
  expect([textsOf(panel), claim.visible]).toEqual([expect.arrayContaining(['擊殺獎勵已全部領取']), false]);
});

test('the box card centres up to three items and grows by rows', async () => {
  await enterHud();
  const card = singleton(CountryWarKillBoxTips);
  const layouts = [0, 1, 2, 3, 4, 7].map((count) => {
    CountryWarKillBoxTips.showTip(Array.from({ length: count }, () => new PropsVo(100002, 9000)));
    // A cell's own place is relative to its parent, so the parent's offset is added to compare
    // places on the card.
    const places = shownIn(card, PropsNameGrid).map(({ x, y, parent }) => [x + (parent?.x ?? 0), y + (parent?.y ?? 0)]);
    return [card.height, places[0], places.at(-1)];
  });
  // Each entry holds the height, the first cell and the last. One to three items lie 150 apart
  // around x 203. Beyond three, rows start at x 57 and follow 130 apart, so the fourth item stands
  // at y 198 and the seventh at y 328.
  expect(layouts).toEqual([
    [220, undefined, undefined],
    [220, [203, 68], [203, 68]],
    [220, [128, 68], [278, 68]],
    [220, [53, 68], [353, 68]],
    [360, [57, 68], [57, 198]],
    [490, [57, 68], [57, 328]],
  ]);
});
