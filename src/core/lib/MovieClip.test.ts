/*
 * Checks how a clip turns engine frames into frames of its sheet, and how the sheet cache loads,
 * retries and releases sheets. The clip tests step the engine clock by hand through `framesOf` and
 * compare frame numbers. The cache tests serve prepared files and wait for `resources.idle()`
 * before they look at the result.
 */
import { describe, expect, it, vi } from 'vitest';
import { clock, resources, stage } from '#engine';
import { clipFiles, serveFiles } from '#testing/files';
import { pixelAt, testBitmap } from '#testing/screen';
import { log } from './log';
import { MovieClip, type RateManager } from './MovieClip';
import { MovieClipData } from './MovieClipData';
import { MovieClipDataManager } from './MovieClipDataManager';
import { RESProxy } from './RESProxy';

const res = { dot: { x: 0, y: 0, w: 10, h: 10 }, blank: { x: 0, y: 0, w: 0, h: 0 } };

/**
 * By default the sheet has eight frames, all of the same picture. The expected false and then true
 * show that a sheet is complete only once it has both its configuration and its texture.
 */
function sheetOf(mc: object = { a: { frames: [{ res: 'dot', x: 200, y: 210, duration: 8 }] } }): MovieClipData {
  const sheet = new MovieClipData('sheet');
  expect([sheet.setConfig({ mc, res }), sheet.setTexture(testBitmap(10, 10, '#f00'))]).toEqual([false, true]);
  return sheet;
}

/**
 * At 30 frames a second an engine frame counts for 34 ms, rounded up from 33.3, so a delay of 34
 * moves the clip by one frame per tick at rate 1.
 */
const clipOf = (rates: RateManager | null = null) =>
  stage.add(new MovieClip(30, rates), { movieClipData: sheetOf(), delay: 34 });

/**
 * The clock moves before the frame is read, so the first number is the one after the first tick
 * and not the starting frame.
 */
function framesOf(clip: MovieClip, count: number): number[] {
  return Array.from({ length: count }, () => {
    clock.advanceFrames(1);
    return clip.currentFrame;
  });
}

describe('a clip', () => {
  // The clips are given as b before a, yet a's three frames come first. The blank one has duration
  // 0 and still takes up a number, the fourth.
  it('numbers the frames by sorted clip name and duration, and shows a blank one as nothing', () => {
    const sheet = sheetOf({
      b: { frames: [{ res: 'blank', duration: 0 }] },
      a: { frames: [{ res: 'dot', duration: 3 }] },
    });
    const clip = stage.add(new MovieClip(), { movieClipData: sheet });
    const shown = [1, 2, 3, 4].map((frame) => {
      clip.gotoAndStop(frame);
      return clip.texture !== null;
    });
    expect([clip.totalFrames, shown]).toEqual([4, [true, true, true, false]]);
  });

  it('draws from the unscaled origin, and only on the stage', () => {
    const clip = new MovieClip().set({ movieClipData: sheetOf() });
    clip.setScale(2);
    expect(clip.texture).toBeNull();
    stage.add(clip);
    // The offset is scaled before the origin is taken off: 200 * 2 - 190 = 210 and 210 * 2 - 190 =
    // 230.
    expect(clip.bitmap.getStageRect()).toMatchObject({ x: 210, y: 230, width: 20 });
    expect(pixelAt(220, 240)).toEqual([255, 0, 0]);
  });

  it('ends a run one frame after its last: the end function, then the event', () => {
    const clip = clipOf();
    const heard: string[] = [];
    clip.addEventListener(MovieClip.END, () => heard.push('event'));
    clip.gotoAndPlay(5, false, 1, 8, () => heard.push('function'));
    // Reaching frame 8 does not end the run yet. The fourth tick would give 9, which puts the clip
    // back on 8, stops it and calls both listeners.
    expect([framesOf(clip, 3), heard]).toEqual([[6, 7, 8], []]);
    expect([framesOf(clip, 2), heard, clip.isPlaying]).toEqual([[8, 8], ['function', 'event'], false]);
  });

  // The run starts at 5 and loops from 2 to 8. A delay of 0 falls back to 17, so each tick moves
  // two frames: 7, then 9, which wraps to 2. The marked rate of 3 moves three frames, even at rate
  // 0: 8, then 11, which wraps to 2 as well, since the overshoot is dropped.
  it.each([
    [34, 1, false, [6, 7, 8, 2]],
    [0, 1, false, [7, 2, 4, 6]],
    [68, 1, false, [5, 6, 6, 7]],
    [34, 0, false, [5, 5, 5, 5]],
    [34, 0, true, [8, 2, 5, 8]],
  ])('loops with delay %s at rate %s, marked %s', (delay, rate, isMarked, frames) => {
    const clip = clipOf({ rate, originalRate: 3 }).set({ delay });
    if (isMarked) clip.markRate();
    clip.gotoAndPlay(5, true, 2);
    expect(framesOf(clip, 4)).toEqual(frames);
  });

  // Without a sheet the run's last frame is 0. It has to be set when the sheet arrives, or each
  // step would wrap back to frame 1.
  it('plays a sheet that comes after the start', () => {
    const clip = stage.add(new MovieClip(), { delay: 34 });
    clip.gotoAndPlay(1);
    clip.movieClipData = sheetOf();
    expect(framesOf(clip, 2)).toEqual([2, 3]);
  });

  it('while locked keeps its picture and holds only the latest sheet', () => {
    const clip = clipOf();
    const sheets = [clip.movieClipData, sheetOf(), sheetOf()];
    // The counts show who holds a sheet: the locked clip gives up the first at once and the second
    // when the third replaces it. Unlocking must leave the third at 1, not 2.
    const uses = () => sheets.map((sheet) => sheet?.useTime);
    const picture = clip.texture;
    clip.stopAndLoack();
    clip.movieClipData = sheets[1];
    clip.movieClipData = sheets[2];
    clip.gotoAndPlay(3);
    expect([uses(), clip.texture === picture, clip.isPlaying]).toEqual([[0, 0, 1], true, false]);
    clip.playAndUnlock();
    expect([uses(), clip.movieClipData === sheets[2], framesOf(clip, 1)]).toEqual([[0, 0, 1], true, [2]]);
    clip.dispose();
    expect([uses(), clip.texture, framesOf(clip, 1)]).toEqual([[0, 0, 0], null, [2]]);
  });
});

