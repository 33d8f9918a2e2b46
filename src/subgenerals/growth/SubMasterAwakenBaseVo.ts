import { raw } from '#core/config/raw';
import { SacrificeCostVo } from '#equipment/sacrifice/SacrificeCostVo';
import { SubMasterAwakenConsumeVo } from './SubMasterAwakenConsumeVo';

export const readAwakenRow = raw.record({
  awake: raw.number,
  dex: raw.text,
  sp: raw.number,
  awake_cost1: raw.list(raw.number),
  awake_cost2: raw.list(raw.list(raw.number)),
});

/** One awakening level of a sub-general template, from 0, with what it costs to reach it. */
export class SubMasterAwakenBaseVo extends SacrificeCostVo<SubMasterAwakenConsumeVo> {
  readonly awakenLv: number;
  /** Markup; may be empty. */
  readonly des: string;
  readonly skillPoint: number;

  constructor(
    readonly tid: number,
    row: ReturnType<typeof readAwakenRow>,
  ) {
    super(
      [row.awake_cost1],
      row.awake_cost2.map((entry, place) => new SubMasterAwakenConsumeVo(tid, place + 1, entry)),
    );
    this.awakenLv = row.awake;
    this.des = row.dex;
    this.skillPoint = row.sp;
  }
}
