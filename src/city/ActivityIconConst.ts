/** Where on the main screen an icon stands. */
export enum ActivityIconPosType {
  /**
   * The answer for an id above the last range, such as 8001. The members number themselves from 0,
   * so one inserted in the middle shifts the values of those after it.
   */
  NONE,
  /** The two rows of activity icons at the top right. */
  UP_1,
  UP_2,
  /** The two bars. */
  RIGHT,
  BOTTOM,
  /** A building of the main city. */
  CITY,
  /** The icon groups of the scenes. */
  WAR,
  MELEE,
  DEFENSE,
}

/** The ids of the main screen's icons. The range that an id lies in says where its icon stands. */
export class ActivityIconConst {
  /**
   * Each limit is the last id of its range, not the first of the next: 1000 still belongs to the
   * first row, 1001 to the second.
   */
  static readonly LIMIT_COUNT_1 = 1000;
  static readonly LIMIT_COUNT_2 = 2000;
  static readonly LIMIT_COUNT_3 = 3000;
  static readonly LIMIT_COUNT_4 = 4000;
  static readonly LIMIT_COUNT_5 = 5000;
  static readonly LIMIT_COUNT_6 = 6000;
  static readonly LIMIT_COUNT_7 = 7000;
  static readonly LIMIT_COUNT_8 = 8000;

  // The first row of activity icons, from the right.
  static readonly SORT_ID_FUND_FIRST_PAY = 10;
  /**
   * `ActivityIconManager` sorts the icons that are up by rising sort id, so these numbers are the
   * order in the row. The gaps leave room: 45 stands between 40 and 50 without moving either.
   */
  static readonly SORT_ID_DAILY_FIRST_PAY = 20;
  static readonly SORT_ID_ACTIVITY_DAILYPAY = 30;
  static readonly SORT_ID_MONTH_CARD = 40;
  static readonly SORT_ID_PRIVILEGE = 45;
  static readonly SORT_ID_FUND_WELFARE = 50;
  static readonly SORT_ID_SEVEN_DAY = 55;
  static readonly SORT_ID_FUND_INVEST = 60;
  static readonly SORT_ID_ACTIVITY_GIFT = 70;
  static readonly SORT_ID_WEEK_GIFT = 80;
  static readonly SORT_ID_MONTH_GIFT = 90;
  static readonly SORT_ID_ONLINE_AWARD = 100;
  static readonly SORT_ID_EXCHANGE = 110;
  static readonly SORT_ID_TOTEM_RECHARGE = 120;
  static readonly SORT_ID_ROYAL_BATTLE = 130;
  static readonly SORT_ID_SUDDEN = 135;
  static readonly SORT_ID_DEFENSE = 140;
  static readonly SORT_ID_MELEE = 145;
  static readonly SORT_ID_MAIL = 150;
  static readonly SORT_ID_FB = 160;

