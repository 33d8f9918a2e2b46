/*
 * Tests how the base controllers put an activity's icon up, keep one tap on it and take it away.
 * Two small subclasses serve as activities: `Gated` depends on its own data and an opened
 * function, `Listed` on a list of running activities sent by the server. Messages enter through
 * `SocketProxy` as if received, and `look` reads back the icons and whether a tap arrives. Game
 * time is tied to the engine's clock, so a countdown moves when a test advances that clock.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { ActivityIconController } from '#city/hud/icons/ActivityIconController';
import { RedDotController } from '#city/hud/RedDotController';
import { Debug } from '#core/app/Debug';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { FunctionOpenController } from '#guide/functionOpen/FunctionOpenController';
import { M_ADD_FUNCTION_OPEN, M_FUNCTION_OPEN_LIST, M_OPENING_YUNYING_ACTIVITY } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { recordData } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ActivityBaseController } from './ActivityBaseController';
import { OperationActivityBaseController } from './operation/OperationActivityBaseController';
import { YunyingActBaseController } from './YunyingActBaseController';

const GATE = FunctionOpenConst.FUNOPEN_WEEK_GIFT;
/**
 * The game time in seconds at which each test begins. Ends are compared as seconds after it.
 */
const START = 1_000_000;

const icons = () => ActivityIconManager.getInstance();
const gates = () => FunctionOpenManager.getInstance();
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
/**
 * An empty list of functions is enough to have the icons built. Until it arrives, a running
 * activity shows none.
 */
const buildIcons = () => receive(M_FUNCTION_OPEN_LIST.of({}));
const openGate = () => receive(M_ADD_FUNCTION_OPEN.of({ functionId: GATE }));

/**
 * Tests also write to this row, to change `isNeedShow` or take its picture away. A missing row
 * stops the test here with a clear message.
 */
function gate() {
  const row = gates().getFunctionOpenVo(GATE);
  if (!row) throw new Error('The function has no row');
  return row;
}

/**
 * Its end is fixed at 600 seconds after the start, hence the 600 in the expectations. The counters
 * record how often the base class calls the hooks for a tap and for an added icon.
 */
class Gated extends ActivityBaseController {
  taps = 0;
  additions = 0;
  private runs = false;

  override get isOpen() {
    return this.runs;
  }
  override get lastSeconds() {
    return START + 600;
  }
  override get sortIconId() {
    return gate().upSortId;
  }
  override get funcOpenId() {
    return GATE;
  }
  /**
   * Plays the arrival of data. Both values are set before the check, which has to decide on the
   * new state.
   */
  take(runs: boolean) {
    this.runs = runs;
    this.gHasData = true;
    this.checkIconShow();
  }
  protected override addIconCB() {
    this.additions++;
  }
  /**
   * Asks for the dot without any condition, so the flag of 0 expected for an activity that doesn't
   * run has to come from the base class.
   */
  protected override checkFlag() {
    this.setDot(true);
  }
  protected override openPanel() {
    this.taps++;
  }
}

/**
 * One icon stands for the two activities 4 and 7; any other id in a list must leave it alone.
 */
class Listed extends YunyingActBaseController {
  taps = 0;

  override get sortIconId() {
    return gate().upSortId;
  }
  override get sortIconRes() {
    return gate().upResId;
  }
  override get activityIdList() {
    return [4, 7];
  }
  protected override openPanel() {
    this.taps++;
  }
}

/** The icons that are up, and how often a tap on the activity's own is heard. */
function look(controller: Gated | Listed) {
  // Taps the activity's own icon and the neighbouring id. A count of 1 therefore proves two
  // things: the own tap is heard once, not doubled by a second listener, and the other is ignored.
  const before = controller.taps;
  for (const sortId of [controller.sortIconId, controller.sortIconId + 1]) {
    GameDispatcher.getInstance().emit(EventName.ACTIVITY_ICON_TAP, sortId);
  }
  return {
    ends: icons()
      .getRightUpIconList()
      .map((icon) => icon.lastSeconds - START),
    heard: controller.taps - before,
  };
}

/**
 * With the icon its tap has to go too, so an event for the same id must find no listener.
 */
const GONE = { ends: [], heard: 0 };

beforeEach(async () => {
  await loadSampleContent();
  ActivityIconManager.iconClass = ActivityIcon;
  for (const type of [FunctionOpenController, ActivityIconController, RedDotController]) type.getInstance().init();
  clock.advance(0);
  // The clock may already have run, so time is measured from here and each test starts at START.
  // Milliseconds are cut to whole seconds: after 11,000 the game time is START + 11.
  const began = clock.now;
  vi.spyOn(GameManager.getInstance(), 'clientTime', 'get').mockImplementation(
    () => START + Math.floor((clock.now - began) / 1000),
  );
});

