/*
 * Builds the paths of pictures, maps, clips and sounds from ids, without loading a file or
 * checking that it exists. Small factories fix a folder or file name and an extension, and return
 * functions that add the ids. The static fields of the class hold those functions, so a call only
 * joins strings. The factories are constants and must stand above the class, because its static
 * fields call them while the class is being set up. Tabs of the operation hub take another route:
 * a table turns the tab's type into a picture name, and a type outside it ends as an empty string.
 */
import { OPENATION_ACTIVITY_TYPE } from '#protocol';

/**
 * Ends with a slash because the factories append the folder directly. The keys of
 * `VersionManager`'s table start with `resource/` too, so paths under another prefix would find no
 * version there.
 */
const ROOT = 'resource/assets/';

/**
 * 12 and '12' give the same path. Zero counts as an id: variant 0 of `bg` is `bg_0.png`, not
 * `bg.png`.
 */
type Name = string | number;

/** Files of one folder, named by one or more ids: `icon/prop/12.png`. */
const inFolder =
  (folder: string, extension = '.png') =>
  (name: Name, ...more: Name[]) =>
    `${ROOT}${folder}/${[name, ...more].join('_')}${extension}`;

/** One file, or its variants: `image/invest/bg.png`, `image/invest/bg_2.png`. */
const file =
  (path: string, extension = '.png') =>
  (...variant: Name[]) =>
    `${ROOT}${[path, ...variant].join('_')}${extension}`;

/**
 * The result is still a function: `activityBg('hallBg')()` ends in `image/activity/hallBg.jpg`,
 * and with variant 2 in `hallBg_2.jpg`.
 */
const activityBg = (name: string) => file(`image/activity/${name}`, '.jpg');

/** The name of a figure's clip sheet; its two files add `.json` and `.png`. */
const model =
  (kind: string) =>
  (modelId: Name, view = 'm') =>
    `${ROOT}model/${kind}/${modelId}/${view}`;

/**
 * The value type includes `undefined` so that the compiler makes a reader handle a tab without an
 * entry. The names carry no folder or extension, as `activityBg` adds both.
 */
const ACTIVITY_TAB_BG: Record<number, string | undefined> = {
  [OPENATION_ACTIVITY_TYPE.TOTAL_PAY]: 'totalPayBg',
  [OPENATION_ACTIVITY_TYPE.TOTAL_CONSUME]: 'totalConsumeBg',
  [OPENATION_ACTIVITY_TYPE.DAILY_PAY]: 'dailyPayBg',
  [OPENATION_ACTIVITY_TYPE.TOTAL_DAY_PAY]: 'totalDayPayBg',
};

/** Where every picture, map, clip and sound lies below the content root. The only dot of a path is its extension's. */
export class UrlManager {
  /**
   * In this initialiser the bare `ROOT` means the module's constant, so the field does not refer
   * to itself.
   */
  static readonly ROOT = ROOT;

  /**
   * Spelled out in full because it lies directly in `resource/`, outside the assets folder that
   * the factories prepend.
   */
  static readonly getVersionXMLUrl = () => 'resource/version.xml';
  static readonly getSoundUrl = inFolder('sound', '.mp3');
  /** The name of an effect's clip sheet, from `<scene>/<name>`. */
  static readonly getEffectURL = inFolder('effect', '');
  /**
   * Model 101 without a view gives `resource/assets/model/cloth/101/m`; another view replaces the
   * `m`.
   */
  static readonly getClothURL = model('cloth');
  static readonly getHorseURL = model('horse');
  static readonly getWeaponURL = model('weapon');

