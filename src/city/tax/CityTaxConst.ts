import { MoneyType } from '#protocol';
import { LanguageUtil } from '#ui/util/LanguageUtil';

/** The kinds of city tax. */
export class CityTaxConst {
  static readonly TYPE_COIN = 1;
  static readonly TYPE_FOOD = 2;

  /** -1 for an unknown kind. */
  static getMoneyTypeByType(type: number): number {
    return KINDS.get(type)?.moneyType ?? -1;
  }

  static getTabNameByType(type: number): string {
    const kind = KINDS.get(type);
    return kind ? LanguageUtil.getLanguage(kind.nameId) : '';
  }
}

const KINDS = new Map([
  [CityTaxConst.TYPE_COIN, { moneyType: MoneyType.SILVER_COIN, nameId: 662 }],
  [CityTaxConst.TYPE_FOOD, { moneyType: MoneyType.FOOD_GRASS, nameId: 663 }],
]);
