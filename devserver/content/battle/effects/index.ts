/*
 * Turns the battle's effects into two matching sets: clips that can be drawn, each with its
 * canvas, and table rows that say which clip to show and how fast. Each effect is a `Play` built
 * by the painters of auras, missiles or strikes and filed under its id in `PLAYS`. `clipsOf` and
 * `rowsOf` take the record and the folder as arguments, so other sets of plays can go through them
 * too. Both must get the same ones, because a row's `src` is the clip's path without `effect/` in
 * front.
 */
import { at } from '../../art';
import type { ClipRow, EffectRow } from '../../types';
import { BUFF_EFFECT } from '../buffIds';
import * as aura from './auras';
import { AREA, type Play, TINT } from './kit';
import * as missile from './missiles';
import * as strike from './strikes';

const { fire, gold, frost, jade, plum, blood, dust } = TINT;
/** Half the width of eleven tiles. */
const WIDE_AREA = 270;

/** By effect id. What an attack player shows at twice its size is drawn at half. */
const PLAYS: Record<number, Play> = {
  // The field and the bodies.
  19001: strike.callToArms(),
  19002: strike.spark(),
  40075: aura.bubble(frost),
  50000: aura.exitMark(jade),

  // Buffs.
  [BUFF_EFFECT.stars]: aura.dizzyStars(),
  [BUFF_EFFECT.fervour]: aura.pulse(fire),
  [BUFF_EFFECT.seal]: aura.wordSeal('封', plum),
  [BUFF_EFFECT.healing]: aura.drift(jade, 'M-6,0H6M0,-6V6'),
  [BUFF_EFFECT.sinking]: aura.drift(plum, 'M-7,-4L0,4L7,-4', true),
  [BUFF_EFFECT.halo]: aura.bubble(gold),

  // Carried along a row.
  30001: missile.greatArrow(gold),
  30003: missile.fireball(frost, 11),
  30006: missile.crescent(gold, 56),
  40001: missile.crescent(frost, 62),
  40006: missile.fireball(fire, 20),
  40015: missile.whirlwind(jade, 66, 150),
  40017: missile.phantomRider(),
  40048: missile.arrow(),
  40060: missile.crescent(blood, 90),
  40071: missile.crescent(frost, 210, 0),

  // Moved in circles.
  30010: missile.orb(gold, 14),
  40057: missile.orb(plum, 17),
  40058: missile.orb(plum, 9),
  40076: missile.orb(frost, 12),

  // Kept until their player ends.
  30005: aura.burningGround(jade, AREA),
  30011: aura.burningGround(fire, AREA),
  40021: missile.whirlwind(fire, AREA, 200),
  40024: missile.bowWave(fire),
  40029: aura.turningSeal(gold, 32, true),
  40078: aura.turningSeal(blood, 70),

  // Played once.
  30004: strike.blast(fire, 105),
  30009: strike.puff(jade, 56),
  30012: strike.lightning(frost, AREA / 2, 170, 900, 0.45),
  40005: strike.shockwave(fire, WIDE_AREA),
  40007: aura.uplight('gold', 400, 0.6),
  40009: aura.firePillar(fire),
  40010: strike.arrowRain(),
  40011: aura.targetMark(blood, AREA),
  40012: strike.lightning(plum, AREA * 0.8, 300, 500, 0),
  40018: strike.rockSpikes(),
  40019: aura.sealBurst(gold, 90),
  40025: aura.sealBurst(plum, AREA),
  40040: strike.flurry(gold, 200),
  40042: strike.cleave(fire, 340),
  40046: strike.shockwave(frost, WIDE_AREA),
  40053: strike.crater(fire, WIDE_AREA / 2),
  40054: strike.blast(fire, 64),
  40056: strike.blast(plum, 84),
  40072: strike.shockwave(dust, 44),
  40073: aura.risingMotes(blood),
  40074: aura.uplight('vermilion', 720, 0.7),
  40077: aura.sealBurst(blood, 70),
};

/** The clips of effects, in a folder below `effect/`. */
export const clipsOf = (plays: Readonly<Record<number, Play>>, folder: string): ClipRow[] =>
  Object.entries(plays).map(([id, { reach, frames, draw }]) => {
    // Rounded up to whole pixels, so nothing within the reach is cut off. A negative reach makes
    // the canvas smaller: `dizzyStars` with 44, 164, 44 and -116 gets 88 by 48 pixels, and its
    // origin at (44, 164) lies below the picture.
    const [left, up, right, down] = reach.map(Math.ceil);
    const size = { width: left + right, height: up + down };
    return {
      path: `effect/${folder}/${id}`,
      ...size,
      origin: [left, up],
      frames,
      // A play draws around (0, 0); the shift puts that point on the clip's `origin`, so the two
      // must use the same `left` and `up`.
      draw: (time) => at(left, up, draw(time)),
    };
  });

/** Their rows of the table `effect`. */
export const rowsOf = (plays: Readonly<Record<number, Play>>, folder: string): Record<string, EffectRow> =>
  Object.fromEntries(
    Object.entries(plays).map(([id, { frames, ms, loop }]) => [
      id,
      { src: `${folder}/${id}`, delay: Math.round(ms / frames), loop },
    ]),
  );

export const effectClips = clipsOf(PLAYS, 'fight');
/**
 * The delay of a frame is rounded to whole milliseconds, so a pass can differ slightly from its
 * `ms`: 1000 ms in 15 frames gives 67 each, 1005 together.
 */
export const effectRows = rowsOf(PLAYS, 'fight');
