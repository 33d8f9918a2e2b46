/*
 * Makes the hub controller of each numbered draw by joining its hub manager, its draw controller
 * and its two constants. The base builds the window from the first two and asks the draw's manager
 * whether the hub is open and when it ends. `MASTER_ACTS` then lists the classes by screen name.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { forCopy } from '#core/lib/forCopy';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import * as draw from './FamousPubController';
import { KaifuMasterActBaseController } from './KaifuMasterActBaseController';
import * as manager from './KaifuMasterActManager';

/**
 * The constants of this first numbered hub carry no number; those of the later ones do.
 */
export class KaifuMasterActController_2 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_2,
  Draw: draw.FamousPubController_2,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT,
}) {}
/**
 * `Manager` and `Draw` must be of the same copy. The tab asks the draw behind `Manager` whether it
 * is open, while the icon, the end time and the page follow `Draw`. With manager 3 and draw 4, the
 * tab would obey one draw and the page show another.
 */
export class KaifuMasterActController_3 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_3,
  Draw: draw.FamousPubController_3,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_3,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_3,
}) {}
export class KaifuMasterActController_4 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_4,
  Draw: draw.FamousPubController_4,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_4,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_4,
}) {}
export class KaifuMasterActController_5 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_5,
  Draw: draw.FamousPubController_5,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_5,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_5,
}) {}
export class KaifuMasterActController_6 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_6,
  Draw: draw.FamousPubController_6,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_6,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_6,
}) {}
export class KaifuMasterActController_7 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_7,
  Draw: draw.FamousPubController_7,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_7,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_7,
}) {}
export class KaifuMasterActController_8 extends forCopy(KaifuMasterActBaseController, {
  Manager: manager.KaifuMasterActManager_8,
  Draw: draw.FamousPubController_8,
  sortId: ActivityIconConst.SORT_ID_KAIFU_MASTER_ACT_8,
  funcOpenId: FunctionOpenConst.FUNOPEN_KAIFU_MASTER_ACT_8,
}) {}

/** By their screens, in copy order. */
export const MASTER_ACTS = {
  famousPub_2: KaifuMasterActController_2,
  famousPub_3: KaifuMasterActController_3,
  famousPub_4: KaifuMasterActController_4,
  famousPub_5: KaifuMasterActController_5,
  famousPub_6: KaifuMasterActController_6,
  famousPub_7: KaifuMasterActController_7,
  famousPub_8: KaifuMasterActController_8,
};
