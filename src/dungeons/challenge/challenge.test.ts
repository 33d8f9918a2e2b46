/*
 * Drives the challenge hub through the running HUD and checks what the player sees: arrows, dots,
 * a guide's hole, a countdown and the refusal of a closed kind. `enterWith` gives the records and
 * clears the dots before a test sets its own, and `openHub` opens the view by its jump code. The
 * scroll distances are multiples of 370, which is a card's width of 313 and the gap of 57.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { type Box, clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DUP_CRUSADE_OPEN } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { DupConst as Kind } from '#protocol';
import { giveRecord, giveRecords, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DUP_KINDS } from '../dupKinds';
import { DupMilitaryManager } from '../military/DupMilitaryManager';
import { DupChallengeItem } from './DupChallengeItem';
import { DupChallengeMainManager } from './DupChallengeMainManager';
import { DupChallengeMainView } from './DupChallengeMainView';

/** With the competition and the gossip dungeon, which need no record, seven cards. */
const FIVE = [Kind.TYPE_GENERAL, Kind.TYPE_STEP, Kind.TYPE_HERO, Kind.TYPE_EXPEDITION, Kind.TYPE_CRUSADE];

const hub = () => firstShown(DupChallengeMainView);
const manager = () => DupChallengeMainManager.getInstance();
const hasDot = (box: Box) => shownIn(box, ThingTipIcon).length > 0;
/**
 * Undefined when the kind has no card on show.
 */
const cardOf = (type: number) => shownIn(hub(), DupChallengeItem).filter(({ data }) => data.type === type)[0];
const pressArrow = (arrow: Box) => press(firstShown(SimpleButton, arrow));

async function enterWith(...types: number[]): Promise<void> {
  await enterHud();
  // The first test finds this 4 again in a card's text, as the tries left.
  giveRecords(...types.map((type) => ({ type, passTimes: 4 })));
  // The dots are the test's own.
  vi.spyOn(manager(), 'checkFlag').mockImplementation(() => {});
  // Clears what entering the HUD may have set, so that a test starts from no dot.
  for (const type of Object.values(Kind)) manager().setFlagValue(type, 0);
}

async function openHub(): Promise<void> {
  OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_CHALLENGE);
  await settle();
}

test('the arrows go card by card, from a drag to the next whole card, and show the dots that lie beyond them', async () => {
  await enterWith(...FIVE);
  // A flag set on the hub's manager reaches the building through the controller's `updateDot`, so
  // this also checks that path.
  const buildingDot = () => ThingTipManager.getInstance().getFlagValue(ActivityIconConst.ICON_DUP_CHALLENGE);
  expect(buildingDot()).toBe(0);
  manager().setFlagValue(Kind.TYPE_EXPEDITION, 1);
  expect(buildingDot()).toBe(1);
  await openHub();
  const { list, leftArrow, rightArrow } = hub();
  // Gives 'dot' for an arrow that carries one, else whether the arrow is visible.
  const look = (arrow: Box) => (hasDot(arrow) ? 'dot' : arrow.visible);
  const state = () => [list.scrollH, look(leftArrow), look(rightArrow)];
  expect(state()).toEqual([0, false, 'dot']);
  expect(textsOf(cardOf(Kind.TYPE_GENERAL))).toContain('剩餘次數：4');
  await screenshot('dupChallenge');

  // The nearest whole card counts as the place. 185 is half of 370 and still belongs to the first
  // place, while 186 belongs to the second. There the fourth card, the expedition's, is in view,
  // so the right arrow loses its dot.
  list.scrollH = 185;
  expect(state()).toEqual([185, false, 'dot']);
  list.scrollH = 186;
  expect(state()).toEqual([186, true, true]);
  // From 186 the arrow goes to the next whole card at 370, not a full step on to 556.
  await pressArrow(rightArrow);
  expect([list.scrollH, hasDot(cardOf(Kind.TYPE_EXPEDITION))]).toEqual([370, true]);
  // Three more steps end at 4 * 370: of seven cards three are in view, so four can lie to the
  // left.
  for (let column = 1; column < 4; column++) await pressArrow(rightArrow);
  // A new record makes the open hub replace its cards, and the place must survive that.
  giveRecord({ type: Kind.TYPE_HERO });
  expect(state()).toEqual([4 * 370, 'dot', false]);
  expect(
    shownIn(list, DupChallengeItem)
      .filter(hasDot)
      .map(({ data }) => data.type),
  ).not.toContain(Kind.TYPE_GOSSIP);
  // Just past a whole card, the left arrow goes back to that card at 370 and not to the one before
  // it.
  list.scrollH = 400;
  await pressArrow(leftArrow);
  expect(list.scrollH).toBe(370);
});