describe('the sheet cache', () => {
  function listen() {
    const sheets = MovieClipDataManager.getInstance();
    const heard: string[] = [];
    sheets.addEventListener(MovieClipDataManager.MOVIECLIP_DATA_READY, ({ data }) => heard.push(data));
    return { sheets, heard };
  }

  it('is ready once, with both files, and at once from then on', async () => {
    serveFiles(await clipFiles('a.b/hero', '#f00', '#0f0'));
    const { sheets, heard } = listen();
    sheets.loadMovieClipData('a.b/hero');
    sheets.loadMovieClipData('a.b/hero');
    RESProxy.getInstance().getResByUrl('a.b/hero.json');
    expect(sheets.hasMovieClipData('a.b/hero')).toBe(false);
    await resources.idle();
    expect([heard, sheets.getMovieClipData('a.b/hero')?.length]).toEqual([['a.b/hero'], 2]);
    sheets.loadMovieClipData('a.b/hero');
    // The second event is there without waiting, so a sheet that is already loaded is announced
    // within the call.
    expect(heard).toHaveLength(2);
  });

  it.each([404, { mc: 7 }])('asks again after the JSON was %j', async (broken) => {
    vi.spyOn(log, 'warn').mockReturnValue();
    const good = await clipFiles('hero', '#f00');
    const files = { ...good, 'hero.json': broken };
    serveFiles(files);
    const { sheets, heard } = listen();
    sheets.loadMovieClipData('hero');
    await resources.idle();
    expect(heard).toEqual([]);
    // Changes the served object in place, so the next load finds the good JSON; it passes only if
    // the failed load was not remembered as final.
    Object.assign(files, good);
    sheets.loadMovieClipData('hero');
    await resources.idle();
    expect(heard).toEqual(['hero']);
  });

  it('releases a sheet and its files two minutes after the last clip let go', async () => {
    serveFiles(await clipFiles('hero', '#f00'));
    const { sheets } = listen();
    sheets.loadMovieClipData('hero');
    await resources.idle();
    const clip = new MovieClip().set({ movieClipData: sheets.getMovieClipData('hero') });
    // The clip holds the sheet for longer than two minutes, which proves that the time counts from
    // `dispose` and not from loading.
    clock.advance(150_000);
    clip.dispose();
    clock.advance(120_000);
    expect(sheets.hasMovieClipData('hero')).toBe(true);
    clock.advance(15_500);
    expect([sheets.getMovieClipData('hero'), resources.peek('hero.png')]).toEqual([undefined, undefined]);
  });
});
