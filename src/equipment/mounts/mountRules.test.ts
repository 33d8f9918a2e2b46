/*
 * Checks the rules for feeding, pills and fly-ups on the managers themselves, without opening a
 * window. State comes in as made-up server messages and small config tables, and what would go out
 * is read from a spy on the socket. Questions to the player are caught in the same way, so a test
 * can change the state between the question and the OK. The helpers strengthen and prepareFlyUp
 * build a whole situation, and the tables of cases vary it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { BagType, C_RIDE_STRENTH, C_RIDE_UP_QUALITY, M_BAG_INIT, M_EQUIP_UPDATE, M_RIDE_DAN_USE_NUM } from '#protocol';
import { fillBag } from '#testing/bag';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { Alert } from '#ui/base/Alert';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { HorseController } from './HorseController';
import { HorseFlyUpManager } from './HorseFlyUpManager';
import { HorseManager } from './HorseManager';
import { HorseStrengthManager } from './HorseStrengthManager';

const [GRASS, FODDER, FEATHER, ORANGE, RED] = [110011, 110012, 130021, 160002, 160003];
const [RIDER, RIDE_ID, PLAYER_LEVEL] = [7, 99, 10];
const flyUps = HorseFlyUpManager.getInstance;

/**
 * The stubbed send reports success, and ask opens nothing. question gives the options of the
 * latest alert, or undefined if there was none, so tests press OK by calling onOk themselves.
 */
function watchRequests() {
  const [send, ask] = [vi.spyOn(SocketProxy.getInstance(), 'send'), vi.spyOn(Alert, 'ask')];
  send.mockReturnValue(true);
  ask.mockReturnValue(Alert.getInstance());
  return { sent: () => send.mock.calls.map(([request]) => request), question: () => ask.mock.lastCall?.[0] };
}

/**
 * The given state overrides the defaults, but the selection stays with RIDER. A call with another
 * generalId thus adds a second worn mount without selecting it, and a repeated call with the same
 * ids updates the first.
 */
function wear(state: { generalId?: number; id?: number; strength?: number; upgrade?: number; rideExp?: number }): void {
  const mount = { generalId: RIDER, id: RIDE_ID, tid: RED, pos: 5, ...state };
  RoleEquipManager.getInstance().parseRoleEquipUpdateMsg(M_EQUIP_UPDATE.of({ updateList: [mount] }));
  HorseManager.getInstance().roleSelId = RIDER;
}

beforeEach(async () => {
  // Tests overwrite parts of the loaded tables, such as the worth of grass, so the content is
  // loaded again before each.
  await loadSampleContent();
  RoleManager.getInstance().roleInfo.playerLvl = PLAYER_LEVEL;
  HorseController.getInstance().init();
});

/** Every level takes 100; level 5 is the top, or with `top` another. */
function strengthen(level: number, worth: number, grass: number, fodder: number, top = 5) {
  // The list is indexed by level and has one entry more than there are level-ups: with top 5,
  // levels 0 to 4 need 100 each and level 5 has 0, as nothing follows it.
  const steps = Array.from({ length: top + 1 }, (_, index) => ({ exp: index < top ? 100 : 0 }));
  HorseStrengthManager.getInstance().parseConfigData({ 1: { id: 6, suit: 5, streng_attr: steps } });
  Object.assign(PropsManager.getInstance().getPropConfigData(GRASS) ?? {}, { effectList: [worth] });
  fillBag([
    { id: 1, tid: GRASS, count: grass },
    { id: 2, tid: FODDER, count: fodder },
  ]);
  wear({ strength: level });
  // The spies have to be in place before the event, which may send or ask at once.
  const [requests, notices] = [watchRequests(), watchNotices()];
  GameDispatcher.getInstance().emit(EventName.HORSE_STRENGTH);
  // The send was only pretended, so bag and mount are unchanged and the dot is judged on the same
  // stock as the feed.
  const hasDot = HorseStrengthManager.getInstance().checkCanStrength(HorseManager.getInstance().selecteEquip);
  return { ...requests, notices, hasDot };
}

