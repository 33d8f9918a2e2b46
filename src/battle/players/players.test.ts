/*
 * Casts skills on a fixed, seeded field and checks which requests they send, when, and what they
 * do to the units. `cast` places the units, puts mocks in the way of the skill configuration, the
 * socket, the name display and the sub-skill call, and plays the skill; the `run` it returns then
 * moves time on in ticks. The mocks write into `seen`, which the tests compare with `REQUESTS` and
 * `SUB_SKILLS`. A test that does not call `run` sees only what `play` does at once.
 */
import { describe, expect, it, vi } from 'vitest';
import { SocketProxy } from '#core/net/SocketProxy';
import { SkillConfigVo } from '#generals/data/skills/SkillConfigVo';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { C_CAL_SKILL, C_USE_SKILL } from '#protocol';
import { bodyOf, place, stillField, tick } from '#testing/battle';
import { AttConst } from '../AttConst';
import { FightController } from '../FightController';
import { CameraManager } from '../field/CameraManager';
import { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import { SkillName } from '../screens/SkillName';
import { SimulateServerFightController } from '../simulation/SimulateServerFightController';
import { attackPlayers } from './attackPlayers';
import { CastEffects } from './CastEffects';
import { FightPlayerUtil } from './FightPlayerUtil';

/** S casts at T. Capitals are T's soldiers, small letters those of S; from `e` on they are summoned. */
const FIELD: Record<string, [id: number, column?: number, row?: number]> = {
  S: [1, 10, 6],
  T: [2, 14, 6],
  A: [100_001, 11, 6],
  B: [100_002, 12, 4],
  C: [100_003, 15, 7],
  D: [100_004, 20, 6],
  E: [100_005, 17, 9],
  F: [100_006, 30, 0],
  a: [1001, 5, 6],
  b: [1002, 5, 7],
  c: [1003, 9, 5],
  d: [1004, 4, 2],
  ...Object.fromEntries([...'efghij'].map((letter, index) => [letter, [1005 + index]])),
};
/** Its first shuffle gives AEDCFB, or cdab. */
const SEED = 2;
/**
 * Added to `seen.ms` before each tick, so noted times are multiples of 33: a request that `play`
 * itself makes gets 0, one made in the third tick 99.
 */
const TICK_MS = 33;
const [SKILL, SUB_SKILL] = [99_001, 99_002];

const lettersOf = (ids: readonly number[]) =>
  ids.map((id) => Object.keys(FIELD).find((letter) => FIELD[letter][0] === id) ?? '?').join('');
const unit = (letter: string) => bodyOf(FIELD[letter][0]).vo;
const tilesOf = (letters: string) =>
  [...letters].map((letter) => Object.values(bodyOf(FIELD[letter][0]).targetTile).join()).join(' ');

/**
 * The third element is there only when `castBuff` is off. The tuple is then longer, so `toEqual`
 * tells the two kinds apart.
 */
type Request = [ms: number, units: string, castBuff?: false];

/** Casts a skill of that expression. Its requests are noted and not answered, so the field stays as it is. */
async function cast(expression: number, values = [5000, 0], { caster = 'S', passiveSkill = [] as number[] } = {}) {
  await stillField({
    seed: SEED,
    attack: { soldiers: 4, attrs: { [AttConst.ATTR_ARMY_MAX]: 10 } },
    defense: { soldiers: 6, attrs: { [AttConst.ATTR_ARMY_MAX]: 10 } },
  });
  // Row 0 is a real row, as for F, hence the comparison with undefined. The letters from `e` on
  // have only an id and are skipped.
  for (const [id, column, row] of Object.values(FIELD)) if (column && row !== undefined) place(id, column, row);
  const rows = new Map([
    [SKILL, { id: SKILL, expression_id: expression, baseValues: values, subSkillList: [SUB_SKILL], passiveSkill }],
    [SUB_SKILL, { id: SUB_SKILL }],
  ]);
  const skills = SkillManager.getInstance();
  // Taken before the spy goes in: afterwards the same lookup would give the mock, which would call
  // itself for an id that is not in `rows`.
  const real = skills.getSkillConfigVo.bind(skills);
  vi.spyOn(skills, 'getSkillConfigVo').mockImplementation((id) =>
    rows.has(id) ? Object.assign(new SkillConfigVo(), { skillType: 1 }, rows.get(id)) : real(id),
  );
  const seen = { ms: 0, notices: 0, names: 0, requests: [] as Request[], subSkills: [] as number[] };
  vi.spyOn(SkillName, 'show').mockImplementation(() => void seen.names++);
  // Only the time is noted. The sub-skill does not run, so it adds no requests of its own.
  vi.spyOn(FightController.getInstance(), 'useSkill').mockImplementation(() => void seen.subSkills.push(seen.ms));
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((command) => {
    if (command instanceof C_USE_SKILL) seen.notices++;
    if (command instanceof C_CAL_SKILL) {
      const units = lettersOf(command.targetIdList);
      seen.requests.push(command.castBuff.value ? [seen.ms, units] : [seen.ms, units, false]);
    }
    return true;
  });
  FightPlayerUtil.getAttackPlayer(bodyOf(FIELD[caster][0]), SkillUtil.makeSkill(SKILL))?.play();
  const run = (ms: number) => {
    // `tick` is the step of the loop, so the time is raised first and a callback in that tick sees
    // the new value. The end is rounded up to a whole tick: a first `run(100)` makes four ticks
    // and ends at 132.
    for (const end = seen.ms + ms; seen.ms < end; tick()) seen.ms += TICK_MS;
  };
  return { seen, run };
}

/**
 * A period of 0 gives all requests the start time. `every(500, times(6, 'ABTCE'), 400)` gives 400,
 * 900 and so on up to 2900.
 */
const every = (period: number, units: string[], start = 0) =>
  units.map((letters, index): Request => [start + period * index, letters]);
const times = (count: number, units: string) => Array<string>(count).fill(units);
const atOnce = (units: string): Request[] => [[0, units]];
/** `'A66 T297'`: who is touched when. */
const touches = (list: string) => list.split(' ').map((touch): Request => [Number(touch.slice(1)), touch[0]]);

/**
 * What a cast with the default values sends, by expression. An empty string is a request without
 * targets, an empty list no request at all. Each key of `attackPlayers` needs an entry here, or
 * the test fails when it maps over undefined.
 */
const REQUESTS: Record<number, Request[]> = {
  1: touches('A633'),
  1002: touches('A33'),
  1012: every(500, times(6, 'ABTCE'), 400),
  1021: atOnce('ABTC'),
  1022: [0, 200, 400, 600, 800].flatMap((ms) => every(0, ['A', 'B'], ms)),
  1030: every(0, ['A', 'B', '', 'T', 'C', '', 'E'], 180),
  1032: touches('A66 T297'),
  1033: touches('T0 B595 C595 A694 E1453'),
  1040: touches('A33 B99 T99 D264'),
  1041: every(1000, times(6, 'A'), 33),
  1042: every(1000, times(5, 'AB')),
  1050: touches('A33 T198 D528'),
  1052: touches('T198'),
  1060: [[420, 'BTC']],
  1080: touches('T198'),
  1082: touches('A891 T1122 E1486 D1617 F2642'),
  1092: touches('A66 T297 D792'),
  2001: every(1000, ['AB', '', '']),
  2002: every(100, ['AB', '', 'TC', 'E', 'D']),
  2010: every(1000, times(3, 'BTC')),
  2012: every(60, times(5, 'A'), 33),
  2022: every(500, times(3, 'BTC'), 500),
  2032: every(100, ['AB', '', 'TC', 'E', 'D', '', 'F', '', '', '']),
  2072: touches('A99 T594'),
  2073: atOnce('BTC'),
  2082: every(1000, ['ABTC', '', '']),
  2092: every(1000, ['ABTC', '', '']),
  2102: every(1000, times(3, 'BTC')),
  2112: [],
  3002: atOnce('abcdefghi'),
  3012: atOnce('TABCDEF'),
  3032: atOnce('abcdefghi'),
  3041: [],
  3051: atOnce('abcdefghi'),
  3072: atOnce('STabcdAED'),
  3082: atOnce('TABCDEF'),
  3102: atOnce('abcd'),
  3112: [],
  4000: every(100, times(5, 'T'), 1231),
  4013: atOnce('abcdAED'),
  4014: [
    [0, 'BTC'],
    [1000, 'BTC', false],
    [2000, 'BTC', false],
  ],
  4016: touches('A99 T594 E1089 D1584 F3234'),
  4017: [...every(100, ['BAT', 'CE', 'D'], 300), [700, 'F']],
  4019: atOnce('ST'),
  4022: touches('T0 B595 C595 A694 E1453'),
  4023: atOnce('S'),
  4025: touches('A33 B66 T132'),
  4027: [],
  4028: [],
  4029: every(500, times(10, 'BC')).flatMap((request): Request[] => [request, [request[0], 'T']]),
  4031: [],
  1000: atOnce('T'),
};
const WITHOUT_NOTICE = [1033, 2073];
/** When they cast their sub-skills. */
const SUB_SKILLS: Record<number, number> = {
  1002: 2400,
  1032: 297,
  1082: 1122,
  2072: 594,
  4016: 594,
  4025: 132,
  4029: 0,
};
/** Each wait ends on a whole tick, and a time-out counts from the tick after it was set. */
const SLACK_MS = 2 * TICK_MS;

it.each(Object.keys(attackPlayers).map(Number))('expression %i strikes whom and when it should', async (expression) => {
  const { seen, run } = await cast(expression);
  // Longer than the slowest row, 1041, whose sixth request is due at 5033 ms, so the checks for
  // leftovers at the end come after the last request.
  run(7000);
  const expected = REQUESTS[expression];
  expect(seen.requests.map(([, ...rest]) => rest)).toEqual(expected.map(([, ...rest]) => rest));
  // Gaps rather than times, so that one late request does not push all later ones out of bounds.
  // The first gap counts from the cast.
  const gapsOf = (requests: Request[]) => requests.map(([ms], index) => ms - (requests[index - 1]?.[0] ?? 0));
  for (const [index, gap] of gapsOf(seen.requests).entries()) {
    // A later gap may be off by 66 ms: for 1000 that lets through 957 to 1056, or 29 to 32 ticks.
    // The first may be off by 132.
    const slack = index === 0 ? 2 * SLACK_MS : SLACK_MS;
    expect(Math.abs(gap - gapsOf(expected)[index]), JSON.stringify(seen.requests)).toBeLessThanOrEqual(slack);
  }
  // For an expression that is not in the table the difference is NaN, which is within no slack, so
  // an unexpected sub-skill gives `[false]` and fails against the empty list.
  const subSkillsOnTime = seen.subSkills.map((ms) => Math.abs(ms - SUB_SKILLS[expression]) <= 2 * SLACK_MS);
  expect(subSkillsOnTime).toEqual(expression in SUB_SKILLS ? [true] : []);
  expect(seen.notices).toBe(WITHOUT_NOTICE.includes(expression) ? 0 : 1);
  expect(seen.names).toBe(1);
  expect([FightPlayerUtil.runningCount, CameraManager.getInstance().lockerKey]).toEqual([0, undefined]);
});

describe('what changes the field', () => {
  it.each([
    [1002, 'S', '13,6'],
    [1012, 'S', '13,6'],
    [3002, 'efghi', '15,6 15,5 14,7 14,5 13,7'],
    [3032, 'efghi', '11,7 11,5 10,7 10,5 9,7'],
    [3041, 'efghi', '47,6 47,7 47,5 47,8 47,4'],
    [3051, 'efghi', '0,6 0,7 0,5 0,8 0,4'],
    [4019, 'efghi', '12,7 12,6 12,5 11,7 11,5'],
    [3012, 'bacd', '15,6 15,5 9,5 4,2'],
    [3102, 'bacd', '15,6 15,5 9,5 4,2'],
  ])('%i puts %s on %s', async (expression, letters, tiles) => {
    (await cast(expression)).run(3000);
    expect(tilesOf(letters)).toBe(tiles);
  });

  it("a defender's summons fill the lowest column first", async () => {
    await cast(3032, [2000, 0], { caster: 'T' });
    // The first six are A to F, which `cast` placed; the rest were summoned.
    const summoned = SceneManager.getInstance().gDefenseSoldierArr.slice(6);
    expect(summoned.map(({ bornTileX, bornTileY }) => `${bornTileX},${bornTileY}`)).toEqual(['13,7', '13,6']);
  });

  // Soldiers that change sides join the end of the list in the seeded order: AEDCFB gives A, then
  // E. The values 3300 and 3200 lie on either side of the seeded draw, so the last two rows depend
  // on the seed.
  it.each([
    ['2112 turns a share, and more for intellect', 2112, [2000, 30], 'abcdAE', 'BCDF'],
    ['2112 turns one at least', 2112, [0, 0], 'abcdA', 'BCDEF'],
    ['3032 fills the army and summons no more', 3032, [10_000, 0], 'abcdefghij', 'ABCDEF'],
    ['3112 summons when it wins its draw', 3112, [2000, 3300], 'abcdef', 'ABCDEF'],
    ['3112 sacrifices when it loses it', 3112, [2000, 3200], 'bd', 'ABCDEF'],
  ])('%s', async (_, expression, values, own, enemies) => {
    // No `run` follows, so the result must stand as soon as `play` returns.
    await cast(expression, values);
    const { gAttackerSoldierArr, gDefenseSoldierArr } = SceneManager.getInstance();
    const living = (soldiers: LivethingVo[]) => lettersOf(soldiers.flatMap(({ id, isDead }) => (isDead ? [] : id)));
    expect([living(gAttackerSoldierArr), living(gDefenseSoldierArr)]).toEqual([own, enemies]);
  });

  it('4013 forces back those for whom the army has no room', async () => {
    await cast(4013, [10_000, 0], { caster: 'T' });
    expect(lettersOf(SceneManager.getInstance().gDefenseSoldierArr.map(({ id }) => id))).toBe('ABCDEFcdab');
    // S now has one place for ten soldiers: one comes over, and the other nine stay in T's list,
    // marked with `forceBack`.
    unit('S').setAtt(AttConst.ATTR_ARMY_MAX, 1);
    FightPlayerUtil.getAttackPlayer(bodyOf(1), SkillUtil.makeSkill(SKILL))?.play();
    const { attackerSoldierNum, gDefenseSoldierArr } = SceneManager.getInstance();
    expect([attackerSoldierNum, gDefenseSoldierArr.filter(({ forceBack }) => forceBack).length]).toEqual([1, 9]);
  });

  it('4023 drains the soldiers and holds them with their general for a while', async () => {
    const { run } = await cast(4023);
    expect([unit('a').hp, unit('a').canMove, unit('S').stateCanNotMove]).toEqual([unit('a').hpMax / 2, false, 1]);
    run(1600);
    expect([unit('a').canMove, unit('S').stateCanNotMove]).toEqual([true, 0]);
  });

  it('4031 shares the mana, and what passes a maximum is lost', async () => {
    await cast(4031);
    Object.assign(unit('S'), { mpMax: 100, mp: 90 });
    Object.assign(unit('T'), { mpMax: 40, mp: 11 });
    FightPlayerUtil.getAttackPlayer(bodyOf(1), SkillUtil.makeSkill(SKILL))?.play();
    expect([unit('S').mp, unit('T').mp]).toEqual([50, 40]);
  });

  it('4027 lends its passive skills for its time, 4028 until the fifth attack', async () => {
    const lent = () => unit('S').passiveSkillList.filter(({ id }) => id === SUB_SKILL).length;
    const { run } = await cast(4027, [1000, 0], { passiveSkill: [SUB_SKILL] });
    // Whole ticks take this to 924 ms, still within the 1000 ms of the loan, and the next `run` to
    // 1155.
    run(900);
    expect(lent()).toBe(1);
    run(200);
    expect(lent()).toBe(0);

    // Lets the second cast bind the real `getSkillConfigVo` and not the spy of the first.
    vi.restoreAllMocks();
    await cast(4028, [60_000, 5], { passiveSkill: [SUB_SKILL] });
    // No time passes here, so only the events can end the loan. The fifth must take the skill back
    // before `emit` returns.
    const afterEachAttack = times(5, '').map(() => {
      unit('S').emit(LivethingVo.BEATTACK);
      return lent();
    });
    expect(afterEachAttack).toEqual([1, 1, 1, 1, 0]);
  });
});

it.each([
  [2001, 2],
  [2082, 4],
  [2092, 4],
])('%i strikes %i areas', async (expression, count) => {
  // Set before the cast, because the pictures counted are shown while `play` runs. Several at the
  // same point count as one area.
  const show = vi.spyOn(CastEffects.prototype, 'show');
  await cast(expression);
  expect(new Set(show.mock.calls.map(([, , { x, y }]) => `${x},${y}`)).size).toBe(count);
});

it('1030 stops at its cap, and sends nothing for the columns after it', async () => {
  // The cap is 3. A, B and T reach it, the empty request between them does not count, and C and E
  // are not asked for.
  const { seen, run } = await cast(1030, [5000, 3]);
  run(500);
  expect(seen.requests.map(([, units]) => units)).toEqual(['A', 'B', '', 'T']);
});

it.each([
  ['in a pause', () => SceneManager.getInstance().suspend({})],
  ['once the local server is off', () => SimulateServerFightController.getInstance().end()],
  ['after a reset', () => FightPlayerUtil.resetAll()],
])('a cast that runs sends nothing %s', async (_, interrupt) => {
  const { seen, run } = await cast(2010);
  interrupt();
  // Goes past 1000 and 2000 ms, when the two other requests of 2010 would be due.
  run(3000);
  expect(seen.requests).toEqual([[0, 'BTC']]);
});