test("a guide's card scrolls in as the rightmost, under a hole that opens it", async () => {
  await enterWith(...FIVE);
  const guides = GuideManager.getInstance();
  const id = guides.getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_DUP_CRUSADE)?.id;
  GameDispatcher.getInstance().emit(EventName.SEND_NOMAL_GUIDE_ID, { id });
  await settle();
  // This is one of the sub-steps at which the crusade's hint is due, so opening the hub must show
  // it.
  guides.guideIndex = DUP_CRUSADE_OPEN.index_12;
  // Recording starts before the hub opens, as the hole is shown during the opening.
  const holes = recordData(EventName.SHOW_GUIDE);
  await openHub();
  // The card stands third in view, two steps or 740 from the list's left edge at 112. Adding
  // 156.5, half its width, gives the middle of the hole.
  expect(holes.map((hole) => hole?.rect)).toEqual([{ x: 112 + 740 + 156.5, y: 387, width: 313, height: 600 }]);
  // The crusade is the fifth card, at place 4, so the hub moves to place 4 + 1 - 3 = 2.
  expect([hub().list.scrollH, guides.guideIndex]).toEqual([2 * 370, DUP_CRUSADE_OPEN.index_13]);
  const events = recordEvents([EventName.CLOSE_GUIDE, EventName.OPEN_DUP_CRUSADE_PANEL]);
  // The mask takes this tap, so the hint itself must close the guide first and then open the
  // screen.
  await press({ x: 1008, y: 387 });
  expect(events.slice(-2)).toEqual([EventName.CLOSE_GUIDE, EventName.OPEN_DUP_CRUSADE_PANEL]);
});

test('the military card counts down to midnight, and then says that it is closed', async () => {
  await enterWith(Kind.TYPE_MILITARY);
  // Months count from 0 in `Date`. The mocked time starts five seconds before this midnight and
  // then moves with the engine's clock.
  const [game, midnight, start] = [GameManager.getInstance(), new Date(2026, 2, 10).getTime(), clock.now];
  const now = () => midnight - 5000 + clock.now - start;
  vi.spyOn(game, 'clientMSTime', 'get').mockImplementation(now);
  vi.spyOn(game, 'clientTime', 'get').mockImplementation(() => Math.floor(now() / 1000));
  vi.spyOn(DupMilitaryManager.getInstance(), 'isCanFight', 'get').mockImplementation(() => now() < midnight);
  await openHub();
  // Opening the hub may use up some of the five seconds, so a 4 is accepted too.
  expect(textsOf(cardOf(Kind.TYPE_MILITARY)).join()).toMatch(/距結束：00:00:0[45]/);
  // With the two kinds that need no record there are three cards, as many as fit in view.
  expect([hub().leftArrow.visible, hub().rightArrow.visible]).toEqual([false, false]);
  await screenshot('dupChallengeMilitary');
  // Six seconds carry the mocked time past midnight, where `isCanFight` turns false.
  clock.advance(6000);
  expect(textsOf(cardOf(Kind.TYPE_MILITARY))).toContain('每週一 05:00 開啟');
});

test('a closed kind has no card, and its jump code says why', async () => {
  await enterWith(...FIVE);
  // Closes the step kind's function and gives it a level that the notices can be searched for.
  Object.assign(FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_DUP_STEP) ?? {}, {
    isOpened: false,
    openLv: 95,
  });
  const notices = watchNotices();
  const opened = recordEvents([EventName.OPEN_DUP_STEP_PANEL, EventName.OPEN_DUP_ELITE_PANEL]);
  OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_STEP);
  OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_ELITE);
  expect([opened, notices()]).toEqual([[], [expect.stringContaining('95'), expect.stringContaining('95')]]);
  // Six of the seven cards are left, in the order of their `sort`.
  expect(manager().baseList.map(({ type }) => type)).toEqual([9, 10, 8, 15, 17, 20]);
  expect([Kind.TYPE_STEP, Kind.TYPE_CRUSADE].map((type) => manager().getBaseVoByType(type)?.needLv)).toEqual([95, 99]);
});

test('each kind has a link and a battle of its own, and a controller that opens its screen', async () => {
  await enterHud();
  const kinds = Object.values(DUP_KINDS);
  // A kind without an opener adds nothing to the list, and the same holds for jump codes below.
  const openers = kinds.flatMap(({ opener }) => opener ?? []);
  const jumpCodes = kinds.flatMap(({ jumpCode }) => jumpCode ?? []);
  // The material kinds share theirs.
  const battleTypes = kinds.flatMap(({ opener, battleType }) => (opener ? battleType : []));
  // A set keeps the first of equal values in order, so it equals the column just when nothing
  // occurs twice.
  for (const column of [openers, jumpCodes, battleTypes]) expect([...new Set<unknown>(column)]).toEqual(column);
  expect(openers.filter((opener) => !GameDispatcher.getInstance().hasEventListener(opener))).toEqual([]);
});
