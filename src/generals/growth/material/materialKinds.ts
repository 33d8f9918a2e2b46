// What differs between the two growths that consume generals.

import { EventName } from '#core/app/EventName';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { AWAKEN_PRICE, type MaterialPrice, QUALITY_PRICE } from '../../data/growth/materialPrice';
import { UpQualityManager } from '../../data/growth/UpQualityManager';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import type { ConsumeMasterVo } from '../../data/tables';
import { isAwakenCanOperate, isUpQualityCanOperate } from '../../flags/materialRules';
import { typeFilterName } from '../../shared/typeFilters';
import { growthWord } from '../growthTexts';

/**
 * The slot, the picker and the payment are each handed one of these, so they need not know which
 * growth they serve.
 */
export interface MaterialKind extends MaterialPrice {
  /** The generals ticked in the open picker. */
  ticked: number[];
  /**
   * Both events are typed by their awakening versions, so those of quality-up must stay assignable
   * to them.
   */
  readonly pickEvent: typeof EventName.OPEN_AWAKEN_MATERIAL_PANEL;
  readonly changeEvent: typeof EventName.UPDATE_AWAKEN_MATERIAL;
  /** The slot is not full, and there are generals enough to fill it. */
  canFill(general: MasterVo, slot: number): boolean;
}

/**
 * The function is kept and not its result, so the manager is asked for at each use and not while
 * this module loads.
 */
const roster = MasterManager.getInstance;
const qualities = UpQualityManager.getInstance;

export const AWAKEN_MATERIAL: MaterialKind = {
  ...AWAKEN_PRICE,
  // Reading and writing go straight through to the manager, which owns the list. Spreading this
  // object into another would freeze the list as it was at that moment.
  get ticked() {
    return roster().awakenMasterIdlist;
  },
  set ticked(ids) {
    roster().awakenMasterIdlist = ids;
  },
  pickEvent: EventName.OPEN_AWAKEN_MATERIAL_PANEL,
  changeEvent: EventName.UPDATE_AWAKEN_MATERIAL,
  canFill: isAwakenCanOperate,
};

export const QUALITY_MATERIAL: MaterialKind = {
  ...QUALITY_PRICE,
  // The same pass-through as for awakening, but to a list of its own, so the ticks of the two
  // growths do not mix.
  get ticked() {
    return qualities().upQualityMasterIdlist;
  },
  set ticked(ids) {
    qualities().upQualityMasterIdlist = ids;
  },
  pickEvent: EventName.OPEN_UPQUAILTY_MATERIAL_PANEL,
  changeEvent: EventName.UPDATE_UPQUALITY_MATERIAL,
  canFill: isUpQualityCanOperate,
};

/** Whom a slot asks for, in the colour that they must have. */
export function describeNeed({ tid, type, starLvl }: ConsumeMasterVo, color: number): string {
  // A star level of 0 sets no condition, so no words on stars are put in front.
  const stars = starLvl > 0 ? growthWord('leastStars', starLvl) : '';
  // A type above 0 names the group asked for; with type 0, or a type without a filter name, the
  // colour's name takes its place.
  const anyone = growthWord('anyGeneral', (type > 0 && typeFilterName(type)) || ColorUtil.getNameByColor(color));
  // A tid with a config row asks for that very general, and his name replaces the wording for
  // anyone.
  return HtmlUtil.quality(stars + (roster().getMasterConfigVo(tid)?.name ?? anyone), color);
}
