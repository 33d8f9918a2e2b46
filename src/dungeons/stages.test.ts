/*
 * Plays the general, hero, step and elite dungeons as a player would: enter the HUD, open a
 * dungeon, tap its buttons and read back what is shown. The helpers at the top wait for the
 * answers and for the screen to settle before a test goes on. Progress is set either by a command
 * to the server or by writing a message or a field straight into the client's state. The second
 * way leaves the client ahead of the server, so the tests that use it do not end with
 * expectServerAgrees.
 */
import { describe, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, clock, stage } from '#engine';
import { stageFor } from '#generals/flags/stepTower';
import { BagManager } from '#items/BagManager';
import { DupConst, M_BATTLE_CALC, M_DUP_ELITE_CHALLENGE_DATA, M_DUP_GENERAL_UPDATE, M_DUP_HERO_DATA } from '#protocol';
import { isShown, press, recordOf } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { drag, tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { DupChallengeMainManager } from './challenge/DupChallengeMainManager';
import { openChallenge } from './challenge/openChallenge';
import { DupEliteItem } from './elite/DupEliteItem';
import { DupEliteManager } from './elite/DupEliteManager';
import { DupEliteView } from './elite/DupEliteView';
import { DupGeneralChapterPanel } from './general/DupGeneralChapterPanel';
import { DupGeneralFightResultView } from './general/DupGeneralFightResultView';
import { DupGeneralItem } from './general/DupGeneralItem';
import { DupGeneralManager } from './general/DupGeneralManager';
import { DupGeneralPartItem } from './general/DupGeneralPartItem';
import { DupHeroAwardItem } from './hero/DupHeroAwardItem';
import { DupHeroFightResultWinView } from './hero/DupHeroFightResultWinView';
import { DupHeroManager } from './hero/DupHeroManager';
import { DupHeroView } from './hero/DupHeroView';
import { FightsLeftBar } from './stageParts/FightsLeftBar';
import { DupStepManager } from './step/DupStepManager';
import { DupStepPartItem } from './step/DupStepPartItem';
import { DupStepView } from './step/DupStepView';

const { TYPE_GENERAL, TYPE_HERO, TYPE_STEP, TYPE_ELITE } = DupConst;
const NO_FIGHTS = '今日挑戰次數已用完';

const role = () => RoleManager.getInstance().roleInfo;
const hasDot = (type: number) => DupChallengeMainManager.getInstance().getFlagValue(type) === 1;
/**
 * stars(101, 2) gives { dupId: 101, starInfo: [1, 1] }, one entry for each star.
 */
const stars = (dupId: number, count: number) => ({ dupId, starInfo: Array.from({ length: count }, () => 1) });

async function open(type: number): Promise<void> {
  // Tests open dungeons more than once, so the windows of the step before are closed first and do
  // not stand over the new one.
  PopPanelManager.getInstance().closeAll();
  openChallenge(type);
  await allAnswered();
  await settle();
}

async function setStage(type: number, place: number): Promise<void> {
  sendGm(`set dungeon ${type} ${place}`);
  await allAnswered();
  await settle();
}

/** Each change makes the button refuse for an earlier reason than the one before. */
function expectRefusals(button: Box, ...cases: [change: () => unknown, notice: string][]): void {
  const [notices, openings] = [watchNotices(), recordData(EventName.OPEN_PREP_FIGHT_SELECT_PANEL)];
  // This call throws away the notices gathered so far. Each later call must then return exactly
  // the one notice of its own tap.
  notices();
  for (const [change, notice] of cases) {
    // No change is undone, so a later case is tapped with the earlier changes still in place.
    change();
    tap(button);
    expect(notices()).toEqual([notice]);
  }
  // Checked once at the end for all the taps: a refusal must not open the selection of generals as
  // well.
  expect(openings).toEqual([]);
}

async function expectSweep(type: number, button: Box): Promise<void> {
  // Read as a number before the press, and the record is asked for again afterwards, so the
  // comparison holds even if the sweep replaces the record.
  const before = recordOf(type).passTimes;
  await press(button);
  selection.confirm();
  await takeRewards();
  expect(recordOf(type).passTimes).toBe(before - 1);
}

describe('the general dungeon', () => {
  // The getter itself is kept, not its result, so no manager is fetched while the suite is only
  // being collected.
  const manager = DupGeneralManager.getInstance;
  const cardOf = (tid: number) => shownIn(stage, DupGeneralItem).filter(({ data }) => data === tid)[0];
  const stageCard = (id: number) => shownIn(stage, DupGeneralPartItem).filter(({ data }) => data.tid === id)[0];
  // Feeds an update to the client alone, always for general 1010. The stars passed in are the ones
  // the message carries, none by default.
  const giveRecord = (curlDup: number, ...dupStar: ReturnType<typeof stars>[]) =>
    manager().parseMsgUpdateData(M_DUP_GENERAL_UPDATE.of({ dupGeneralInfo: { generalId: 1010, curlDup, dupStar } }));

  async function openChapters(): Promise<DupGeneralChapterPanel> {
    await open(TYPE_GENERAL);
    await press(cardOf(1010));
    return firstShown(DupGeneralChapterPanel);
  }

  test('a general is locked until he is owned; a fight is bought and a stage swept', async () => {
    const player = await enterHud();
    await open(TYPE_GENERAL);
    // The second list holds the generals still to be won: 1008 is the one refused below.
    expect(manager().getGeneralList()).toEqual([
      [1001, 1002, 1010, 1003],
      [1008, 1015],
    ]);
    // 1010 has two chapters, and a general without any, such as 1004, gives 0.
    expect([1010, 1004].map((tid) => manager().getChapterNumByGeneralTid(tid))).toEqual([2, 0]);
    expect(textsOf(cardOf(1010))).toContain('3/18');
    expectRefusals(cardOf(1008), [() => {}, '尚未獲得這名武將']);

    await press(firstShown(FightsLeftBar).buyButton as Box);
    await press(buttonLabelled(stage, '確定'));
    // Nothing is reopened here: the bar listens for record changes and redraws itself after the
    // purchase.
    expect(firstShown(FightsLeftBar).count.text).toBe('6次');
    const panel = await openChapters();
    // Stage 9001 stands at the start of its chapter, so the list has to go left before its button
    // can be pressed.
    await press(panel.leftArrow);
    await expectSweep(TYPE_GENERAL, stageCard(9001).button);
    await expectServerAgrees(player);
  });

  test('the chapters open on the current stage, and the arrows follow the list', async () => {
    await enterHud();
    const look = ({ list, leftArrow, rightArrow }: DupGeneralChapterPanel) =>
      [manager().selectedChapter, list.scrollH, leftArrow.visible, rightArrow.visible] as const;
    // The list runs from scrollH 0 to 340, and at either end only the arrow that leads back is
    // visible. A current stage of 0 opens chapter 1 at its far end, while 9001 opens the same
    // chapter at its start.
    for (const [current, expected] of [
      [0, [1, 340, true, false]],
      [9006, [2, 340, true, false]],
      [9001, [1, 0, false, true]],
    ] as const) {
      giveRecord(current);
      // The chapters are opened anew for each record, because the place is chosen on opening.
      expect(look(await openChapters())).toEqual(expected);
    }
    const panel = firstShown(DupGeneralChapterPanel);
    // A precision of -1 lets y be off by less than 5, so 586 would pass and 596 would not. The x
    // must match exactly.
    expect(stageCard(9001).button.localToStage(82, 33.5)).toMatchObject({ x: 590, y: expect.closeTo(590, -1) });
    await press(panel.rightArrow);
    expect(look(panel)).toEqual([1, 340, true, false]);
    await press(buttonLabelled(panel, '第2章'));
    // A tap on the chapter's button starts at 0, unlike the opening on stage 9006, which went to
    // 340.
    expect(look(panel)).toEqual([2, 0, false, true]);

    // The items hold the list still, but only until the finger lifts.
    drag({ x: 1000, y: 460 }, -200, 0, { holdMs: 200 });
    await settle();
    // The drag from y 460 begins on an item and must not move the list. The same drag from y 300
    // moves it, which shows that the hold ended with the first one.
    expect(panel.list.scrollH).toBe(0);
    drag({ x: 1000, y: 300 }, -200, 0, { holdMs: 200 });
    await settle();
    expect(panel.list.scrollH).toBeGreaterThan(100);
  });

  test('a stage refuses in order, and the dot needs a fight and a stage', async () => {
    await enterHud();
    await openChapters();
    expect(hasDot(TYPE_GENERAL)).toBe(true);
    expectRefusals(
      stageCard(9002).button,
      [() => Object.assign(recordOf(TYPE_GENERAL), { passTimes: 0 }), NO_FIGHTS],
      [() => Object.assign(role(), { playerLvl: 29 }), '主公等級不足'],
      [() => giveRecord(9001), '請先通過前面的關卡'],
    );
    expect(hasDot(TYPE_GENERAL)).toBe(false);
  });
});

describe('the hero dungeon', () => {
  const giveRecord = (easyDup: number, hardDup: number, ...dupStarInfo: ReturnType<typeof stars>[]) =>
    DupHeroManager.getInstance().parseDupHeroMsg(M_DUP_HERO_DATA.of({ easyDup, hardDup, dupStarInfo }));
  const view = () => firstShown(DupHeroView);

  test('a star award is claimed once, and a stage with two stars is swept', async () => {
    const player = await enterHud();
    await open(TYPE_HERO);
    const tallies = () => BagManager.getInstance().getPropsCountByTid(130004);
    const before = tallies();
    expect(hasDot(TYPE_HERO)).toBe(true);
    await press(view().nextAward);
    await press(firstShown(DupHeroAwardItem).claimButton);
    await takeRewards();
    // One claim brings exactly 5 of the item, and afterwards no claim button is left and the dot
    // is gone.
    expect(tallies()).toBe(before + 5);
    expect(shownIn(stage, DupHeroAwardItem).map(({ claimButton }) => claimButton.visible)).toEqual([
      false,
      false,
      false,
    ]);
    expect(textsOf(view().nextAward)).toContain('2/8');
    expect(hasDot(TYPE_HERO)).toBe(false);

    await open(TYPE_HERO);
    const firstMarks = () => view().details.drops.items.map(({ isFirst }) => isFirst);
    // The first-win item stands ahead of the two plain ones. The stage of the first marker, chosen
    // next, shows plain drops only, and it is also the one that gets swept.
    expect(firstMarks()).toEqual([true, false, false]);
    await press(view().map.markers[0]);
    expect(firstMarks()).toEqual([false, false]);
    await expectSweep(TYPE_HERO, view().details.sweepButton);
    // The claimed award is handed over as a further value to compare, so the claim is checked
    // along with the rest.
    await expectServerAgrees(player, () => DupHeroManager.getInstance().getStarAwardHasGet(10));
  });

  test('the chapter on show follows the progress and the level, and else the player', async () => {
    await enterHud();
    await open(TYPE_HERO);
    // passed(4) gives the stages 101 to 104 one star each.
    const passed = (count: number) => Array.from({ length: count }, (_, index) => stars(101 + index, 1));
    // In the states 2 is the chosen stage, 1 a passed one and 0 one still ahead. A chapter has
    // four stages, so 106 is the second marker of the second chapter. In the third row 105 is
    // next, but at level 49 the view stays on 104 in the first chapter. In the last row nothing is
    // next and the view stays on 108.
    for (const [easyDup, count, playerLvl, stageId, states] of [
      [101, 0, 60, 101, [2, 0, 0, 0]],
      [106, 5, 60, 106, [1, 2, 0, 0]],
      [105, 4, 49, 104, [1, 1, 1, 2]],
      [0, 8, 60, 108, [1, 1, 1, 2]],
    ] as const) {
      // The level is written before the record arrives, so the choice of chapter made on the new
      // record already sees it.
      Object.assign(role(), { playerLvl });
      giveRecord(easyDup, 500, ...passed(count));
      await settle();
      expect([view().details.stage?.id, view().map.markers.map(({ state }) => state)]).toEqual([stageId, states]);
    }

    // After a lost connection the same records come again.
    await press(view().strip.getItemByIndex(0) as Box);
    await press(view().map.markers[1]);
    // The same record as in the last row brings no progress, so the player's choice of 102 has to
    // stay instead of jumping back to 108.
    giveRecord(0, 500, ...passed(8));
    await settle();
    expect([view().details.stage?.id, view().strip.items.map(({ isSelect }) => isSelect)]).toEqual([
      102,
      [true, false],
    ]);
  });

  test('a hard stage and a chapter refuse in order', async () => {
    await enterHud();
    await open(TYPE_HERO);
    await press(buttonLabelled(view(), '困難'));
    // Level 65 is enough for the chapter, so the first refusal has another reason; one level less
    // brings up the level itself.
    expectRefusals(
      view().strip.getItemByIndex(1) as Box,
      [() => Object.assign(role(), { playerLvl: 65 }), '尚未開啟'],
      [() => Object.assign(role(), { playerLvl: 64 }), '主公達到65級後開啟'],
    );
    // Between the two records only hardDup changes, from 500 to 501, and that moves the notice
    // from the easy stage still to be passed to a stage that is not open.
    expectRefusals(
      view().details.fightButton,
      [() => Object.assign(recordOf(TYPE_HERO), { passTimes: 0 }), NO_FIGHTS],
      [() => Object.assign(role(), { foodGrass: 199 }), '糧草不足'],
      [() => giveRecord(101, 500), '請先通過此關的簡單難度'],
      [() => giveRecord(101, 501), '尚未開啟'],
      [() => Object.assign(role(), { playerLvl: 44 }), '主公達到45級後開啟'],
    );
  });
});

describe('the step dungeon', () => {
  test('the ladder at its first stage, on the way and at its end', async () => {
    await enterHud();
    await open(TYPE_STEP);
    const view = firstShown(DupStepView);
    const look = () => ({
      caption: view.caption.text,
      bar: [view.progress.y, view.progress.height],
      locks: shownIn(view, DupStepPartItem).filter(({ lock }) => lock.visible).length,
      first: view.drops.items.filter(({ isFirst }) => isFirst).length,
      buttons: [view.fightButton.x, view.sweepButton.visible, view.eliteButton.visible],
      dot: hasDot(TYPE_STEP),
    });
    // The elite progress is set once, so from row to row only the place on the ladder changes.
    await setStage(TYPE_ELITE, 1);
    // The bar grows upwards from a fixed foot: y plus height is 482 in each row. The ladder shows
    // five stages at a time, so place 12 is the second of its five: one step of 100 is filled and
    // three locks remain. Place 10 is the fifth, with 400 filled and no lock. Place 16 lies past
    // the end and shows the last five as passed.
    for (const [place, expected] of [
      [1, { caption: '當前：第1關', bar: [482, 0], locks: 4, first: 1, buttons: [600, false, false], dot: false }],
      [10, { caption: '當前：第10關', bar: [82, 400], locks: 0, first: 1, buttons: [500, true, false], dot: false }],
      [12, { caption: '當前：第12關', bar: [382, 100], locks: 3, first: 1, buttons: [500, true, true], dot: true }],
      [16, { caption: '已通過全部關卡', bar: [82, 400], locks: 0, first: 0, buttons: [500, true, true], dot: true }],
    ] as const) {
      await setStage(TYPE_STEP, place);
      expect(look()).toEqual(expected);
    }
    // The loop ends past the last stage, so the fight is refused without a further change, while
    // the sweep still works.
    expectRefusals(view.fightButton, [() => {}, '已全部通關']);
    await expectSweep(TYPE_STEP, view.sweepButton);
    expectRefusals(view.sweepButton, [
      () => Object.assign(recordOf(TYPE_STEP), { passTimes: 0 }),
      '今日掃蕩次數已用完',
    ]);
  });

  test('the generals learn which stage their step level qualifies for', async () => {
    await enterHud();
    const tower = DupStepManager.getInstance();
    // Step level 9 qualifies for no stage and gives -1; level 10 is the first of the two that
    // finds one, stage 11.
    expect([9, 10].map((stepLvl) => stageFor(tower, stepLvl))).toEqual([-1, 11]);
    tower.parseConfigData({});
    // With an empty table there is no limit to take the minimum of, and 999 stands in.
    expect(tower.getMinStepLimit()).toBe(999);
  });
});

describe('the elite dungeon', () => {
  const manager = DupEliteManager.getInstance;
  const giveStars = (dupId: number, starNum: number) =>
    manager().parseMsgDataInit(M_DUP_ELITE_CHALLENGE_DATA.of({ dupEliteInfo: [{ dupId, starNum }] }));

  test('it opens on the furthest unlocked stage; a locked one cannot be chosen, a starred one is swept', async () => {
    await enterHud();
    await open(TYPE_ELITE);
    const view = firstShown(DupEliteView);
    // Sorted by the stages' own order, so the picks do not depend on the order in which the items
    // are found on the stage.
    const [first, , third] = shownIn(view, DupEliteItem).sort((a, b) => a.data.sort - b.data.sort);
    expect([manager().selectedId, view.row.scrollH, view.sweepButton.gray]).toEqual([1802, 0, true]);
    expectRefusals(third, [() => {}, '請先在過關斬將中通過所需的關卡']);
    await press(first);
    await expectSweep(TYPE_ELITE, view.sweepButton);
    // The elite stages are unlocked by the step ladder. With the ladder finished the furthest one
    // is 1808, and the row has to scroll to show it.
    await setStage(TYPE_STEP, 16);
    await open(TYPE_ELITE);
    expect([manager().selectedId, view.row.scrollH]).toEqual([1808, 143]);
  });

  test('its buttons refuse in order', async () => {
    await enterHud();
    await open(TYPE_ELITE);
    const { fightButton, sweepButton } = firstShown(DupEliteView);
    const noFights = () => Object.assign(recordOf(TYPE_ELITE), { passTimes: 0 });
    expectRefusals(sweepButton, [() => giveStars(1802, 1), '兩星通關後才能掃蕩']);
    // Writing the ladder's maximum by hand locks stage 1802 again, so the fight is refused for
    // that before the fights run out.
    recordOf(TYPE_STEP).maxId = 1409;
    expectRefusals(fightButton, [() => giveStars(1802, 0), '尚未開啟'], [noFights, '精英副本的挑戰次數已用完']);
    expectRefusals(sweepButton, [noFights, '精英副本的挑戰次數已用完']);
  });
});

// The last column is 300 ms for each star: 900 for three, 600 for two, and 0 when the message has
// no arguments.
test.each([
  [DupGeneralFightResultView, [3], 900],
  [DupGeneralFightResultView, [], 0],
  [DupHeroFightResultWinView, [2], 600],
])('win panel %# closes only when its stars have landed', async (View, args, flightMs) => {
  await enterHud();
  const view = new View();
  view.show(M_BATTLE_CALC.of({ args }));
  // The stars start after 1200 ms. With three of them the first close comes at 2000 ms, before the
  // last landing at 2100, and the second at 2300, after it.
  clock.advance(1200 + flightMs - 100);
  view.close();
  expect(isShown(View)).toBe(true);
  clock.advance(300);
  view.close();
  expect(isShown(View)).toBe(false);
});
