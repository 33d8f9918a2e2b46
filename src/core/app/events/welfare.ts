import { defineEvents, payload } from './defineEvents';

/** VIP, welfare and tasks. */
export const welfareEvents = defineEvents({
  OPEN_VIP_PANEL: payload(),
  /** `num` VIP gifts wait. */
  UPDATE_VIP_BUBBLE: payload<{ num: number }>(),
  OPEN_ACTIVE_PANEL: payload<{ isAutoClose?: boolean } | undefined>(),
});