  // Panels and the player
  static readonly getLoginBg = file('image/login/bg');
  /**
   * Id 5 gives `panelTitle_5.png`; a call without an id names a different file, `panelTitle.png`.
   */
  static readonly getPanelTitleUrl = file('image/panelTitle/panelTitle');
  static readonly getUIBottomBg = inFolder('image/UIBottom');
  static readonly getAwardShowBgUrl = file('image/awardShow/bg');
  /**
   * Reads the same folder as the background above, so the name `bg` would give that background's
   * path.
   */
  static readonly getAwardShowTitleUrl = inFolder('image/awardShow');
  static readonly getLoadingCloudUrl = inFolder('image/loadingCloud');
  static readonly getRoleHeadUrl = inFolder('icon/head');
  static readonly getHeadFrameUrl = inFolder('image/headFrame');
  static readonly getTitleUrl = inFolder('image/title');

  // Functions and their previews
  static readonly getFunctionOpenIconUrl = inFolder('icon/systemIcon');
  /**
   * Icon, name and description lie in sibling folders, so one id serves all three: 3 gives
   * `icon/3.png`, `name/3.png` and `des/3.png`.
   */
  static readonly getFunctionNoticeIconUrl = inFolder('image/functionNotice/icon');
  static readonly getFunctionNoticeNameUrl = inFolder('image/functionNotice/name');
  static readonly getFunctionNoticeDesUrl = inFolder('image/functionNotice/des');
  static readonly getFunctionNoticeBgUrl = file('image/functionNotice/bg');
  static readonly getFunctionExpeditionBgUrl = file('image/functionNotice/expeditionBg');

  // Items and equipment
  static readonly getPropIconUrl = inFolder('icon/prop');
  static readonly getPropsBgUrl = inFolder('icon/propBg');
  static readonly getStoneIconUrl = inFolder('icon/stone');
  static readonly getHorseBgImageUrl = file('image/horse/bg');
  static readonly getHorsePanelUrl = inFolder('image/horse');
  static readonly getGodEquipBgImageUrl = file('image/godEquip/bg');

  // Generals
  static readonly getMasterBodyUrl = inFolder('image/master/body');
  /**
   * Two sets share this folder and only the stem keeps them apart: id 4 is `border_4.png` here and
   * `nameBorder_4.png` in the next getter.
   */
  static readonly getMasterQualityBorderUrl = file('image/master/qualityBorder/border');
  static readonly getMasterBorderBottomUrl = file('image/master/qualityBorder/nameBorder');
  static readonly getMasterPreBgUrl = file('image/master/preBg');
  static readonly getMasterUpQualityBg = file('image/master/upQualityBg');
  static readonly getMasterXiuLianBg = file('image/master/xiuLianBg');
  static readonly getSubMasterBgUrl = inFolder('image/subMaster');
  static readonly getThreeAdviserBg = file('image/master/threeAdviserBg');
  /**
   * The four skill getters read separate folders, so the same id names a different file in each.
   */
  static readonly getSkillIconUrl = inFolder('icon/skill');
  static readonly getAdviserSkillIconUrl = inFolder('icon/adviserSkill');
  static readonly getAwakenSkillIconUrl = inFolder('icon/awakenSkill');
  static readonly getSubMasterSkillIconUrl = inFolder('icon/subMasterSkill');
  static readonly getFormationIcon = inFolder('image/troopFormation/formationIcon');
  static readonly getTroopIcon = inFolder('image/troopFormation/troopIcon');
  static readonly getFormationStudyBg = file('image/troopFormation/studyBg');
  static readonly getTotemFigureUrl = inFolder('image/totem');
  static readonly getTreasureFigureUrl = inFolder('image/treasure');
  static readonly getPubImgUrl = file('image/pub/pub');
  static readonly getPubDrawBg = file('image/pub/drawBg');

