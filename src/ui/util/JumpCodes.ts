/** The numbers by which tables and features name a screen: a hundred for each feature, its main screen first. */
export class JumpCodes {
  // The player and the settings
  static readonly CODE_PERSONAL_INFO = 101;
  /**
   * OpenLinkUtil extends this class, so callers can also write OpenLinkUtil.CODE_SYSTEM_SET. Its
   * `open` looks the number up among the links that features register: 102 runs whatever is linked
   * under 102, and a number without a link gives the not-open message. A constant here therefore
   * does not promise a screen.
   */
  static readonly CODE_SYSTEM_SET = 102;
  static readonly CODE_GO_APPEARANCE_HEAD = 103;
  static readonly CODE_GO_APPEARANCE_HEAD_FRAME = 104;
  static readonly CODE_GO_APPEARANCE_TITLE = 105;

  // VIP, recharge, sand table
  static readonly CODE_VIP_PANEL = 201;
  /**
   * The test of MoneyUtil expects the literal 301 as the jump code of money type 1, so this number
   * cannot change alone.
   */
  static readonly CODE_RECHARGE = 301;
  static readonly CODE_SAND_TABLE = 401;

  // Taverns
  static readonly CODE_PUB = 500;
  /**
   * A link is found by its exact number, with no fallback to the hundred: when a feature links
   * only 500, as in the test of OpenLinkUtil, 501 counts as not open.
   */
  static readonly CODE_PUB_NORMAL = 501;
  static readonly CODE_PUB_TOP = 502;
  static readonly CODE_PUB_SUPER = 503;
  static readonly CODE_PUB_MAIN = 504;
  /**
   * 505 to 507 continue the taverns' hundred but are keys of their own: a link under 502 does
   * nothing for 506.
   */
  static readonly CODE_SUB_PUB = 505;
  static readonly CODE_SUB_PUB_TOP = 506;
  static readonly CODE_SUB_PUB_SUPER = 507;

  // PvE and arena
  static readonly CODE_PVE = 600;
  static readonly CODE_ARENA = 601;
  static readonly CODE_BI_WU = 602;

  // Dungeons
  static readonly CODE_DUP_CHALLENGE = 700;
  /**
   * Each code needs a number that no other constant has, because two codes with one number would
   * reach the same link. 700 to 712 are taken here, and 800 begins the hall.
   */
  static readonly CODE_DUP_EXPEDITION = 701;
  static readonly CODE_DUP_GENERAL = 702;
  static readonly CODE_DUP_HERO = 703;
  static readonly CODE_DUP_STEP = 704;
  static readonly CODE_DUP_CRUSADE = 705;
  static readonly CODE_DUP_COMPETITION = 706;
  static readonly CODE_DUP_MILITARY = 707;
  static readonly CODE_DUP_ELITE = 708;
  static readonly CODE_DUP_CRUSADE_MATERIAL = 709;
  static readonly CODE_DUP_GOSSIP = 710;
  static readonly CODE_DUP_CUTAREA_MATERIAL = 711;
  static readonly CODE_DUP_TRIAL = 712;

  // The dungeon hall: 801 pills, 805 step-up, 808 experience, 809 money
  static readonly CODE_DUP_HALL = 800;
  /**
   * From 801 to 810 the name repeats the value, so neither can change without the other. Tables
   * name screens by the bare number, and a renumbered constant would no longer match them.
   */
  static readonly CODE_801 = 801;
  static readonly CODE_802 = 802;
  static readonly CODE_803 = 803;
  static readonly CODE_804 = 804;
  static readonly CODE_805 = 805;
  static readonly CODE_806 = 806;
  static readonly CODE_807 = 807;
  static readonly CODE_808 = 808;
  static readonly CODE_809 = 809;
  static readonly CODE_810 = 810;
  /**
   * 811 lies in the hall's hundred although its name has no number. CODE_GOD_CLOTH_AWAKEN is a
   * separate code, 1306, among those of the forge.
   */
  static readonly CODE_GOD_CLOTH = 811;

  // Tasks
  static readonly CODE_TASK_MAIN = 901;
  static readonly CODE_TASK_BRANCH = 902;
  static readonly CODE_DAILY = 903;

  // Bag pages
  static readonly CODE_BAG_PROPS = 1001;
  static readonly CODE_BAG_EQUIP = 1002;
  static readonly CODE_BAG_JEWEL = 1003;
  static readonly CODE_BAG_DEBRIS = 1004;
  static readonly CODE_BAG_HORSE = 1005;

  // Campaign map
  static readonly CODE_CITY_MAP = 1101;

