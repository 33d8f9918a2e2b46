import { MallConst as MallPage, MoneyType } from '#protocol';
import { ShopBaseVo } from '../ShopBaseVo';

const CURRENCIES = new Map<number, MoneyType>([
  [MallPage.VIEW_PAGE_COIN, MoneyType.SILVER_COIN],
  [MallPage.VIEW_PAGE_EQUIP, MoneyType.SPAR],
  [MallPage.VIEW_PAGE_WAR, MoneyType.EXPEDITION],
  [MallPage.VIEW_PAGE_FOOD, MoneyType.FOOD_GRASS],
  [MallPage.VIEW_PAGE_HONOR, MoneyType.HONOR],
  [MallPage.VIEW_PAGE_DREAM, MoneyType.DREAM],
  [MallPage.VIEW_PAGE_MELEE_MONEY, MoneyType.COUNTRY_CONTRIBUTION],
]);

/** The pages of the mall. */
export const MallConst = {
  ...MallPage,
  sortGood: ShopBaseVo.sortGood,

  /** The currency that the bar shows beside gold; -1 for none. */
  getMoneyTypeByType: (page: number): number => CURRENCIES.get(page) ?? -1,
} as const;
