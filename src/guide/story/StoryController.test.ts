/*
 * Drives the stories as a player would, through `SHOW_STORY`, taps and the engine's clock, and
 * reads the result from the texts on the story layer and from the events raised. The first group
 * loads sample content and checks the step order, the tap gap, the queue, the hooks and the
 * clean-up after a break. The last test enters the whole game as a new player and takes
 * screenshots on the way.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GameTipPanel } from '#city/shared/GameTipPanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { RoleManager } from '#core/role/RoleManager';
import { Box, clock, GameTouch, resources, stage } from '#engine';
import { shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuideManager } from '../GuideManager';
import { OrderOpenView } from '../shared/OrderOpenView';
import { StoryController } from './StoryController';
import { StoryItem } from './StoryItem';
import { StoryManager } from './StoryManager';
import { STORY_SCRIPTS } from './storyScripts';

const SLOW = { timeout: 120_000 };
const { CLOSE_STORY, SHOW_STORY_END } = EventName;
const bus = () => GameDispatcher.getInstance();
/**
 * Without an index the controller falls back to story 1.
 */
const show = (index?: number) => bus().emit(EventName.SHOW_STORY, { index });
const isPlaying = () => StoryManager.getInstance().isStoryIng;
/**
 * A line gives two texts, first the name and then the words. Those of a shadowed line are hidden
 * and do not count.
 */
const said = () => textsOf(LayerManager.storyLayer);
const skipButton = () => shownIn(LayerManager.storyLayer, SimpleButton)[0];

/**
 * Waits before each tap, not after it. The default of 500 ms is just the gap that a story asks
 * for, so each such tap counts.
 */
function tapOn(times = 1, waitMs = 500): void {
  for (let count = 0; count < times; count++) {
    clock.advance(waitMs);
    tap({ x: 640, y: 50 });
  }
}

/**
 * The 400 ms let the fades end, the longest of which takes 250, so that the picture does not catch
 * a line half shown.
 */
async function look(name: string): Promise<void> {
  await resources.idle();
  clock.advance(400);
  await screenshot(name);
}

