import { AttConst } from '#protocol';
import type { Player } from '../../Player';
import { type Attribute, attributesOf, MAIN_KEYS, valueIn } from '../generals/attributes';
import { createGeneral, type General } from '../generals/General';
import type { Worn } from '../generals/outfit';
import { totalsOf, wornBy } from '../generals/roster';

/** What a side has: its general's hit points and mana, and its soldiers. */
export interface Strength {
  hp: number;
  mp: number;
  soldiers: number;
}

/** A general of either side for the length of one battle. */
export interface Fighter {
  general: General;
  /** The template that the client shows. */
  tid: number;
  /** Asked anew each time, for a general may change his troop between two rounds. */
  attributes(): readonly Attribute[];
  worn: Worn;
  isAlive: boolean;
  /** Nothing while he is unharmed. */
  left?: Strength;
}

export function ownFighter(player: Player, general: General): Fighter {
  const attributes = () => totalsOf(player, general);
  return { general, tid: general.tid, attributes, worn: wornBy(player, general), isAlive: true };
}

export interface EnemyOptions extends Partial<General> {
  /** Multiplies hit points, force, intellect and command. */
  might?: number;
  /** In place of the values that he would have under these keys. */
  fixed?: Record<number, number>;
}

/** A general of the computer. His id is his template's, so one side cannot field a template twice. */
export function enemyFighter(tid: number, { might = 1, fixed = {}, ...progress }: EnemyOptions = {}): Fighter {
  const general = createGeneral(tid, tid, progress);
  const attributes = attributesOf(general).map(({ key, value }) => ({
    key,
    value: fixed[key] ?? (MAIN_KEYS.includes(key) ? Math.ceil(value * might) : value),
  }));
  return { general, tid, attributes: () => attributes, worn: [], isAlive: true };
}

export function fullStrengthOf(fighter: Fighter): Strength {
  const attributes = fighter.attributes();
  return {
    hp: valueIn(attributes, AttConst.ATTR_HP_MAX),
    mp: valueIn(attributes, AttConst.ATTR_MP_MAX),
    soldiers: valueIn(attributes, AttConst.ATTR_ARMY_MAX),
  };
}

/** What he has now: never more than he can have, and a living general at least one hit point. */
export function strengthOf(fighter: Fighter): Strength {
  const full = fullStrengthOf(fighter);
  const { hp, mp, soldiers } = fighter.left ?? full;
  const within = (value: number, most: number, least = 0) => Math.max(least, Math.min(value, most));
  return {
    hp: within(hp, full.hp, Number(fighter.isAlive)),
    mp: within(mp, full.mp),
    soldiers: within(soldiers, full.soldiers),
  };
}
