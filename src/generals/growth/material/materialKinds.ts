// What differs between the two growths that consume generals.

import { EventName } from '#core/app/EventName';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { MasterAwakenConfigVo } from '../../data/growth/MasterAwakenConfigVo';
import type { MaterialSelection } from '../../data/growth/MaterialSelections';
import type { UpQualityConfigVo } from '../../data/growth/UpQualityConfigVo';
import { UpQualityManager } from '../../data/growth/UpQualityManager';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import type { ConsumeMasterVo } from '../../data/tables';
import { isAwakenCanOperate, isUpQualityCanOperate } from '../../flags/materialRules';
import { typeFilterName } from '../../shared/typeFilters';
import { growthWord } from '../growthTexts';
import { nextAwakening } from '../levelKinds';

export interface MaterialKind {
  /** The generals ticked in the open picker. */
  ticked: number[];
  readonly pickEvent: typeof EventName.OPEN_AWAKEN_MATERIAL_PANEL;
  readonly changeEvent: typeof EventName.UPDATE_AWAKEN_MATERIAL;
  nextRow(general: MasterVo): MasterAwakenConfigVo | UpQualityConfigVo | undefined;
  selectionOf(masterId: number): MaterialSelection;
  /** The slot is not full, and there are generals enough to fill it. */
  canFill(general: MasterVo, slot: number): boolean;
}

const roster = MasterManager.getInstance;
const qualities = UpQualityManager.getInstance;

export const nextQuality = ({ tid, colorLvl }: MasterVo) => qualities().getQualityVoByTid(tid, colorLvl + 1);

export const AWAKEN_MATERIAL: MaterialKind = {
  get ticked() {
    return roster().awakenMasterIdlist;
  },
  set ticked(ids) {
    roster().awakenMasterIdlist = ids;
  },
  pickEvent: EventName.OPEN_AWAKEN_MATERIAL_PANEL,
  changeEvent: EventName.UPDATE_AWAKEN_MATERIAL,
  nextRow: nextAwakening,
  selectionOf: (masterId) => roster().getAwakenMaterialDic(masterId),
  canFill: isAwakenCanOperate,
};

export const QUALITY_MATERIAL: MaterialKind = {
  get ticked() {
    return qualities().upQualityMasterIdlist;
  },
  set ticked(ids) {
    qualities().upQualityMasterIdlist = ids;
  },
  pickEvent: EventName.OPEN_UPQUAILTY_MATERIAL_PANEL,
  changeEvent: EventName.UPDATE_UPQUALITY_MATERIAL,
  nextRow: nextQuality,
  selectionOf: (masterId) => qualities().getUpQualityMaterialDic(masterId),
  canFill: isUpQualityCanOperate,
};

/** Whom a slot asks for, in the colour that they must have. */
export function describeNeed({ tid, type, starLvl }: ConsumeMasterVo, color: number): string {
  const stars = starLvl > 0 ? growthWord('leastStars', starLvl) : '';
  const anyone = growthWord('anyGeneral', (type > 0 && typeFilterName(type)) || ColorUtil.getNameByColor(color));
  return HtmlUtil.quality(stars + (roster().getMasterConfigVo(tid)?.name ?? anyone), color);
}
