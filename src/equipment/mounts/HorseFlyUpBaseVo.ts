import { raw } from '#core/config/raw';
import { SkillManager } from '#generals/data/skills/SkillManager';

const readRow = raw.record({
  evolution: raw.number,
  evolution_id: raw.number,
  skill_id: raw.list(raw.number),
  dex: raw.list(raw.text),
});
const SEPARATOR = '，\n      ';

/** One fly-up level of a mount. */
export class HorseFlyUpBaseVo {
  readonly flyUpLv: number;
  /** The template that the mount becomes at this level. */
  readonly flyUpTid: number;
  private readonly skillIds: readonly number[];
  private readonly lines: readonly string[];

  constructor(
    readonly tid: number,
    source: unknown,
  ) {
    const row = readRow(source, String(tid));
    this.flyUpLv = row.evolution;
    this.flyUpTid = row.evolution_id;
    this.skillIds = row.skill_id;
    this.lines = row.dex;
  }

  /** Its skills and then its own lines, as markup. */
  get des(): string {
    const skills = this.skillIds.flatMap((id) => SkillManager.getInstance().getSkillConfigVo(id)?.dec ?? []);
    return [...skills, ...this.lines].join(SEPARATOR);
  }
}
