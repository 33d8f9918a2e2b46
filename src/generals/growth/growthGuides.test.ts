/*
 * Plays the growth tutorials in the running game and checks where each one ends. A test enters the
 * HUD, puts the shared GuideManager at some point of a guide and opens the general panel, whose
 * tabs read that state and point holes at their buttons. A Pupil then taps those holes, and the
 * test compares the guide's ids and indexes, or the general's levels, with what is due. Guide
 * state must be set before the panel opens, and success panels have to be closed before the index
 * that follows them can be checked.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { DUP_CRUSADE_OPEN, DUP_STEP_OPEN, GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { fillBag } from '#testing/bag';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, recordEvents } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { PriceUtil } from '#ui/util/PriceUtil';
import { AWAKEN_PRICE } from '../data/growth/materialPrice';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterPanel } from '../panel/MasterPanel';

const { MASTER_TID_2: HERO, MASTER_TID_5: SWORN, MASTER_TID_7: SCHOLAR } = GuideConst;
const bus = GameDispatcher.getInstance;
const guide = GuideManager.getInstance;
const isCelebrating = () => shownIn(stage, SucBasePanel).length > 0;
/**
 * Gives 0 for a function without a guide, which is also the value that nomalGuideId has when no
 * guide runs.
 */
const guideOf = (funId: number) => guide().getGuideNoamlVoByFunId(funId)?.id ?? 0;

function start(funId: number, guideIndex = 0): MasterPanel {
  // Taken up in its middle: told of its start, a dungeon's guide would lead to its building.
  const announcement = vi.spyOn(guide(), 'emit').mockReturnValue(undefined);
  guide().nomalGuideId = guideOf(funId);
  // The real emit is back before the panel opens, so only the assignment above goes unannounced.
  announcement.mockRestore();
  guide().guideIndex = guideIndex;
  return openGeneralPanel();
}

/** Taps through the holes that follow one another at once, and gives their number. */
async function tapHoles(pupil: Pupil): Promise<number> {
  // Settling before each look gives the next hole time to appear. The limit of 10 ends a guide
  // that points at the same button for ever, and the count then fails the caller's check for 1 or
  // 2.
  let holes = 0;
  for (await settle(); pupil.hole && holes < 10; await settle()) {
    holes++;
    pupil.stop?.act();
  }
  return holes;
}

/** Taps away the functions that have just opened, without their guides. */
async function passAnnouncements(): Promise<void> {
  // Each round drops the guides first, so that their mask does not swallow the tap. The screen is
  // checked before the tap, so a free screen is left alone.
  await until(async () => {
    guide().abandonGuides();
    bus().emit(EventName.CLOSE_GUIDE);
    await settle(3000);
    if (GuideUtil.isScreenFree) return true;
    tap({ x: 640, y: 30 });
  });
}

async function closeSuccess(): Promise<void> {
  await until(isCelebrating);
  firstShown(SucBasePanel).close();
}

test('the generals of two conquer targets are levelled, stepped up twice and joined by their fetters', async () => {
  const pupil = new Pupil();
  // A sample who has done step 18 owns the first of the two already.
  await enterHud('new~steps0-17,19-20');
  // The sample's steps leave out 18, so that guide is marked as finished by hand before the city
  // is set.
  guide().finishGuide(GuideConst.GUIDE_INDEX_18);
  sendGm('set city 301');
  await until(() => ConquerTargetManager.getInstance().hasAward);
  await passAnnouncements();
  const claim = async (id: number) => {
    bus().emit(EventName.SEND_CONQUER_TARGET_AWARD, id);
    await until(() => shownIn(stage, PubGetDebrisPanel).length > 0);
    await settle(2000);
    tap({ x: 60, y: 690 });
  };
  await claim(2);
  // The level alone is not enough: it is already 2 while the second success panel is still up, and
  // only closing that panel moves the guide to its last sub-step.
  await pupil.follow(() => general(HERO).stepLvl === 2 && !isCelebrating());
  expect([general(HERO).level > 1, pupil.hole]).toEqual([true, undefined]);
  firstShown(MasterPanel).onClickCloseHandler();
  expect(guide().specialGuideId).toBe(GuideConst.GUIDE_PRE_FIGHT);

  await claim(4);
  await pupil.follow(() => guide().specialGuideId === 0);
  // Fetter levels count from 0, so a fetter not yet active has to lie below that.
  const isBound = (id: number) => general(id).fetterList.some(({ level }) => level >= 0);
  await until(() => isBound(HERO));
  expect([general(SCHOLAR).stepLvl, isBound(SCHOLAR), pupil.hole]).toEqual([2, true, undefined]);
});

test('a second drawing moves no guide on, and items for one step only skip the second', async () => {
  const pupil = new Pupil();
  await enterHud();
  guide().setSpecialGuide(GuideConst.GUIDE_MACHAO_UP);
  guide().specialIndex = 4;
  const panel = openGeneralPanel({ masterId: SCHOLAR, masterFunType: MasterFunType.JINJIE });
  // Opening the panel has drawn the tab once and moved the index on. Put back to 4, it shows
  // whether the second drawing below would move it again.
  guide().specialIndex = 4;
  panel.updateView();
  // The postfix adds one after the comparison: the check sees 4, and the guide goes on with 5, as
  // it would after a single drawing.
  expect(guide().specialIndex++).toBe(4);
  expect(await tapHoles(pupil)).toBe(1);
  await until(isCelebrating);
  // Must come before the success panel closes. With an empty bag no second step-up can be paid, so
  // the guide jumps over its second tap and second success panel.
  fillBag([]);
  await closeSuccess();
  expect(pupil.stop?.name).toBe('hole 10008.9');
});

