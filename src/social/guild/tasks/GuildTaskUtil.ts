import type { MasterVo } from '#generals/data/MasterVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { type TaskWord, word } from './taskTexts';

/** The conditions of a task: the first two ask for one general who meets them, the third is a level for all. */
export const TaskCondition = { FIRST: 1, SECOND: 2, THIRD: 3 } as const;

/** One condition with its kind and the value asked for. The third has one kind only. */
export interface TaskDemand {
  condition: number;
  kind: number;
  value: number;
}

interface Rule {
  isMet(general: MasterVo, value: number): boolean;
  text(value: number): string;
}

/** By the value in a general's row. */
const CAMPS: Record<number, TaskWord> = { 1: 'wei', 2: 'shu', 3: 'wu', 4: 'warlords' };
const TYPES: Record<number, TaskWord> = { 1: 'force', 2: 'intellect', 3: 'commander' };
const SEXES: Record<number, TaskWord> = { 1: 'male', 2: 'female' };

const nameIn = (names: Record<number, TaskWord>, value: number) => (value in names ? word(names[value]) : '');
const namesIn = (names: Record<number, TaskWord>) => Object.values(names).map((name) => word(name));

const LEVEL: Rule = {
  isMet: ({ level }, least) => level >= least,
  text: (least) => word('needsLevel', least),
};

/** By condition, then by kind. */
const RULES: Record<number, Record<number, Rule>> = {
  [TaskCondition.FIRST]: {
    1: { isMet: ({ stepLvl }, least) => stepLvl >= least, text: (least) => word('needsStep', least) },
    2: { isMet: ({ awakenLv }, least) => awakenLv >= least, text: (least) => word('needsStars', least) },
    3: {
      isMet: ({ color }, least) => color >= least,
      text: (least) => word('needsColor') + ColorUtil.getNameByColor(least),
    },
  },
  [TaskCondition.SECOND]: {
    1: { isMet: ({ camp }, wanted) => camp === wanted, text: (wanted) => word('needsCamp') + nameIn(CAMPS, wanted) },
    2: {
      isMet: ({ masterType }, wanted) => masterType === wanted,
      text: (wanted) => word('needsType') + nameIn(TYPES, wanted),
    },
    3: { isMet: ({ sex }, wanted) => sex === wanted, text: (wanted) => word('needsSex') + nameIn(SEXES, wanted) },
  },
};

const ruleOf = (condition: number, kind: number): Rule | undefined =>
  condition === TaskCondition.THIRD ? LEVEL : RULES[condition]?.[kind];

/** What a guild task asks of its generals. */
export class GuildTaskUtil {
  /** For a filter: the place of a name is one less than its value. */
  static get campNames(): string[] {
    return namesIn(CAMPS);
  }

  static get typeNames(): string[] {
    return namesIn(TYPES);
  }

  static checkMasterCondition(general: MasterVo, condition: number, kind: number, value: number): boolean {
    return ruleOf(condition, kind)?.isMet(general, value) ?? false;
  }

  /** Empty for an unknown kind. */
  static getConditionText(condition: number, kind: number, value: number): string {
    return ruleOf(condition, kind)?.text(value) ?? '';
  }

  /** Whether these generals together meet it; `limit` is how many the task takes. */
  static isMetBy(generals: readonly MasterVo[], { condition, kind, value }: TaskDemand, limit: number): boolean {
    const meets = (general: MasterVo) => GuildTaskUtil.checkMasterCondition(general, condition, kind, value);
    return condition === TaskCondition.THIRD ? generals.length >= limit && generals.every(meets) : generals.some(meets);
  }
}
