// How the armies of the tutorial's battle move and strike, on one lane and in one tick. Lists have the front first.
import { clock } from '#engine';
import { CountryWarConst } from '../CountryWarConst';
import type { GuideArmyVo } from './GuideArmyVo';

interface Lane {
  attackers: GuideArmyVo[];
  defenders: GuideArmyVo[];
  /** Those who wait to come in. */
  attackQueue: GuideArmyVo[];
  defenceQueue: GuideArmyVo[];
}

/** What an army has taken in an exchange. */
interface Wound {
  armyId: number;
  /** The damage, not what is left. */
  armyHp: number;
  isDie: number;
}

/** The front attacker leaves the last cell to the city's guard. */
export const ATTACK_LINE = CountryWarConst.MAX_COL - 1;
/** The front defender leaves the first cell to whoever still comes, or the battle could never be won. */
const DEFENCE_LINE = 2;
const LUCK = 0.2;
/** The winner waits for so long while the fallen lie before it. */
export const FALL_MS = 1000;

export function moveArmies({ attackers, defenders, attackQueue, defenceQueue }: Lane): void {
  for (const [place, army] of defenders.entries()) {
    const ahead = place === 0 ? attackers[0] : defenders[place - 1];
    const isFree = !ahead || ahead.armyCell < army.armyCell - 1;
    if (army.canMove && isFree && army.armyCell > DEFENCE_LINE) army.move(-1);
  }
  for (const [place, army] of attackers.entries()) {
    const ahead = place === 0 ? defenders[0] : attackers[place - 1];
    const isFree = !ahead || ahead.armyCell > army.armyCell + 1;
    if (army.canMove && isFree && army.armyCell < ATTACK_LINE) army.move(1);
  }
  letIn(attackers, attackQueue);
  letIn(defenders, defenceQueue);
}

/** The two in front exchange blows, once they stand face to face. */
export function strike({ attackers: [attacker], defenders: [defender] }: Lane): Wound[] {
  const areReady = [attacker, defender].every((army) => army?.canMove && army.canAttack);
  if (!areReady || defender.armyCell !== attacker.armyCell + 1) return [];
  const wounds = [hurt(attacker, defender), hurt(defender, attacker)];
  for (const { isDie } of wounds) if (isDie) attacker.lastMoveTime = clock.now + FALL_MS;
  attacker.lastAttackTime = defender.lastAttackTime = clock.now;
  return wounds;
}

function letIn(lane: GuideArmyVo[], queue: GuideArmyVo[]): void {
  const [next] = queue;
  if (!next || lane.at(-1)?.armyCell === next.armyCell) return;
  queue.shift();
  next.enter();
  lane.push(next);
}

function hurt(army: GuideArmyVo, by: GuideArmyVo): Wound {
  const armyHp = Math.floor((1 + LUCK * Math.random()) * by.armyPower);
  army.armyHp = Math.max(army.armyHp - armyHp, 0);
  return { armyId: army.armyId, armyHp, isDie: Number(army.armyHp === 0) };
}
