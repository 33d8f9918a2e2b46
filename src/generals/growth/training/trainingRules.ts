/*
 * Holds the rules for showing a general's training: which attribute comes first, how full the bar
 * is, how a change reads and when the button has a dot. The tab and the progress bar call them
 * with a general or a record, and no state is kept here. A maxValue of 0 marks the top level,
 * where the band from minValue to maxValue has no meaning.
 */
import { AttConst } from '#battle/AttConst';
import { MasterType } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { XiuLianPointVo } from '../../data/growth/XiuLianPointVo';
import type { MasterVo } from '../../data/MasterVo';
import { isAboveViolet } from '../../flags/conditions';
import { isEnoughXiuLianPoint } from '../../flags/growthRules';
import { word } from '../growthTexts';

const { ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER, ATTR_HP_MAX } = AttConst;
const RISE_COLOR = '#2fc065';
const PICTURE_ORDER: readonly number[] = [ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER, ATTR_HP_MAX];
const KEY_OF_KIND = new Map<number, number>([
  [MasterType.FORCE, ATTR_FORCE],
  [MasterType.INTELLECT, ATTR_INTELLECT],
  [MasterType.COMMANDER, ATTR_COMMANDER],
]);

/** How far an attribute was trained when it was last shown. */
export type Progress = Pick<XiuLianPointVo, 'attrlvl' | 'attrValue'>;

/** The attribute of the general's kind, or else his best. */
export function defaultKey(general: MasterVo): number {
  const [force, intellect, command] = [ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER].map((key) =>
    general.getAttValue(key),
  );
  const ownKey = KEY_OF_KIND.get(general.masterType);
  if (ownKey !== undefined) return ownKey;
  // Ties go by these comparisons: 90, 90, 80 gives force, 80, 90, 90 gives intellect, and 90, 90,
  // 90 gives command.
  if (force >= intellect) return force > command ? ATTR_FORCE : ATTR_COMMANDER;
  return intellect >= command ? ATTR_INTELLECT : ATTR_COMMANDER;
}

/**
 * Picture numbers start at 1; a key that isn't in the list gets picture 1 as well.
 */
export const pictureOf = (key: number) => `master_json.xiulian_${Math.max(PICTURE_ORDER.indexOf(key), 0) + 1}_png`;

export const isAtTop = ({ maxValue }: XiuLianPointVo) => maxValue === 0;

/** From 0 to 1, within the band of the level. */
export function shareOf(record: XiuLianPointVo): number {
  // With a band from 100 to 300 a value of 150 gives 50 / 200 = 0.25.
  const span = record.maxValue - record.minValue;
  return isAtTop(record) || span <= 0 ? 1 : Math.min(Math.max((record.attrValue - record.minValue) / span, 0), 1);
}

/** What a training has done. With a new level even a lower value counts as a rise. */
export function changeText(last: Progress, record: XiuLianPointVo): string {
  const change = record.attrValue - last.attrValue;
  if (change === 0 && record.attrlvl === last.attrlvl) return HtmlUtil.white(word('unchanged'));
  const isRise = change >= 0 || isAtTop(record) || record.attrlvl > last.attrlvl;
  // An unchanged value at another level shows the width of the new band: 20 to 50 gives +30.
  const amount = change === 0 ? Math.max(record.maxValue - record.minValue, 0) : Math.abs(change);
  return isRise ? HtmlUtil.color(`+${amount}`, RISE_COLOR) : HtmlUtil.color(`-${amount}`, ColorUtil.RED_STR);
}

export const hasDot = (general: MasterVo, record: XiuLianPointVo) =>
  isAboveViolet(general) && !isAtTop(record) && isEnoughXiuLianPoint(general.id, record);