// Grass goes before fodder, and no more than the next level needs. Four grass worth 30 make 120, a
// surplus of 20; at level 4 that is asked about first, because level 5 is the top. Two grass worth
// 20 make 40, too little for a level: they are fed all the same, but there is no dot. Grass worth
// nothing is passed over.
test.each([
  // Fodder is worth 500.
  { level: 0, worth: 50, held: [3, 1], spent: [2, 0], asks: false, dot: true },
  { level: 0, worth: 30, held: [10, 0], spent: [4, 0], asks: false, dot: true },
  { level: 4, worth: 30, held: [10, 0], spent: [4, 0], asks: true, dot: true },
  { level: 4, worth: 50, held: [3, 1], spent: [2, 0], asks: false, dot: true },
  { level: 0, worth: 20, held: [2, 0], spent: [2, 0], asks: false, dot: false },
  { level: 0, worth: 20, held: [2, 3], spent: [2, 1], asks: false, dot: true },
  { level: 0, worth: 0, held: [9, 3], spent: [0, 1], asks: false, dot: true },
])('level $level with $held held and grass worth $worth spends $spent', ({ level, worth, held, spent, asks, dot }) => {
  const { sent, question, hasDot } = strengthen(level, worth, held[0], held[1]);
  // Where a question is expected, nothing may have been sent before it is answered.
  expect([question() !== undefined, sent().length, hasDot]).toEqual([asks, asks ? 0 : 1, dot]);
  question()?.onOk?.();
  const materialTidList = [GRASS, FODDER].map((tid, index) => ({ tid, num: spent[index] })).filter(({ num }) => num);
  expect(sent()).toEqual([C_RIDE_STRENTH.of({ rideId: RIDE_ID, generalId: RIDER, materialTidList })]);
});

// Four grass were planned when the question came up. With 80 of 100 already there, one grass worth
// 30 covers the missing 20; at the top none is needed, and no request goes out.
test.each([
  ['is still 20 short', { strength: 4, rideExp: 80 }, [1]],
  ['has reached the top', { strength: 5 }, []],
])('the feed is counted anew when the loss is agreed to and the mount %s', (_, state, spent) => {
  const { sent, question } = strengthen(4, 30, 10, 0);
  wear(state);
  question()?.onOk?.();
  const fed = sent().flatMap((request) => (request instanceof C_RIDE_STRENTH ? request.materialTidList : []));
  expect(fed.map(({ num }) => num.value)).toEqual(spent);
});

// The cases are a mount at its top, one at the player's level of 10, an empty stock, and level 6
// above a top of 5, which is refused without a word.
test.each([
  [5, 9, 5, ['坐騎已達最高等級']],
  [PLAYER_LEVEL, 9, 20, ['坐騎等級不能超過主公等級']],
  [0, 0, 5, ['材料不足']],
  [6, 9, 5, []],
])('level %i with %i grass and the top at %i is refused: %j', (level, grass, top, told) => {
  const { sent, notices, hasDot } = strengthen(level, 50, grass, 0, top);
  expect([notices(), sent(), hasDot]).toEqual([told, [], false]);
});

test('an empty list of pills stores four zeros, and a later one overwrites only what it names', () => {
  const manager = HorseManager.getInstance();
  const counts = (...useList: { tid: number; num: number }[]) => {
    manager.parseMsgDanInfo(M_RIDE_DAN_USE_NUM.of({ generalId: 1, rideId: 2, useList }));
    return [110018, 110019, 110020, 110021].map((tid) => manager.getDanInfo(1, 2, tid)?.num.value);
  };
  // The array is filled from left to right on one store, so each entry builds on those before it:
  // the 3 from the second message is still there after the third.
  expect([counts(), counts({ tid: 110019, num: 3 }), counts({ tid: 110021, num: 1 })]).toEqual([
    [0, 0, 0, 0],
    [0, 3, 0, 0],
    [0, 3, 0, 1],
  ]);
});

/** The bag's mounts have the ids from 1. */
function prepareFlyUp(needs: number[][], mounts: { tid: number; upgrade?: number; strength?: number }[], upgrade = 5) {
  const row = { evolution: 1, evolution_id: 160013, evolution_cost1: [[FEATHER, 2]], evolution_cost2: needs };
  flyUps().parseConfigData({ [RED]: { evolution_list: [row] } });
  // Ids follow the order of the list, and the feathers come last, so they don't shift the numbers
  // of the mounts. A count given in an entry replaces the default 1.
  const list = [...mounts, { tid: FEATHER, count: 2 }].map((it, index) => ({ count: 1, id: index + 1, ...it }));
  BagManager.getInstance().parseBagInitMsg(M_BAG_INIT.of({ type: BagType.BAG, capacity: 99, list }));
  wear({ upgrade });
  return flyUps().getFlyUpBaseVo(RED, 1)?.consumeList ?? [];
}

