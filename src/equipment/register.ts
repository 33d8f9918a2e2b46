/*
 * Gathers what the equipment feature offers to the application into one object: controllers, table
 * parsers, texts, links and screens. The forge and the mounts bring ready groups, to which screens
 * for god gear and books are added. The code only wires things together; parsing and state stay in
 * the managers.
 */
import type { Feature } from '#core/app/Feature';
import { JumpCodes } from '#ui/util/JumpCodes';
import { BookController } from './book/BookController';
import { bookScreens } from './book/bookScreens';
import { BuildController } from './forge/BuildController';
import { EquipSuitManager } from './forge/EquipSuitManager';
import { forgeLinks, forgeScreens, forgeTables } from './forge/forgeFeature';
import { RoleEquipController } from './forge/RoleEquipController';
import { GodClothAwakenManager } from './godgear/GodClothAwakenManager';
import { GodClothController } from './godgear/GodClothController';
import { GodEquipAwakenManager } from './godgear/GodEquipAwakenManager';
import { GodEquipController } from './godgear/GodEquipController';
import { godGearScreens, openGodClothPieces } from './godgear/godGearScreens';
import { HorseAdvanceManager } from './mounts/HorseAdvanceManager';
import { HorseController } from './mounts/HorseController';
import { HorseFlyUpManager } from './mounts/HorseFlyUpManager';
import { HorseManager } from './mounts/HorseManager';
import { HorseStrengthManager } from './mounts/HorseStrengthManager';
import { mountFeature } from './mounts/mountFeature';
import { forgeTexts } from './shared/forge/forgeTexts';

/**
 * Groups are merged by spreading, so where two share a key the later one silently wins. Keys must
 * therefore differ between the groups unless a replacement is wanted; the god cloth link, for one,
 * would override an equal code from the forge or the mounts.
 */
export const equipment: Feature = {
  controllers: [
    RoleEquipController,
    BuildController,
    HorseController,
    GodEquipController,
    GodClothController,
    BookController,
  ],
  tables: {
    ...forgeTables,
    // Wrapped in a function so that the manager is fetched only when the table arrives, and so
    // that the parser is called on its instance.
    equip: (table) => EquipSuitManager.getInstance().parseConfigData(table),
    // The same manager takes this second table through a method of its own, so the suits do not
    // pass through the parser for `equip`.
    equip_suit: (table) => EquipSuitManager.getInstance().parseSuitConfigData(table),
    // From here on each table goes to a different manager, through a method of the same name.
    ride: (table) => HorseManager.getInstance().parseConfigData(table),
    ride_strength: (table) => HorseStrengthManager.getInstance().parseConfigData(table),
    ride_upgrade: (table) => HorseAdvanceManager.getInstance().parseConfigData(table),
    ride_evolution: (table) => HorseFlyUpManager.getInstance().parseConfigData(table),
    god_equip_awake: (table) => GodEquipAwakenManager.getInstance().parseConfigData(table),
    god_cloth_awake: (table) => GodClothAwakenManager.getInstance().parseConfigData(table),
  },
  texts: { ...forgeTexts, ...mountFeature.texts },
  links: { ...forgeLinks, ...mountFeature.links, [JumpCodes.CODE_GOD_CLOTH_AWAKEN]: openGodClothPieces },
  screens: { ...forgeScreens, ...mountFeature.screens, ...godGearScreens, ...bookScreens },
};
