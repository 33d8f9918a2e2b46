/*
 * Checks when a view is built, active and inactive as it moves about the stage, and what it leaves
 * running afterwards. A view that starts a bus listener, a timer, a time-out and a tween through
 * its base must pass `expectNoLeftovers`; plain boxes that start the same four kinds directly must
 * fail it. Those failures prove that the check can see each kind.
 */
import { describe, expect, it } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Timer } from '#core/lib/Timer';
import { Box, clock, stage, tween } from '#engine';
import { expectNoLeftovers } from '#testing/leftovers';
import { BaseContainer } from './BaseContainer';

class Diary extends BaseContainer {
  /**
   * Has no initialiser: one would run after the base constructor, and so wipe the entry that
   * `configUI` has already logged.
   */
  log: string[];

  protected override configUI(): void {
    this.log = ['configUI'];
  }

  protected override active(): void {
    this.log.push('active');
  }

  protected override deActive(): void {
    this.log.push('deActive');
  }
}

it('keeps what configUI built, and is active exactly while on the stage, until disposed', () => {
  const view = stage.addChild(new Diary());
  stage.addChild(view);
  stage.add(new Box()).addChild(view);
  view.dispose();
  // `dispose` has taken off the stage listeners, so this adding must not log a third 'active'.
  stage.addChild(view);
  expect(view.log).toEqual(['configUI', 'active', 'deActive', 'active', 'deActive']);
});

describe('leftovers', () => {
  class Tidy extends BaseContainer {
    protected override active(): void {
      this.listenBus(EventName.STAGE_RESIZE, () => {});
      this.startTimer(2, () => {});
      // Far longer than a test should last, so only the cancelling on removal can clear it.
      this.startTimeout(60_000, () => {});
      this.startTween(this, { loop: true }).to({ alpha: 0 }, 500);
    }
  }

  it('are none when a view starts things through its base', async () => {
    const view = new Tidy();
    await expectNoLeftovers(() => stage.addChild(view));
  });

  const noop = () => {};
  it.each<[string, (view: Box) => unknown]>([
    ['listens to', (view) => GameDispatcher.getInstance().addEventListener(EventName.STAGE_RESIZE, noop, view)],
    ['timer of', (view) => Timer.add(2, 0, view, noop)],
    ['tween of', (view) => tween(view, { loop: true }).to({ alpha: 0 }, 500)],
    ['time-out', () => clock.setTimeout(noop, 60_000)],
  ])('are found: %s', async (description, start) => {
    const view = new Box();
    view.addEventListener(Box.ADDED_TO_STAGE, () => start(view));
    await expect(expectNoLeftovers(() => stage.addChild(view))).rejects.toMatchObject({
      actual: expect.arrayContaining([expect.stringContaining(description)]),
    });
  });
});
