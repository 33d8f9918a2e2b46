/*
 * Walks a figure one step in each of eight directions and checks its facing, frames and mirroring.
 * It then takes the figure off the stage, where the clip must lose its data, and puts it back,
 * where the same look must return.
 */
import { expect, test } from 'vitest';
import { MovieClip } from '#core/lib/MovieClip';
import { resources, stage } from '#engine';
import { clipFiles, serveFiles } from '#testing/files';
import { firstShown } from '#testing/generals';
import { DiceDir } from './DiceDir';
import { DiceMovieClip } from './DiceMovieClip';

/**
 * Five drawn facings, from up round the right side to down, with six frames each; the left side
 * needs none of its own.
 */
const THIRTY = Array.from({ length: 30 }, () => '#fff');

// RIGHT is facing 2, so it starts at 2 * 6 + 1 = 13; LEFT is 6, mirrored to 8 - 6 = 2, and shares
// those frames with `scaleX` -1.
test.each<[x: number, y: number, keyof typeof DiceDir, firstFrame: number, scaleX: number]>([
  [0, -9, 'UP', 1, 1],
  [9, -9, 'RIGHT_UP', 7, 1],
  [0, 0, 'RIGHT', 13, 1],
  [9, 9, 'RIGHT_DOWN', 19, 1],
  [0, 9, 'DOWN', 25, 1],
  [-9, 9, 'LEFT_DOWN', 19, -1],
  [-9, 0, 'LEFT', 13, -1],
  [-9, -9, 'LEFT_UP', 7, -1],
])('a step by %i, %i faces %3$s', async (x, y, name, firstFrame, scaleX) => {
  serveFiles(await clipFiles('resource/assets/model/cloth/7/m', ...THIRTY));
  const figure = stage.add(new DiceMovieClip());
  figure.changeFigure(7, DiceMovieClip.MOVE);
  figure.changeDir(0, 0, x, y);
  await resources.idle();
  const clip = firstShown(MovieClip);
  const look = () => [figure.dir, clip.startFrame, clip.endFrame, clip.scaleX];
  expect(look()).toEqual([DiceDir[name], firstFrame, firstFrame + 5, scaleX]);
  figure.removeFromParent();
  expect(clip.movieClipData).toBeNull();
  stage.add(figure);
  expect(look()).toEqual([DiceDir[name], firstFrame, firstFrame + 5, scaleX]);
});
