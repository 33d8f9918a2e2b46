/*
 * Tests the bag from the server's lists to the use of an item: how lists are stored and announced,
 * what the tabs show, and which event, message or request a use leads to. Each test starts with
 * the sample content, a level 10 player and server time 1000, and then fills the bag itself.
 * Choosing an item's use is checked on `BagManager` alone, by recording events. The tests of
 * refused and sent uses first call `init` on `PropsController`, which answers `USE_PROP_BY_ID`,
 * and watch the socket and the messages.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { log } from '#core/lib/log';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { clock } from '#engine';
import { BagType, M_BAG_INIT } from '#protocol';
import { changeBag, fillBag, stacksOf, type TestStack } from '#testing/bag';
import { loadSampleContent } from '#testing/game';
import { recordEvents } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { type BagChange, BagManager } from './BagManager';
import { BagTabType } from './BagTabType';
import { PropsController } from './PropsController';
import { ShowRewardPropPanel } from './shared/ShowRewardPropPanel';

const [WINE, GOLD_BAG, FEATS_CARD, GIFT, LEVEL_60_GIFT, CHOICE] = [110001, 111001, 112001, 200001, 200003, 200101];
/** Forty pieces make one of each. */
const [SWORD_DEBRIS, GENERAL_DEBRIS] = [254001, 140001];
/**
 * Has no template in the sample content, so `readItems` warns and leaves it out.
 */
const UNKNOWN = 999;

const bag = () => BagManager.getInstance();
const text = LanguageUtil.getLanguage;

/**
 * Raises the event that `checkUseProps` ends in, but with a free count and a callback, so a test
 * can ask for more than the bag holds.
 */
function use(id: number, count: number, onSent?: (count: number) => void): void {
  GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_ID, { id, count, userId: 0, isJumpView: false, onSent });
}

// Level 10 is too low for `LEVEL_60_GIFT`, and at time 1000 a stack with `expiredTime` 5 has
// expired.
beforeEach(async () => {
  await loadSampleContent();
  RoleManager.getInstance().roleInfo.playerLvl = 10;
  GameManager.getInstance().setServerTime(1000);
});

test('a change list is sorted into new, grown, moved and changed, past an unknown template', () => {
  vi.spyOn(log, 'warn').mockImplementation(() => {});
  const wine = (id: number, more?: Partial<TestStack>) => ({ id, tid: WINE, count: 5, ...more });
  // A change list that comes before the first full list is dropped.
  changeBag([wine(20)]);
  fillBag([{ id: 9, tid: UNKNOWN }, wine(1), wine(2), wine(3), wine(4)]);
  const changes: BagChange[] = [];
  bag().addEventListener(BagManager.BAG_UPDATE, ({ data }) => changes.push(data));
  // Stack 1 grows and moves, but `store` tests the count first, so it lands in `plusList` alone.
  // Stack 2 only moves and is listed twice, as it was and as it is. Stack 3 shrinks in its place,
  // which is a plain update. The unknown id 77 in the delete list is passed over.
  const stacks = [wine(1, { count: 6, pos: 11 }), wine(2, { pos: 12 }), wine(3, { count: 1 }), wine(5)];
  changeBag([{ id: 8, tid: UNKNOWN }, ...stacks], [77, 4]);
  expect(changes).toMatchObject([
    {
      plusList: [{ id: 1 }],
      addList: [{ id: 2, pos: 12 }, { id: 5 }],
      updateList: [{ id: 3 }],
      delList: [{ id: 2, pos: 2 }, { id: 4 }],
    },
  ]);
  // 6 + 5 + 1 + 5, from stacks 1, 2, 3 and 5.
  expect(bag().getPropsCountByTid(WINE)).toBe(17);
});

