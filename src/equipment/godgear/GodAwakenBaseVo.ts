import { raw } from '#core/config/raw';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { PropsManager } from '#items/PropsManager';
import { SacrificeCostVo } from '../sacrifice/SacrificeCostVo';
import type { GodAwakenConsumeVo } from './GodAwakenConsumeVo';
import { type Word, word } from './godGearTexts';

const readRow = raw.record({
  step: raw.number,
  step_skill: raw.number,
  step_item1: raw.list(raw.number),
  awake_cost2: raw.list(raw.list(raw.number)),
});

function toSlot(ownerTid: number, [type = 0, color = 0, stepLv = 0, count = 0]: number[], index: number) {
  return {
    index,
    type,
    stepLv,
    count,
    // Looked up late: the items' table may be read after this one.
    get color() {
      return color || (PropsManager.getInstance().getPropConfigData(ownerTid)?.color ?? 0);
    },
  };
}

/** One awakening step of a piece of god equipment or god armour. */
export class GodAwakenBaseVo extends SacrificeCostVo<GodAwakenConsumeVo> {
  /** The step that it leads to. */
  readonly step: number;
  private readonly skillId: number;

  constructor(
    readonly tid: number,
    source: unknown,
    /** The word that follows the step's number. */
    private readonly stepWord: Word,
  ) {
    const row = readRow(source, String(tid));
    super(
      [row.step_item1],
      row.awake_cost2.map((slot, at) => toSlot(tid, slot, at + 1)),
    );
    this.step = row.step;
    this.skillId = row.step_skill;
  }

  /** The step with the skill that it adds, as markup; empty when it adds none. */
  get des(): string {
    const skill = this.skillId > 0 && SkillManager.getInstance().getSkillConfigVo(this.skillId);
    return skill ? `${this.step}${word(this.stepWord)}：${skill.dec}` : '';
  }
}
