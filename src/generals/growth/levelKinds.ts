// What differs between the three kinds of growth by levels, for their tabs and their success panels.

import { AttVo } from '#core/role/AttVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { AWAKEN_PRICE } from '../data/growth/materialPrice';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { SkillManager } from '../data/skills/SkillManager';
import { word } from './growthTexts';

/**
 * The methods take the general anew at each call and the three objects keep nothing, so a tab may
 * hold on to its kind while the general changes.
 */
export interface LevelKind {
  levelOf(general: MasterVo): number;
  /** The general's marked-up name at a level. */
  titleOf(general: MasterVo, level: number): string;
  /** Whether his template has this growth at all. */
  canGrow(general: MasterVo): boolean;
  /**
   * False while canGrow is true means that he has reached the last level.
   */
  hasNext(general: MasterVo): boolean;
  /** What the next level adds, by plain key; negative where there is no next value. */
  gainsOf(general: MasterVo): readonly AttVo[];
  /** What his present level has brought besides attributes; empty for nothing. */
  effectOf(general: MasterVo): string;
}

/**
 * A negative number marks the missing value, which leaves 0 free for a real gain of nothing.
 */
const NO_GAIN = -1;

const roster = MasterManager.getInstance;
const breakThroughs = MasterTuPoManager.getInstance;
/**
 * The suffix is joined on before colouring, so it takes the colour of the name.
 */
const named = ({ name, color }: MasterVo, suffix: string) => HtmlUtil.quality(name + suffix, color);

/**
 * Looks up the row one above the present level: at step 2 it asks for step 3.
 */
export const nextStep = ({ tid, stepLvl }: MasterVo) => roster().getMasterStepUpConfigVo(tid, stepLvl + 1);
export const nextBreakThrough = ({ tid, tuPoLv }: MasterVo) => breakThroughs().getMasterTuPoConfigVo(tid, tuPoLv + 1);

export function stepSkillLine(skillId: number): string {
  const skill = SkillManager.getInstance().getSkillConfigVo(skillId);
  return skill ? `${skill.name}：${skill.dec}` : '';
}

/**
 * Unlike the other two kinds, it tells a further level from the list of gains and not from a
 * configuration row.
 */
export const STEP_UP: LevelKind = {
  levelOf: ({ stepLvl }) => stepLvl,
  // Step 0 shows the bare name, step 3 adds +3.
  titleOf: (general, step) => named(general, step > 0 ? `+${step}` : ''),
  canGrow: ({ id }) => roster().checkIsCanStepUp(id),
  hasNext: ({ nextStepAttAddList }) => nextStepAttAddList.length > 0,
  // Pairs the two lists by position and keeps the present list's length. At the last step the list
  // of gains is empty, so each attribute still gets its line, with -1 as its value.
  gainsOf: ({ curStepAttList, nextStepAttAddList }) =>
    curStepAttList.map(({ key }, index) => new AttVo(key, nextStepAttAddList.at(index)?.value ?? NO_GAIN)),
  effectOf: ({ tid, stepLvl }) => stepSkillLine(roster().getMasterStepUpConfigVo(tid, stepLvl)?.stepSkillId ?? 0),
};

export const AWAKENING: LevelKind = {
  levelOf: ({ awakenLv }) => awakenLv,
  // The stars follow from the awakening level, so the asked level is set on a clone. Setting it on
  // the general himself would change his real level just to build a title.
  titleOf: (general, awakenLv) => named(general, word('stars', Object.assign(general.clone(), { awakenLv }).starLvl)),
  // At the last level there is no next row, but the row of the present level still answers yes, so
  // the growth is not taken for one he lacks.
  canGrow: (general) =>
    Boolean(AWAKEN_PRICE.nextRow(general) ?? roster().getMasterAwakenConfigVo(general.tid, general.awakenLv)),
  hasNext: (general) => AWAKEN_PRICE.nextRow(general) !== undefined,
  gainsOf: ({ nextAwakenAttAddList }) => nextAwakenAttAddList,
  effectOf: ({ tid, awakenLv }) => roster().getMasterAwakenConfigVo(tid, awakenLv)?.getSkillDes() ?? '',
};

export const BREAK_THROUGH: LevelKind = {
  levelOf: ({ tuPoLv }) => tuPoLv,
  titleOf: (general, level) => named(general, `·${level}${word('levelUnit')}`),
  canGrow: (general) =>
    Boolean(nextBreakThrough(general) ?? breakThroughs().getMasterTuPoConfigVo(general.tid, general.tuPoLv)),
  // The lookup gives undefined past the last level, which is the only sign of the end.
  hasNext: (general) => nextBreakThrough(general) !== undefined,
  gainsOf: ({ nextTuPoAttAddList }) => nextTuPoAttAddList,
  // Takes two lookups: the row of the present level gives the skill's id, and the id gives the
  // skill. A level without a row falls back to id 0, and where no skill is found the text stays
  // empty.
  effectOf({ tid, tuPoLv }) {
    const skillId = breakThroughs().getMasterTuPoConfigVo(tid, tuPoLv)?.skillId ?? 0;
    const skill = breakThroughs().getTuPoSkillConfigVo(skillId);
    return skill ? `${skill.name}：${breakThroughs().getTuPoSkillDes(skillId, 1)}` : '';
  },
};
