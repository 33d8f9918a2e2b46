/*
 * Plays sequences of calls and waits against the cloud view, then compares whether it is on stage,
 * whether touches are locked and which texts it shows. A last test checks that a full round leaves
 * nothing behind.
 */
import { beforeEach, expect, it } from 'vitest';
import { TouchLock } from '#core/app/TouchLock';
import { clock } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { textsOf } from '#testing/watch';
import { LoadingCloudView } from './LoadingCloudView';

beforeEach(loadSampleContent);

// A number moves the clock by that many milliseconds, and a word calls that method. Closing takes
// 800 ms and opening 300, so an early remove is done at 1100.
it.each<[string, ('show' | 'remove' | 'removeFromParent' | number)[], 'gone' | 'moving' | 'waiting']>([
  ['passes without a wait', ['show', 'remove', 1000], 'moving'],
  ['is gone after 1100 ms', ['show', 'remove', 1200], 'gone'],
  ['waits once closed', ['show', 2000], 'waiting'],
  ['opens from the wait', ['show', 2000, 'remove', 100], 'moving'],
  ['answers every show with one remove', ['show', 900, 'show', 'show', 900, 'remove', 400], 'gone'],
  ['forgets an early remove at a new show', ['show', 'remove', 400, 'show', 3000], 'waiting'],
  ['stays when shown while opening', ['show', 900, 'remove', 200, 'show', 3000], 'waiting'],
  ['ignores a remove while idle', ['remove', 100, 'show', 3000], 'waiting'],
  ['lets go when taken off', ['show', 400, 'removeFromParent'], 'gone'],
])('%s', (_name, steps, state) => {
  const view = new LoadingCloudView();
  clock.advance(0);
  for (const step of steps) typeof step === 'number' ? clock.advance(step) : view[step]();
  const isUp = state !== 'gone';
  // Only the waiting state has a caption, which tells it from clouds in motion.
  const texts = state === 'waiting' ? ['載入中'] : [];
  expect([view.onStage, TouchLock.getInstance().isLocked, textsOf(view)]).toEqual([isUp, isUp, texts]);
});

it('leaves nothing running', async () => {
  const view = LoadingCloudView.getInstance();
  const open = () => {
    view.show();
    clock.advance(1000);
    return view;
  };
  // After 1000 ms the clouds are closed and the spinner is turning, so its endless tween is
  // covered too.
  await expectNoLeftovers(open, LoadingCloudView.remove);
});
