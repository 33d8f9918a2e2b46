/*
 * Plays the military dungeon in the running game. GM commands place the player at a stage, and the
 * clock is set by hand. The tests cover the opening hours, the tower's lowest chapter, a paid
 * refresh, the ranking, and the states in which the enemies are hidden. They share the manager
 * singleton with the screen, so they can feed it a message and read the result from the view.
 */
import { expect, test } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { DupConst, M_MIRAGE_DUP_INFO } from '#protocol';
import { isShown, openCard, playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { DupMilitaryItem } from './DupMilitaryItem';
import { DupMilitaryManager } from './DupMilitaryManager';
import { DupMilitaryRankItem } from './DupMilitaryRankItem';
import { DupMilitaryRankPanel } from './DupMilitaryRankPanel';
import { DupMilitaryView } from './DupMilitaryView';
import { word } from './militaryTexts';

const manager = () => DupMilitaryManager.getInstance();
const cards = () => shownIn(stage, DupMilitaryItem);

/** 1 June 2026 is a Monday. */
function setTime(day: number, hour: number, minute = 0): void {
  // Months count from 0, so 5 is June. The date is built in local time, as isCanFight reads it,
  // and divided by 1000 to give seconds.
  GameManager.getInstance().setServerTime(new Date(2026, 5, day, hour, minute).getTime() / 1000);
}

async function standAt(place: number): Promise<void> {
  const before = manager().dupVo;
  sendGm(`set dungeon ${DupConst.TYPE_MILITARY} ${place}`);
  // The wait compares objects, not values: it ends when the manager returns a different record
  // from the one held before the command.
  await until(() => manager().dupVo !== before);
  await allAnswered();
}

test('the hours, and the lowest chapter shown', async () => {
  await enterHud();
  // Both edges of the opening are tried, 04:59 against 05:00 and 23:59 against midnight. The 7th
  // is a Sunday, which getDay numbers 0.
  const hours: [day: number, hour: number, minute: number, isOpen: boolean][] = [
    [1, 4, 59, false],
    [1, 5, 0, true],
    [1, 23, 59, true],
    [2, 0, 0, false],
    [7, 12, 0, false],
  ];
  for (const [day, hour, minute, isOpen] of hours) {
    setTime(day, hour, minute);
    expect(manager().isCanFight, `${day} ${hour}:${minute}`).toBe(isOpen);
  }
  const lowest = [];
  // Chapters 1, 3, 4 and 5, then all passed.
  for (const place of [1, 7, 10, 13, 16]) {
    await standAt(place);
    lowest.push(manager().getCurShowMinChapter());
  }
  // Four chapters are shown, so the lowest is the current one minus 3, but at least 1: chapter 3
  // gives 0 and is raised to 1, chapter 5 gives 2. With all passed, the highest chapter, 5, counts
  // as current.
  expect(lowest).toEqual([1, 1, 1, 2, 2]);
  // All stages are still passed here, so the current chapter becomes 2, and 2 - 3 = -1 is raised
  // to 1.
  manager().allChapter = 2;
  expect(manager().getCurShowMinChapter()).toBe(1);
});

test('a refresh flips to other enemies, and the ranking has the player', async () => {
  const player = await enterHud();
  expect(manager().isFirstShowRed).toBe(true);
  await openCard(DupConst.TYPE_MILITARY);
  const view = firstShown(DupMilitaryView);
  const { roleInfo } = RoleManager.getInstance();
  const [gold, before] = [roleInfo.goldCoin, cards().map((card) => textsOf(card)[0])];
  expect([before.length, manager().isFirstShowRed, view.shopButton.hasBubble]).toEqual([3, false, true]);
  const { enemyList } = manager();
  // Two taps in a row must cost one refresh only, which the gold checked below confirms: it falls
  // by 20, once.
  for (let taps = 0; taps < 2; taps++) tap(view.refreshButton);
  await until(() => manager().enemyList !== enemyList);
  clock.advance(200);
  // A negative scale shows that the card is in the middle of its flip.
  expect(cards()[0].scaleX).toBeLessThan(0);
  await settle();
  // After the flip the cards must be back at their places, 297 + 320 for each step.
  expect(cards().map(({ x }) => x)).toEqual([297, 617, 937]);
  expect(before).not.toContain(textsOf(cards()[0])[0]);
  expect(roleInfo.goldCoin).toBe(gold - 20);

  await press(view.rankButton);
  await playUntil(() => isShown(DupMilitaryRankItem));
  const texts = textsOf(firstShown(DupMilitaryRankPanel));
  expect(texts).toEqual(expect.arrayContaining(['我的積分：240', '我的排名：4', '[2]<SS>無雙']));
  await expectServerAgrees(player);
});

test('closed and finished hide the enemies; the refusals of the refresh', async () => {
  await enterHud();
  const notices = watchNotices();
  await openCard(DupConst.TYPE_MILITARY);
  const view = firstShown(DupMilitaryView);
  // Two enemies for three cards, so an open chapter is expected to show two.
  const enemyList = manager().enemyList?.slice(0, 2) ?? [];
  const shownAt = async (place: number, day: number) => {
    await standAt(place);
    setTime(day, 12);
    // Setting the clock does not redraw the view. The message does, through the manager's update
    // event, so it has to come last.
    manager().parseDupInfoMsg(M_MIRAGE_DUP_INFO.of({ enemyList }));
    const overlays = [word('opensOnMonday'), word('finished')].map((text) => textsOf(view).includes(text));
    return [cards().length, ...overlays];
  };
  expect(await shownAt(4, 1)).toEqual([2, false, false]);
  expect(await shownAt(4, 2)).toEqual([0, true, false]);
  // Place 13 is in the highest chapter, where the hours do not hold, so the enemies stay on a
  // Tuesday.
  expect(await shownAt(13, 2)).toEqual([2, false, false]);

  // With no gold and no enemies at once, the expected notice about the hours shows that the empty
  // list is checked before the price.
  RoleManager.getInstance().roleInfo.goldCoin = 0;
  manager().parseDupInfoMsg(M_MIRAGE_DUP_INFO.of({ enemyList: [] }));
  notices();
  await press(view.refreshButton);
  expect(notices()).toEqual(['每週一05:00開啟，當日24:00結算積分排名']);
  expect(await shownAt(16, 1)).toEqual([0, false, true]);
  notices();
  // The control is grey in the finished state, yet the button still answers with its reason.
  await press(view.refreshButton);
  expect(notices()).toEqual([word('nothingToRefresh')]);
});
