/*
 * Checks two arena rules against the sample content: which text a battle report gets, and whether
 * the arena panel opens again once a battle is over. The first table feeds type, result and ranks
 * to `reportText` and compares its line with the language text of the expected id. The second
 * drives a new `ArenaController` from outside, with a battle-ready message and bus events, and
 * counts the recorded openings.
 */
import { expect, test } from 'vitest';
import { PrepFightBattleConst as Battle } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { M_BATTLE_READY, ReportInfoSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { recordEvents } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { ArenaController } from './ArenaController';
import { reportText } from './reportText';

const ATTACKED = 1;
const CHALLENGED = 2;

// A smaller number is the better rank: 8 to 5 is a rank won, 5 to 8 a rank lost.
test.each([
  ['won without a change', ATTACKED, 1, 8, 8, 100023],
  ['won a rank', ATTACKED, 1, 8, 5, 100024],
  ['lost his attack', ATTACKED, 0, 8, 8, 100025],
  ['held his rank', CHALLENGED, 1, 8, 8, 100026],
  ['lost but kept his rank', CHALLENGED, 0, 8, 8, 100027],
  ['lost his rank', CHALLENGED, 0, 5, 8, 100028],
])('the report of a player who %s', async (_, type, result, beforeRank, endRank, textId) => {
  await loadSampleContent();
  // Months count from 0 in `Date`, so 2 is March and the line must read `[3-5]`. The division
  // turns milliseconds into the seconds a report carries.
  const time = new Date(2024, 2, 5, 7, 8, 9).getTime() / 1000;
  const report = ReportInfoSocketVo.of({ type, result, beforeRank, endRank, time, playerName: '<b>無雙</b>' });
  const expected = LanguageUtil.getLanguage(textId, '[3-5] 07:08:09', '&lt;b&gt;無雙&lt;/b&gt;', endRank);
  expect(reportText(report)).toBe(expected);
});

const begin = (cityType: number) =>
  SocketProxy.getInstance().receiveMsgNow(M_BATTLE_READY.MSG, M_BATTLE_READY.of({ cityType }));
const closeResult = (type: number) =>
  GameDispatcher.getInstance().emit(EventName.FIGHT_RESULT_PANEL_OVER, { type, id: 0 });

test.each<[string, () => unknown, number]>([
  ['the result was simply closed', () => closeResult(Battle.BATTLE_TYPE_ARENA), 1],
  ['a link to grow stronger was taken', () => closeResult(Battle.TYPE_PUB), 0],
  ['a mask is up', () => Object.assign(GuideManager.getInstance(), { guideType: GuideType.LockGuide }), 0],
  ['a battle of another kind came between', () => begin(Battle.BATTLE_TYPE_NOMAL), 0],
])('the way back from an arena battle when %s', async (_, end, times) => {
  await loadSampleContent();
  clock.freeze();
  new ArenaController().init();
  const openings = recordEvents([EventName.OPEN_ARENA_PANEL]);
  begin(Battle.BATTLE_TYPE_ARENA);
  end();
  // The result ends twice, so an expected count of 1 also shows that the first return uses the way
  // back up.
  for (let battle = 0; battle < 2; battle++) {
    GameDispatcher.getInstance().emit(EventName.FIGHT_RESULT_OVER);
    clock.advanceFrames(2);
  }
  expect(openings).toHaveLength(times);
});
