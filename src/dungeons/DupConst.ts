import { DupGeneralActUtil } from '#activities/ranked/dupGeneral/DupGeneralActUtil';
import { HallActUtil } from '#activities/ranked/hall/HallActUtil';
import { SysParamConst as Param } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { DupConst as Kind, VipConst as Vip } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { VipManager } from '#welfare/vip/VipManager';
import { DupMainManager } from './main/DupMainManager';

const tabName = languageTexts({
  pills: 100710,
  souls: 100711,
  herbs: 100712,
  treasures: 100713,
  books: 100714,
  experience: 100715,
  money: 100716,
  allSteps: 101625,
  charts: 100717,
  armour: 100718,
  training: 100719,
});

/** The ids of system parameters and the key of the VIP privilege. */
interface Terms {
  /** Only the material kinds have one. */
  tab?: Parameters<typeof tabName>[0];
  price?: number;
  max: number;
  vip?: number;
}

const step = (tab: Terms['tab'], price: number, max: number): Terms => ({ tab, price, max, vip: Vip.KEY_DUP_STEP });

/** The kinds of which fights can be bought. */
const TERMS: Record<number, Terms | undefined> = {
  [Kind.TYPE_DAN]: { tab: 'pills', price: Param.DUP_DAN_BUY_COST, max: Param.DUP_DAN_BUY_MAX, vip: Vip.KEY_DUP_DAN },
  [Kind.TYPE_HUN_CAILIAO]: step('souls', Param.DUP_HUN_BUY_COST, Param.DUP_HUN_BUY_MAX),
  [Kind.TYPE_DAN_CAILIAO]: step('herbs', Param.DUP_CAILIAO_BUY_COST, Param.DUP_CAILIAO_BUY_MAX),
  [Kind.TYPE_SHU_CAILIAO]: step('books', Param.DUP_SHU_BUY_COST, Param.DUP_SHU_BUY_MAX),
  [Kind.TYPE_BAO_CAILIAO]: step('treasures', Param.DUP_BAO_BUY_COST, Param.DUP_BAO_BUY_MAX),
  [Kind.TYPE_EXP]: {
    tab: 'experience',
    price: Param.DUP_EXP_BUY_COST,
    max: Param.DUP_EXP_BUY_MAX,
    vip: Vip.KEY_DUP_EXP,
  },
  [Kind.TYPE_MONEY]: {
    tab: 'money',
    price: Param.DUP_MONEY_RESET_BUY,
    max: Param.DUP_MONEY_RESET_NUM,
    vip: Vip.KEY_DUP_MONEY,
  },
  [Kind.TYPE_GENERAL]: { price: Param.DUP_GENERAL_BUY, max: Param.DUP_GENERAL_BUY_COUNT, vip: Vip.KEY_DUP_GENERAL_NUM },
  [Kind.TYPE_ALL_STEP]: step('allSteps', Param.DUP_ALL_STEP_BUY_COST, Param.DUP_ALL_STEP_BUY_MAX),
  [Kind.TYPE_TU]: step('charts', Param.DUP_TU_BUY_COST, Param.DUP_TU_BUY_MAX),
  [Kind.TYPE_XIULIAN]: {
    tab: 'training',
    price: Param.DUP_XIULIAN_BUY,
    max: Param.DUP_XIULIAN_BUY_COUNT,
    vip: Vip.KEY_DUP_XIULIAN_NUM,
  },
  [Kind.TYPE_CRUSADE]: { price: Param.DUP_CRUSADE_BUY, max: Param.DUP_CRUSADE_BUY_COUNT, vip: Vip.KEY_DUP_CRUSADE_NUM },
  [Kind.TYPE_ELITE]: { price: Param.DUP_ELITE_BUY, max: Param.DUP_ELITE_BUY_COUNT },
  [Kind.TYPE_BAOJIA]: { tab: 'armour', max: Param.DUP_BAOJIA_BUY_MAX, vip: Vip.KEY_DUP_BAOJIA },
};

/** However many copies of the dungeon-general activity are open. */
const GENERAL_ACT_FIGHTS = 10;

const numberOf = (param: number | undefined) => (param ? SysParamManager.numberOf(param) : 0);

function activityFightsOf(type: number): number {
  if (type === Kind.TYPE_GENERAL) return DupGeneralActUtil.isAnyOpen ? GENERAL_ACT_FIGHTS : 0;
  return DupConst.isMaterial(type) ? HallActUtil.dupAddCount : 0;
}

/** The kinds of dungeon, and what buying a fight costs in each. */
export const DupConst = {
  ...Kind,

  /** Whether the kind is a page of the material hub. */
  isMaterial: (type: number): boolean => TERMS[type]?.tab !== undefined,

  /** The label of the kind's tab; empty for a kind that has none. */
  getTypeNameByType(type: number): string {
    const tab = TERMS[type]?.tab;
    return tab ? tabName(tab) : '';
  },

  /** The gold price of one more fight. */
  getFightNeedBuy: (type: number): number =>
    DupMainManager.getInstance().getDupVoByType(type)?.buyGold ?? numberOf(TERMS[type]?.price),

  /** How many fights may be bought in all. */
  getFightMaxNum(type: number): number {
    const terms = TERMS[type];
    if (!terms) return 0;
    const byVip = terms.vip ? VipManager.getInstance().getPowerNumByCurrentLvl(terms.vip) : 0;
    return numberOf(terms.max) + byVip + activityFightsOf(type);
  },
} as const;
