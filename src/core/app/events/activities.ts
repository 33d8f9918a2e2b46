import { defineEvents, payload } from './defineEvents';

/** The operating activities. */
export const activitiesEvents = defineEvents({
  /** `isOpen` only says that the id is listed: ask the registry whether it runs. */
  UPDATE_OPERATION_ACTIVITY: payload<{ activityId: number; isOpen: boolean }>(),
});
