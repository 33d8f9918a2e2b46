/*
 * Builds the looping effects of the war map, keyed by effect id. Some are drawn here from banners
 * and glows; the others are battle auras, two of them resized by `scaled`.
 */
import { at, banner, bump, each, glow, type Material, range, round1, transformed } from '../art';
import * as aura from '../battle/effects/auras';
import { looping, type Play, TINT } from '../battle/effects/kit';

const { fire, gold, frost } = TINT;

/** A battle effect in another size. */
const scaled = (play: Play, scale: number): Play => ({
  ...play,
  reach: [play.reach[0] * scale, play.reach[1] * scale, play.reach[2] * scale, play.reach[3] * scale],
  // Must use the same factor as `reach`, or the drawing would no longer fit the room it claims.
  draw: (time) => at(0, 0, play.draw(time), scale),
});

/**
 * Back at zero when time reaches 1, so a loop closes without a jump; the banner leans 3 degrees at
 * most.
 */
const sway = (time: number) => Math.sin(2 * Math.PI * time);

const standard = (word: string, material: Material): Play =>
  looping([20, 120, 70, 10], 8, 960, (time) =>
    transformed(`skewY(${round1(3 * sway(time))})`, at(0, 0, banner(word, 100, material))),
  );

/**
 * The three flames run a third of the loop apart and so don't rise together.
 */
const torches = looping(
  [40, 110, 40, 20],
  8,
  640,
  (time) =>
    each(range(3), (i) => at(0, 0, glow((i - 1) * 10, -50 - 14 * bump((time + i / 3) % 1), 22, '#ff9c46', 0.7, 34))) +
    `<path d="M-14,-30H14L8,-6H-8Z" fill="#3a2a48" stroke="#d9a441" stroke-width="2"/><path d="M-4,-6H4V10H-4Z" fill="#241a14"/>`,
);

/** What stands on the lanes and on the cities of the country map. */
export const warEffects: Record<number, Play> = {
  10044: torches,
  10045: standard('攻', 'vermilion'),
  10046: standard('守', 'silk'),
  40016: aura.turningSeal(gold, 70),
  70000: scaled(aura.bubble(frost), 1.6),
  70001: scaled(aura.burningGround(fire, 120), 0.55),
};
