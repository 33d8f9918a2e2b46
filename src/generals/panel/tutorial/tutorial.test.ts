/*
 * Checks the tutorials around the general panel by tapping where their holes appear, and by
 * reading the state of GuideManager afterwards. `start` enters the world and keeps the latest hole
 * from the guide events, which `tapHole` compares and taps. The tests then set the guide's ids and
 * counters directly, to begin in the middle of a tutorial. They cover the way into the panel, the
 * steps inside it, the handover on closing, and the wait while something else holds the screen.
 */
import { expect, test } from 'vitest';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst, GuideType, INDEX_ZHAOYUN_UP } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { M_GUIDE_STEP_LIST } from '#protocol';
import { fillBag } from '#testing/bag';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordEvents } from '#testing/watch';
import { MasterListSubView } from '../MasterListSubView';
import { MasterPanel } from '../MasterPanel';

const bus = GameDispatcher.getInstance;

/** Enters the world, and gives a way to check the latest hole and to tap it. */
async function start() {
  await enterHud();
  let hole = { x: 0, y: 0, width: 0, height: 0 };
  bus().addEventListener(EventName.SHOW_GUIDE, ({ data }) => {
    // An event without a rectangle leaves the last hole in place, so `hole` may still describe one
    // that is gone.
    hole = data?.rect ?? hole;
  });
  // Compares only as many values as are given, in the order x, y, width, height, and lets each be
  // off by 1. Called with 983.5 first, it accepts an x from 982.5 to 984.5; called with nothing,
  // it taps without a check.
  const tapHole = async (...expected: number[]) => {
    await settle();
    const actual = [hole.x, hole.y, hole.width, hole.height];
    for (const [index, value] of expected.entries()) expect(Math.abs(actual[index] - value)).toBeLessThanOrEqual(1);
    tap(hole);
  };
  return { guide: GuideManager.getInstance(), tapHole };
}

/** All other main steps are done, so that no other screen's tutorial follows. */
function makeDue(step: number): void {
  // The list runs from 0 to 20 without `step`: for step 8 it reports 0 to 7 and 9 to 20 as done.
  const stepList = [...Array(21).keys()].filter((done) => done !== step);
  GuideManager.getInstance().parseGuideStepListMsg(M_GUIDE_STEP_LIST.of({ stepList }));
}

const guideOf = (funId: number) => GuideManager.getInstance().getGuideNoamlVoByFunId(funId)?.id ?? 0;

test('main step 8 leads from the general icon to one used item', async () => {
  const { guide, tapHole } = await start();
  makeDue(GuideConst.GUIDE_INDEX_8);
  const used = recordEvents([EventName.USE_PROP_BY_ID]);
  bus().emit(EventName.CLOSE_STORY, 4);
  await tapHole();
  await tapHole(983.5, 127.5, 47, 47);
  // This is the use button. Its callback in `guideLevelUp` finishes step 8 and then sends a single
  // item use, which is what the next line counts.
  await tapHole(950, 261.5, 130, 61);
  expect([used.length, guide.needToGuide(8), guide.guideType]).toEqual([1, false, GuideType.NoGuide]);
});

test.each([8, 11])('closing the panel finishes step %i at any point', async (step) => {
  const { guide } = await start();
  makeDue(step);
  guide.guideIndex = 2;
  const panel = openGeneralPanel();
  // The step must still be due with the panel open; otherwise the check below would not show that
  // closing finished it.
  expect(guide.needToGuide(step)).toBe(true);
  panel.onClickCloseHandler();
  expect([guide.needToGuide(step), guide.guideType]).toEqual([false, GuideType.NoGuide]);
});

test('a new general who can neither level nor step up hands over to the guide before the fight', async () => {
  const { guide } = await start();
  fillBag([]);
  guide.setSpecialGuide(GuideConst.GUIDE_ZHAOYUN_UP);
  guide.specialIndex = INDEX_ZHAOYUN_UP.index_1;
  expect(openGeneralPanel().masterId).toBe(GuideConst.MASTER_TID_2);
  // With an empty bag there is no item to point at, so opening the panel must hand over by itself.
  // Nothing is awaited in between: the change has to be made within the call.
  expect([guide.specialGuideId, guide.guideType]).toEqual([GuideConst.GUIDE_PRE_FIGHT, GuideType.NoGuide]);
});

