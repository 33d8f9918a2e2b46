/*
 * Makes one manager class for each draw and ties it to the hub manager that the draw belongs to.
 * The first draw sits in the operation hub, the numbered ones each in a hub of their own.
 */
import { forCopy } from '#core/lib/forCopy';
import { OperationActivityManager } from '../operation/OperationActivityManager';
import { FamousPubBaseManager } from './FamousPubBaseManager';
import * as row from './FamousPubConst';
import * as master from './KaifuMasterActManager';

export class FamousPubManager extends forCopy(FamousPubBaseManager, {
  ...row.DRAW,
  hub: () => OperationActivityManager.getInstance(),
}) {}
export class FamousPubManager_2 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_2,
  // Must stay a function. The hub manager's module imports its tabs, and those import this module
  // again, so during loading the class may not exist yet; it is looked up when `hub` is called.
  hub: () => master.KaifuMasterActManager_2.getInstance(),
}) {}
export class FamousPubManager_3 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_3,
  hub: () => master.KaifuMasterActManager_3.getInstance(),
}) {}
export class FamousPubManager_4 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_4,
  hub: () => master.KaifuMasterActManager_4.getInstance(),
}) {}
export class FamousPubManager_5 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_5,
  hub: () => master.KaifuMasterActManager_5.getInstance(),
}) {}
export class FamousPubManager_6 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_6,
  hub: () => master.KaifuMasterActManager_6.getInstance(),
}) {}
export class FamousPubManager_7 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_7,
  hub: () => master.KaifuMasterActManager_7.getInstance(),
}) {}
export class FamousPubManager_8 extends forCopy(FamousPubBaseManager, {
  ...row.DRAW_8,
  hub: () => master.KaifuMasterActManager_8.getInstance(),
}) {}