  // City and battle
  static readonly getMainCityUrl = file('map/city/mainCity/mainCity', '.jpg');
  /**
   * Fog, sky and light are PNG files, which can be transparent; the city picture itself is a JPG,
   * which cannot.
   */
  static readonly getMainCityFogUrl = file('map/city/mainCity/fog');
  static readonly getMainCitySkyUrl = file('map/city/mainCity/sky');
  static readonly getMainCityLightUrl = file('map/city/mainCity/light');
  static readonly getBuildUrl = inFolder('map/city/build');
  static readonly getSubBuildUrl = inFolder('map/city/subBuild');
  static readonly getCityMapURl = inFolder('map/city/map', '.jpg');
  /**
   * Built with `file`, so id 3 gives `map/city/interior_3.jpg`, not a file in an `interior`
   * folder.
   */
  static readonly getInteriorMapUrl = file('map/city/interior', '.jpg');
  static readonly getFightSceneFrontMapURL = inFolder('map/fightScene', '.jpg');
  static readonly getSkillBigName = inFolder('image/fight/skillName');
  static readonly getBuffIcon = inFolder('icon/buff');

  // Dungeons
  static readonly getDupUrl = inFolder('image/dup');
  /**
   * `getDupUrl('challengeItemBg')` gives this same path, so renaming the picture affects callers
   * of both getters.
   */
  static readonly getDupChallengeItemBg = file('image/dup/challengeItemBg');
  static readonly getDupChallengeItemTitle = file('image/dup/challengeItemTitle');
  /**
   * The path has `crusade` in small letters, unlike the getter's name. The path has to match the
   * file, since many web servers tell case apart.
   */
  static readonly getDupCruSadeBg = file('image/dup/crusadeBg');
  static readonly getDupCruSadeMaterialBg = file('image/dup/crusadeMaterialBg');
  static readonly getDupCutAreaBg = file('image/dup/cutAreaBg');
  static readonly getDupCutAreaMaterialBg = file('image/dup/cutAreaMaterialBg');
  static readonly getDupExpeditionBg = file('image/dup/expeditionBg');
  static readonly getDupExpeditionBuild = file('image/dup/expeditionBuild');
  static readonly getDupGeneralUrl = file('image/dup/general');
  static readonly getDupMilitaryPic = file('image/dup/military');
  static readonly getDupStepWordUrl = file('image/dup/stepWord');
  static readonly getDupTrialBg = file('image/dup/trialBg');
  static readonly getSuddenBgUrl = file('image/dup/suddenBg');
  static readonly getPveBg = file('image/pve/bg');

  // Wars and map modes
  static readonly getCountryWarWorldMapBgUrl = file('map/countryWar/world', '.jpg');
  /**
   * Several ids are joined in the order given: `(2, 3)` gives `tile/2_3.jpg`, while `(3, 2)` names
   * another tile.
   */
  static readonly getCountryWarMapTileUrl = inFolder('map/countryWar/tile', '.jpg');
  static readonly getCountryWarCityCloud = file('map/countryWar/cloud');
  static readonly getRoyalBattleMapUrl = file('map/royalBattle/map', '.jpg');
  static readonly getMeleeMapTileUrl = inFolder('map/melee/tile', '.jpg');
  static readonly getMeleeBgUrl = file('image/melee/bg');
  static readonly getMeleeEnterBgUrl = file('image/melee/enterBg');
  static readonly getMeleeEnterNameUrl = file('image/melee/enterName');
  static readonly getMeleeWorldLockUrl = file('image/melee/worldLock');
  static readonly getDefenseImg = inFolder('image/defense');
  /**
   * Names an XML file rather than a picture: id 1 gives `map/sandTable/map_1.xml`.
   */
  static readonly getSandTableMapDataURL = file('map/sandTable/map', '.xml');
  /** The name is that of the map file, with its extension. */
  static readonly getSandTableMapResURL = inFolder('map/sandTable/tile', '');
  static readonly getSandTableMaskResURL = file('map/sandTable/mask');
  static readonly getTravelMap = file('map/travel/map', '.jpg');
  static readonly getDnfMapUrl = file('map/dnf/map', '.jpg');
  static readonly getDnfBgUrl = file('image/dnf/bg');
  static readonly getGuildOfficerBgUrl = file('image/guild/officerBg');

