/*
 * Builds the table that says when a function of the game opens and how it announces itself.
 * `FUNCTIONS` walks the protocol's ids and looks up a name and an emblem by the family of the key,
 * so numbered copies share one entry. `functionRows` then adds the defaults, which depend on
 * whether the function has its own icon, and lays the exceptions in `LATER` over them. The
 * pictures of the gate read `FUNCTIONS` too, to draw an icon per id, so the list carries the
 * emblem although the table does not.
 */
import { FunctionId } from '#protocol';
import type { EmblemName } from '../../art';

/** A row of the table `function_open`. */
export interface FunctionRow {
  name: string;
  /**
   * 1 unless `LATER` or `ON_COMMAND` raises it.
   */
  level: number;
  /**
   * This and `jlv` are 0 in all rows built here.
   */
  wlv: number;
  jlv: number;
  /**
   * The id of a city, or 0 where no city is asked for.
   */
  city: number;
  /**
   * Together with `event`, 1 for ordinary functions and 0 for those with their own icon.
   */
  show_tip: number;
  event: number;
  /**
   * The id of a function: its own by default, another where `LATER` says so, as with the sign-in,
   * which names the welfare function. It is 0 for functions with their own icon.
   */
  fly_id: number;
  /**
   * 0 in all rows. The jump codes are kept apart, in `uiCodeRows`.
   */
  ui_code: number;
  /**
   * The reverse of `show_tip`: 1 for functions with their own icon.
   */
  show_effect: number;
}

/** An activity, which puts up its icon itself while it runs. */
const OWN_ICON = true;

