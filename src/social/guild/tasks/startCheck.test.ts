/*
 * Checks the rules by which a party may start a guild task, which generals are offered for it, and
 * when a choice outlives a new board. The helpers set the roster and feed a board message to the
 * real manager, so parsing, selection and conditions are tested together. The roster comes first,
 * then the offer, then the chosen generals, because selecting a task drops choices made for a
 * different one.
 */
import { beforeEach, expect, test } from 'vitest';
import { MasterManager } from '#generals/data/MasterManager';
import { GeneralPreInfoSocketVo, M_GUILD_TASK_PANEL_INFO } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { GuildManager } from '../../GuildManager';
import { GuildTaskUtil, TaskCondition } from './GuildTaskUtil';

/** From Shu, Wei and Wu. The first two are men, the third is a woman. */
const [SHU, WEI, WU] = [1001, 1002, 1003];
/**
 * The only row of the table. Key 9 of the first condition has a kind without a rule, for the case
 * that is left to the server. Key 1 asks for step 6, camp 2 and level 40, and each case changes
 * what it needs.
 */
const ROW = {
  task_color: 5,
  general_limit: 3,
  task_name: { 1: { name: '馳援' } },
  task_condition_1: { 1: { item: 1, num: 6 }, 2: { item: 2, num: 3 }, 3: { item: 3, num: 6 }, 9: { item: 9, num: 1 } },
  task_condition_2: { 1: { type: 1, condition: 2 }, 2: { type: 2, condition: 3 }, 3: { type: 3, condition: 2 } },
  task_condition_3: { 1: { lvl: 40 } },
};
const manager = () => GuildManager.getInstance();

function own(...generals: [tid: number, level: number, upgrade?: number, awake?: number][]): void {
  // The id equals the tid, so the tests can use the same number to own a general and to choose
  // him.
  const records = generals.map(([tid, level, upgrade = 0, awake = 0]) => ({ id: tid, tid, level, upgrade, awake }));
  MasterManager.getInstance().setPreRoster(records.map((record) => GeneralPreInfoSocketVo.of(record)));
}

/** Offers one task for each key of a level. */
function offer({ first = 1, second = 1, starts = 1, busy = [] as number[], levels = [1], lifetime = 0 }): void {
  const awardList = [{ tid: 130004, expiredOddTime: lifetime }];
  const task = { taskColor: 5, taskName: 1, conditionFirst: first, conditionSecond: second, awardList };
  // Task ids count from 0 in each offer, so two offers in a row reuse an id, which the test of the
  // kept choice relies on.
  const guildTask = levels.map((conditionThird, taskId) => ({ ...task, taskId, conditionThird }));
  manager().parseMsgTaskInfo(M_GUILD_TASK_PANEL_INFO.of({ leftChallengeTimes: starts, generalList: busy, guildTask }));
  manager().selectTask(manager().taskList[0]);
}

beforeEach(async () => {
  await loadSampleContent();
  manager().parseTaskConfig({ 1: ROW });
});