  // Shops and welfare
  static readonly getStoreBg = file('image/store/bg');
  static readonly getEquipMallBgUrl = file('image/store/equipMallBg');
  static readonly getSmeltImageUrl = inFolder('image/smelt');
  static readonly getRebirthImageUrl = inFolder('image/rebirth');
  static readonly getAlchemyPanelBgUrl = file('image/alchemy/bg');
  static readonly getPrivilegeBg = file('image/privilege/bg');
  static readonly getFirstPayBg = file('image/firstPay/bg');
  static readonly getMonthCardBg = file('image/monthCard/bg');
  static readonly getInvestBg = file('image/invest/bg');
  static readonly getTotemRechargeBg = file('image/totem/rechargeBg');
  static readonly getTotemRechargeBtn = file('image/totem/rechargeBtn');

  // Activities
  static readonly getActivityHeadBg = activityBg('headBg');
  static readonly getAshramActBg = activityBg('ashramBg');
  /**
   * Here the 2 is part of the name, `ashram2Bg.jpg`. Passing 2 to `getAshramActBg` would give
   * `ashramBg_2.jpg` instead.
   */
  static readonly getAshramAct2Bg = activityBg('ashram2Bg');
  /**
   * Uses `file` because this picture is a PNG, and `activityBg` would end the path in `.jpg`.
   */
  static readonly getDailyFirstPayBg = file('image/activity/dailyFirstPayBg');
  static readonly getDiceActBg = activityBg('diceBg');
  static readonly getDiceBoardBg = activityBg('diceBoardBg');
  static readonly getDirectBuyBg = activityBg('directBuyBg');
  static readonly getDnfActBg = activityBg('dnfBg');
  static readonly getDupGeneralActBg = activityBg('dupGeneralBg');
  static readonly getExpeditionActBg = activityBg('expeditionBg');
  static readonly getHallActBg = activityBg('hallBg');
  static readonly getHallAct2Bg = activityBg('hall2Bg');
  static readonly getTravelActBg = activityBg('travelBg');
  static readonly getSevenDayBg = file('image/activity/sevenDayBg', '.png');
  static readonly getSevenTargetTopBg = activityBg('sevenTargetTopBg');
  static readonly getKaifuCountryWarBg = activityBg('kaifuCountryWarBg');
  static readonly getKaifuGoldEggBg = activityBg('kaifuGoldEggBg');
  static readonly getKaifuActivityBg = activityBg('kaifuBg');
  /**
   * The number sits inside the file name, `kaifu3Bg.jpg`; `getKaifuActivityBg(3)` gives
   * `kaifuBg_3.jpg`. The numbered getters below follow the same pattern.
   */
  static readonly getKaifuActivityBg_3 = activityBg('kaifu3Bg');
  static readonly getKaifuActivityBg_4 = activityBg('kaifu4Bg');
  static readonly getKaifuActivityBg_6 = activityBg('kaifu6Bg');
  static readonly getKaifuActivityBg_7 = activityBg('kaifu7Bg');
  static readonly getKaifuActivityBg_8 = activityBg('kaifu8Bg');
  static readonly getKaifuActivityBg_9 = activityBg('kaifu9Bg');
  static readonly getKaifuActivityBg_10 = activityBg('kaifu10Bg');

  /** The header picture of a tab of the operation hub; an `OPENATION_ACTIVITY_TYPE` without one gets an empty URL. */
  static getActivityBg(tab: number): string {
    const name = ACTIVITY_TAB_BG[tab];
    // The second pair of brackets calls the function that `activityBg` returns, with no variant:
    // `TOTAL_PAY` gives `resource/assets/image/activity/totalPayBg.jpg`. Without the check a
    // missing name would end up in the path as `undefined.jpg`.
    return name ? activityBg(name)() : '';
  }
}
