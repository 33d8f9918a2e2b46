import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import type { Listener } from '#engine';
import { StoryConst } from './StoryConst';
import { StoryView } from './StoryView';

/** Plays the stories that features ask for, one after the other. */
export class StoryController extends Controller {
  private view: StoryView | undefined;
  private readonly waiting: number[] = [];
  private closeListener: Listener | undefined;

  static getInstance(): StoryController {
    return singleton(StoryController);
  }

  /** Plays the story at once, or after those that were asked for before it. */
  playStory(index: number): void {
    this.waiting.push(index);
    if (!this.view?.parent) this.playNext();
  }

  protected override listNotification(): void {
    this.on(EventName.SHOW_STORY, ({ data }) => this.playStory(data?.index || StoryConst.STORY_INDEX_1));
  }

  /** The view stays up between two stories, so that a guide's mask does not show through in the second. */
  private playNext(): void {
    this.closeListener?.cancel();
    const index = this.waiting.shift();
    if (index === undefined) {
      this.view?.removeFromParent();
      return;
    }
    // Anew for each story: a `CLOSE_STORY` that is already under way, and has started this one, must not end it.
    this.closeListener = this.dispatcher.once(EventName.CLOSE_STORY, this.playNext, this);
    this.view ??= new StoryView();
    if (!this.view.parent) LayerManager.storyLayer.addChild(this.view);
    this.view.showStory(index);
  }
}
