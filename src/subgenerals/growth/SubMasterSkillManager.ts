import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsNormalSubType, PropsType } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterAwakenManager } from './SubMasterAwakenManager';
import type { SubMasterSkillCfgVo } from './SubMasterSkillCfgVo';
import { SubMasterSkillTable } from './SubMasterSkillTable';

const PERCENTAGE = 1;

/** Holds the skill table of sub-generals, and knows who can raise a skill or read a book. */
export class SubMasterSkillManager extends Emitter {
  static readonly MAX_SKILL_UP_LV = 10;
  static readonly UP_SUC = eventType('UP_SUC');

  // Views raise these two.
  static readonly REQ_UP = eventType<{ subMasterId: number; skillId: number }>('REQ_UP');
  /** Books of the template `id`, for the selected sub-general. */
  static readonly REQ_USE = eventType<{ id: number; count: number }>('REQ_USE');

  private readonly skills = SubMasterSkillTable.getInstance();

  static getInstance(): SubMasterSkillManager {
    return singleton(SubMasterSkillManager);
  }

  parseConfigData(table: unknown): void {
    this.skills.fill(table);
  }

  getSkillBaseVo(skillId: number): SubMasterSkillCfgVo | undefined {
    return this.skills.get(skillId);
  }

  /** Markup; a skill that is not learned is described at level 1, an unknown one not at all. */
  getSkillDes(skillId: number, level: number): string {
    const skill = this.skills.get(skillId);
    if (!skill) return '';
    const values = valuesAt(skill, Math.max(level, 1)).map((value) => HtmlUtil.green(value));
    return StringUtil.substituteArr(skill.des, values);
  }

  /** The skill is open and below the top, and he has the points for it. */
  canRaise(subGeneral: SubMasterVo, skillId: number): boolean {
    const skill = this.skills.get(skillId);
    const level = subGeneral.getSkillLvById(skillId);
    if (!skill?.isOpenFor(subGeneral) || level >= SubMasterSkillManager.MAX_SKILL_UP_LV) return false;
    return subGeneral.skillPoint >= skill.getMaterialNum(level + 1);
  }

  /** A skill can be raised or a book used. */
  checkCanSkillUp(subGeneral: SubMasterVo | undefined): boolean {
    if (!subGeneral?.skillList.length) return false;
    return this.canUseBook(subGeneral) || subGeneral.skillList.some((id) => this.canRaise(subGeneral, id));
  }

  getBooks(): PropsVo[] {
    return BagManager.getInstance().getPropListByType(PropsType.NORMAL, PropsNormalSubType.SUB_MASTER_BOOK);
  }

  /** The skill points that one book gives. */
  getBookPoints(bookTid: number): number {
    return PropsManager.getInstance().getPropConfigData(bookTid)?.effectList[0] ?? 0;
  }

  canUseBook(subGeneral: SubMasterVo): boolean {
    return this.getBooks().some(({ tid }) => this.getUseBookNum(subGeneral, tid) > 0);
  }

  /** How many of these books he can still take in; the last may pass his limit. */
  getUseBookNum(subGeneral: SubMasterVo, bookTid: number): number {
    const { maxSkillPoint, skillPoint, useSkillPoint } = subGeneral;
    const fromAwakening = SubMasterAwakenManager.getInstance().getSkillPointByVo(subGeneral);
    const room = maxSkillPoint - skillPoint - useSkillPoint - fromAwakening;
    const points = this.getBookPoints(bookTid);
    return room > 0 && points > 0 ? Math.ceil(room / points) : 0;
  }
}

function valuesAt({ attList, numList }: SubMasterSkillCfgVo, level: number): string[] {
  if (attList.length > 0) return attList.map(({ key, value }) => new AttVo(key, value * level).valueStr);
  return numList.map(([kind, base, step]) => {
    const value = base + step * level;
    return kind === PERCENTAGE ? `${value / 100}%` : String(value);
  });
}