/** The numbered copies of an activity take the entry of the first. */
const KINDS: Record<string, readonly [name: string, emblem: EmblemName, hasOwnIcon?: boolean]> = {
  ACHIEVEMENT: ['成就', 'seal'],
  ACTIVE: ['日常', 'drum'],
  ACTIVE_CODE: ['禮包兌換', 'token'],
  ACTIVITY_GIFT: ['特惠禮包', 'chest', OWN_ICON],
  ADVISER: ['軍師', 'fan'],
  ADVISER_LVLUP: ['軍師升級', 'fan'],
  ALCHEMY: ['煉丹', 'cauldron'],
  ARENA: ['競技場', 'drum'],
  ASHRAM: ['閉關', 'moon'],
  ASHRAM_ACT: ['閉關修行', 'moon', OWN_ICON],
  AWAKEN: ['武將覺醒', 'flame'],
  BI_WU: ['比武', 'cleave'],
  BUILD_ADVANCE: ['裝備進階', 'armour'],
  BUILD_STRENG: ['裝備強化', 'sword'],
  CITY_MAP: ['征戰', 'sword'],
  CITY_TAX: ['徵收', 'grain'],
  COUNTRY_WAR: ['國戰', 'flag'],
  DAILY_FIRST_PAY: ['每日首儲', 'ingot', OWN_ICON],
  DAY_TARGET: ['開服目標', 'slips', OWN_ICON],
  DEFENSE: ['守城', 'shield', OWN_ICON],
  DICE_ACT: ['幸運骰子', 'token', OWN_ICON],
  DNF: ['地宮', 'gate'],
  DNF_ACT: ['地宮探寶', 'gate', OWN_ICON],
  DUP_BAOJIA: ['寶甲副本', 'armour'],
  DUP_CAILIAO: ['材料副本', 'pouch'],
  DUP_CARD: ['將卡副本', 'tally'],
  DUP_CHALLENGE: ['挑戰', 'cleave'],
  DUP_COMPETITION: ['群雄逐鹿', 'drum'],
  DUP_CRUSADE: ['討伐', 'volley'],
  DUP_CUTAREA: ['割據', 'flag'],
  DUP_DAN: ['丹藥副本', 'gourd'],
  DUP_EXP: ['經驗副本', 'book'],
  DUP_EXPEDITION: ['遠征', 'boots'],
  DUP_GENERAL: ['名將副本', 'helmet'],
  DUP_GENERAL_ACT: ['名將挑戰', 'helmet', OWN_ICON],
  DUP_GOSSIP: ['八卦陣', 'bi'],
  DUP_HERO: ['英雄副本', 'sword'],
  DUP_MILITARY: ['軍機處', 'slips'],
  DUP_MONEY: ['銀兩副本', 'coin'],
  DUP_STEP: ['過關斬將', 'gate'],
  DUP_TRIAL: ['試煉', 'flame'],
  EQUIP_MALL: ['軍備', 'armour'],
  EXPEDITION_ACT: ['遠征爭霸', 'boots', OWN_ICON],
  FORMATION_REFINE: ['陣法精煉', 'scroll'],
  FORMATION_STUDY: ['陣法研習', 'scroll'],
  FRIEND: ['好友', 'people'],
  FUND_FIRST_PAY: ['首儲', 'ingot', OWN_ICON],
  FUND_INVEST: ['成長基金', 'coin', OWN_ICON],
  GOD_AWAKEN: ['神兵覺醒', 'sword'],
  GOD_CLOTH_AWAKEN: ['神甲覺醒', 'armour'],
  GOLD_EGGS: ['砸金蛋', 'egg', OWN_ICON],
  GO_CITY: ['出城', 'gate'],
  GUILD: ['軍團', 'flag'],
  HALL_ACT: ['名將殿', 'lantern', OWN_ICON],
  HORSE_ADVANCE: ['坐騎進階', 'horse'],
  HORSE_FLYUP: ['坐騎飛昇', 'horse'],
  HORSE_STRENG: ['坐騎強化', 'horse'],
  INTERIOR: ['內政', 'slips'],
  JINJIE: ['武將進階', 'helmet'],
  KAIFU_ACTIVITY: ['開服慶典', 'lantern', OWN_ICON],
  KAIFU_COUNTRYWAR: ['國戰犒賞', 'flag', OWN_ICON],
  KAIFU_DAILY_PAY: ['每日儲值', 'ingot', OWN_ICON],
  KAIFU_MASTER_ACT: ['限時名將', 'helmet', OWN_ICON],
  KAIFU_SEVEN_BOSS: ['七日魔將', 'cleave'],
  KAIFU_SEVEN_TARGET: ['七日目標', 'notice', OWN_ICON],
  MAIL: ['郵件', 'letter'],
  MALL: ['商城', 'coin'],
  MASTER_DAN: ['屬性丹', 'gourd'],
  MASTER_EXCHANGE: ['武將置換', 'rings', OWN_ICON],
  MASTER_FETTER: ['羈絆', 'rings'],
  MASTER_LINK: ['將星', 'rings'],
  MASTER_REBIRTH: ['重生', 'flame'],
  MASTER_TOTEM: ['圖騰', 'amulet'],
  MASTER_TREASURE: ['寶物', 'vase'],
  MASTER_TUPO: ['武將突破', 'flame'],
  MASTER_UPQUALITY: ['武將升品', 'gem'],
  MELEE: ['亂戰', 'volley', OWN_ICON],
  MONTH_GIFT: ['每月禮包', 'chest', OWN_ICON],
  ONLINE_AWARD: ['在線獎勵', 'chest', OWN_ICON],
  PALACE: ['王宮', 'seal'],
  PAY_SHOP: ['限購商店', 'pouch', OWN_ICON],
  RANK: ['排行榜', 'notice'],
  SIGN: ['簽到', 'slips'],
  SMELT: ['熔煉', 'cauldron'],
  SUB_BUILD_ADVANCE: ['副將裝備進階', 'armour'],
  SUB_BUILD_STRENG: ['副將裝備強化', 'bow'],
  SUB_MASTER: ['副將', 'people'],
  PUB: ['酒館', 'jar'],
  SUPER_PUB: ['至尊招募', 'jar'],
  TASK: ['任務', 'scroll'],
  TOTEM_RECHARGE: ['圖騰特惠', 'amulet', OWN_ICON],
  TRAVEL: ['遊歷', 'boots'],
  TRAVEL_ACT: ['遊歷天下', 'world', OWN_ICON],
  TROOP_FORMATION: ['兵種陣法', 'horn'],
  VIP: ['貴族', 'gem'],
  WEEK_GIFT: ['每週禮包', 'chest', OWN_ICON],
  WELFARE: ['福利', 'chest', OWN_ICON],
  WORLD: ['世界', 'world'],
  XIULIAN: ['修煉', 'book'],
};

/** Their icons would cover the city: only the GM command `open function` opens them. */
const ON_COMMAND =
  /^FUNOPEN_(KAIFU_(ACTIVITY_\d|MASTER_ACT_\d|DAILY_PAY|COUNTRYWAR)|PAY_SHOP_\d|GOLD_EGGS|DAY_TARGET|(TRAVEL|DUP_GENERAL|DICE|HALL|ASHRAM)_ACT_\d)/;
/**
 * Becomes the `level` of the functions that `ON_COMMAND` matches.
 */
const NEVER_REACHED = 999;