  // The second row. An activity has twenty ids, for its numbered copies.
  static readonly SORT_ID_OPERATION_ACTIVITY = 1020;
  /**
   * The step of twenty from 1020 to 1040 keeps the copies of one activity together when the icons
   * are sorted, before those of the next activity.
   */
  static readonly SORT_ID_KAIFU_SEVEN_TARGET = 1040;
  static readonly SORT_ID_KAIFU_ACTIVITY = 1060;
  /**
   * A copy's id is the activity's first id plus the copy's number: 1060 + 3 = 1063. The first copy
   * has the plain 1060.
   */
  static readonly SORT_ID_KAIFU_ACTIVITY_3 = 1063;
  static readonly SORT_ID_KAIFU_ACTIVITY_4 = 1064;
  static readonly SORT_ID_KAIFU_ACTIVITY_5 = 1065;
  static readonly SORT_ID_KAIFU_ACTIVITY_6 = 1066;
  static readonly SORT_ID_KAIFU_ACTIVITY_7 = 1067;
  static readonly SORT_ID_KAIFU_ACTIVITY_8 = 1068;
  static readonly SORT_ID_KAIFU_ACTIVITY_9 = 1069;
  static readonly SORT_ID_KAIFU_ACTIVITY_10 = 1070;
  static readonly SORT_ID_KAIFU_ACTIVITY_11 = 1071;
  static readonly SORT_ID_KAIFU_ACTIVITY_12 = 1072;
  static readonly SORT_ID_KAIFU_ACTIVITY_13 = 1073;
  static readonly SORT_ID_KAIFU_ACTIVITY_14 = 1074;
  /**
   * 1060 + 15 = 1075. A copy number may rise to 19, since 1060 + 20 would be 1080, the first id of
   * the next activity.
   */
  static readonly SORT_ID_KAIFU_ACTIVITY_15 = 1075;
  static readonly SORT_ID_KAIFU_DAILY_PAY = 1080;
  static readonly SORT_ID_KAIFU_DAILY_PAY_2 = 1082;
  static readonly SORT_ID_KAIFU_DAILY_PAY_3 = 1083;
  static readonly SORT_ID_KAIFU_DAILY_PAY_4 = 1084;
  static readonly SORT_ID_KAIFU_DAILY_PAY_5 = 1085;
  static readonly SORT_ID_KAIFU_DAILY_PAY_6 = 1086;
  static readonly SORT_ID_KAIFU_DAILY_PAY_7 = 1087;
  static readonly SORT_ID_KAIFU_DAILY_PAY_8 = 1088;
  static readonly SORT_ID_KAIFU_DAILY_PAY_9 = 1089;
  /**
   * The same sum as above, 1080 + 10, which still lies below 1100, where the next activity starts.
   */
  static readonly SORT_ID_KAIFU_DAILY_PAY_10 = 1090;
  static readonly SORT_ID_KAIFU_MASTER_ACT = 1100;
  static readonly SORT_ID_KAIFU_MASTER_ACT_3 = 1103;
  static readonly SORT_ID_KAIFU_MASTER_ACT_4 = 1104;
  static readonly SORT_ID_KAIFU_MASTER_ACT_5 = 1105;
  static readonly SORT_ID_KAIFU_MASTER_ACT_6 = 1106;
  static readonly SORT_ID_KAIFU_MASTER_ACT_7 = 1107;
  static readonly SORT_ID_KAIFU_MASTER_ACT_8 = 1108;
  static readonly SORT_ID_KAIFU_COUNTRYWAR = 1120;
  static readonly SORT_ID_KAIFU_COUNTRYWAR_2 = 1122;
  static readonly SORT_ID_KAIFU_COUNTRYWAR_3 = 1123;
  static readonly SORT_ID_PAY_SHOP = 1140;
  static readonly SORT_ID_PAY_SHOP_2 = 1142;
  static readonly SORT_ID_PAY_SHOP_3 = 1143;
  static readonly SORT_ID_PAY_SHOP_4 = 1144;
  static readonly SORT_ID_PAY_SHOP_5 = 1145;
  static readonly SORT_ID_PAY_SHOP_6 = 1146;
  static readonly SORT_ID_TRAVEL_ACT = 1160;
  static readonly SORT_ID_TRAVEL_ACT_2 = 1162;
  static readonly SORT_ID_TRAVEL_ACT_3 = 1163;
  static readonly SORT_ID_TRAVEL_ACT_4 = 1164;
  static readonly SORT_ID_TRAVEL_ACT_5 = 1165;
  static readonly SORT_ID_TRAVEL_ACT_6 = 1166;
  static readonly SORT_ID_DUP_GENERAL_ACT = 1180;
  static readonly SORT_ID_DUP_GENERAL_ACT_2 = 1182;
  static readonly SORT_ID_DUP_GENERAL_ACT_3 = 1183;
  static readonly SORT_ID_DUP_GENERAL_ACT_4 = 1184;
  static readonly SORT_ID_DUP_GENERAL_ACT_5 = 1185;
  static readonly SORT_ID_DUP_GENERAL_ACT_6 = 1186;
  static readonly SORT_ID_DUP_GENERAL_ACT_7 = 1187;
  static readonly SORT_ID_DICE_ACT = 1200;
  static readonly SORT_ID_DICE_ACT_2 = 1202;
  static readonly SORT_ID_DICE_ACT_3 = 1203;
  static readonly SORT_ID_DICE_ACT_4 = 1204;
  static readonly SORT_ID_HALL_ACT = 1220;
  static readonly SORT_ID_HALL_ACT_2 = 1222;
  static readonly SORT_ID_ASHRAM_ACT = 1240;
  static readonly SORT_ID_ASHRAM_ACT_2 = 1242;
  static readonly SORT_ID_ASHRAM_ACT_3 = 1243;
  static readonly SORT_ID_DNF_ACT = 1260;
  /**
   * An activity without numbered copies here still takes a whole block, so the next one starts at
   * 1300.
   */
  static readonly SORT_ID_EXPEDITION_ACT = 1280;
  static readonly SORT_ID_NATIONAL_ACT = 1300;
  static readonly SORT_ID_DOUBLE_TWELVE_ACT = 1320;
  static readonly SORT_ID_GOLD_EGGS = 1340;
  static readonly SORT_ID_GOLD_EGGS_2 = 1342;
  static readonly SORT_ID_DAY_TARGET = 1360;
  static readonly SORT_ID_DAY_TARGET_2 = 1362;
  static readonly SORT_ID_DAY_TARGET_3 = 1363;
  static readonly SORT_ID_DAY_TARGET_4 = 1364;
  /**
   * The highest id of this row so far. The next block would start at 1380, and the row may grow up
   * to 2000 before an id falls into the range of the right bar.
   */
  static readonly SORT_ID_DAY_TARGET_5 = 1365;

