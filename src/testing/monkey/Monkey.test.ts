/*
 * Plays runs that must end in a fault, to prove that the monkey notices a script error, a missing
 * picture, an untouchable stage and a lost world, and tells how to repeat them.
 */
import { expect, it } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { TouchLock } from '#core/app/TouchLock';
import { Image } from '#core/lib/Image';
import { Box, GameTouch } from '#engine';
import { Monkey } from './Monkey';
import { WAYS, type Way } from './ways';

/** A screen that covers all, and does this at its third tap. */
function trap(spring: (cover: Box) => void) {
  return () => {
    const cover = LayerManager.alertLayer.add(new Box(), { percentWidth: 100, percentHeight: 100 });
    let taps = 0;
    cover.addEventListener(GameTouch.TAP, () => ++taps === 3 && spring(cover));
  };
}

/**
 * The refusal goes first, so that it already stands when the cut makes the client log in again.
 */
const shutOut: Way = { afterTap: () => [{ do: 'refuseLogins', count: 99 }, { do: 'cut' }] };

it.each<[string, Way, (cover: Box) => void]>([
  ['SyntaxError', WAYS.replies, () => JSON.parse('{')],
  ['missing picture: noSuchPicture', WAYS.cuts, (cover) => cover.add(new Image('noSuchPicture'))],
  ['Nothing could be tapped', WAYS.sound, (cover) => TouchLock.getInstance().lock(cover.set({ visible: false }))],
  ['does not come back into the world', shutOut, () => {}],
])('the monkey fails with "%s", the seed and the last taps', async (fault, way, spring) => {
  const monkey = new Monkey({ screen: trap(spring), way, sample: 'rich', taps: 10, seed: 7 });
  // The message has several lines, so the `s` flag is needed for `.` to match across line breaks.
  await expect(monkey.play()).rejects.toThrow(new RegExp(`${fault}.*Seed 7.* taps .*at \\d+,\\d+`, 's'));
});