/** All others are open from the start. */
const LATER: Record<number, Partial<FunctionRow>> = {
  [FunctionId.FUNOPEN_SMELT]: { level: 8 },
  [FunctionId.FUNOPEN_EQUIP_MALL]: { level: 10 },
  [FunctionId.FUNOPEN_GUILD]: { level: 12 },
  [FunctionId.FUNOPEN_SIGN]: { level: 20, fly_id: FunctionId.FUNOPEN_WELFARE },
  [FunctionId.FUNOPEN_ACTIVE]: { level: 22 },
  [FunctionId.FUNOPEN_ACHIEVEMENT]: { level: 24, fly_id: FunctionId.FUNOPEN_WELFARE },
  [FunctionId.FUNOPEN_HORSE_STRENG]: { level: 25 },
  [FunctionId.FUNOPEN_TRAVEL]: { level: 26, fly_id: FunctionId.FUNOPEN_GO_CITY },
  [FunctionId.FUNOPEN_ASHRAM]: { level: 28, fly_id: FunctionId.FUNOPEN_GO_CITY },
  [FunctionId.FUNOPEN_SUPER_PUB]: { level: 30, fly_id: FunctionId.FUNOPEN_PUB },
  [FunctionId.FUNOPEN_DUP_EXP]: { level: 32, fly_id: FunctionId.FUNOPEN_DUP_EXP },
  [FunctionId.FUNOPEN_DUP_MONEY]: { level: 33, fly_id: FunctionId.FUNOPEN_DUP_EXP },
  [FunctionId.FUNOPEN_DUP_DAN]: { level: 34, fly_id: FunctionId.FUNOPEN_DUP_EXP },
  [FunctionId.FUNOPEN_DUP_GENERAL]: { level: 35, fly_id: FunctionId.FUNOPEN_DUP_CHALLENGE },
  [FunctionId.FUNOPEN_DUP_STEP]: { level: 36, fly_id: FunctionId.FUNOPEN_DUP_CHALLENGE },
  [FunctionId.FUNOPEN_DUP_HERO]: { level: 37, fly_id: FunctionId.FUNOPEN_DUP_CHALLENGE },
  [FunctionId.FUNOPEN_DUP_EXPEDITION]: { level: 38, fly_id: FunctionId.FUNOPEN_DUP_CHALLENGE },
  [FunctionId.FUNOPEN_DUP_CRUSADE]: { level: 39, fly_id: FunctionId.FUNOPEN_DUP_CHALLENGE },
  [FunctionId.FUNOPEN_DUP_CAILIAO]: { level: 40, fly_id: FunctionId.FUNOPEN_DUP_EXP },
  [FunctionId.FUNOPEN_ARENA]: { city: 103 },
  [FunctionId.FUNOPEN_COUNTRY_WAR]: { city: 313 },
  [FunctionId.FUNOPEN_MELEE]: { city: 313 },
  [FunctionId.FUNOPEN_BI_WU]: { city: 204, fly_id: FunctionId.FUNOPEN_ARENA },
};

/**
 * `FunctionId` has to be a plain object of names and ids. A numeric enum would also list its
 * reverse entries, and their keys have no family in `KINDS`.
 */
export const FUNCTIONS = Object.entries(FunctionId).map(([key, id]) => {
  // Strips the prefix and a closing number: `FUNOPEN_PAY_SHOP_2` becomes `PAY_SHOP`. The `g` flag
  // is needed for both to go. A key whose family is missing from `KINDS` gives undefined, and the
  // destructuring throws as soon as the module loads, so a new id needs an entry there first.
  const [name, emblem, hasOwnIcon] = KINDS[key.replace(/^FUNOPEN_|_\d+$/g, '')];
  // The test takes the whole key, because the number matters here: `FUNOPEN_KAIFU_ACTIVITY_1`
  // matches, but the same key without a number would not and would open at level 1. This `level`
  // is the one before `LATER`, so read `functionRows` for the final condition.
  return { id, name, emblem, hasOwnIcon, level: ON_COMMAND.test(key) ? NEVER_REACHED : 1 };
});

/**
 * `uiCodeRows` and the guides refer to the same ids, which are the keys here.
 */
export const functionRows: Record<number, FunctionRow> = Object.fromEntries(
  FUNCTIONS.map(({ id, name, hasOwnIcon, level }) => {
    // An exception replaces just the fields it names. The arena, for example, gets city 103 and
    // keeps level 1.
    const conditions = { level, wlv: 0, jlv: 0, city: 0 };
    // `hasOwnIcon` is undefined rather than false for ordinary functions, so it is tested for
    // truth and written out as 1 or 0.
    const show = hasOwnIcon ? { show_tip: 0, event: 0, fly_id: 0 } : { show_tip: 1, event: 1, fly_id: id };
    // `LATER` must be spread last, or the defaults would win. Most ids have no entry, and
    // spreading undefined adds nothing. The melee shows both at work: city 313 from `LATER`, with
    // `fly_id` 0 and `show_effect` 1 from its own icon.
    return [id, { name, ...conditions, ...show, ui_code: 0, show_effect: hasOwnIcon ? 1 : 0, ...LATER[id] }];
  }),
);

/** Which function a jump code needs. */
export const uiCodeRows: Record<number, { id: number }> = {
  801: { id: FunctionId.FUNOPEN_DUP_DAN },
  808: { id: FunctionId.FUNOPEN_DUP_EXP },
  809: { id: FunctionId.FUNOPEN_DUP_MONEY },
  6001: { id: FunctionId.FUNOPEN_PALACE },
};