  // Tabs of the general window: information, step-up, troops, awakening, training, level, break-through, formation
  static readonly CODE_MASTER_XINXI = 1201;
  static readonly CODE_MASTER_JINJIE = 1202;
  static readonly CODE_MASTER_BINGZHONG = 1203;
  static readonly CODE_MASTER_JUEXING = 1204;
  static readonly CODE_MASTER_XIULIAN = 1205;
  static readonly CODE_MASTER_LVLUP = 1206;
  static readonly CODE_MASTER_TUPO = 1207;
  static readonly CODE_MASTER_TAB_FORMATION = 1208;
  /**
   * No constant has 1209. Opening a screen does not need neighbouring numbers, and closing the gap
   * would change values that tables may hold.
   */
  static readonly CODE_PRE_SUBMASTER = 1210;
  static readonly CODE_SUB_MASTER_UP = 1211;
  static readonly CODE_SUB_MASTER_AWAKEN = 1212;
  static readonly CODE_SUB_MASTER_SKILL = 1213;

  // Forge; MOSIA is inlay
  static readonly CODE_BUILD = 1301;
  static readonly CODE_BUILD_WASH = 1302;
  static readonly CODE_BUILD_ADVANCE = 1303;
  static readonly CODE_BUILD_MOSIA = 1304;
  static readonly CODE_BUILD_GEMSYN = 1305;
  static readonly CODE_GOD_CLOTH_AWAKEN = 1306;

  // Mounts
  static readonly CODE_HORSE = 1401;
  static readonly CODE_HORSE_ADVANCE = 1402;
  static readonly CODE_HORSE_DAN = 1403;
  static readonly CODE_HORSE_BOOK = 1404;

  // Mail
  static readonly CODE_MAIL_SYSTEM = 1501;
  static readonly CODE_MAIL_LEGION = 1502;
  static readonly CODE_MAIL_WARS = 1503;

  // Mall
  static readonly CODE_MALL_COIN = 1601;
  static readonly CODE_MALL_FOOD = 1602;
  static readonly CODE_MALL_EQUIP = 1603;
  /**
   * The numbers skip 1604, so a page's code cannot be computed from its position: this is the
   * fourth constant of the group, but 1601 + 3 gives 1604.
   */
  static readonly CODE_MALL_WAR = 1605;
  static readonly CODE_1606 = 1606;
  /**
   * The mall's general code comes last in its group, so taking the first one, 1601, would lead to
   * the coin page instead.
   */
  static readonly CODE_MALL = 1607;

  // Stores
  static readonly CODE_STORE = 1701;
  static readonly CODE_STORE_HORSE = 1702;
  static readonly CODE_STORE_SUB_MASTER = 1703;

  // Friends
  static readonly CODE_FRIEND_MESSAGE = 1801;
  static readonly CODE_FRIEND_LIST = 1802;
  static readonly CODE_FRIEND_APPLY = 1803;
  static readonly CODE_FRIEND_BLACK = 1804;

  // Guild
  static readonly CODE_GUILD = 1901;
  static readonly CODE_1902 = 1902;
  static readonly CODE_1903 = 1903;
  static readonly CODE_1904 = 1904;
  static readonly CODE_1905 = 1905;

  // Rankings
  static readonly CODE_RANK = 2001;
  static readonly CODE_RANK_FIGHT = 2002;
  static readonly CODE_RANK_FORCE = 2003;
  static readonly CODE_RANK_INELLECT = 2004;
  static readonly CODE_RANK_COMMANDER = 2005;

  // Sign-in
  static readonly CODE_SIGIN = 2101;

  // Smelting
  static readonly CODE_SMELT = 2201;
  static readonly CODE_SMELT_HORSE = 2202;
  static readonly CODE_SMELT_MASTER_DEBRIS = 2203;
  static readonly CODE_SMELT_EQUIP_DEBRIS = 2204;
  static readonly CODE_SMELT_HORSE_DEBRIS = 2205;

  /**
   * The test of OpenLinkUtil links a sub panel under this code, to show that the panel it was
   * opened from stays open.
   */
  static readonly CODE_2301 = 2301;
  static readonly CODE_CHANGE_NAME = 2401;
  static readonly CODE_WORLD_BOSS = 2501;
  static readonly CODE_CITY_TAX = 3101;

  // Honour shops
  static readonly CODE_HONOR_COMMON = 3201;
  static readonly CODE_HONOR_ARENA = 3202;

  // War modes
  static readonly CODE_COUNTRY_WAR = 3501;
  static readonly CODE_MELEE = 3502;

  static readonly CODE_TASK_STRENG_TEN = 3601;
  static readonly CODE_DICE = 3701;

  // Out of the city
  static readonly CODE_GO_CITY = 4001;
  static readonly CODE_TRAVEL = 4002;
  static readonly CODE_DNF = 4004;

  static readonly CODE_INTERIOR = 5001;
  static readonly CODE_PALACE = 6001;
  static readonly CODE_KAIFU_TOTAL_DAY_PAY = 6101;
  static readonly CODE_HALL_EXCHANGE = 6201;
  static readonly CODE_KAIFU_TOTAL_DAY_PAY_9 = 6301;
  /**
   * The suffix is no offset: this is 6401, not 6201 + 2. The two exchange codes lie in different
   * hundreds and can be linked to different screens.
   */
  static readonly CODE_HALL_EXCHANGE_2 = 6401;

  /** Item cards list it as a way to obtain, but it leads nowhere. */
  static readonly CODE_RECHARG_ACTIVITY = 114514;
}
