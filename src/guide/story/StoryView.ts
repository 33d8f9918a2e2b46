import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Story } from './Story';
import { StoryBase } from './StoryBase';
import { STORY_SCRIPTS } from './storyScripts';

/** Dims the game, keeps touches from it, and holds the running story at the bottom of the stage. */
export class StoryView extends BaseContainer {
  private backdrop: Backdrop;
  private story: Story | undefined;

  showStory(index: number): void {
    this.story?.removeFromParent();
    const story = new Story(index, STORY_SCRIPTS[index] ?? { steps: [] });
    // Clear rather than hidden, since it must go on taking the touches.
    story.addEventListener(StoryBase.HIDE_SHOW_STORY_VIEW, ({ data }) => this.backdrop.set({ alpha: data }), this);
    this.story = this.add(story, { horizontalCenter: 0, bottom: 0 });
    story.show();
  }

  protected override configUI(): void {
    this.percentWidth = this.percentHeight = 100;
    this.backdrop = this.add(new Backdrop(0.45));
  }

  protected override deActive(): void {
    this.story?.removeFromParent();
    this.story = undefined;
    GameDispatcher.getInstance().emit(EventName.SHOW_STORY_END);
  }
}