// Each case holds a name, the changes to the offer, the party and the expected messages. In the
// first, the empty party would also be too small, so the single message proves the order of the
// checks.
test.each<[string, { first?: number; second?: number; starts?: number }, Parameters<typeof own>, string[]]>([
  ['no start left comes first', { starts: 0 }, [], ['今日的派遣次數已用完']],
  [
    'one too few',
    {},
    [
      [SHU, 40, 6],
      [WEI, 40],
    ],
    ['派遣的武將人數不足'],
  ],
  [
    'no step',
    {},
    [
      [SHU, 40, 5],
      [WEI, 40],
      [WU, 40],
    ],
    ['至少一名武將進階達到6階'],
  ],
  [
    'no stars',
    { first: 2 },
    [
      [SHU, 40, 0, 2],
      [WEI, 40],
      [WU, 40],
    ],
    ['至少一名武將達到3星'],
  ],
  [
    'one of that quality',
    { first: 3 },
    [
      [SHU, 40],
      [WEI, 40],
      [WU, 40],
    ],
    [],
  ],
  [
    'an unknown kind is left to the server',
    { first: 9 },
    [
      [SHU, 40],
      [WEI, 40],
      [WU, 40],
    ],
    [],
  ],
  [
    'no camp',
    {},
    [
      [WEI, 40, 6],
      [1006, 40],
      [WU, 40],
    ],
    ['至少一名武將來自蜀國'],
  ],
  [
    'no type',
    { second: 2 },
    [
      [WEI, 40, 6],
      [1006, 40],
      [WU, 40],
    ],
    ['至少一名武將的類型為統帥'],
  ],
  [
    'no sex',
    { second: 3 },
    [
      [SHU, 40, 6],
      [WEI, 40],
      [1004, 40],
    ],
    ['至少一名武將的性別為女'],
  ],
  [
    'one below the level',
    {},
    [
      [SHU, 40, 6],
      [WEI, 39],
      [WU, 40],
    ],
    ['每名武將達到40級'],
  ],
  [
    'three, one with the step',
    {},
    [
      [SHU, 40],
      [WEI, 40, 6],
      [WU, 40],
    ],
    [],
  ],
])('the start check: %s', (_name, task, party, refusals) => {
  const notices = watchNotices();
  own(...party);
  offer(task);
  // Chosen after the offer, as selecting a different offer would empty the list. The ids are added
  // straight to the manager, without the card's check of the limit.
  for (const [id] of party) manager().addTaskSelectId(id);
  // The check runs before the notices are read, since array elements are evaluated from left to
  // right. An empty list of refusals stands for a party that may go without a message.
  expect([manager().checkTaskCanFight(), notices()]).toEqual([refusals.length === 0, refusals]);
});

test('a task without its keys is left out; the busy and the weak are not offered for the others', () => {
  own([SHU, 40], [WEI, 40], [WU, 39], [1010, 50]);
  // The table has no level under key 404, so the second task yields no demands and is dropped
  // while the board is parsed.
  offer({ busy: [WEI], levels: [1, 404] });
  expect(manager().taskList).toHaveLength(1);
  const offered = (...filters: number[][]) =>
    manager()
      .getMasterShowList(...filters)
      .map(({ id }) => id);
  // WEI is busy and WU, at 39, is one below the level of 40, which leaves two. Camps 2 and 3 keep
  // both, camp 3 keeps 1010, and type 1 keeps nobody.
  expect([offered(), offered([2, 3]), offered([3]), offered([0], [1])]).toEqual([[SHU, 1010], [SHU, 1010], [1010], []]);
  // Without a selected task the least level falls to 0, so WU appears again, while those out on
  // tasks stay excluded.
  manager().selectTask(undefined);
  expect(offered([0], [0], [2])).toEqual([1010, WU]);
});

test('the chosen generals stay while the task is the same, and not when another has its number', () => {
  own([SHU, 40]);
  offer({ lifetime: 60 });
  manager().addTaskSelectId(SHU);
  // Only the remaining lifetime of the award differs, and the comparison of offers blanks the
  // awards, so the choice survives.
  offer({ lifetime: 59 });
  expect(manager().selectedTaskMasterList).toEqual([SHU]);
  // The task id is still 0, but the second condition has another key, so it counts as a new offer
  // and the choice is emptied.
  offer({ second: 2 });
  expect(manager().selectedTaskMasterList).toEqual([]);
});

test('the line of the level is met by a full party only, that of a skill by one general', () => {
  own([SHU, 40, 6]);
  const generals = MasterManager.getInstance().getMasterList();
  // The same kind serves both conditions, because the level rule is found without looking at the
  // kind.
  const isMet = (condition: number, value: number, limit: number) =>
    GuildTaskUtil.isMetBy(generals, { condition, kind: 1, value }, limit);
  const { FIRST, THIRD } = TaskCondition;
  // One general with step 6 meets 6 but not 7, whatever the limit. His level of 40 suffices, yet
  // one general is fewer than the limit of 3, so that line is met only with a limit of 1.
  expect([isMet(FIRST, 6, 3), isMet(FIRST, 7, 3), isMet(THIRD, 40, 3), isMet(THIRD, 40, 1)]).toEqual([
    true,
    false,
    false,
    true,
  ]);
});