describe('behind a function', () => {
  let activity: Gated;
  const { IS_DEBUG } = Debug;

  beforeEach(() => {
    activity = new Gated();
    activity.init();
  });
  // One test switches the debug flag, which is shared, so the value found at the start is put back
  // after each.
  afterEach(() => void Object.assign(Debug, { IS_DEBUG }));

  // The six possible orders of data, icon list and function. With both values of `isNeedShow` and
  // `runs` they make 24 cases.
  const ORDERS = ['dif', 'dfi', 'idf', 'ifd', 'fdi', 'fid'];
  const CASES = ORDERS.flatMap((order) =>
    [false, true].flatMap((isNeedShow) => [false, true].map((runs) => ({ order, isNeedShow, runs }))),
  );

  test.each(CASES)('data, icon list, function as $order; put up unasked $isNeedShow, runs $runs', (given) => {
    gate().isNeedShow = given.isNeedShow;
    const steps: Record<string, () => void> = { d: () => activity.take(given.runs), i: buildIcons, f: openGate };
    for (const step of given.order) {
      steps[step]();
      const { ends, heard } = look(activity);
      // Midway an icon may or may not be up, depending on the order. If it is, there must be just
      // one, its tap must work and the function must be open.
      if (ends.length > 0) expect([ends.length, heard, gate().isOpened]).toEqual([1, 1, true]);
    }
    // After all three steps the order must no longer matter: the result depends on `runs` alone.
    if (given.runs) expect(look(activity)).toEqual({ ends: [600], heard: 1 });
    else expect(icons().getRightUpIconList()).toEqual([]);
    expect(ThingTipManager.getInstance().getFlagValue(activity.sortIconId)).toBe(Number(given.runs));
  });

  test('closing and opening again gives a new icon with its tap; a second check adds nothing', () => {
    openGate();
    buildIcons();
    activity.take(true);
    activity.take(true);
    const [first] = icons().getRightUpIconList();
    activity.take(false);
    expect(look(activity)).toEqual(GONE);
    activity.take(true);
    // Of the four calls two add an icon: the first, and the one after the closing. The repeated
    // `take(true)` finds its icon in place.
    expect([look(activity), activity.additions]).toEqual([{ ends: [600], heard: 1 }, 2]);
    expect(icons().getRightUpIconList()[0]).not.toBe(first);
  });

  test.each([true, false])('a presentation that has waited brings the icon only if it still runs: %s', (runs) => {
    let isHeld = true;
    // As long as this returns true the presentation of the function waits, and no icon may appear
    // although data, list and function have all arrived.
    gates().screenHolders.push(() => isHeld);
    buildIcons();
    activity.take(true);
    openGate();
    expect(icons().getRightUpIconList()).toEqual([]);
    // The state may change during the wait, so the icon must follow the state at the end of it. If
    // the activity still runs, the icon is added once despite two calls of `take`.
    activity.take(runs);
    isHeld = false;
    clock.advance(2000);
    expect(gates().isPresenting).toBe(false);
    expect([look(activity), activity.additions]).toEqual(runs ? [{ ends: [600], heard: 1 }, 1] : [GONE, 0]);
  });

  test('a function without a picture stops a debug build, and gets no icon in a release', () => {
    openGate();
    buildIcons();
    // Function, icon list and data are otherwise complete, so the missing picture alone accounts
    // for both results.
    gate().upResId = 0;
    Object.assign(Debug, { IS_DEBUG: true });
    expect(() => activity.take(true)).toThrow('FunctionOpenConst');
    Object.assign(Debug, { IS_DEBUG: false });
    activity.take(true);
    expect(icons().getRightUpIconList()).toEqual([]);
  });
});

describe('listed by the server', () => {
  let activity: Listed;

  // Sends a whole list of id, seconds left and required level, the last being 0 if left out. An
  // activity that a new list omits is over, so `list()` ends them all.
  const list = (...listed: [activityId: number, secondsLeft: number, openLevel?: number][]) =>
    receive(
      M_OPENING_YUNYING_ACTIVITY.of({
        yunyingActivityList: listed.map(([activityId, left, openLevel = 0]) => ({
          activityId,
          endTime: START + left,
          openLevel,
        })),
      }),
    );

  beforeEach(() => {
    OperationActivityBaseController.getInstance().init();
    activity = new Listed();
    activity.init();
  });

  test('the icon counts down to one end after the other, goes, and comes back with a new list', () => {
    // The ends are 20 for id 7, 10 for id 4 and 5 for id 1, which isn't this icon's. The icon thus
    // shows 10 first, after 11 seconds 20, and after 21 seconds it is gone.
    list([7, 20], [4, 10], [1, 5]);
    expect(icons().getRightUpIconList()).toEqual([]);
    buildIcons();
    stage.addChild(icons().getRightUpIconList()[0]);
    expect(look(activity)).toEqual({ ends: [10], heard: 1 });
    clock.advance(11_000);
    expect(look(activity)).toEqual({ ends: [20], heard: 1 });
    clock.advance(10_000);
    expect(look(activity)).toEqual(GONE);
    list([4, 90]);
    expect(look(activity)).toEqual({ ends: [90], heard: 1 });
    list();
    expect(look(activity)).toEqual(GONE);
  });

  test('dropped ids are announced first, and all again when the level changes', () => {
    const announced = recordData(EventName.UPDATE_OPERATION_ACTIVITY);
    // Writes an opening as the id and a closing as its negative, so [-4, 7] reads as 4 closed,
    // then 7 open. `splice(0)` empties the record, and each call returns only what is new.
    const said = () => announced.splice(0).map(({ activityId, isOpen }) => (isOpen ? activityId : -activityId));
    buildIcons();
    list([4, 60], [7, 60, 30]);
    expect(said()).toEqual([4, 7]);
    // Drops 4 and lists 7 twice, with the ends 60 and 80. Both entries are announced, but there is
    // no icon, since 7 needs level 30 and the player is still below it.
    list([7, 60, 30], [7, 80, 30]);
    expect([said(), look(activity)]).toEqual([[-4, 7, 7], GONE]);
    // Reaching the level repeats the announcements without a new list, the dropped 4 included. The
    // icon then counts to 80, the end of the later entry for 7.
    RoleManager.getInstance().roleInfo.playerLvl = 30;
    expect([said(), look(activity)]).toEqual([[-4, 7, 7], { ends: [80], heard: 1 }]);
  });
});
