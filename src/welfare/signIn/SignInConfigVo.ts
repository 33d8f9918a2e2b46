import { raw } from '#core/config/raw';

const readRow = raw.record({ tid: raw.number, num: raw.number, vip: raw.number });

/** One day of the sign-in. */
export class SignInConfigVo {
  /** The day's number, from 1. */
  times = 0;
  award = { tid: 0, count: 0 };
  /** From this VIP level on the award can be taken twice; 0: never. */
  vipLvl = 0;

  setSata(key: number, data: unknown): this {
    const { tid, num, vip } = readRow(data, String(key));
    this.times = key;
    this.award = { tid, count: num };
    this.vipLvl = vip;
    return this;
  }
}
