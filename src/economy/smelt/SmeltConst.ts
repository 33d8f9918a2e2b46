import { MoneyType, SmeltConst as Pages, StoreConst } from '#protocol';
import { type Word, word } from './smeltTexts';

const NONE = -1;

/** The equipment pages have no currency and no store. */
const PAGES = new Map<number, { help: Word; moneyType?: MoneyType; store?: number }>([
  [Pages.PAGE_EQUIP, { help: 'equipHelp' }],
  [Pages.PAGE_HORSE, { help: 'horseHelp', moneyType: MoneyType.HORSE_ESSENCE, store: StoreConst.VIEW_INDEX_HORSE }],
  [
    Pages.PAGE_MASTER_DEBRIS,
    { help: 'masterDebrisHelp', moneyType: MoneyType.SOUL, store: StoreConst.VIEW_INDEX_SOUL },
  ],
  [Pages.PAGE_EQUIP_DEBRIS, { help: 'equipDebrisHelp' }],
  [
    Pages.PAGE_HORSE_DEBRIS,
    { help: 'horseDebrisHelp', moneyType: MoneyType.HORSE_ESSENCE, store: StoreConst.VIEW_INDEX_HORSE },
  ],
  [Pages.PAGE_MASTER, { help: 'masterHelp', moneyType: MoneyType.SOUL, store: StoreConst.VIEW_INDEX_SOUL }],
  [
    Pages.PAGE_SUB_MASTER,
    { help: 'subMasterHelp', moneyType: MoneyType.SOUL, store: StoreConst.VIEW_INDEX_SUB_MASTER },
  ],
  [
    Pages.PAGE_SUB_MASTER_DEBRIS,
    { help: 'subMasterDebrisHelp', moneyType: MoneyType.SOUL, store: StoreConst.VIEW_INDEX_SUB_MASTER },
  ],
  [
    Pages.PAGE_GOD_EQUIP,
    { help: 'godEquipHelp', moneyType: MoneyType.GOD_EQUIP, store: StoreConst.VIEW_INDEX_GOD_EQUIP },
  ],
  [Pages.PAGE_SOUL, { help: 'soulHelp', moneyType: MoneyType.TUPO, store: StoreConst.VIEW_INDEX_TUPO }],
]);

/** The smelting pages with what belongs to each, and the keys of their quick-select settings. */
export const SmeltConst = {
  ...Pages,

  /** The pages that list bag items. */
  PROPS_PAGE_LIST: [...PAGES.keys()].filter((page) => page !== Pages.PAGE_MASTER && page !== Pages.PAGE_SUB_MASTER),

  /** -1 for a page without a currency. */
  getMoneyTypeByType: (page: number): number => PAGES.get(page)?.moneyType ?? NONE,

  /** The store that takes the page's currency. */
  getStoreByType: (page: number): number | undefined => PAGES.get(page)?.store,

  getHelpByType(page: number): string {
    const help = PAGES.get(page)?.help;
    return help ? word(help) : '';
  },
} as const;
