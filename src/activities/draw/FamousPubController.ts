/*
 * Makes one controller class for each draw, all on the same base. The behaviour lies in the base;
 * each class adds a row and the manager that belongs to it.
 */
import { forCopy } from '#core/lib/forCopy';
import { FamousPubBaseController } from './FamousPubBaseController';
import * as row from './FamousPubConst';
import * as manager from './FamousPubManager';

export class FamousPubController extends forCopy(FamousPubBaseController, {
  ...row.DRAW,
  Manager: manager.FamousPubManager,
}) {}
/**
 * The manager named here also serves the hub controller, which reads it from this prototype's
 * `copy` for the open state and end time. Row, manager and controller must therefore bear the same
 * number.
 */
export class FamousPubController_2 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_2,
  Manager: manager.FamousPubManager_2,
}) {}
export class FamousPubController_3 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_3,
  Manager: manager.FamousPubManager_3,
}) {}
export class FamousPubController_4 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_4,
  Manager: manager.FamousPubManager_4,
}) {}
export class FamousPubController_5 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_5,
  Manager: manager.FamousPubManager_5,
}) {}
export class FamousPubController_6 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_6,
  Manager: manager.FamousPubManager_6,
}) {}
export class FamousPubController_7 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_7,
  Manager: manager.FamousPubManager_7,
}) {}
export class FamousPubController_8 extends forCopy(FamousPubBaseController, {
  ...row.DRAW_8,
  Manager: manager.FamousPubManager_8,
}) {}
