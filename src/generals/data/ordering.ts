import { MasterTabType } from './MasterTabType';
import type { MasterVo } from './MasterVo';

/** For `sort`: the best first. */
export function compareGenerals(a: MasterVo, b: MasterVo): number {
  return (
    b.color - a.color ||
    b.starLvl - a.starLvl ||
    b.stepLvl - a.stepLvl ||
    b.level - a.level ||
    a.tid - b.tid ||
    a.id - b.id
  );
}

/** The generals or sub-generals that a `MasterTabType` lets through, as a new list. */
export function listByType<T extends { masterType: number }>(all: Iterable<T>, type: number): T[] {
  return [...all].filter(({ masterType }) => type === MasterTabType.ALL || masterType === type);
}
