import { PropsVo } from '#items/PropsVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MasterManager } from '../MasterManager';
import { SkillManager } from '../skills/SkillManager';
import type { LevelRow, StepItemVo } from '../tables';

const word = languageTexts({ atLevel: 1085 });

/** One adviser level of a template: its skill, and the price of leaving it. */
export class AdviserSkillConfigVo {
  readonly adviserLvl: number;
  readonly item1: StepItemVo;
  readonly item2: StepItemVo | undefined;
  readonly skillId: number;
  /** The list of descriptions has a line for it. */
  readonly isShowDes: boolean;
  /** The awaken level needed to rise from it. */
  readonly awakenLv: number;
  readonly itemList: PropsVo[];

  constructor(
    readonly masterTid: number,
    row: LevelRow<'counsellor_skill'>,
  ) {
    this.adviserLvl = row.level;
    this.item1 = row.up_item1;
    this.item2 = row.up_item2.tid !== 0 && row.up_item2.count !== 0 ? row.up_item2 : undefined;
    this.skillId = row.skill;
    this.isShowDes = row.show;
    this.awakenLv = row.awake;
    this.itemList = [this.item1, this.item2].flatMap((item) => (item ? new PropsVo(item.tid, item.count) : []));
  }

  /** Without markup for a general of the roster who has not reached this level. */
  getDes(masterId: number, withLevel = true): string {
    const prefix = withLevel ? HtmlUtil.green(word('atLevel', this.adviserLvl)) : '';
    const text = prefix + SkillManager.getInstance().getSkillDes(this.skillId);
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    return general && general.adviserLvl < this.adviserLvl ? HtmlUtil.removeHtml(text) : text;
  }
}
