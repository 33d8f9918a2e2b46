import type { Feature } from '#core/app/Feature';
import { EquipSuitManager } from './forge/EquipSuitManager';
import { RoleEquipController } from './forge/RoleEquipController';
import { GodClothAwakenManager } from './godgear/GodClothAwakenManager';
import { GodEquipAwakenManager } from './godgear/GodEquipAwakenManager';
import { HorseAdvanceManager } from './mounts/HorseAdvanceManager';
import { HorseFlyUpManager } from './mounts/HorseFlyUpManager';
import { HorseManager } from './mounts/HorseManager';

export const equipment: Feature = {
  controllers: [RoleEquipController],
  tables: {
    equip: (table) => EquipSuitManager.getInstance().parseConfigData(table),
    equip_suit: (table) => EquipSuitManager.getInstance().parseSuitConfigData(table),
    ride: (table) => HorseManager.getInstance().parseConfigData(table),
    ride_upgrade: (table) => HorseAdvanceManager.getInstance().parseConfigData(table),
    ride_evolution: (table) => HorseFlyUpManager.getInstance().parseConfigData(table),
    god_equip_awake: (table) => GodEquipAwakenManager.getInstance().parseConfigData(table),
    god_cloth_awake: (table) => GodClothAwakenManager.getInstance().parseConfigData(table),
  },
};
