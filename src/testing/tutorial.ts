import { FightManager } from '#battle/FightManager';
import { ExpeOpenView } from '#battle/prebattle/campaign/ExpeOpenView';
import { FightEndFailPanel } from '#battle/shared/FightEndFailPanel';
import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { ChangeNamePanel } from '#city/player/info/ChangeNamePanel';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { clock, type Point, stage } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { StoryManager } from '#guide/story/StoryManager';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { HelpTipView } from '#ui/base/HelpTipView';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { EditableText } from '#ui/widgets/EditableText';
import { FightResultPanelBase } from '#war/common/panels/FightResultPanelBase';
import { buttonLabelled, shownIn } from './find';
import { until } from './game';
import { settle } from './hud';
import { tap } from './screen';
import { recordData } from './watch';

/** Where the tutorial waits for the player. */
export interface Stop {
  /**
   * `story 3`, `name`, `success`, `slot`, `general`, `won 101`, `lost 101`, `notice`, or `hole 4.0`: the due main step
   * (or the special guide) and the sub-step counter.
   */
  name: string;
  /** Does with a finger what is asked for. */
  act(): void;
}

/** Longer than a story's pause between two taps. */
const PAUSE_MS = 600;
/** Far more than the longest way takes, taps on a mask that waits for the server included. */
const MOST_MOVES = 3000;
const OPEN_GROUND = { x: 640, y: 30 };
const BESIDE_THE_RESULT = { x: 60, y: 680 };
const MAIN_STEPS = [...Array(21).keys()];

export const dueStep = () => MAIN_STEPS.find((step) => GuideManager.getInstance().checkNeedGuide(step));

/** A player who does what the tutorial asks for. Make it before the first story or mask is shown. */
export class Pupil {
  /** The names of the stops he has come to, each once. */
  readonly trail = new Set<string>();
  private readonly holes = recordData(EventName.SHOW_GUIDE);
  private readonly stories = recordData(EventName.SHOW_STORY);

  /** The centre of the hole, while a mask locks the screen. */
  get hole(): Point | undefined {
    const request = this.holes.at(-1);
    if (GuideManager.getInstance().guideType !== GuideType.LockGuide) return undefined;
    return request?.measure ? (request.measure() ?? undefined) : request?.rect;
  }

  /** What lies on top. */
  get stop(): Stop | undefined {
    const tapGround = () => tap(OPEN_GROUND);
    if (shownIn(stage, ExpeOpenView).length > 0) return { name: 'slot', act: tapGround };
    if (shownIn(stage, PubGetDebrisPanel).length > 0) return { name: 'general', act: tapGround };
    if (shownIn(stage, SucBasePanel).length > 0) return { name: 'success', act: tapGround };
    if (StoryManager.getInstance().isStoryIng) return { name: `story ${this.stories.at(-1)?.index}`, act: tapGround };
    const { specialGuideId, specialIndex, guideIndex } = GuideManager.getInstance();
    const place = specialGuideId ? `${specialGuideId}.${specialIndex}` : `${dueStep() ?? ''}.${guideIndex}`;
    if (this.hole) return { name: `hole ${place}`, act: () => this.tapHole() };
    const [result] = [...shownIn(stage, FightWinBasePanel), ...shownIn(stage, FightEndFailPanel)];
    const outcome = `${result instanceof FightWinBasePanel ? 'won' : 'lost'} ${FightManager.getInstance().cityId}`;
    if (result) return { name: outcome, act: () => tap(BESIDE_THE_RESULT) };
    const notices = [...shownIn(stage, FightResultPanelBase), ...shownIn(stage, HelpTipView)];
    if (notices.length > 0) return { name: 'notice', act: () => tap(BESIDE_THE_RESULT) };
    const [dialog] = shownIn(stage, ChangeNamePanel);
    return dialog && { name: 'name', act: () => chooseName(dialog) };
  }

  /** Goes from stop to stop until `isDone`. `onArrival` runs the first time he comes to each. Freezes the clock. */
  async follow(isDone: () => unknown, onArrival?: (stop: Stop) => unknown): Promise<void> {
    for (let moves = 0; ; moves++) {
      if (moves > MOST_MOVES) throw new Error(`The tutorial goes round in circles at ${this.stop?.name}`);
      await until(async () => {
        await this.letTimePass();
        return isDone() || this.stop;
      }).catch(() => Promise.reject(new Error(`The tutorial stalls after: ${[...this.trail].join(', ')}`)));
      const { stop } = this;
      if (isDone()) return;
      if (!stop) continue;
      if (this.trail.has(stop.name)) stop.act();
      else {
        this.trail.add(stop.name);
        await onArrival?.(stop);
      }
    }
  }

  /**
   * Never more between two answers of the server: a guide gives up a reply that comes seconds late. A fight asks for
   * nothing until it ends.
   */
  async letTimePass(): Promise<void> {
    if (!FightManager.getInstance().isFighting) await allAnswered();
    await settle(PAUSE_MS);
  }

  /** A reply may just have moved the control, and the hole takes a frame or two to follow. */
  private tapHole(): void {
    clock.advanceFrames(3);
    if (this.hole) tap(this.hole);
  }
}

/** A name of the dice may be taken by another test's player. */
function chooseName(dialog: ChangeNamePanel): void {
  shownIn(dialog, EditableText)[0].text = `名${crypto.randomUUID().slice(0, 5)}`;
  tap(buttonLabelled(dialog, '確定'));
}
