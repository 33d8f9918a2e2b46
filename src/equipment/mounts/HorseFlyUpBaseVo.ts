/*
 * Reads one fly-up level of a mount from its config row, splitting the cost between plain items
 * and pieces to be sacrificed, which the base class holds. The description is put together only
 * when it is read.
 */
import { raw } from '#core/config/raw';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { SacrificeCostVo } from '../sacrifice/SacrificeCostVo';
import { HorseFlyUpConsumeVo } from './HorseFlyUpConsumeVo';

const readRow = raw.record({
  evolution: raw.number,
  evolution_id: raw.number,
  skill_id: raw.list(raw.number),
  dex: raw.list(raw.text),
  evolution_cost1: raw.list(raw.list(raw.number)),
  evolution_cost2: raw.list(raw.list(raw.number)),
});
/**
 * A full-width comma, then a new line indented to align with the text above.
 */
const SEPARATOR = '，\n      ';

/** One fly-up level of a mount. */
export class HorseFlyUpBaseVo extends SacrificeCostVo<HorseFlyUpConsumeVo> {
  readonly tid: number;
  readonly flyUpLv: number;
  /** The template that the mount becomes at this level. */
  readonly flyUpTid: number;
  private readonly skillIds: readonly number[];
  private readonly lines: readonly string[];

  constructor(tid: number, source: unknown) {
    // The row must be read before super, which needs both costs.
    const row = readRow(source, String(tid));
    super(
      row.evolution_cost1,
      row.evolution_cost2.map((need, index) => new HorseFlyUpConsumeVo(index + 1, tid, need)),
    );
    this.tid = tid;
    this.flyUpLv = row.evolution;
    this.flyUpTid = row.evolution_id;
    this.skillIds = row.skill_id;
    this.lines = row.dex;
  }

  /** Its skills and then its own lines, as markup. */
  get des(): string {
    // Looked up at each read, so the skill table may load later; a skill without an entry is left
    // out.
    const skills = this.skillIds.flatMap((id) => SkillManager.getInstance().getSkillConfigVo(id)?.dec ?? []);
    return [...skills, ...this.lines].join(SEPARATOR);
  }
}
