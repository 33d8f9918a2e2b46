import { MasterFunType } from '../data/MasterFunType';
import { FetterTabView } from '../fetter/FetterTabView';
import type { IMasterTabView } from '../shared/MasterBaseTabView';
import { BingZhongTabView } from '../troops/tab/BingZhongTabView';
import { XinXiTabView } from './info/XinXiTabView';

/** The view of each function tab. A new one also joins `TABS_WITH_VIEW` of `MasterConst`. */
export const TAB_VIEWS: Partial<Record<MasterFunType, new () => IMasterTabView>> = {
  [MasterFunType.XINGXI]: XinXiTabView,
  [MasterFunType.BINGZHONG]: BingZhongTabView,
  [MasterFunType.FETTER]: FetterTabView,
};
