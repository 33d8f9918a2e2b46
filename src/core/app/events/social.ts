import { defineEvents, payload } from './defineEvents';

/** Guild, friends, chat and mail. */
export const socialEvents = defineEvents({
  OPEN_FRIEND_PANEL: payload<{ index?: number } | undefined>(),
  OPEN_GUILD_PANEL: payload<{ page?: number } | undefined>(),
});
