/*
 * Turns the state of a lane battle into the records that the messages carry, without changing it.
 * Armies at cell 0 are still waiting: the field and update records give them only as counts by row
 * and side, and list in full those that have entered.
 */
import { BattleSide } from '#protocol';
import { armiesOf, guardsLeft, type LaneArmy, type LaneBattle, type LaneNews } from './lanes';

const { ATTACK, DEFENSE } = BattleSide;

/**
 * The fields are named one by one, so anything else an army holds stays out of the messages.
 */
export const armyRecord = ({ id, side, masters, row, cell, power, hp, maxHp, ...army }: LaneArmy) => ({
  armyId: id,
  armySide: side,
  armyHpMax: maxHp,
  armyHp: hp,
  armyPower: power,
  generalList: [...masters],
  playerId: army.playerId,
  playerName: army.playerName,
  guildId: army.guildId,
  guildName: army.guildName,
  armyRow: row,
  armyCell: cell,
  counsellor: army.counsellor,
});

const waitList = (battle: LaneBattle) =>
  [ATTACK, DEFENSE].flatMap((side) =>
    [1, 2, 3].map((row) => {
      // All six queues are told, the empty ones with a count of 0.
      const queue = armiesOf(battle, side).filter((army) => army.row === row && army.cell === 0);
      return { row, side, count: queue.length };
    }),
  );

const counts = (battle: LaneBattle) => ({
  attNum: armiesOf(battle, ATTACK).length,
  defNum: armiesOf(battle, DEFENSE).length,
  npcNum: guardsLeft(battle),
});

/** What the messages of the whole field have in common. */
export const fieldRecord = (battle: LaneBattle) => ({
  ...counts(battle),
  armyList: battle.armies.filter(({ cell }) => cell > 0).map(armyRecord),
  waitList: waitList(battle),
});

/** `left` are the ids of those who have gone alive. */
export const updateRecord = (battle: LaneBattle, moved: readonly LaneArmy[], left: readonly number[] = []) => ({
  ...counts(battle),
  updateList: moved.filter(({ hp, cell }) => hp > 0 && cell > 0).map(armyRecord),
  delList: [...left],
  waitList: waitList(battle),
});

/**
 * Here `armyHp` carries the hurt of the blow, while `isDie` depends on the hp the army has when
 * the record is made.
 */
export const resultRecord = ({ blows }: LaneNews) =>
  blows.map(({ army, hurt }) => ({ armyId: army.id, armyHp: hurt, isDie: Number(army.hp === 0) }));

/**
 * Includes the waiting armies, with cell 0.
 */
export const infoRecord = (battle: LaneBattle) =>
  battle.armies.map(({ id, side, power, playerName, cell }) => ({
    armyId: id,
    armySide: side,
    armyPower: power,
    playerName,
    armyCell: cell,
  }));
