/*
 * Joins the parts of the city into one feature: controllers, parsers for the config tables, jump
 * links, texts, screens and an install step. The object mostly holds functions, so managers are
 * fetched and screens opened only when one of them is called. Links, texts and screens are merged
 * from the tables of the single parts.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { AppearanceManager } from './AppearanceManager';
import { CityMapController } from './cityMap/CityMapController';
import { isTrackerAttackDue } from './cityMap/CityMapGuide';
import { CityMapManager } from './cityMap/CityMapManager';
import { campaignTexts } from './cityMap/campaignTexts';
import { hudScreens } from './hud/hudScreens';
import { ActivityIconController } from './hud/icons/ActivityIconController';
import { FbController } from './hud/icons/FbController';
import { installHud } from './hud/installHud';
import { MainUIController } from './hud/MainUIController';
import { RedDotController } from './hud/RedDotController';
import { InteriorController } from './interior/InteriorController';
import { InteriorManager } from './interior/InteriorManager';
import { enterInterior, interiorScreens } from './interior/interiorScreens';
import { interiorTexts } from './interior/interiorTexts';
import { MainCityController } from './mainCity/MainCityController';
import { MainCityManager } from './mainCity/MainCityManager';
import { sceneScreens } from './mainCity/sceneScreens';
import { PalaceController } from './palace/PalaceController';
import { PalaceManager } from './palace/PalaceManager';
import { AppearanceController } from './player/appearance/AppearanceController';
import { FeedBackController } from './player/feedback/FeedBackController';
import { PlayerPanelController } from './player/PlayerPanelController';
import { playerLinks, playerScreens } from './player/playerLinks';
import { playerTexts } from './player/playerTexts';
import { CityTaxController } from './tax/CityTaxController';

/**
 * In the merged tables a later entry replaces an earlier one with the same key, so codes, text
 * names and screen names must be unique across the parts.
 */
export const city: Feature = {
  controllers: [
    // First, so that the scenes find the current map already noted when they hear of a new one.
    MainUIController,
    RedDotController,
    ActivityIconController,
    FbController,
    MainCityController,
    CityMapController,
    InteriorController,
    PlayerPanelController,
    AppearanceController,
    FeedBackController,
    CityTaxController,
    PalaceController,
  ],
  tables: {
    // Each key is the name of a config table, and its function hands the table to the manager that
    // keeps it. The three interior tables go to one manager through separate parsers.
    interior_tile: (table) => InteriorManager.getInstance().parseTileConfig(table),
    interior_build: (table) => InteriorManager.getInstance().parseBuildingConfig(table),
    interior_main: (table) => InteriorManager.getInstance().parsePraetoriumConfig(table),
    main_city_build: (table) => MainCityManager.getInstance().parseBuildConfig(table),
    city_base: (table) => CityMapManager.getInstance().parseConfigCityData(table),
    city_region: (table) => CityMapManager.getInstance().parseConfigRegionData(table),
    // Lists of owned frames and titles may come before this table and must still count once it is
    // parsed.
    appearance: (table) => AppearanceManager.getInstance().parseConfigData(table),
    palace: (table) => PalaceManager.getInstance().parseConfigData(table),
  },
  links: {
    ...playerLinks,
    [OpenLinkUtil.CODE_INTERIOR]: enterInterior,
    // Closing comes before the event, so that panels opened in answer to it are not closed as
    // well.
    [OpenLinkUtil.CODE_CITY_MAP]: () => {
      // The panel from which the player comes would go on covering the map.
      PopPanelManager.getInstance().closeAll();
      // Worked out at the moment of the jump, since the answer may change during play.
      OpenLinkUtil.openByEvent(EventName.OPEN_CITY_MAP, { isOpenInfo: isTrackerAttackDue() });
    },
  },
  texts: {
    ...interiorTexts,
    ...campaignTexts,
    ...playerTexts,
  },
  screens: {
    ...hudScreens,
    ...interiorScreens,
    ...sceneScreens,
    ...playerScreens,
  },
  // Sets up the main screen only when called, not when this module is loaded.
  install() {
    installHud();
  },
};