  // The right bar and the world button.
  static readonly ICON_CITY_MAP = 2001;
  /**
   * Ids from 2001 to 3000 give `RIGHT`. An id moved out of them changes the place that
   * `getTypeBySortId` reports for the icon.
   */
  static readonly ICON_FRIEND = 2002;
  static readonly ICON_ACTIVE = 2003;
  static readonly ICON_INTERIOR = 2004;
  static readonly ICON_COUNTRY_WAR = 2005;

  // The bottom bar.
  static readonly ICON_BAG = 3001;
  /**
   * From 3001 to 4000 the place is `BOTTOM`.
   */
  static readonly ICON_ROLE = 3002;
  static readonly ICON_SMELT = 3003;
  static readonly ICON_MALL = 3004;
  static readonly ICON_EQUIP_MALL = 3005;
  static readonly ICON_AUTO_WAR = 3006;
  static readonly ICON_MASTER_LINK = 3007;

  // Buildings.
  static readonly ICON_ARENA = 4001;
  /**
   * From 4001 to 5000 the place is `CITY`.
   */
  static readonly ICON_CITY_TAX = 4002;
  static readonly ICON_DUP_CHALLENGE = 4003;
  static readonly ICON_GO_CITY = 4004;
  static readonly ICON_GUILD = 4005;
  static readonly ICON_PUB = 4006;

  // The icon groups of the war maps.
  static readonly ICON_WAR_SCORE_RANK = 5001;
  static readonly ICON_WAR_KILL_RANK = 5002;
  static readonly ICON_WAR_OFFICE = 5003;
  static readonly ICON_WAR_TERRITORY = 5004;
  static readonly ICON_WAR_HELPER = 5005;
  static readonly ICON_WAR_RULE = 5006;
  static readonly ICON_WAR_GUILD = 5007;
  static readonly ICON_WAR_SPECIALTY = 5008;
  static readonly ICON_WAR_REQORT = 5009;
  /**
   * This id and the next are not in `warIconKeyList` of `ActivityIconManager`, so they are not
   * among the icons that the group always has.
   */
  static readonly ICON_WAR_ROYAL_BATTLE = 5010;
  static readonly ICON_WAR_ROYAL_PALACE = 5011;
  /**
   * The jump to 6001 is needed: 5012 would still count as `WAR`, while 6001 to 7000 give `MELEE`.
   */
  static readonly ICON_MELEE_DISPOSE = 6001;
  static readonly ICON_MELEE_REPORT = 6002;
  static readonly ICON_MELEE_MAP = 6003;
  static readonly ICON_MELEE_TASK = 6004;
  static readonly ICON_MELEE_SHOP = 6005;
  static readonly ICON_MELEE_GUILD = 6006;
  static readonly ICON_MELEE_HELP = 6007;
  /**
   * Not in `meleeIconKeyList`, unlike the seven ids before it.
   */
  static readonly ICON_MELEE_BOX = 6008;
  /**
   * From 7001 to 8000 the place is `DEFENSE`.
   */
  static readonly ICON_DEFENSE_MINI_MAP = 7001;
  static readonly ICON_DEFENSE_HELP = 7002;
  /**
   * This id and the next are left out of `defenseIconKeyList`, which holds just the two before
   * them.
   */
  static readonly ICON_DEFENSE_ADDITION = 7003;
  static readonly ICON_DEFENSE_CITY_AWARD = 7004;

