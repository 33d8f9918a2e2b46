import { EventName } from '#core/app/EventName';
import { RoleManager } from '#core/role/RoleManager';
import { BagManager } from '#items/BagManager';
import { MoneyType } from '#protocol';
import { Alert } from '../base/Alert';
import { Message } from '../base/Message';
import { CURRENCIES } from './currencies';
import { languageTexts } from './languageTexts';
import { OpenLinkUtil } from './OpenLinkUtil';

const word = languageTexts({ confirm: 103, cancel: 104, askRecharge: 100165 });

/** No price is paid with it, but it has a currency's icon. */
const ICON_ONLY = { tid: 100014, icon: 10 };

const ofType = (type: number) => CURRENCIES.find((currency) => currency.type === type);
const ofTid = (tid: number) => CURRENCIES.find((currency) => currency.tid === tid);

/** Knows the currencies, by money type or template id: writes amounts, and checks whether the player can pay. */
export class MoneyUtil {
  /** -1 for an unknown type. */
  static getMoneyTidByType(type: number): number {
    return ofType(type)?.tid ?? -1;
  }

  static getMoneyIconUrlByTid(tid: number): string {
    const icon = tid === ICON_ONLY.tid ? ICON_ONLY.icon : ofTid(tid)?.icon;
    return icon ? `mainUISkin_json.money_${icon}_png` : '';
  }

  static getMoneyIconUrlByType(type: number): string {
    return MoneyUtil.getMoneyIconUrlByTid(MoneyUtil.getMoneyTidByType(type));
  }

  static getMoneyNameByTid(tid: number): string {
    return ofTid(tid)?.word('name') ?? '';
  }

  static getMoneyNameByType(type: number): string {
    return MoneyUtil.getMoneyNameByTid(MoneyUtil.getMoneyTidByType(type));
  }

  /** What the player has; -1 for an item that is no currency. */
  static getMoneyCountByTid(tid: number): number {
    const currency = ofTid(tid);
    if (!currency) return -1;
    if (!currency.field) return BagManager.getInstance().getPropsCountByTid(tid);
    return RoleManager.getInstance().roleInfo[currency.field] ?? 0;
  }

  static getMoneyCountByType(type: number): number {
    return MoneyUtil.getMoneyCountByTid(MoneyUtil.getMoneyTidByType(type));
  }

  /** The jump code of the screen where more is earned; -1 where there is none. */
  static getUicodeByType(type: number): number {
    return ofType(type)?.uiCode ?? -1;
  }

  /** Whether the player can pay. If not, it says so (`showAmount`: and by how much), and for gold offers the recharge. */
  static judgeNeedMoneyCountByTid(tid: number, need: number, showAmount = false): boolean {
    const currency = ofTid(tid);
    if (!currency) return false;
    const missing = need - MoneyUtil.getMoneyCountByTid(tid);
    if (missing <= 0) return true;
    const text = currency.word(showAmount ? 'shortBy' : 'short', missing);
    if (currency.type === MoneyType.GOLD_COIN) offerRecharge(text);
    else Message.show(text);
    return false;
  }

  static judgeNeedMoneyCountByType(type: number, need: number, showAmount = false): boolean {
    return MoneyUtil.judgeNeedMoneyCountByTid(MoneyUtil.getMoneyTidByType(type), need, showAmount);
  }

  /**
   * A short amount, cut and never rounded up: `9999`, `1.2万`, `1234万`, `1.2亿`. `factor` multiplies the cut number,
   * `decimals` are those before `亿`.
   */
  static formatMoney(amount: number, wholeTenThousands = false, factor = 1, decimals = 1): string {
    if (amount < 10_000) return String(factor * amount);
    // Counted in tenths, so that the factor brings in no binary fractions.
    const parts = 10 ** decimals;
    if (amount >= 100_000_000) return `${(factor * Math.floor((amount * parts) / 100_000_000)) / parts}亿`;
    const tenths = Math.floor(amount / 1000);
    const shown = wholeTenThousands || tenths > 10_000 ? tenths - (tenths % 10) : tenths;
    return `${(factor * shown) / 10}万`;
  }

  /** In full below a million, short from there. */
  static formatMoney2(amount: number): string {
    return amount < 1_000_000 ? String(amount) : MoneyUtil.formatMoney(amount);
  }
}

function offerRecharge(shortfall: string): void {
  Alert.ask({
    text: shortfall + word('askRecharge'),
    okLabel: word('confirm'),
    onOk: () => OpenLinkUtil.openByEvent(EventName.OPEN_RECHARGE_PANEL),
    noLabel: word('cancel'),
  });
}
