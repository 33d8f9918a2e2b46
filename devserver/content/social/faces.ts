/*
 * Builds a numbered set of faces by combining a few eyes, mouths and head colours instead of
 * drawing each one. The number alone decides the combination: eyes change fastest, then mouths,
 * then the colour. Adding or moving an entry in one of the lists therefore changes what existing
 * numbers show.
 */
import { each, fill, form, line, MAT, type Material, oval } from '../art';
import { fitted, sheet } from '../art/painters';
import type { PictureRow } from '../types';

/**
 * Eight eyes, five mouths and four colours give 160 faces, so this may not exceed 160, or the
 * colour would be undefined.
 */
const COUNT = 152;
const INK = '#2a1206';
const stroke = (path: string, width = 3.2) => line(path, INK, width);
/**
 * Draws once for each eye, 7.5 to either side of the head's middle at x 24.
 */
const both = (draw: (x: number) => string) => each([16.5, 31.5], draw);

// Each in 48 x 48, with the eyes around y 20 and the mouth around y 33.
const EYES = [
  () => both((x) => fill(oval(x, 20, 2.8, 3.6), INK)),
  () => both((x) => stroke(`M${x - 4.5},22Q${x},14.5 ${x + 4.5},22`)),
  () => both((x) => stroke(`M${x - 4.5},18.5Q${x},24.5 ${x + 4.5},18.5`)),
  () => both((x) => fill(oval(x, 20, 5.4), '#fff8df') + stroke(oval(x, 20, 5.4), 1.6) + fill(oval(x, 21, 2.5), INK)),
  () => fill(oval(16.5, 20, 2.8, 3.6), INK) + stroke('M27,21Q31.5,16.5 36,21'),
  () => both((x) => fill(oval(x, 21.5, 2.8), INK)) + stroke('M11,14.5L20,18.5M37,14.5L28,18.5'),
  () => both((x) => stroke(`M${x - 3.6},16.5L${x + 3.6},23.5M${x + 3.6},16.5L${x - 3.6},23.5`)),
  () =>
    both((x) => fill(oval(x, 19, 2.8), INK) + fill(`M${x},24Q${x - 4},31 ${x},32.5Q${x + 4},31 ${x},24Z`, '#58a9d6')),
];
const MOUTHS = [
  () => stroke('M16,31Q24,39.5 32,31'),
  () =>
    fill('M15,30.5H33Q31,41 24,41Q17,41 15,30.5Z', INK) +
    fill('M18.5,36.5Q24,33.5 29.5,36.5Q28,40 24,40Q20,40 18.5,36.5Z', '#dc5b38'),
  () => stroke('M18,34.5H30'),
  () => stroke('M16.5,37.5Q24,29.5 31.5,37.5'),
  () => fill(oval(24, 35, 3.8, 4.6), INK),
];
const COLOURS: Material[] = ['gold', 'ruddy', 'jade', 'plum'];

/** Every pair of eyes with every mouth, in one colour after the other. */
const faceOf = (index: number) =>
  fitted(48, 48, () => {
    // Index 50 gives pair 10 and colour 1, ruddy; pair 10 is then eyes 2 with mouth 1.
    const pair = index % (EYES.length * MOUTHS.length);
    const colour = COLOURS[Math.floor(index / (EYES.length * MOUTHS.length))];
    // The head comes first in the string, or it would cover the eyes and mouth.
    const head = form(oval(24, 24, 21), MAT[colour], { shade: 4, light: 8 });
    return head + EYES[pair % EYES.length]() + MOUTHS[Math.floor(pair / EYES.length)]();
  });

/**
 * Names count from 1 while the index counts from 0, so index 50 is face 51.
 */
export const facePictures: PictureRow[] = sheet(
  'faceSkin',
  Array.from({ length: COUNT }, (_, index): PictureRow => [`${index + 1}`, 48, 48, faceOf(index)]),
);
