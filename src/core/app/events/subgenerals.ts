import type { PropsVo } from '#items/PropsVo';
import type { SubMasterAwakenConsumeVo } from '#subgenerals/growth/SubMasterAwakenConsumeVo';
import { defineEvents, payload } from './defineEvents';
import type { GearTarget } from './equipment';

export const subgeneralsEvents = defineEvents({
  /** On the sub-general that the general `roleId` carries. */
  OPEN_SUB_MASTER_PANEL: payload<{ roleId: number }>(),
  /** `subRoleId` 0 is the first of the roster. */
  OPEN_SUB_MASTER_PANEL2: payload<{ subRoleId: number; page?: number }>(),
  /** The choice of a sub-general for this general. */
  OPEN_SUB_MASTER_WEAR_PANEL: payload<{ masterId: number }>(),
  OPEN_SUB_MASTER_AWAKEN_MATERIAL: payload<SubMasterAwakenConsumeVo>(),
  OPEN_SUB_MASTER_SKILL_UP_PANEL: payload<{ subMasterId: number; skillId: number }>(),
  /** The payload is a skill book in the bag. */
  OPEN_SUB_MASTER_SKILL_USE_PANEL: payload<PropsVo>(),
  OPEN_SUB_BUILD: payload<GearTarget>(),
  // As those of the generals' forge.
  SUB_BUILD_STRENGTH: payload(),
  SUB_BUILD_STRENGTH_KEY: payload(),
  SUB_BUILD_ADVANCE: payload(),
  OPEN_SUB_BUILD_ADVANCE_MATERIAL: payload(),
  SUB_BUILD_ADVANCE_MATERIAL: payload(),
});
