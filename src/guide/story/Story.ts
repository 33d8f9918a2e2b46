/*
 * Walks through a script by the index that the base class raises with each tap. Every play first
 * takes off the last exhibit, then shows the step as a line, a showcase, a tip or a flight, and an
 * index past the last step closes the story. A flight takes no taps and goes on by its own
 * callback. Closing runs in a fixed order: off the stage, `beforeClose`, `CLOSE_STORY`,
 * `afterClose`.
 */
import { GameTipPanel } from '#city/shared/GameTipPanel';
import { GameTipType } from '#city/shared/GameTipType';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OrderOpenView } from '../shared/OrderOpenView';
import { StoryBase } from './StoryBase';
import { StoryConst } from './StoryConst';
import type { StoryScript, StoryStep } from './StoryScript';
import { StoryShowcase } from './StoryShowcase';

const PLAYER_HEAD = { x: 50, y: 50 };
/** The head answers within half a second, unless the main screen is not on the stage. */
const HEAD_WAIT_MS = 2000;

/** Plays one script, once. */
export class Story extends StoryBase {
  /** What the current step shows in place of a line. */
  private exhibit: Box | undefined;
  /**
   * Unset until a flight starts, and never taken back, so the close button stays hidden for the
   * rest of the story.
   */
  private hasFlown: boolean;

  constructor(
    private readonly storyIndex: number,
    private readonly script: StoryScript,
  ) {
    super();
  }

  protected play(): void {
    const step = this.script.steps.at(this.gIndex);
    this.exhibit?.removeFromParent();
    if (step) this.playStep(step);
    // Not at once: whoever asked for a story that does not exist may only now begin to listen for its end.
    else if (this.gIndex === 0) this.startTimeout(0, this.close);
    else this.close();
  }

  /**
   * The story leaves the stage first, so a listener of `CLOSE_STORY` can start the next one in its
   * place. Story 45 still sends its number, while story 46 sends undefined.
   */
  protected override close(): void {
    this.removeFromParent();
    super.close();
    this.script.beforeClose?.();
    const isNumbered = this.storyIndex <= StoryConst.STORY_INDEX_45;
    GameDispatcher.getInstance().emit(EventName.CLOSE_STORY, isNumbered ? this.storyIndex : undefined);
    this.script.afterClose?.();
  }

  private playStep(step: StoryStep): void {
    const standsAlone = step.kind === 'tip' || step.kind === 'fly';
    this.emit(StoryBase.HIDE_SHOW_STORY_VIEW, standsAlone ? 0 : 1);
    this.closeButton.visible = !standsAlone && !this.hasFlown;
    this.takesTaps = step.kind !== 'fly';
    // A line needs the one before it as a shadow, so only the other kinds empty the dialogue.
    if (step.kind !== 'line') this.clearItem();
    switch (step.kind) {
      case 'line': {
        const { speaker } = step;
        const name = speaker && LanguageUtil.getLanguage(speaker.nameId);
        this.addItem(LanguageUtil.getLanguage(step.textId), step.side, name, speaker?.portrait, speaker?.x, speaker?.y);
        break;
      }
      case 'showcase':
        this.showGeneral(step.masterTid, step.textId);
        break;
      case 'tip':
        this.showTip();
        break;
      case 'fly':
        this.flyToHead(step.icon);
    }
  }

  private showGeneral(masterTid: number, textId: number): void {
    const showcase = new StoryShowcase();
    showcase.setData(masterTid, LanguageUtil.getLanguage(textId));
    this.exhibit = this.add(showcase);
  }

  private showTip(): void {
    const panel = new GameTipPanel();
    panel.setType(GameTipType.MasterUseType);
    this.exhibit = this.add(panel, { x: 100, y: 100, touchable: false });
  }

  private flyToHead(icon: string): void {
    this.hasFlown = true;
    // Both the head's answer and the timer call `goOn`, and the head may answer twice. In story 17
    // the flight is step 5: the first call moves to 6, and later ones find 6 instead of 5 and do
    // nothing.
    const flyStep = this.gIndex;
    const goOn = () => {
      if (this.onStage && this.gIndex === flyStep) this.advance();
    };
    const flight = OrderOpenView.show(icon, 1, PLAYER_HEAD, () => {
      // The timer starts before the event, since a listener may answer while the event is still
      // being sent.
      this.startTimeout(HEAD_WAIT_MS, goOn);
      GameDispatcher.getInstance().emit(EventName.FLY_HEAD_COMPELE, { callBack: goOn, callThisObj: this });
    });
    // The icon flies on the top layer, outside this story, so it has to be removed separately when
    // the story is broken off. Its landing callback then does not run.
    this.whileActive({ cancel: () => flight.removeFromParent() });
  }
}
