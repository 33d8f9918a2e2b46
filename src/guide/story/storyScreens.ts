/*
 * Makes an entry for each script, which opens by asking for the story and leaves by a
 * `CLOSE_STORY` without a number, breaking it off.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { STORY_SCRIPTS } from './storyScripts';

/** `?open=story17` plays story 17. */
export const storyScreens = Object.fromEntries(
  Object.keys(STORY_SCRIPTS).map((index) => [
    `story${index}`,
    {
      open: () => GameDispatcher.getInstance().emit(EventName.SHOW_STORY, { index: Number(index) }),
      leave: () => GameDispatcher.getInstance().emit(EventName.CLOSE_STORY),
    },
  ]),
);