// Ids 1 to 5 are the mounts in order, and 50 is worn by general 8. For the open requirement 3 and
// 5 lead, 1 follows because of its strength 8, and the worn 50 is last. Id 4, upgraded once, fits
// none of the rows, and RIDER's own mount, id 99, is never offered.
test('candidates fit exactly; the free and the least grown come first, and never the mount itself', () => {
  const mounts = [{ tid: RED, strength: 8 }, { tid: ORANGE }, { tid: RED }, { tid: RED, upgrade: 1 }, { tid: 160013 }];
  const needs = prepareFlyUp(
    [
      [0, 0, 0, 1],
      [RED, 0, 0, 1],
      [ORANGE, 0, 0, 2],
      [0, 0, 5, 1],
    ],
    mounts,
  );
  wear({ generalId: 8, id: 50 });
  const lists = () =>
    needs.map((need) =>
      flyUps()
        .getCandidates(need)
        .map(({ id }) => id),
    );
  expect(lists()).toEqual([[3, 5, 1, 50], [3, 1, 50], [2], []]);
  // canSelFlag wants the full number: the orange row needs two and finds one, so it is false.
  expect(needs.map((need) => [need.color, flyUps().canSelFlag(need)])).toEqual([
    [6, true],
    [6, true],
    [5, false],
    [6, false],
  ]);
  // addSelect files the id under the requirement held in cusConsumeVo, which must be set first.
  // Once chosen, 3 leaves the list of the other requirement but stays in its own, where it can be
  // seen as chosen.
  flyUps().cusConsumeVo = needs[1];
  flyUps().addSelect(3);
  expect(lists().slice(0, 2)).toEqual([
    [5, 1, 50],
    [3, 1, 50],
  ]);
});

// The open requirement stands first and would accept the red mount too. If it took it, the second
// one, which names red, would be left with 160013 and fail, so named requirements have to be
// served before open ones.
test.each([
  ['the named one chooses first', [RED, 160013], 5, true],
  ['one mount serves one requirement', [RED], 5, false],
  ['the step is too low', [RED, RED], 4, false],
])('the dot of a fly-up: %s', (_, tids, step, hasDot) => {
  prepareFlyUp(
    [
      [0, 0, 0, 1],
      [RED, 0, 0, 1],
    ],
    tids.map((tid) => ({ tid })),
    step,
  );
  expect(flyUps().checkCanFlyUp(flyUps().subject)).toBe(hasDot);
});

test('ids go out by requirement and then as chosen; an OK after the choice has gone sends nothing', () => {
  const needs = prepareFlyUp(
    [
      [0, 0, 0, 2],
      [0, 0, 0, 2],
    ],
    Array(4).fill({ tid: RED }),
  );
  const { sent, question } = watchRequests();
  const request = () => {
    // The choices jump between the requirements on purpose. Requirement 0 gets 3 and 1,
    // requirement 1 gets 4 and 2, which gives 3, 1, 4, 2 in the request.
    for (const [need, id] of [
      [1, 4],
      [0, 3],
      [0, 1],
      [1, 2],
    ]) {
      flyUps().cusConsumeVo = needs[need];
      flyUps().addSelect(id);
    }
    flyUps().emit(HorseFlyUpManager.REQ_FLYUP);
  };
  request();
  // The question is still open while its materials are taken away, so its OK must look at the
  // choice again and find it incomplete.
  flyUps().clearSelectList();
  question()?.onOk?.();
  expect([question()?.okLabel, sent()]).toEqual(['確定', []]);

  // Ticking the box stops later questions, so the second request goes out without an OK, and the
  // choice is emptied after it.
  question()?.onCheck?.();
  request();
  expect(sent()).toEqual([C_RIDE_UP_QUALITY.of({ generalId: RIDER, rideId: RIDE_ID, materialIdList: [3, 1, 4, 2] })]);
  expect(flyUps().getSelectIds()).toEqual([]);
});
