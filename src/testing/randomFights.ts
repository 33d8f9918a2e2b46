// Line-ups and inputs by chance, for the tests that play many whole fights. Their dice are not the battle's.
import { AttConst } from '#battle/AttConst';
import { CDManager } from '#battle/control/CDManager';
import { FightManager } from '#battle/FightManager';
import { SceneManager } from '#battle/SceneManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import type { SampleSide } from './battle';

/** Every kind of general, and those with a brain of their own. */
const GENERALS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1015, 1016, 1039, 1170];
const ARMY_KINDS = [1, 2, 3, 4, 5, 6];
const STEP_SKILLS = [2201, 2202];
const ADVISER_SKILLS = [0, 0, 0, 2401, 2421, 2441, 2461];

const ORDERS = [
  EventName.FIGHT_ORDER_ALL_GO,
  EventName.FIGHT_ORDER_ALL_GO,
  EventName.FIGHT_ORDER_SOLDIER_GO,
  EventName.FIGHT_ORDER_HERO_GO,
  EventName.FIGHT_ORDER_SOLDIER_STAND,
  EventName.FIGHT_ORDER_HERO_STAND,
  EventName.FIGHT_ORDER_ALL_STAND,
  EventName.FIGHT_ORDER_ESCAPE,
];

/** A small generator with a seed. */
export class Dice {
  constructor(private state: number) {}

  /** A whole number from 0 to `count` - 1. */
  below(count: number): number {
    this.state = (this.state + 0x9e3779b9) | 0;
    const mixed = Math.imul(this.state ^ (this.state >>> 16), 0x21f0aaad);
    return (Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97) >>> 8) % count;
  }

  oneIn(count: number): boolean {
    return this.below(count) === 0;
  }

  pick<T>(list: readonly T[]): T {
    return list[this.below(list.length)];
  }
}

/** Quick on their feet and short of life, so that a fight is soon over. */
export function randomSide(dice: Dice, mostSoldiers: number): SampleSide {
  const tid = dice.pick(GENERALS);
  const life = 800 + dice.below(1600);
  return {
    tid,
    troop: dice.pick(ARMY_KINDS),
    formation: dice.pick(ARMY_KINDS),
    soldiers: dice.below(mostSoldiers + 1),
    passives: [MasterManager.getInstance().getMasterConfigVo(tid)?.awakeSkill ?? 0, dice.pick(STEP_SKILLS)],
    adviserSkill: dice.pick(ADVISER_SKILLS),
    attrs: {
      [AttConst.ATTR_HP_MAX]: life,
      [AttConst.ATTR_HP_NOW]: life,
      [AttConst.ATTR_SPEED]: 200,
      [AttConst.ATTR_CD_DEC]: 6000,
      [AttConst.ATTR_FORCE_DIZZY]: 1000,
    },
    soldierAttrs: { [AttConst.ATTR_SPEED]: 240 },
  };
}

/** An order, a skill whose button is ready, or the auto-fight switch. What it is does not depend on the fight. */
export function randomInput(dice: Dice): () => void {
  const bus = GameDispatcher.getInstance();
  const kind = dice.below(8);
  if (kind === 0) return () => Object.assign(FightManager.getInstance(), { isAutoFight: !isAutoFight() });
  if (kind > 3) {
    const slot = dice.below(3);
    return () => tapSkill(slot);
  }
  const order = dice.pick(ORDERS);
  return () => bus.emit(order);
}

const isAutoFight = () => FightManager.getInstance().isAutoFight;

function tapSkill(slot: number): void {
  const general = SceneManager.getInstance().attackerMaster;
  const skill = general?.autoFightSkillList[slot];
  if (!skill || general.mp < skill.costValue || CDManager.getInstance().isCDing(true, skill.id)) return;
  GameDispatcher.getInstance().emit(EventName.USE_SKILL, skill);
}