// The index moves three places in each row. For the crusade the tab's hole leads from index_7 to
// index_8, showing the step-up button makes it index_9, and closing the success panel makes it
// index_10. The step dungeon goes from index_6 to index_9 in the same way by a break-through.
test.each([
  ['crusade', Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_7, DUP_CRUSADE_OPEN.index_10],
  ['step dungeon', Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_6, DUP_STEP_OPEN.index_9],
])("the success panel hands the %s's guide back", async (_, funId, first, last) => {
  const pupil = new Pupil();
  await enterHud();
  start(funId, first);
  expect(await tapHoles(pupil)).toBe(2);
  await closeSuccess();
  expect([guide().nomalGuideId, guide().guideIndex]).toEqual([guideOf(funId), last]);
});

test('the guides of break-through, training and awakening run to their end', async () => {
  const pupil = new Pupil();
  await enterHud();
  const expectFinished = (funId: number) =>
    expect([guide().checkGuideEndByFunId(funId), pupil.hole]).toEqual([true, undefined]);
  const panel = start(Fun.FUNOPEN_MASTER_TUPO);
  expect(await tapHoles(pupil)).toBe(2);
  await closeSuccess();
  panel.onClickCloseHandler();
  expectFinished(Fun.FUNOPEN_MASTER_TUPO);

  // Recording starts before the guide does, or the first request could be missed.
  const trainings = recordData(EventName.REQ_XIULIAN_POINT);
  start(Fun.FUNOPEN_XIULIAN);
  await pupil.follow(() => trainings.length === 1);
  await screenshot('growth-guide-cell');
  await pupil.follow(() => guide().nomalGuideId === 0);
  // Two different types prove that the guide led to another attribute between the trainings
  // instead of repeating the first.
  expect(new Set(trainings.map(({ xiuLianType }) => xiuLianType)).size).toBe(2);
  expectFinished(Fun.FUNOPEN_XIULIAN);

  // Without a next awakening the fallback is an empty list, and taking the first entry apart
  // throws, so the test stops here.
  const [{ tid, count }] = AWAKEN_PRICE.nextRow(general(SWORN))?.propsMaterialList ?? [];
  sendGm(`add item ${tid} ${count}`);
  await until(() => PriceUtil.amountOf(tid) >= count);
  // Fills the first material slot directly, so that the price is met without going through the
  // picker.
  MasterManager.getInstance().getAwakenMaterialDic(SWORN).set(0, [1064]);
  start(Fun.FUNOPEN_AWAKEN);
  expect(await tapHoles(pupil)).toBe(2);
  await closeSuccess();
  expect(general(SWORN).awakenLv).toBe(2);
  expectFinished(Fun.FUNOPEN_AWAKEN);
});

test('a hidden button or a refusal ends the guide and leaves no mask', async () => {
  const pupil = new Pupil();
  await enterHud();
  // One hole means that the tab was tapped but its button was missing; two mean that the button
  // was tapped and refused. The changes made by prepare are not undone, so the order counts: the
  // first awakening case needs the general as the sample has him, before the second raises him to
  // 6.
  const cases: [funId: number, index: number, holes: number, prepare: () => unknown][] = [
    [Fun.FUNOPEN_AWAKEN, 0, 2, () => {}],
    [Fun.FUNOPEN_AWAKEN, 0, 1, () => Object.assign(general(SWORN), { awakenLv: 6 })],
    [Fun.FUNOPEN_MASTER_TUPO, 0, 1, () => Object.assign(general(HERO), { tuPoLv: 12 })],
    [Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_7, 1, () => Object.assign(general(HERO), { awakenLv: 0 })],
    [Fun.FUNOPEN_XIULIAN, 0, 2, () => Object.assign(RoleManager.getInstance().roleInfo, { ashram: 0 })],
  ];
  for (const [funId, index, holes, prepare] of cases) {
    prepare();
    start(funId, index);
    // The function's id is compared with itself only to name the failing case. The last finished
    // id has to be 0 too, because training uses it as a mark between its two rounds.
    expect([funId, await tapHoles(pupil), guide().nomalGuideId, guide().finishNomalGuideId]).toEqual([
      funId,
      holes,
      0,
      0,
    ]);
    // The next case must open a new panel that reads its own guide state.
    PopPanelManager.getInstance().closeAll();
  }
});

test("the training tab hands the retreat's guide on to its story", async () => {
  const pupil = new Pupil();
  await enterHud();
  const stories = recordEvents([EventName.GUIDE_ASHRAM_ROLE_STORY]);
  // Any value but 0 makes the training tab close the mask and ask for the story as soon as it is
  // entered, so the tab's hole is the only one.
  guide().ashramRoleGuide = 1;
  openGeneralPanel();
  expect([await tapHoles(pupil), stories.length]).toEqual([1, 1]);
});