  // Pictures. An activity icon's picture id is the sort id of its first copy, unless it changes its picture.
  static readonly RES_ID_FB = ActivityIconConst.SORT_ID_FB;
  /**
   * Static fields are set from top to bottom, so these copies must stay below the sort ids they
   * read; further up they would get undefined.
   */
  static readonly RES_ID_SUDDEN = ActivityIconConst.SORT_ID_SUDDEN;
  static readonly RES_ID_DEFENSE = ActivityIconConst.SORT_ID_DEFENSE;
  static readonly RES_ID_MELEE = ActivityIconConst.SORT_ID_MELEE;
  static readonly RES_ID_ROYAL_BATTLE = ActivityIconConst.SORT_ID_ROYAL_BATTLE;
  static readonly RES_ID_NATIONAL_ACT = ActivityIconConst.SORT_ID_NATIONAL_ACT;
  static readonly RES_ID_DOUBLE_TWELVE_ACT = ActivityIconConst.SORT_ID_DOUBLE_TWELVE_ACT;
  static readonly RES_ID_OPERATION_ACTIVITY = ActivityIconConst.SORT_ID_OPERATION_ACTIVITY;
  static readonly RES_ID_ACTIVITY_DAILYPAY = ActivityIconConst.SORT_ID_ACTIVITY_DAILYPAY;
  static readonly RES_ID_SEVEN_DAY = ActivityIconConst.SORT_ID_SEVEN_DAY;
  static readonly RES_ID_FUND_ONLINE_AWARD = ActivityIconConst.SORT_ID_ONLINE_AWARD;
  static readonly RES_ID_PRIVILEGE = ActivityIconConst.SORT_ID_PRIVILEGE;
  static readonly RES_ID_FUND_FIRST_PAY = ActivityIconConst.SORT_ID_FUND_FIRST_PAY;
  /**
   * Pictures with no sort id of their own. An icon's place follows its sort id alone, so it can
   * show picture 12 or 13 and still stand at 10. `createIcon` returns an existing icon as it is,
   * so passing another picture id there does not change the picture.
   */
  static readonly RES_ID_FUND_FIRST_PAY_2 = 12;
  static readonly RES_ID_FUND_FIRST_PAY_3 = 13;

  /**
   * Takes the first range whose last id is not below the given one. For 1020, the limit 1000 is
   * too low and 2000 fits, which gives `UP_2`. There is no lower bound, so 0 and negative ids
   * count as `UP_1`.
   */
  static getTypeBySortId(sortId: number): ActivityIconPosType {
    return RANGES.find(([lastId]) => sortId <= lastId)?.[1] ?? ActivityIconPosType.NONE;
  }
}

/**
 * The limits must rise, as the first match wins: with 2000 ahead of 1000, the first row would be
 * reported as the second. The table stands below the class because it reads the class's static
 * fields. The method reads it only when called, so no call may come before this module has
 * finished loading.
 */
const RANGES: readonly [lastId: number, type: ActivityIconPosType][] = [
  [ActivityIconConst.LIMIT_COUNT_1, ActivityIconPosType.UP_1],
  [ActivityIconConst.LIMIT_COUNT_2, ActivityIconPosType.UP_2],
  [ActivityIconConst.LIMIT_COUNT_3, ActivityIconPosType.RIGHT],
  [ActivityIconConst.LIMIT_COUNT_4, ActivityIconPosType.BOTTOM],
  [ActivityIconConst.LIMIT_COUNT_5, ActivityIconPosType.CITY],
  [ActivityIconConst.LIMIT_COUNT_6, ActivityIconPosType.WAR],
  [ActivityIconConst.LIMIT_COUNT_7, ActivityIconPosType.MELEE],
  [ActivityIconConst.LIMIT_COUNT_8, ActivityIconPosType.DEFENSE],
];
