/*
 * Gives each pay shop a manager class of its own, so that the score, goods and end time of one
 * shop stay apart from those of the others.
 */
import { forCopy } from '#core/lib/forCopy';
import { PayShopBaseManager } from './PayShopBaseManager';
import * as row from './PayShopConst';

export class PayShopManager extends forCopy(PayShopBaseManager, row.SHOP) {}
export class PayShopManager_2 extends forCopy(PayShopBaseManager, row.SHOP_2) {}
export class PayShopManager_3 extends forCopy(PayShopBaseManager, row.SHOP_3) {}
export class PayShopManager_4 extends forCopy(PayShopBaseManager, row.SHOP_4) {}
export class PayShopManager_5 extends forCopy(PayShopBaseManager, row.SHOP_5) {}
export class PayShopManager_6 extends forCopy(PayShopBaseManager, row.SHOP_6) {}
