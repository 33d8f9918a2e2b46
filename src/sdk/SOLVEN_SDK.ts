// The adapter of the publisher's own app. Loading it puts its functions on the page.
import type { Adapter } from './Adapter';

const adapter: Adapter = {
  sdkInit: (callback) => window.loadChannelScript?.(callback),

  recharge({ orderId, goodId, money }) {
    window.zorH5Sdk?.googlePayment(orderId, goodId, money, '');
  },

  report({ serverId, serverName, userId, userName, level, vip, fight, reportType, accid }) {
    const role = [userId || '0', userName || '0', level, vip, fight];
    window.zorH5Sdk?.uploadRoleMsg(serverId, serverName, ...role, 0, reportType, accid);
  },
};

Object.assign(window, adapter);