test('after the hero dungeon the holes lead to a weapon, and the guide ends', async () => {
  const { guide, tapHole } = await start();
  const weapon = () => RoleEquipManager.getInstance().getEquipByPos(1010, 1);
  bus().emit(EventName.BUILD_UNLOAD_EQUIP, { roleId: 1010, equipId: weapon()?.id ?? 0 });
  // The slot has to be empty before the panel opens, because with a weapon still worn the guide
  // takes another way through the panel.
  await until(() => !weapon());
  guide.finishNomalGuideId = guideOf(FunctionOpenConst.FUNOPEN_DUP_HERO);
  openGeneralPanel();
  await tapHole(548, 445, 84, 84);
  await tapHole(567, 195.5, 130, 61);
  await until(weapon);
  // `guideAfterWearing` sets `finishNomalGuideId` to 0 once the item is picked; if it stayed set,
  // the follow-up would start again at the next opening.
  expect([guide.finishNomalGuideId, guide.guideType]).toEqual([0, GuideType.NoGuide]);
});

test("the adviser's guide shows the list for its one hole, then points at the adviser's skill", async () => {
  const { guide, tapHole } = await start();
  guide.nomalGuideId = guideOf(FunctionOpenConst.FUNOPEN_ADVISER);
  guide.guideIndex = 1;
  const panel = openGeneralPanel();
  await settle();
  await screenshot('general-guide-list');
  await tapHole(162, 215, 260, 118);
  expect([panel.masterId, shownIn(stage, MasterListSubView)]).toEqual([general(1010).id, []]);
  await tapHole(960, 287, 100, 100);
});

test('the list goes with a mask that gives way', async () => {
  const { guide } = await start();
  guide.nomalGuideId = guideOf(FunctionOpenConst.FUNOPEN_ADVISER);
  guide.guideIndex = 1;
  openGeneralPanel();
  // The point lies far above and to the right of the hole that the test before this one finds at
  // 162, 215. The mask must swallow the tap, so the list is still there.
  tap({ x: 640, y: 30 });
  expect(shownIn(stage, MasterListSubView)).toHaveLength(1);
  // Nobody taps during this time, so the mask must lift, and the list must go, without the
  // player's help.
  await settle(11_000);
  expect([guide.guideType, shownIn(stage, MasterListSubView)]).toEqual([GuideType.NoGuide, []]);
});

/** Each takes the screen, and gives the way to free it. */
const HOLDERS: Record<string, () => () => void> = {
  'a battle'() {
    MainUIManager.getInstance().closeAllUI();
    return () => {
      // The end of a battle takes both: the interface is shown again, and the event tells that the
      // result is over.
      MainUIManager.getInstance().setUIShow();
      bus().emit(EventName.FIGHT_RESULT_OVER);
    };
  },
  'a level-up'() {
    bus().emit(EventName.OPEN_LEVEL_UP_PANEL, { list: [], addLv: 1 });
    return () => firstShown(RoleLevelUpPanel).close();
  },
  'a normal guide'() {
    GuideManager.getInstance().nomalGuideId = guideOf(FunctionOpenConst.FUNOPEN_ADVISER);
    return () => bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
  },
  'a show that goes without a word'() {
    let isUp = true;
    // No event announces the end of this holder; the guide can learn of it only by asking the
    // function again.
    FunctionOpenManager.getInstance().screenHolders.push(() => isUp);
    return () => {
      isUp = false;
    };
  },
};

test.each(Object.keys(HOLDERS))('the step-up guide waits for %s, then points at the general icon', async (name) => {
  const { guide, tapHole } = await start();
  const free = HOLDERS[name]();
  CityMapManager.getInstance().currCityId = GuideConst.CITY_ID_HUAXIOGN_1;
  bus().emit(EventName.UPDATE_CITY_MAP, GuideConst.CITY_ID_HUAXIOGN_1 - 1);
  bus().emit(EventName.CLOSE_STORY);
  await settle();
  // While the screen is held, the guide is already chosen but stays at sub-step 0, which
  // `closeGuide` takes to mean that it still waits outside the panel.
  expect([guide.specialGuideId, guide.specialIndex]).toEqual([GuideConst.GUIDE_HUAXIONG_STEP_1, 0]);
  free();
  await settle();
  expect([guide.specialIndex, guide.guideType]).toEqual([1, GuideType.LockGuide]);
  await tapHole();
  expect(firstShown(MasterPanel).isPop).toBe(true);
});

test('the step-up guide of the campaign leads to the button, and ends with the panel', async () => {
  const { guide, tapHole } = await start();
  guide.setSpecialGuide(GuideConst.GUIDE_HUAXIONG_STEP_1);
  // Starts past sub-step 0, as after the tap on the general icon.
  guide.specialIndex = 1;
  const panel = openGeneralPanel();
  await tapHole();
  await tapHole();
  await until(() => general(GuideConst.MASTER_TID_5).stepLvl === 3);
  expect([guide.specialIndex, guide.guideType]).toEqual([3, GuideType.NoGuide]);
  panel.close();
  // The counter is at 3 and the successor in `closeGuide` is 0, so closing leaves no special
  // guide.
  expect(guide.specialGuideId).toBe(0);
});