describe('the engine', () => {
  let closed: (number | undefined)[];

  beforeEach(async () => {
    await loadSampleContent();
    closed = [];
    bus().addEventListener(CLOSE_STORY, ({ data }) => closed.push(data));
    StoryController.getInstance().init();
    // The name holds markup characters, to show that it is escaped before it reaches a label that
    // reads HTML.
    RoleManager.getInstance().roleInfo.playerName = '<b>阿甲&';
    clock.advance(0);
  });

  it('has words for every step, and ends every story after one tap a step', SLOW, () => {
    const ends = recordEvents([SHOW_STORY_END]);
    const game = LayerManager.mainUILayer.add(new Box(), { percentWidth: 100, percentHeight: 100 });
    const strayTaps = vi.fn();
    game.addEventListener(GameTouch.TAP, strayTaps);
    // Numbers 1 to 77 without 69. The loop also asks for 69 and 78, which have no script and must
    // still close and report their end.
    expect(Object.keys(STORY_SCRIPTS)).toHaveLength(76);
    for (let index = 1; index <= 78; index++) {
      show(index);
      for (const step of STORY_SCRIPTS[index]?.steps ?? []) {
        expect(isPlaying(), `story ${index}`).toBe(true);
        if ('textId' in step) expect(LanguageUtil.getLanguage(step.textId), `text ${step.textId}`).not.toBe('');
        if (step.kind === 'line') expect(said(), `story ${index}`).toHaveLength(2);
        // Nobody answers for the head here, so the time has to cover the flight and the 2000 ms
        // wait after it.
        if (step.kind === 'fly') clock.advance(6000);
        else tapOn();
      }
      // A story without steps closes by a timeout of 0, which needs the clock to move.
      clock.advance(50);
      expect([closed.splice(0), ends.length, isPlaying()]).toEqual([[index <= 45 ? index : undefined], index, false]);
    }
    expect([LayerManager.storyLayer.children, strayTaps.mock.calls]).toEqual([[], []]);
  });

  it('takes a tap every half second, shows a name as it was written, and keeps two lines', async () => {
    show();
    await resources.idle();
    expect([said()[0], skipButton().x]).toEqual(['青鸞', 1050]);
    tapOn();
    // 499 ms after the last tap is too early, so the player's line stays. The tap 1 ms later makes
    // it 500 and counts.
    tapOn(1, 499);
    expect([said()[0], skipButton().x]).toEqual(['<b>阿甲&', 0]);
    tapOn(1, 1);
    // Longer than the 130 ms fade, after which the oldest of the three lines is put away and only
    // the shadow and the new line remain.
    clock.advance(200);
    expect([said()[0], shownIn(stage, StoryItem).map((item) => item.dir)]).toEqual(['顧長纓', [1, 0]]);
  });

  // The order shows which hook each story uses: story 1 acts before `CLOSE_STORY`, the other two
  // after it.
  it.each([
    [1, ['FINISH_GUIDE', 'CLOSE_STORY']],
    [22, ['CLOSE_STORY', 'OPEN_CONQUER_TARGET_PANEL']],
    [44, ['CLOSE_STORY', 'START_DEBUG_FIGHT']],
  ])('story %i, skipped, raises %j once', async (index, expected) => {
    const { FINISH_GUIDE, OPEN_CONQUER_TARGET_PANEL, START_DEBUG_FIGHT } = EventName;
    const events = recordEvents([FINISH_GUIDE, CLOSE_STORY, OPEN_CONQUER_TARGET_PANEL, START_DEBUG_FIGHT]);
    show(index);
    await resources.idle();
    tap(skipButton());
    expect([events, isPlaying()]).toEqual([expected, false]);
  });

  it('starts no first battle once that is fought, and breaks off without its actions', () => {
    const events = recordEvents([EventName.START_DEBUG_FIGHT, EventName.FINISH_GUIDE]);
    // With guide 0 finished, the `afterClose` of story 44 finds nothing to start.
    GuideManager.getInstance().finishGuide(0);
    show(44);
    tapOn(2);
    show(1);
    // A close from outside removes the story without its own `close`, so story 1 does not raise
    // `FINISH_GUIDE`.
    bus().emit(CLOSE_STORY, 0);
    expect([events, closed, isPlaying(), said()]).toEqual([[], [44, 0], false, []]);
  });

  it('lets a second story wait, and does not end one that a closing has started', () => {
    const ends = recordEvents([SHOW_STORY_END]);
    // Story 2 starts while the close with 0 is still being sent, and must survive it. The two taps
    // then end 2 and 7, and 13 follows in the same view, so no `SHOW_STORY_END` comes before the
    // last tap.
    bus().once(CLOSE_STORY, () => show(2));
    bus().emit(CLOSE_STORY, 0);
    show(7);
    bus().once(CLOSE_STORY, () => show(13));
    tapOn(2);
    expect([closed, ends, isPlaying()]).toEqual([[0, 2, 7], [], true]);
    tapOn();
    expect([closed, ends.length, isPlaying()]).toEqual([[0, 2, 7, 13], 1, false]);
  });

  it('goes on once after the flight, however early and often the head answers', () => {
    // Answers at once and twice. Only one step may follow, as a second would run past the last
    // line and close the story.
    bus().addEventListener(EventName.FLY_HEAD_COMPELE, ({ data }) => [data.callBack(), data.callBack()]);
    show(17);
    tapOn();
    expect(shownIn(stage, GameTipPanel)).toHaveLength(1);
    tapOn(4);
    expect([shownIn(stage, GameTipPanel), said(), skipButton()]).toEqual([[], [], undefined]);
    // A tap during the flight must change nothing.
    tapOn();
    clock.advance(5000);
    expect([said()[1], skipButton(), closed]).toEqual([expect.stringContaining('頭像'), undefined, []]);
  });

  // The rows break off at different kinds of step: a line with a shadow behind it, a flight in the
  // air, and a showcase.
  it.each([
    [1, 2],
    [17, 5],
    [20, 0],
  ])('story %i, broken off after %i taps, leaves nothing behind', async (index, taps) => {
    const open = () => {
      show(index);
      tapOn(taps);
      return LayerManager.storyLayer.children[0];
    };
    await expectNoLeftovers(open, () => bus().emit(CLOSE_STORY));
    expect(shownIn(stage, OrderOpenView)).toEqual([]);
  });
});

it('meets a new player with the opening story, and finishes main step 1 with the next', SLOW, async () => {
  await enterWorld('new');
  await until(isPlaying);
  await until(() => LayerManager.mapLoadingLayer.children.length === 0);
  await look('story-44');
  tapOn(2);
  bus().emit(EventName.FINISH_GUIDE, 0);
  show(1);
  tapOn();
  await look('story-1-player');
  tapOn();
  stage.fit(1560, 720);
  await look('story-1-wide');
  expect(LayerManager.guideLayer.visible).toBe(false);
  // Story 1 has five lines and stands at the third, so the third tap closes it and finishes guide
  // 1.
  tapOn(3);
  expect([GuideManager.getInstance().checkNeedGuide(2), LayerManager.guideLayer.visible]).toEqual([true, true]);
});
