import type { GodAwakenConsumeVo } from '#equipment/godgear/GodAwakenConsumeVo';
import type { HorseFlyUpConsumeVo } from '#equipment/mounts/HorseFlyUpConsumeVo';
import type { PropsVo } from '#items/PropsVo';
import { defineEvents, payload } from './defineEvents';

/** The item that a growth window opens on. */
export interface GearTarget {
  equip: PropsVo;
  page?: number;
}

export const equipmentEvents = defineEvents({
  /** Puts a bag item on the general `roleId`; god gear goes into the slot `pos` of `BuildManager`. */
  BUILD_ITEM_EQUIP: payload<{ roleId: number; equipId: number }>(),
  BUILD_UNLOAD_EQUIP: payload<{ roleId: number; equipId: number }>(),
  /** `robGeneralId` takes over what `robbedGeneralId` wears. */
  BUILD_ROB_EQUIP: payload<{ robGeneralId: number; robbedGeneralId: number; equipId: number }>(),
  /** Asks what the generals wear of a sub type, if any of them has only a light record. */
  REQ_WORN_OF_TYPE: payload<number>(),

  OPEN_BUILD: payload<GearTarget>(),
  // The forge's pages ask for these; all are about its selected item.
  BUILD_STRENGTH: payload(),
  BUILD_STRENGTH_KEY: payload(),
  BUILD_ADVANCE: payload(),
  OPEN_BUILD_ADVANCE_MATERIAL: payload(),
  /** The chooser of copies was confirmed. */
  BUILD_ADVANCE_MATERIAL: payload(),
  /** With `autoBuy` 1 the lock items that the bag lacks are paid in gold. */
  BUILD_WASH: payload<{ autoBuy: number }>(),
  /** The bag id of the gem to set in. */
  BUILD_MOSIA_STONE: payload<number>(),
  /** The template of the gem to take out. */
  BUILD_UNLOAD_STONE: payload<number>(),
  /** Synthesises the gem chosen in `BuildGemsynManager`: type 0 once, 1 as often as possible. */
  BUILD_GEMSYN_STONE: payload<{ type: number }>(),
  /** Asks what the gem of this template gives. */
  BUILD_GET_STONE_ATT: payload<number>(),

  OPEN_HORSE: payload<{ page?: number; roleId?: number } | undefined>(),
  HORSE_STRENGTH: payload(),
  HORSE_ADVANCE: payload(),
  OPEN_HORSE_ADVANCE_MATERIAL: payload(),
  /** The chooser's choice stands. */
  HORSE_ADVANCE_MATERIAL: payload(),
  OPEN_HORSE_FLYUP_MATERIAL: payload<HorseFlyUpConsumeVo>(),
  OPEN_GOD_EQUIP_PANEL: payload<GearTarget>(),
  /** Lists the generals; the second lists the pieces, and so suits one in the bag. */
  OPEN_GOD_CLOTH_PANEL: payload<GearTarget>(),
  OPEN_GOD_CLOTH_PANEL2: payload<GearTarget>(),
  OPEN_GOD_EQUIP_AWAKEN_MATERIAL: payload<GodAwakenConsumeVo>(),
  OPEN_GOD_CLOTH_AWAKEN_MATERIAL: payload<GodAwakenConsumeVo>(),
  OPEN_BOOK_PANEL: payload<{ page?: number } | undefined>(),
});
