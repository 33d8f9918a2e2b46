// Module 24: the copies of the pay shop.

import { copyOf } from '../core/codec/index';
import { C_PAY_SHOP_BUY, M_PAY_SHOP_BUY, M_PAY_SHOP_INFO } from './activityList';

/**
 * Each block takes three consecutive numbers in the order info reply, buy request, buy reply: here
 * 24285, 24286 and 24287. The payload comes from the class handed to `copyOf`, so a field changed
 * there has to suit the copies too.
 */
export class M_PAY_SHOP_INFO_2 extends copyOf(M_PAY_SHOP_INFO, 24285) {}
export class C_PAY_SHOP_BUY_2 extends copyOf(C_PAY_SHOP_BUY, 24286) {}
export class M_PAY_SHOP_BUY_2 extends copyOf(M_PAY_SHOP_BUY, 24287) {}

export class M_PAY_SHOP_INFO_3 extends copyOf(M_PAY_SHOP_INFO, 24445) {}
export class C_PAY_SHOP_BUY_3 extends copyOf(C_PAY_SHOP_BUY, 24446) {}
export class M_PAY_SHOP_BUY_3 extends copyOf(M_PAY_SHOP_BUY, 24447) {}

export class M_PAY_SHOP_INFO_4 extends copyOf(M_PAY_SHOP_INFO, 24518) {}
export class C_PAY_SHOP_BUY_4 extends copyOf(C_PAY_SHOP_BUY, 24519) {}
export class M_PAY_SHOP_BUY_4 extends copyOf(M_PAY_SHOP_BUY, 24520) {}

export class M_PAY_SHOP_INFO_5 extends copyOf(M_PAY_SHOP_INFO, 24574) {}
export class C_PAY_SHOP_BUY_5 extends copyOf(C_PAY_SHOP_BUY, 24575) {}
export class M_PAY_SHOP_BUY_5 extends copyOf(M_PAY_SHOP_BUY, 24576) {}

/**
 * The protocol test looks 24630 up among the replies and expects this exact name, so number,
 * prefix and suffix have to change together.
 */
export class M_PAY_SHOP_INFO_6 extends copyOf(M_PAY_SHOP_INFO, 24630) {}
export class C_PAY_SHOP_BUY_6 extends copyOf(C_PAY_SHOP_BUY, 24631) {}
export class M_PAY_SHOP_BUY_6 extends copyOf(M_PAY_SHOP_BUY, 24632) {}
