// Reads one side of a round's start message.
import { MasterManager } from '#generals/data/MasterManager';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { SkillVo } from '#generals/data/skills/SkillVo';
import { PropsManager } from '#items/PropsManager';
import { type AttrSocketVo, type BattlePreDataSocketVo, PropsEquipSubType } from '#protocol';
import { AttConst } from '../AttConst';
import { ModelManager } from '../ModelManager';
import { LivethingVo } from './LivethingVo';

export type AttrPairs = readonly (readonly [key: number, value: number])[];

/** In ten-thousandths: cooldowns are as the table has them. */
const NORMAL_ATTACK_SPEED = 10_000;

/** The maxima come before the current values, and a unit of which only its maximum is told is unhurt. */
export function readAttrs(list: readonly AttrSocketVo[]): AttrPairs {
  const told = new Map(list.map(({ key, value }) => [key.value, value]));
  const hpMax = told.get(AttConst.ATTR_HP_MAX) ?? told.get(AttConst.ATTR_HP_NOW) ?? 0;
  return [
    ...new Map<number, number>([
      [AttConst.ATTR_HP_MAX, hpMax],
      [AttConst.ATTR_MP_MAX, 0],
      [AttConst.ATTR_HP_NOW, hpMax],
      [AttConst.ATTR_ATT_SPEED, NORMAL_ATTACK_SPEED],
      ...told,
    ]),
  ];
}

/** The record of a side's general, still without id and tile. */
export function generalOf(lineUp: BattlePreDataSocketVo, isAttacker: boolean): LivethingVo {
  const general = new LivethingVo();
  general.isAttacker = isAttacker;
  const template = MasterManager.getInstance().getMasterConfigVo(lineUp.tid);
  // One whom the table lacks has no figure, but the fight still ends with him.
  if (template) general.setMasterBaseData(template);
  else Object.assign(general, { isMaster: true, tid: lineUp.tid });
  general.upgrade = lineUp.upgrade.value;
  general.awake = lineUp.awake.value;
  general.colorLvl = lineUp.upQuality.value;
  for (const [key, value] of readAttrs(lineUp.attrList)) general.setAtt(key, value);
  // One without hit points could not fall, and the fight would only end by the clock.
  general.hp ||= 1;
  general.setSkillList(lineUp.skillList.flatMap(({ tid, lvl }) => learned(tid, lvl.value)));
  general.passiveSkillList = lineUp.passiveSkill.flatMap(({ skillId, level }) => learned(skillId, level.value));
  for (const { tid } of lineUp.equipList) wear(general, tid);
  return general;
}

/** Nothing for a skill that the table lacks. */
function learned(skillId: number, level: number): SkillVo[] {
  if (!SkillManager.getInstance().getSkillConfigVo(skillId)) return [];
  const skill = new SkillVo();
  skill.hasStudyLv = level;
  skill.setBaseData(skillId);
  return [skill];
}

function wear(general: LivethingVo, equipTid: number): void {
  const model = ModelManager.getInstance().getEquipModelId(equipTid);
  if (!model) return;
  const kind = PropsManager.getInstance().getPropConfigData(equipTid)?.subType;
  if (kind === PropsEquipSubType.HORSE) general.horseModel = model;
  else if (kind === PropsEquipSubType.WEAPON) general.weaponModel = model;
}
