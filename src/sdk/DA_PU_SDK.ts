// The adapter of platform 1. Loading it puts its functions on the page.
import type { Adapter, RoleFacts } from './Adapter';

/**
 * Turns `reportType` into the scene name that is sent; a number outside 1 to 3 gives undefined.
 */
const SCENES: Record<number, string> = { 1: 'enterServer', 2: 'createRole', 3: 'levelUp' };

/**
 * The part that payments and role reports share; `yb` goes out as `currency`, while `balance` is a
 * fixed text.
 */
const commonFields = (role: RoleFacts) => ({
  serverName: role.serverName,
  serverId: role.serverId,
  level: role.level,
  balance: '0',
  vip: role.vip,
  currency: role.yb,
  power: role.fight,
  userCode: role.accid,
});

const adapter: Adapter = {
  // Without the page's loader nothing runs, and the callback is not called either.
  sdkInit: (callback) => window.loadChannelScript?.(callback),

  recharge(record) {
    window.dapuh5?.payment({
      billNo: record.orderId,
      productId: record.goodId,
      extraInfo: '0',
      roleName: record.userName,
      roleId: record.userId,
      ...commonFields(record),
    });
  },

  report(report) {
    // An empty id or name goes out as '0', and the time in whole seconds.
    window.dapuh5?.submitAccount({
      scene_Id: SCENES[report.reportType],
      processId: '0',
      roleId: report.userId || '0',
      roleTime: Math.floor(Date.now() / 1000),
      roleName: report.userName || '0',
      ...commonFields(report),
    });
  },
};

Object.assign(window, adapter);
