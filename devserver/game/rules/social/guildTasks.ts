/*
 * Runs a board of tasks on which a guild member sends generals out for a time and then collects an
 * award. A task goes from OFFERED to RUNNING to CLAIMABLE, and a claim puts a new offer in its
 * place. Requests start, refresh and claim, while update ends tasks by the clock and renews the
 * board each day. Changes reach the client through pushTasks, which sends the whole board.
 * Generals on a running task are also reported to the other rules through busyChecks.
 */
import {
  C_CONFIRM_CHALLENGE_TASK,
  C_GAIN_GUILD_TASK_AWARD,
  C_REFRESH_GUILD_TASK,
  GuildResult,
  GuildTaskState,
  M_CONFIRM_CHALLENGE_TASK,
  M_GAIN_GUILD_TASK_AWARD,
  M_GUILD_TASK_PANEL_INFO,
  M_REFRESH_GUILD_TASK,
  MasterUseCode,
} from '#protocol';
import { generalRows } from '../../../content/generals/templates';
import { guildTaskRows } from '../../../content/social/guildTasks';
import { on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { pay } from '../../wallet';
import { busyChecks, busyCodeOf } from '../economy/busy';
import type { General } from '../generals/General';
import { generalById } from '../generals/roster';
import { memberPushes } from './guildState';

const { OFFERED, RUNNING, CLAIMABLE } = GuildTaskState;

/** The rows of the board's places. A task has the number of its place as id. */
const PLACES = [guildTaskRows[1], guildTaskRows[2], guildTaskRows[3], guildTaskRows[1]];
const REFRESH_PRICE = 20;
const DAY = 24 * 3600;
/**
 * The names must match the counters in Board, because this object is spread into a new board and
 * copied over them at each renewal.
 */
const PER_DAY = { refreshes: 2, starts: 5 };

/**
 * While a task is offered, endTime is 0 and generals is empty. Once it is claimable the generals
 * are still listed, but they no longer count as busy.
 */
interface Task {
  id: number;
  row: (typeof PLACES)[number];
  /** The key of its name and of its first two conditions. */
  key: 1 | 2 | 3;
  levelKey: 1 | 2;
  state: number;
  endTime: number;
  generals: readonly number[];
}

interface Board {
  tasks: Task[];
  /** How many tasks it has ever offered. */
  offered: number;
  /**
   * Both this and starts hold what is left until the renewal and count down to 0.
   */
  refreshes: number;
  starts: number;
  /** The next midnight. */
  renewal: number;
}

/** By guild: whoever comes back finds his board again. */
const boards = slice(() => new Map<string, Board>());

/** The keys take turns, so that each refresh brings other tasks and every kind of condition comes up. */
function offer(board: Board, id: number): Task {
  // Turns 0 to 3 give the key pairs 1 and 1, 2 and 2, 3 and 1, 1 and 2. All six pairs come up
  // before they repeat.
  const turn = board.offered++;
  const key = ([1, 2, 3] as const)[turn % 3];
  const levelKey = ([1, 2] as const)[turn % 2];
  return { id, row: PLACES[id - 1], key, levelKey, state: OFFERED, endTime: 0, generals: [] };
}

/**
 * Running and claimable tasks stay as they are, so neither a refresh nor midnight costs a player
 * his award.
 */
function offerAnew(board: Board): void {
  board.tasks = board.tasks.map((task) => (task.state === OFFERED ? offer(board, task.id) : task));
}

/**
 * Creates the board on first use, so even a mere question about busy generals may bring it into
 * being. Without a guild there is none.
 */
function boardOf(player: Player): Board | undefined {
  const guild = guildOf(player);
  if (!guild) return undefined;
  const known = boards(player).get(guild.id);
  if (known) return known;
  // The tasks are filled in afterwards, since offer needs the board to count its turns.
  const board: Board = { tasks: [], offered: 0, renewal: player.clock.startOfDay + DAY, ...PER_DAY };
  board.tasks = PLACES.map((_, place) => offer(board, place + 1));
  boards(player).set(guild.id, board);
  return board;
}

const busyIn = (board: Board | undefined) =>
  (board?.tasks ?? []).flatMap(({ state, generals }) => (state === RUNNING ? generals : []));

// Keeps a general on a running task from being used elsewhere. The same check guards start below,
// so he cannot be sent on two tasks at once.
busyChecks.push((player, id) => (busyIn(boardOf(player)).includes(id) ? MasterUseCode.OUTING : undefined));

function pushTasks(player: Player): void {
  const board = boardOf(player);
  if (!board) return;
  const guildTask = board.tasks.map(({ id, row, key, levelKey, state, endTime }) => ({
    taskId: id,
    state,
    endTime,
    taskColor: row.task_color,
    taskName: key,
    conditionFirst: key,
    conditionSecond: key,
    conditionThird: levelKey,
    awardList: awardList(row.task_award),
  }));
  player.send(
    M_GUILD_TASK_PANEL_INFO.of({
      leftFreeRefresh: board.refreshes,
      leftChallengeTimes: board.starts,
      buyGold: REFRESH_PRICE,
      generalList: busyIn(board),
      guildTask,
      endTime: board.renewal,
    }),
  );
}

memberPushes.push(pushTasks);

function meets({ task_condition_1, task_condition_2, task_condition_3 }: Task['row'], task: Task, party: General[]) {
  const first = task_condition_1[task.key];
  const second = task_condition_2[task.key];
  // The item counts from 1 and picks step, awaken or color. An item of 2 with a num of 3 asks for
  // an awaken of at least 3.
  const isAble = ({ step, awaken, tid }: General) =>
    [step, awaken, generalRows[tid].color][first.item - 1] >= first.num;
  const isWanted = ({ tid }: General) => {
    const { camp, masterType, sex } = generalRows[tid];
    return [camp, masterType, sex][second.type - 1] === second.condition;
  };
  const hasLevel = ({ level }: General) => level >= task_condition_3[task.levelKey].lvl;
  // One general may fulfil both of the first two conditions, but the level is asked of the whole
  // party.
  return party.some(isAble) && party.some(isWanted) && party.every(hasLevel);
}

function start(player: Player, { taskId, generalList }: C_CONFIRM_CHALLENGE_TASK): number {
  const board = boardOf(player);
  const task = board?.tasks.find(({ id }) => id === taskId.value);
  // Duplicates and unknown ids fall out here, which makes the party shorter than the request.
  // Sending 1010 twice gives a party of one against a list of two, and the comparison of lengths
  // below refuses it.
  const party = [...new Set(generalList)].flatMap((id) => generalById(player, id) ?? []);
  const isFree = party.every(({ id }) => busyCodeOf(player, id) === MasterUseCode.OKAY);
  if (!board || task?.state !== OFFERED || board.starts === 0) return GuildResult.TASK_REFUSED;
  const isComplete = generalList.length === task.row.general_limit && party.length === generalList.length;
  if (!isComplete || !isFree || !meets(task.row, task, party)) return GuildResult.TASK_REFUSED;
  // Nothing has been changed up to this point, so a refused start costs none of the day's starts.
  board.starts--;
  const endTime = player.clock.now + task.row.need_time;
  Object.assign(task, { state: RUNNING, endTime, generals: [...generalList] });
  return GuildResult.DONE;
}

function refresh(player: Player): number {
  const board = boardOf(player);
  // With nothing on offer a refresh would change nothing, so it is refused before a free refresh
  // or gold is spent.
  if (!board?.tasks.some(({ state }) => state === OFFERED)) return GuildResult.TASK_REFUSED;
  // Free refreshes go first; gold is asked for once they are used up, and a failed payment leaves
  // the offers alone.
  if (board.refreshes > 0) board.refreshes--;
  else if (!pay(player, { goldCoin: REFRESH_PRICE })) return GuildResult.LACKS_GOLD;
  offerAnew(board);
  return GuildResult.DONE;
}

/** The place of a claimed task goes to the next. */
function claim(player: Player, { taskId }: C_GAIN_GUILD_TASK_AWARD): void {
  const board = boardOf(player);
  const task = board?.tasks.find(({ id, state }) => id === taskId.value && state === CLAIMABLE);
  // give stands last so that nothing is handed out without a claimable task. If it fails, the task
  // stays claimable and can be tried again.
  if (!board || !task || !give(player, task.row.task_award)) return;
  board.tasks = board.tasks.map((other) => (other === task ? offer(board, task.id) : other));
  player.send(M_GAIN_GUILD_TASK_AWARD.of({ taskId, awardList: awardList(task.row.task_award) }));
}

/** Ends the running tasks whose time has come by then. */
function finishTasks(player: Player, time: number): void {
  // An end time equal to the given time counts as due. The gm command passes infinity, which ends
  // all running tasks at once.
  const due = boardOf(player)?.tasks.filter(({ state, endTime }) => state === RUNNING && endTime <= time) ?? [];
  for (const task of due) task.state = CLAIMABLE;
  if (due.length > 0) pushTasks(player);
}

function renew(player: Player): void {
  const board = boardOf(player);
  if (!board || board.renewal > player.clock.now) return;
  // The next midnight is reckoned from today and not from the old renewal, so a player who was
  // away for several days gets one renewal and not one for each day.
  Object.assign(board, { renewal: player.clock.startOfDay + DAY, ...PER_DAY });
  offerAnew(board);
  pushTasks(player);
}

export const guildTaskRules: Rules = {
  name: 'guildTasks',
  update(player) {
    finishTasks(player, player.clock.now);
    renew(player);
  },
  requests: [
    on(C_REFRESH_GUILD_TASK, (player) => {
      // The board follows the result even after a refusal, so the client's view matches the
      // server's either way.
      player.send(M_REFRESH_GUILD_TASK.of({ result: refresh(player) }));
      pushTasks(player);
    }),
    on(C_CONFIRM_CHALLENGE_TASK, (player, request) => {
      player.send(M_CONFIRM_CHALLENGE_TASK.of({ result: start(player, request) }));
      pushTasks(player);
    }),
    on(C_GAIN_GUILD_TASK_AWARD, (player, request) => {
      claim(player, request);
      pushTasks(player);
    }),
  ],
  gm: [
    {
      cmd: 'finish guild tasks',
      desc: '完成進行中的軍團任務',
      example: [],
      run: (player) => {
        finishTasks(player, Number.POSITIVE_INFINITY);
        return undefined;
      },
    },
  ],
};
