/*
 * Ties each kind of tax to its currency and its tab name through one table.
 */
import { MoneyType } from '#protocol';
import { type Word, word } from './taxTexts';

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
    return kind ? word(kind.name) : '';
  }
}

/**
 * Stands below the class because its keys read the class's static fields as the module loads; the
 * methods look it up when they are called.
 */
const KINDS = new Map<number, { moneyType: MoneyType; name: Word }>([
  [CityTaxConst.TYPE_COIN, { moneyType: MoneyType.SILVER_COIN, name: 'silverTax' }],
  [CityTaxConst.TYPE_FOOD, { moneyType: MoneyType.FOOD_GRASS, name: 'foodTax' }],
]);
