// The course of a battle. The client plays each round; the server only takes in a report that is plausible.
import type { ReplyMessage } from '#core/codec/index';
import {
  type BattleResultSocketVo,
  BattleSide,
  C_BATTLE_GO_FIGHT,
  C_BATTLE_RETREAT,
  C_BATTLE_ROUND_CALC,
  C_BATTLE_ROUND_START,
  M_BATTLE_CALC,
  M_BATTLE_READY,
  M_BATTLE_ROUND_CALC,
} from '#protocol';
import type { Connection } from '../../Connection';
import { countDeed } from '../../deeds';
import { on, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { profile } from '../player';
import { type Fighter, ownFighter, strengthOf } from './Fighter';
import { type Battle, kindOf } from './kinds';
import { roundStartOf, selectionRecordOf } from './lineUp';
import { adviserOf, adviserSkillOf, lastWinners, teamOf } from './teams';

const RESULT = { error: 0, won: 1, lost: 2 };
const MAX_SEED = 2 ** 31 - 1;

interface Front {
  battle?: Battle;
  /** The two on the field, until their round is reported. */
  duel?: { attacker: Fighter; defender: Fighter };
  /** The client repeats its report each second until it has the answer. */
  lastReport?: { time: number; connection?: Connection; answer: ReplyMessage[] };
}

const front = slice((): Front => ({}));

const firstAlive = (fighters: readonly Fighter[]) => fighters.find(({ isAlive }) => isAlive);

const failure = (cityType: number, cityId: number) => M_BATTLE_CALC.of({ cityType, cityId, result: RESULT.error });

function forget(player: Player): void {
  Object.assign(front(player), { battle: undefined, duel: undefined });
}

/** What the selection and the start of a round both tell. */
const headOf = (player: Player, { kind, cityId, adviserSkill = 0 }: Battle) => ({
  cityType: kind,
  cityId,
  attCounsellorSkillId: adviserSkillOf(adviserOf(player, kind)),
  defCounsellorSkillId: adviserSkill,
});

const selectionOf = (player: Player, battle: Battle) =>
  M_BATTLE_READY.of({
    ...headOf(player, battle),
    attList: battle.attackers.map(selectionRecordOf),
    defenseList: battle.defenders.map(selectionRecordOf),
    defMasterTid: firstAlive(battle.defenders)?.tid ?? 0,
  });

function begin(player: Player, { cityType: { value: kind }, cityId, masterId }: C_BATTLE_GO_FIGHT): void {
  const attackers = teamOf(player, masterId)?.map((general) => ownFighter(player, general));
  const defence = attackers && kindOf(kind).begin(player, cityId, attackers);
  const battle = defence && { ...defence, kind, cityId, attackers, fielded: new Set<number>(), roundsFought: 0 };
  Object.assign(front(player), { battle, duel: undefined });
  player.send(battle ? selectionOf(player, battle) : failure(kind, cityId));
}

function startRound(player: Player, { generalId }: C_BATTLE_ROUND_START): void {
  const { battle } = front(player);
  const attacker = battle?.attackers.find(({ general, isAlive }) => general.id === generalId && isAlive);
  const defender = battle && firstAlive(battle.defenders);
  if (!battle || !attacker || !defender) {
    // The error ends the battle in the client, which would otherwise wait for ever.
    forget(player);
    player.send(failure(battle?.kind ?? 0, battle?.cityId ?? 0));
    return;
  }
  front(player).duel = { attacker, defender };
  player.send(
    roundStartOf(attacker, defender, {
      ...headOf(player, battle),
      randomSeed: player.random.between(0, MAX_SEED),
      round: battle.roundsFought + 1,
      attTitleId: profile(player).title,
      defTitleId: battle.titleId ?? 0,
    }),
  );
}

/** The loser is out even with hit points left: the time ran out, or he left the field. */
function settle(fighter: Fighter, { hp, mp, count }: BattleResultSocketVo, hasWon: boolean): void {
  fighter.isAlive = hasWon;
  fighter.left = { hp, mp: mp.value, soldiers: count.value };
  fighter.left = strengthOf(fighter);
}

function answer(player: Player, time: number, ...messages: ReplyMessage[]): void {
  front(player).lastReport = { time, connection: player.account.connection, answer: messages };
  for (const message of messages) player.send(message);
}

function end(player: Player, battle: Battle, time: number): void {
  const { kind, cityId, attackers, defenders, fielded } = battle;
  const isWon = !firstAlive(defenders);
  forget(player);
  const team = attackers.map(({ general }) => general.id);
  if (isWon) {
    lastWinners(player).set(kind, team);
    countDeed(player, 'fightWon');
  }
  const { award = [], afterwards, ...gains } = kindOf(kind).end?.(player, battle, isWon) ?? {};
  const result = isWon ? RESULT.won : RESULT.lost;
  const fields = { cityType: kind, cityId, generalList: [...fielded], result, award: awardList(award), ...gains };
  answer(player, time, M_BATTLE_CALC.of(fields));
  afterwards?.();
}

function takeReport(player: Player, report: C_BATTLE_ROUND_CALC): void {
  const { battle, duel, lastReport } = front(player);
  const { time, cityId, cityType, result } = report;
  // Repeats always arrive before the next round is asked for. A second result would open a second window, so only
  // a client that may have lost the answer with its connection gets it again.
  if (!duel && lastReport?.time === time) {
    if (lastReport.connection !== player.account.connection) answer(player, time, ...lastReport.answer);
    return;
  }
  const hasWinner = result.value === BattleSide.ATTACK || result.value === BattleSide.DEFENSE;
  if (!duel || battle?.kind !== cityType.value || battle.cityId !== cityId || !hasWinner) {
    forget(player);
    answer(player, time, failure(cityType.value, cityId));
    return;
  }
  const defenderBefore = strengthOf(duel.defender);
  settle(duel.attacker, report.attBasic, result.value === BattleSide.ATTACK);
  settle(duel.defender, report.defBasic, result.value === BattleSide.DEFENSE);
  front(player).duel = undefined;
  battle.fielded.add(duel.attacker.general.id);
  battle.roundsFought++;
  kindOf(battle.kind).roundOver?.(player, battle, { ...duel, defenderBefore });
  const goesOn = firstAlive(battle.attackers) && firstAlive(battle.defenders);
  if (goesOn) answer(player, time, M_BATTLE_ROUND_CALC.of({ result }), selectionOf(player, battle));
  else end(player, battle, time);
}

export const roundRequests = [
  on(C_BATTLE_GO_FIGHT, begin),
  on(C_BATTLE_ROUND_START, startRound),
  on(C_BATTLE_ROUND_CALC, takeReport),
  on(C_BATTLE_RETREAT, forget),
];
