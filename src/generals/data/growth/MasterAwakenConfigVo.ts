import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterManager } from '../MasterManager';
import type { MasterVo } from '../MasterVo';
import { SkillManager } from '../skills/SkillManager';
import type { ConsumeMasterVo, LevelRow, StepItemVo } from '../tables';
import { listMaterialGenerals } from './materialGenerals';

/** One awaken level of a template: the price of reaching it, and what it brings. */
export class MasterAwakenConfigVo {
  /** Between the pieces of a description. */
  static readonly SEPARATOR = '，';

  readonly lv: number;
  /** 0 for none. */
  readonly skillId: number;
  readonly effectValue: number;
  readonly desList: readonly string[];
  readonly propsMaterialList: readonly StepItemVo[];
  /** By material slot. */
  readonly masterMaterialList: readonly ConsumeMasterVo[];

  constructor(
    readonly masterTid: number,
    row: LevelRow<'general_awake'>,
  ) {
    this.lv = row.awake;
    this.skillId = row.skill_id;
    this.effectValue = row.attr_persent;
    this.desList = row.dex;
    this.propsMaterialList = row.awake_cost1;
    this.masterMaterialList = row.awake_cost2;
  }

  /** `lv`, as the lists of awaken skills name it. */
  get lvl(): number {
    return this.lv;
  }

  /** The template's, which material generals must share. */
  get color(): number {
    return MasterManager.getInstance().getMasterConfigVo(this.masterTid)?.color ?? -1;
  }

  /** The candidates for a material slot. Pickers pass the general who awakens, or it would be offered to itself. */
  getMasterListByIndex(slot: number, exceptId?: number): MasterVo[] {
    return listMaterialGenerals(this, slot, MasterManager.getInstance().getAllAwakenMaterialDic(), exceptId);
  }

  /** The skill and the further effects; without markup for a general whose level, when given, is still below. */
  getSkillDes(awakenLv = -1): string {
    const pieces = [SkillManager.getInstance().getSkillDes(this.skillId), ...this.desList];
    const text = pieces.filter(Boolean).join(MasterAwakenConfigVo.SEPARATOR);
    return awakenLv >= 0 && awakenLv < this.lv ? HtmlUtil.removeHtml(text) : text;
  }
}
