/*
 * Builds the table of built-in attribute names when the module loads. The names are written under
 * the plain `AttConst` numbers and then shifted by `NAME_TEXTS`, so a new attribute needs only one
 * line, in the first table.
 */
import { AttConst, NAME_TEXTS } from './AttConst';

/**
 * Keys come back from `Object.entries` as strings, hence the `Number` below. With an offset of
 * 1000, say, key 5 must give 1005; added as text it would give 10005.
 */
const NAMES = {
  [AttConst.ATTR_HP_MAX]: '生命',
  [AttConst.ATTR_FORCE]: '武力',
  [AttConst.ATTR_INTELLECT]: '智力',
  [AttConst.ATTR_COMMANDER]: '統帥',
  [AttConst.ATTR_MP_MAX]: '技力',
  [AttConst.ATTR_ARMY_MAX]: '兵力',
  [AttConst.ATTR_HP_NOW]: '當前生命',
  [AttConst.ATTR_ARMY_NOW]: '當前兵力',
  [AttConst.ATTR_MP_NOW]: '當前技力',
  [AttConst.ATTR_CRIT]: '暴擊',
  [AttConst.ATTR_CRIT_DAMAGE]: '暴擊傷害',
  [AttConst.ATTR_HIT]: '命中',
  [AttConst.ATTR_EVADE]: '閃避',
  [AttConst.ATTR_SPEED_INC]: '移動加速',
  [AttConst.ATTR_SPEED_DEC]: '移動減速',
  [AttConst.ATTR_SHIELD]: '當前護盾',
  [AttConst.ATTR_SHIELD_MAX]: '護盾',
  [AttConst.ATTR_FORCE_INC]: '武力加成',
  [AttConst.ATTR_INTELLECT_INC]: '智力加成',
  [AttConst.ATTR_COMMANDER_INC]: '統帥加成',
  [AttConst.ATTR_CD_DEC]: '冷卻縮短',
  [AttConst.ATTR_CD_ADD_DEC]: '冷卻延長',
  [AttConst.ATTR_HEAL_INC]: '治療降低',
  [AttConst.ATTR_SKILL_EVADE]: '技能閃避',
  [AttConst.ATTR_CRIT_DEFENCE]: '抗暴擊',
  [AttConst.ATTR_SKILL_CRIT]: '技能暴擊',
  [AttConst.ATTR_CRIT_SKILL_DEFENCE]: '技能抗暴',
  [AttConst.ATTR_FORCE_DIZZY]: '普攻眩暈',
  [AttConst.ATTR_SKILL_DIZZY]: '技能眩暈',
  [AttConst.ATTR_CONTROL_RESIST]: '控制抵抗',
  [AttConst.ATTR_SKILL_HIT]: '技能命中',
  [AttConst.ATTR_SKILL_CRIT_DAMAGE]: '技能暴傷',
  [AttConst.ATTR_ATT_SPEED]: '攻擊速度',
  [AttConst.ATTR_SPEED]: '移動速度',
};

/** The built-in texts that `getAttrKeyName` reads. */
export const attributeNames: Record<number, string> = Object.fromEntries(
  Object.entries(NAMES).map(([key, name]) => [NAME_TEXTS + Number(key), name]),
);