test('a sliced fill pauses when its time is up, and announces the list once', () => {
  const inits = recordEvents([BagManager.BAG_INIT], bag());
  clock.advance(0);
  const slowClock = vi.spyOn(clock, 'now', 'get');
  // The first reading sets the end of the slice at 10. At 1 there is time for one record, taken
  // from the end of the list, so id 3 is stored; at 11 the slice is over.
  for (const ms of [0, 1, 11]) slowClock.mockReturnValueOnce(ms);
  bag().delayInit(BagType.BAG, M_BAG_INIT.of({ list: stacksOf(WINE, 3) }).list);
  expect([[...bag().items.keys()], inits.length]).toEqual([[3], 0]);
  // Longer than the pause of 34 ms, so the second slice runs, stores the other two and only then
  // raises `BAG_INIT`.
  clock.advance(100);
  expect([bag().items.size, inits.length]).toEqual([3, 1]);
});

test('a place belongs to its lowest id, and one outside the bag is an error', () => {
  fillBag(
    [
      { id: 2, tid: WINE, pos: 1 },
      { id: 1, tid: SWORD_DEBRIS },
    ],
    5,
  );
  // The debris with id 1 holds place 1. The place is settled before the tab is looked at, so the
  // wine with id 2 does not step in on its own tab.
  expect(bag().getPropsByPos(1, BagType.BAG, BagTabType.PROPS)).toBeUndefined();
  expect(bag().getPropsByPos(1, BagType.BAG, BagTabType.DEBRIS)?.id).toBe(1);
  expect(() => bag().getPropsByPos(6)).toThrow(text(100036));
});

test('the tabs get their dots from usable gifts and from debris that composes; no parameter is no limit', () => {
  const flags = () => [BagTabType.PROPS, BagTabType.DEBRIS].map((tab) => bag().getFlagValue(tab));
  const params = SysParamManager.getInstance();
  fillBag([
    { id: 1, tid: LEVEL_60_GIFT },
    { id: 2, tid: GIFT, expiredTime: 5 },
    { id: 3, tid: GENERAL_DEBRIS, count: 39 },
  ]);
  // One gift needs a higher level, the other has expired, and the debris is one piece short of 40.
  expect(flags()).toEqual([0, 0]);
  params.sysParamDic.delete(SysParamConst.MAX_MASTER_NUM);
  changeBag([
    { id: 4, tid: GIFT },
    { id: 3, tid: GENERAL_DEBRIS, count: 40 },
  ]);
  expect(flags()).toEqual([1, 1]);
  // A limit of 0 makes the roster full, so the 40 pieces no longer compose. The bag itself has not
  // changed, hence the recount by hand.
  params.parseConfigData({ [SysParamConst.MAX_MASTER_NUM]: { num: 0 } });
  bag().updateBubbleFlag();
  expect(flags()).toEqual([1, 0]);

  PropsController.getInstance().init();
  changeBag([], [4]);
  expect(flags()).toEqual([0, 0]);
  // With gift 4 gone, the level 60 gift is what can light the tab again. The test does not call
  // `updateBubbleFlag` here: the new level has to bring about the recount.
  RoleManager.getInstance().roleInfo.playerLvl = 60;
  expect(flags()).toEqual([1, 0]);
});

// The counts sit on the edges of the rules. 39 pieces are too few to compose and 40 open the
// dialog, while the general's debris is requested without one. Two gold bags ask how many to use;
// a single one is used at once.
test.each([
  [WINE, 5, ['USE_PROP_BY_ID']],
  [SWORD_DEBRIS, 39, []],
  [SWORD_DEBRIS, 40, ['OPEN_BAG_DEBRIS_USE_PANEL']],
  [GENERAL_DEBRIS, 80, ['USE_PROP_BY_ID']],
  [CHOICE, 1, ['OPEN_PROPS_GIFT_PANEL']],
  [FEATS_CARD, 5, ['OPEN_PROPS_CARD_PANEL']],
  [GOLD_BAG, 2, ['OPEN_BAG_USE_PANEL']],
  [GOLD_BAG, 1, ['USE_PROP_BY_ID']],
])('using item %i held %i times raises %j', (tid, count, events) => {
  fillBag([{ id: 1, tid, count }]);
  // The flattened list is ordered by recorder, not by time. That is enough, as each case expects
  // one event at most.
  const raised = [
    recordEvents([EventName.USE_PROP_BY_ID]),
    recordEvents([EventName.OPEN_BAG_DEBRIS_USE_PANEL, EventName.OPEN_BAG_USE_PANEL]),
    recordEvents([EventName.OPEN_PROPS_GIFT_PANEL, EventName.OPEN_PROPS_CARD_PANEL]),
  ];
  bag().checkUseProps(bag().getPropsListByTid(tid)[0]);
  expect(raised.flat()).toEqual(events);
});

