/** The role as the channels want to hear of it. */
export interface RoleFacts {
  serverName: string;
  serverId: number;
  userName: string;
  userId: string;
  level: number;
  vip: number;
  /** Gold coins. */
  yb: number;
  fight: number;
  /** The account's name. */
  accid: string;
}

export interface RechargeRecord extends RoleFacts {
  orderId: string;
  goodId: string | number;
  /** In whole units of the currency. */
  money: number;
}

export interface RoleReport extends RoleFacts {
  /** 1 entered the server, 2 named the role, 3 levelled up. */
  reportType: number;
}

/** The page functions that a channel's adapter defines. */
export interface Adapter {
  /** Loads the channel's own script and calls back when it is in. */
  sdkInit(callback: () => void): void;
  recharge(record: RechargeRecord): void;
  report(report: RoleReport): void;
}

/** The channel object of platform 1. */
export interface DaPuH5 {
  payment(order: Record<string, string | number>): void;
  submitAccount(role: Record<string, string | number>): void;
}

/** The publisher's native bridge. */
export interface ZorH5Sdk {
  googlePayment(orderId: string, goodId: string | number, money: number, extra: string): void;
  uploadRoleMsg(...role: (string | number)[]): void;
  loginOut(): void;
  openWebView(url: string, callback: null): void;
}

declare global {
  interface Window {
    dapuh5?: DaPuH5;
    zorH5Sdk?: ZorH5Sdk;
    sdkInit?: Adapter['sdkInit'];
    /** The page's script loader, for the channel's own script, whose address the page knows. */
    loadChannelScript?(callback: () => void): void;
  }
}
