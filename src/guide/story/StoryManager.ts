import { singleton } from '#core/lib/singleton';

/** Tells other features to hold their pop-ups back while a story is told. */
export class StoryManager {
  /** A script is on the stage. */
  isStoryIng = false;

  static getInstance(): StoryManager {
    return singleton(StoryManager);
  }
}
