/*
 * Drives the melee manager through its parsers and getters and checks what comes out: paths over a
 * small map, road points, announcements about generals, and the lists of a watched fight. Each
 * step fetches the manager anew through `melee()` and relies on getting the same one back, with
 * the state that the step before left in it. The messages name just the fields that matter to a
 * test.
 */
import { expect, test } from 'vitest';
import type { PlainFields } from '#core/codec/index';
import {
  M_MELEE_CITY_INFO,
  M_MELEE_PLAYER_INFO,
  M_MELEE_TABLE_INFO,
  MeleeCityState,
  MeleeCityType,
  type MeleeGeneralSocketVo,
  MeleeGeneralState,
} from '#protocol';
import { MeleeGeneralVo } from './MeleeGeneralVo';
import { MeleeManager } from './MeleeManager';

const { GATE, COUNTY, CAPITAL } = MeleeCityType;
const { FIGHT, PRE, WAIT, SOLO, MOVE, IDLE } = MeleeGeneralState;

const melee = () => MeleeManager.getInstance();

/** A way around by 2 as long as that by 3; 5 is a capital behind 4, and 6 a dead end beside 1. */
function loadMap(): void {
  const city = (type: number, pos_x: number, pos_y: number, link: number[]) => ({ type, pos_x, pos_y, link });
  melee().parseCityConfig({
    1: city(COUNTY, 0, 0, [6, 3, 2]),
    2: city(COUNTY, 0, 100, [1, 4]),
    3: city(GATE, 100, 0, [1, 4]),
    4: city(COUNTY, 100, 100, [2, 3, 5]),
    5: city(CAPITAL, 200, 100, [4]),
    6: city(COUNTY, -900, 0, [1]),
  });
}

// From 1 to 4, cities 3 and 2 both lie 100 from the target, so the link list [6, 3, 2] decides for
// 3. City 3 under fight can be entered from 1, which is linked to it, but not from 2, which is
// not.
test.each([
  { way: 'the road that its list names first, of two equal ones', from: 1, to: 4, path: [1, 3, 4] },
  { way: 'to a capital only from beside it', from: 4, to: 5, path: [4, 5] },
  { way: 'no way to a capital from afar', from: 1, to: 5, path: [] },
  { way: 'no way to a city that is not there', from: 1, to: 9, path: [] },
  { way: 'no way to a city under fight from afar', from: 2, to: 3, fight: 3, path: [] },
  { way: 'into the fight next door', from: 1, to: 3, fight: 3, path: [1, 3] },
])('the greedy path finds $way', ({ from, to, fight, path }) => {
  loadMap();
  const { FIGHT: state } = MeleeCityState;
  if (fight)
    melee().parseMeleeTableInfoMsg(M_MELEE_TABLE_INFO.of({ meleeCity: [{ cityId: fight, country: 1, state }] }));
  expect(melee().getNearLink(from, to)).toEqual(path);
});

test('a road gives its points in walking order from either end', () => {
  const points = [1, 2, 10].map((x) => ({ x, y: 0 }));
  // The keys of a table come as text: 10 is not to stand before 2.
  const point = Object.fromEntries([10, 1, 2].map((key) => [key, { pos_x: key, pos_y: 0 }]));
  // The points run from `id1` to `id2`, so the question from 2 to 1 takes the reversing branch.
  melee().parseConfigRoadData({ 7: { id1: 1, id2: 2, point } });
  expect([melee().getRoadList(2, 1), melee().getRoadList(1, 2)]).toEqual([points.toReversed(), points]);
  // Cities that no road joins give undefined, not an empty list.
  expect([melee().getRoadList(1, 3), melee().getRoadData(2).length]).toEqual([undefined, 1]);
});

test('a general is announced when he comes, goes or changes his state, and his record stays the same', () => {
  const told: string[] = [];
  melee().addEventListener(MeleeManager.EVENT_GENERAL_UPDATE, () => told.push('team'));
  melee().addEventListener(MeleeManager.EVENT_PLAYER_INFO_UPDATE, () => told.push('info'));
  // Empties the log before each message and returns a copy, as the listeners go on writing to the
  // same array.
  const receive = (...meleeGeneral: Partial<PlainFields<MeleeGeneralSocketVo>>[]) => {
    told.length = 0;
    melee().parseMeleePlayerInfoMsg(M_MELEE_PLAYER_INFO.of({ meleeGeneral }));
    return [...told];
  };
  const idle = { state: IDLE, sourceCity: 1, nowHp: 9, maxHp: 9 };
  const other = { ...idle, generalId: 2 };
  const first = { ...idle, generalId: 1 };
  // Two newcomers still make one team event, since the manager gathers the changes into a flag.
  expect(receive(first, other)).toEqual(['team', 'info']);
  const record = melee().getGeneralVoById(1);
  record?.addEventListener(MeleeGeneralVo.UPDATE, () => told.push('record'));
  // Lost health alone is told by the record; the team event needs a new state, an arrival or a
  // departure.
  expect(receive({ ...first, nowHp: 5 }, other)).toEqual(['record', 'info']);
  // State and place have both changed, so the record speaks twice, and before the manager, which
  // emits after all records are filled.
  expect(receive({ ...first, nowHp: 5, state: MOVE, targetCity: 3 }, other)).toEqual([
    'record',
    'record',
    'team',
    'info',
  ]);
  expect(melee().getGeneralVoById(1)).toBe(record);
  expect(receive(other)).toEqual(['team', 'info']);
  expect(receive(other)).toEqual(['info']);
  expect(receive()).toEqual(['team', 'info']);
  expect([melee().generalList, melee().getGeneralVoById(1)]).toEqual([[], undefined]);
});

test('a fight shows the line from its front, and nothing of another city', () => {
  // The id is the index: 1 is PRE, 2 SOLO, 4 FIGHT, while 0 and 3 both wait and must keep their
  // order.
  const fighters = [WAIT, PRE, SOLO, WAIT, FIGHT].map((state, generalId) => ({ generalId, state }));
  const fightLog = [3, 9, 6].map((time) => ({ time }));
  const info = (cityId: number) => M_MELEE_CITY_INFO.of({ cityId, attGeneral: fighters, fightLog });
  const shown = () => [
    melee().attFightList.map(({ generalId }) => generalId),
    melee().fightLogList.map(({ time }) => time),
  ];
  melee().fightCityId = 4;
  melee().parseMeleeCityInfoMsg(info(4));
  // City 4 is being watched, so this empty message for 5 must not clear its lists.
  melee().parseMeleeCityInfoMsg(M_MELEE_CITY_INFO.of({ cityId: 5 }));
  expect(shown()).toEqual([
    [4, 2, 1, 0, 3],
    [9, 6, 3],
  ]);
  // Changing the watched city empties the lists at once, before a message for the new one arrives.
  melee().fightCityId = 5;
  expect(shown()).toEqual([[], []]);
});