test('a refused use says why and sends nothing', () => {
  PropsController.getInstance().init();
  const send = vi.spyOn(SocketProxy.getInstance(), 'send');
  const show = vi.spyOn(Message, 'show').mockImplementation(() => {});
  const stacks = [
    { id: 1, tid: GIFT, expiredTime: 5 },
    { id: 2, tid: LEVEL_60_GIFT },
    { id: 3, tid: GENERAL_DEBRIS, count: 40 },
  ];
  // Three stacks fill the three places, so even the 40 pieces are refused. One more place below
  // lets the same use get as far as the roster limit of 0.
  fillBag(stacks, 3);
  for (const [id, count] of [
    [1, 1],
    [2, 1],
    [3, 39],
    [3, 40],
  ])
    use(id, count);
  fillBag(stacks, 4);
  SysParamManager.getInstance().parseConfigData({ [SysParamConst.MAX_MASTER_NUM]: { num: 0 } });
  use(3, 40);
  const refusals = [text(101256), text(101257), `${text(101259)}40個`, text(101260), `${text(101261)}0個`];
  expect(show.mock.calls.flat()).toEqual(refusals);
  expect(send).not.toHaveBeenCalled();
});

test('a count is capped to what the request carries, and only a use that went out shows its gain', () => {
  PropsController.getInstance().init();
  fillBag([
    { id: 1, tid: GOLD_BAG, count: 70_000 },
    { id: 2, tid: SWORD_DEBRIS, count: 70_000 },
  ]);
  const show = vi.spyOn(ShowRewardPropPanel, 'showByPropsList').mockImplementation(() => {});
  const onSent = vi.fn();
  // `send` is not mocked yet and the request does not go out, so neither the gain nor the callback
  // may follow.
  use(1, 1, onSent);
  expect([show.mock.calls, onSent.mock.calls]).toEqual([[], []]);

  const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  use(1, 70_000, onSent);
  use(2, 70_000);
  // 32767 is the largest signed 16-bit number. Debris goes in whole sets of 40, and 819 sets make
  // 32760.
  expect(send.mock.calls).toMatchObject([[{ count: { value: 32767 } }], [{ count: { value: 32760 } }]]);
  // Each gold bag gives 100 of item 100001. Composing debris adds no call here.
  expect(show.mock.calls).toMatchObject([[[{ tid: 100001, count: 3_276_700 }]]]);
  expect(onSent.mock.calls).toEqual([[32767]]);

  // The stacks have shrunk while the dialog was open.
  changeBag([
    { id: 1, tid: GOLD_BAG, count: 3 },
    { id: 2, tid: SWORD_DEBRIS, count: 79 },
  ]);
  use(1, 10, onSent);
  use(2, 80);
  // The count is capped again by what is left: 3 bags instead of 10, and one set of 40 out of 79
  // pieces.
  expect(send.mock.calls.slice(2)).toMatchObject([[{ count: { value: 3 } }], [{ count: { value: 40 } }]]);
  expect([show.mock.lastCall, onSent.mock.lastCall]).toMatchObject([[[{ tid: 100001, count: 300 }]], [3]]);
});
