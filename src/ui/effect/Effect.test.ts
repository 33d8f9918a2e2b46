/*
 * Plays effects from faked files and checks when they start, end and leave their parent. The same
 * cases run for effects of the table and for those of a resource group, since both inherit their
 * life cycle from `BaseEffect`. Both kinds read the same clip of a red, a green and a blue frame,
 * so a pixel tells which frame is showing.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UrlManager } from '#core/app/UrlManager';
import { FrameTimer } from '#core/lib/FrameTimer';
import { log } from '#core/lib/log';
import { Box, clock, resources, stage } from '#engine';
import { clipFiles, type FakeFile, serveFiles } from '#testing/files';
import { pixelAt } from '#testing/screen';
import { BaseContainer } from '../base/BaseContainer';
import type { BaseEffect } from './BaseEffect';
import { Effect } from './Effect';
import { EffectManager } from './EffectManager';
import { NoConfigEffect } from './NoConfigEffect';
import { SuccessEffect } from './SuccessEffect';

const [ONCE, LOOP] = [1, 2];
const name = UrlManager.getEffectURL('test/spark');
let parent: Box;
let files: Record<string, FakeFile>;

beforeEach(async () => {
  clock.freeze();
  vi.spyOn(log, 'warn').mockReturnValue();
  parent = stage.add(new Box());
  const row = { src: 'test/spark', delay: 68, loop: false };
  // Id 5032 is the one `SuccessEffect` uses for its petals, so it needs a row here too.
  EffectManager.getInstance().parseConfigData({ [ONCE]: row, [LOOP]: { ...row, loop: true }, 5032: row });
  files = await clipFiles(name, '#f00', '#0f0', '#00f');
  // The group `spark` points at the very files that the table rows name, under the `_json` and
  // `_png` keys that `NoConfigEffect` asks for.
  files['m.json'] = {
    groups: { spark: ['spark_json', 'spark_png'] },
    resources: { spark_json: { url: `${name}.json`, kind: 'json' }, spark_png: { url: `${name}.png`, kind: 'image' } },
  };
  serveFiles(files);
  await resources.loadManifest('m.json');
});

function show(effect: BaseEffect): string[] {
  const heard: string[] = [];
  effect.addEventListener(Effect.LOAD_ASSETS_COMPLETE, () => heard.push('play'));
  effect.addEventListener(Effect.EFFECT_PLAY_END, () => heard.push('end'));
  // The listeners have to be in place first, because a dropped effect raises its end inside
  // `showEffect`.
  effect.showEffect(50, 50, parent);
  return heard;
}

describe.each([
  ['Effect', (loop: boolean): BaseEffect => Effect.createEffect(loop ? LOOP : ONCE)],
  ['NoConfigEffect', (loop: boolean): BaseEffect => NoConfigEffect.createEffect('spark', loop)],
])('%s', (_, create) => {
  it('is dropped while its files are missing, and the next one plays them through', async () => {
    clock.advance(125_000);
    expect([show(create(false)), parent.numChildren]).toEqual([['end'], 0]);
    await resources.idle();
    // The sheet has to outlast a minute in which nothing shows it; this is what `markUsed` in
    // `Effect.load` is for.
    clock.advance(60_000);
    const heard = show(create(false));
    expect([heard, pixelAt(55, 55), parent.width]).toEqual([['play'], [255, 0, 0], 0]);
    // Three frames of 68 ms make 204 ms. After five stage frames the blue one is still showing,
    // and the sixth ends the effect.
    clock.advanceFrames(5);
    expect(pixelAt(55, 55)).toEqual([0, 0, 255]);
    clock.advanceFrames(1);
    expect([heard, parent.numChildren, FrameTimer.getInstance().entries]).toEqual([['play', 'end'], 0, []]);
  });

  it.each([
    ['come', ['play']],
    ['fail', ['end']],
  ])('with needPlay waits until the files %s', async (way, expected) => {
    // The picture is made to fail after the manifest has loaded, so the failure is met when the
    // effect asks for its files.
    if (way === 'fail') files[`${name}.png`] = 404;
    const heard = show(create(false).set({ needPlay: true }));
    expect(heard).toEqual([]);
    await resources.idle();
    expect(heard).toEqual(expected);
  });

  it('stays gone once reset, and a late reset leaves the next effect alone', async () => {
    const old = create(true);
    const oldHeard = show(old);
    old.reset();
    const heard = show(create(true));
    await resources.idle();
    // This second reset of `old` must neither raise another end nor touch the looping effect that
    // now plays in the same parent.
    old.reset();
    clock.advanceFrames(30);
    expect([oldHeard, heard, parent.numChildren]).toEqual([['end'], ['play'], 1]);
  });

  // The start frame is 1 + floor(3 * chance): 0 gives 1, and 0.999 gives 1 + floor(2.997) = 3, so
  // the last frame is reached but not passed.
  it.each([
    [0, 1],
    [0.999, 3],
  ])('starts by the chance %s on frame %s', async (chance, frame) => {
    const effect = create(true).set({ randomStartFrame: true });
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    show(effect);
    await resources.idle();
    expect(effect.currentFrame).toBe(frame);
  });
});

// Without a table row `load` returns no listeners, and `showEffect` then resets at once even
// though `needPlay` is set.
it('ends an effect that the table lacks, so that nobody waits for it', () => {
  expect(show(Effect.createEffect(999).set({ needPlay: true }))).toEqual(['end']);
});

it('shows a success as four mirrored petals and then the text, and clears up', async () => {
  // This effect is dropped, but it brings in the sheet that the petals and the text share. Petals
  // play once without `needPlay`, so they would be dropped too if it were missing.
  show(Effect.createEffect(ONCE));
  await resources.idle();
  SuccessEffect.showEffect(ONCE, 50, 50, parent);
  expect(parent.children.map(({ scaleX, scaleY }) => `${scaleX} ${scaleY}`)).toEqual(['1 1', '-1 1', '-1 -1', '1 -1']);
  clock.advance(34);
  expect(parent.numChildren).toBe(5);
  clock.advance(500);
  expect(parent.numChildren).toBe(0);
});

// A loop waits for its files without `needPlay`, so the effect is still a child when the view
// goes.
it('ends with the view that started it, also while it waits for its files', () => {
  class Lit extends BaseContainer {
    light: Effect;

    protected override active(): void {
      this.light = this.startEffect(Effect.createEffect(LOOP), 5, 5);
    }
  }
  const view = stage.add(new Lit());
  expect(view.children).toEqual([view.light]);
  view.removeFromParent();
  expect([view.numChildren, view.light.hasResset]).toEqual([0, true]);
});
