import type { PropsVo } from '#items/PropsVo';
import { defineEvents, payload } from './defineEvents';
import type { GearTarget } from './equipment';

export const subgeneralsEvents = defineEvents({
  /** On the sub-general that the general `roleId` carries. */
  OPEN_SUB_MASTER_PANEL: payload<{ roleId: number }>(),
  OPEN_SUB_MASTER_PANEL2: payload<{ subRoleId: number }>(),
  /** The choice of a sub-general for this general. */
  OPEN_SUB_MASTER_WEAR_PANEL: payload<{ masterId: number }>(),
  /** The payload is a skill book in the bag. */
  OPEN_SUB_MASTER_SKILL_USE_PANEL: payload<PropsVo>(),
  OPEN_SUB_BUILD: payload<GearTarget>(),
});
