import { MasterFunType } from '../data/MasterFunType';
import { FetterTabView } from '../fetter/FetterTabView';
import { GodClothTabView } from '../growth/armour/GodClothTabView';
import { AwakenTabView } from '../growth/awaken/AwakenTabView';
import { TuPoTabView } from '../growth/breakThrough/TuPoTabView';
import { UpQualityTabView } from '../growth/quality/UpQualityTabView';
import { JinJieTabView } from '../growth/step/JinJieTabView';
import { XiuLianPointTabView } from '../growth/training/XiuLianPointTabView';
import type { IMasterTabView } from '../shared/MasterBaseTabView';
import { BingZhongTabView } from '../troops/tab/BingZhongTabView';
import { XinXiTabView } from './info/XinXiTabView';

/** The view of each function tab. */
export const TAB_VIEWS: Record<MasterFunType, new () => IMasterTabView> = {
  [MasterFunType.XINGXI]: XinXiTabView,
  [MasterFunType.BINGZHONG]: BingZhongTabView,
  [MasterFunType.FETTER]: FetterTabView,
  [MasterFunType.JINJIE]: JinJieTabView,
  [MasterFunType.JUEXING]: AwakenTabView,
  [MasterFunType.TUPO]: TuPoTabView,
  [MasterFunType.XIULIAN]: XiuLianPointTabView,
  [MasterFunType.GODCLOTH]: GodClothTabView,
  [MasterFunType.UPQUAILTY]: UpQualityTabView,
};
