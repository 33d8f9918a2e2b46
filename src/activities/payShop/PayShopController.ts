/*
 * Makes one controller class per pay shop by binding the shared base to a row and a manager, and
 * lists the classes by screen name. The manager is added here and not in the rows, because the
 * managers are themselves built from the rows and the modules would otherwise import each other.
 */
import { forCopy } from '#core/lib/forCopy';
import { PayShopBaseController } from './PayShopBaseController';
import * as row from './PayShopConst';
import * as manager from './PayShopManager';

/**
 * Row and manager must be of the same copy: the controller parses this row's messages into that
 * manager, and the window reads it.
 */
export class PayShopController extends forCopy(PayShopBaseController, {
  ...row.SHOP,
  Manager: manager.PayShopManager,
}) {}
export class PayShopController_2 extends forCopy(PayShopBaseController, {
  ...row.SHOP_2,
  Manager: manager.PayShopManager_2,
}) {}
export class PayShopController_3 extends forCopy(PayShopBaseController, {
  ...row.SHOP_3,
  Manager: manager.PayShopManager_3,
}) {}
export class PayShopController_4 extends forCopy(PayShopBaseController, {
  ...row.SHOP_4,
  Manager: manager.PayShopManager_4,
}) {}
export class PayShopController_5 extends forCopy(PayShopBaseController, {
  ...row.SHOP_5,
  Manager: manager.PayShopManager_5,
}) {}
export class PayShopController_6 extends forCopy(PayShopBaseController, {
  ...row.SHOP_6,
  Manager: manager.PayShopManager_6,
}) {}

/** By their screens, in copy order. */
export const PAY_SHOPS = {
  payShop: PayShopController,
  payShop_2: PayShopController_2,
  payShop_3: PayShopController_3,
  payShop_4: PayShopController_4,
  payShop_5: PayShopController_5,
  payShop_6: PayShopController_6,
};
