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

  OPEN_BUILD: payload<GearTarget>(),
  OPEN_HORSE: payload<{ page?: number; roleId?: number } | undefined>(),
  OPEN_GOD_EQUIP_PANEL: payload<GearTarget>(),
  /** Lists the generals; the second lists the pieces, and so suits one in the bag. */
  OPEN_GOD_CLOTH_PANEL: payload<GearTarget>(),
  OPEN_GOD_CLOTH_PANEL2: payload<GearTarget>(),
  OPEN_BOOK_PANEL: payload<{ page?: number } | undefined>(),
});
