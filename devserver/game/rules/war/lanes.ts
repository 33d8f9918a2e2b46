// The lane battles of both wars: three lanes of eight cells, on which armies move and strike once every step.
import { BattleSide } from '#protocol';
import type { Random } from '../../Random';

export const STEP_SECONDS = 2;
const { ATTACK, DEFENSE } = BattleSide;
const LAST_CELL = 8;
/** Defenders come no nearer to the attackers' end, and attackers leave the other end free for those who come out. */
const DEFENCE_LINE = 5;
const ATTACK_LINE = 7;
/** A lone army meets the middle lane first. */
const ROWS = [2, 1, 3];

export interface LaneArmy {
  id: number;
  side: BattleSide;
  /** Templates, the leader first. */
  masters: readonly number[];
  /** The player's own generals by id; none in anybody else's army. */
  members: readonly number[];
  counsellor: number;
  /** 64 bits, as decimal text. */
  playerId: string;
  playerName: string;
  guildId: string;
  guildName: string;
  power: number;
  hp: number;
  maxHp: number;
  row: number;
  /** 0: in the queue. */
  cell: number;
  isGuard: boolean;
}

export interface LaneBattle {
  armies: LaneArmy[];
  /** Those who have not come out yet. */
  guards: number;
  makeGuard(): Recruit;
  lastId: number;
  fallen: Record<BattleSide, number>;
}

export type Recruit = Omit<LaneArmy, 'id' | 'row' | 'cell' | 'hp' | 'maxHp'> & { hp: number };

export interface Blow {
  by: LaneArmy;
  army: LaneArmy;
  hurt: number;
}

/** What a step has changed. */
export interface LaneNews {
  moved: LaneArmy[];
  blows: Blow[];
}

export const newBattle = (guards: number, makeGuard: () => Recruit): LaneBattle => ({
  armies: [],
  guards,
  makeGuard,
  lastId: 0,
  fallen: { [ATTACK]: 0, [DEFENSE]: 0 },
});

export const armiesOf = ({ armies }: LaneBattle, side: BattleSide) => armies.filter((army) => army.side === side);

/** The guards on the lanes and those to come. */
export const guardsLeft = ({ armies, guards }: LaneBattle) => guards + armies.filter(({ isGuard }) => isGuard).length;

/** Those who fell in the last blow take nothing. */
export const isTaken = (battle: LaneBattle) =>
  battle.guards === 0 && armiesOf(battle, DEFENSE).length === 0 && armiesOf(battle, ATTACK).length > 0;

/** Queues at the lane where its side is weakest. */
export function enlist(battle: LaneBattle, recruit: Recruit, row?: number): LaneArmy {
  const crowd = (lane: number) => armiesOf(battle, recruit.side).filter((army) => army.row === lane).length;
  const lane = row ?? ROWS.toSorted((a, b) => crowd(a) - crowd(b))[0];
  const army: LaneArmy = { ...recruit, id: ++battle.lastId, maxHp: recruit.hp, row: lane, cell: 0 };
  battle.armies.push(army);
  return army;
}

/** Who fell in it is no longer among the battle's armies. */
export function stepBattle(battle: LaneBattle, random: Random): LaneNews {
  const news: LaneNews = { moved: [], blows: [] };
  for (const row of ROWS) stepLane(battle, row, random, news);
  for (const { army } of news.blows) if (army.hp === 0) battle.fallen[army.side]++;
  battle.armies = battle.armies.filter(({ hp }) => hp > 0);
  return news;
}

function stepLane(battle: LaneBattle, row: number, random: Random, news: LaneNews): void {
  const inRow = (side: BattleSide) => armiesOf(battle, side).filter((army) => army.row === row);
  if (battle.guards > 0 && inRow(ATTACK).length > 0 && inRow(DEFENSE).length === 0) {
    battle.guards--;
    enlist(battle, battle.makeGuard(), row);
  }
  const attackers = inRow(ATTACK).sort((a, b) => b.cell - a.cell);
  const defenders = inRow(DEFENSE).sort((a, b) => a.cell - b.cell);
  const [attacker, defender] = [attackers[0], defenders.find(({ cell }) => cell > 0)];
  if (attacker?.cell > 0 && defender?.cell === attacker.cell + 1) {
    news.blows.push(strike(attacker, defender, random), strike(defender, attacker, random));
  }
  const isFree = (cell: number) => ![...attackers, ...defenders].some((army) => army.cell === cell);
  const moveTo = (army: LaneArmy, cell: number) => {
    army.cell = cell;
    news.moved.push(army);
  };
  for (const army of attackers)
    if (army.cell > 0 && army.cell < ATTACK_LINE && isFree(army.cell + 1)) moveTo(army, army.cell + 1);
  for (const army of defenders) if (army.cell > DEFENCE_LINE && isFree(army.cell - 1)) moveTo(army, army.cell - 1);
  const [nextAttacker, nextDefender] = [attackers, defenders].map((side) => side.find(({ cell }) => cell === 0));
  if (nextAttacker && isFree(1)) moveTo(nextAttacker, 1);
  if (nextDefender && isFree(LAST_CELL)) moveTo(nextDefender, LAST_CELL);
}

function strike(by: LaneArmy, army: LaneArmy, random: Random): Blow {
  const hurt = Math.round(by.power * (0.8 + 0.4 * random.next()));
  army.hp = Math.max(army.hp - hurt, 0);
  return { by, army, hurt };
}
