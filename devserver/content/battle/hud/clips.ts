/*
 * Draws the animated effects of the battle and lists how they are played. Each drawing function
 * turns a time, from 0 towards 1, into the markup of one frame. `clips` gives these functions
 * their canvas and frame count, and `effects` sets the pace, looping and blending of the numbered
 * ones. The victory board and the shield come from the still pictures, so both share one shape.
 */
import * as kit from '../../art';
import { at, each, easeOut, fill, form, line, MAT, range, round1, translucent } from '../../art';
import type { ClipRow, EffectRow } from '../../types';
import { VS_SHIELD, verdict } from './hudPictures';

const TAU = Math.PI * 2;

/** The board comes down on a wheel of rays, stands and fades. */
function victory(time: number): string {
  // Shrinks from 1.35 to 1 in the first sixth of the clip and then holds.
  const scale = kit.round2(1.35 - 0.35 * easeOut(Math.min(1, time * 6)));
  // The offset grows with the scale, so the board, 420 wide, stays centred while it shrinks.
  const board = at(-210 * scale, -85 * scale, verdict('勝利', true)(420, 190), scale);
  // The smallest term wins: opacity starts at 0.4, is full from time 0.1 and falls again after
  // 0.875.
  const shown = Math.min(1, 0.4 + time * 6, (1 - time) * 8);
  return at(290, 170, translucent(shown, kit.rays(time * 2, 165) + board + kit.twinkle(time, 520, 280, 10)));
}

/** Cold dust that spreads from the word of defeat. */
function dust(time: number): string {
  const reach = 120 + 130 * easeOut(time);
  const splinters = each(range(18), (index) => {
    // Splinters stand 20 degrees apart, at 0.8, 0.9 and 1 times the reach in turn, which breaks up
    // the circle.
    const [angle, distance] = [(index * TAU) / 18, reach * (0.8 + 0.1 * (index % 3))];
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.38 + 24 * time * time];
    return fill(kit.diamond(x, y, 7 - 4 * time, 4), MAT.steel.light);
  });
  return at(270, 130, translucent(1 - time, kit.glow(0, 0, round1(reach), MAT.steel.body, 0.5, 90) + splinters));
}

/** Two torn flags that droop on either side of the title (a loop). */
function tornFlags(time: number): string {
  // Time spans one whole period, so the end meets the start and the loop has no jump. The phases
  // make the points of the cloth move one after another.
  const sway = (phase: number) => round1(5 * Math.sin((time + phase) * TAU));
  const cloth = `M0,0Q30,${sway(0)} 66,${14 + sway(0.2)}L50,${28 + sway(0.3)}L70,${46 + sway(0.4)}L40,${46 + sway(0.2)}L46,${66 + sway(0.3)}Q20,${52 + sway(0)} 0,54Z`;
  const flag = () =>
    kit.transformed(
      'translate(286 22) rotate(16)',
      form(cloth, 'slate', { shade: 5 }) + form(kit.rect(-4, -10, 6, 130, 3), 'wood', { shade: 2, edge: 1.5 }),
    );
  return at(370, 0, flag() + kit.mirrored(flag));
}

/**
 * The 33 points, 8 apart, run from 0 to 256, the full width of the clip. A wave is 80 long and
 * moves by one length per clip, so it repeats without a seam.
 */
const wave = (time: number, y: number) =>
  kit.polyline(range(33).map((step) => [step * 8, y + 4 * Math.sin((step / 10 + time) * TAU)]));

const fire = (time: number) =>
  kit.clip(
    VS_SHIELD,
    kit.wash(kit.rect(0, 0, 256, 310), [
      [0, '#ff9a45'],
      [1, MAT.vermilion.shade],
    ]) + at(20, 300, kit.sparks(time, { w: 220, h: 280, count: 22 })),
  );

const fireSurface = (time: number) =>
  line(wave(time, 16), '#ff9a45', 14, 'opacity=".4"') + line(wave(time, 16), '#fff3d0', 3);

const kill = (time: number) => at(110, 110, kit.slash(time, 'vermilion') + kit.hit(time), 1.9);

const levelUp = (time: number) => at(110, 240, kit.levelUp(time), 1.5);

export const clips: ClipRow[] = [
  { path: 'effect/battle/10029', width: 220, height: 310, frames: 12, origin: [110, 190], draw: levelUp },
  { path: 'effect/battle/10036', width: 540, height: 260, frames: 10, draw: dust },
  { path: 'effect/battle/10037', width: 740, height: 150, frames: 8, origin: [376, 176], draw: tornFlags },
  { path: 'effect/battle/10039', width: 580, height: 340, frames: 15, draw: victory },
  { path: 'effect/battle/10089', width: 220, height: 220, frames: 10, origin: [110, 190], draw: kill },
  { path: 'effect/battle/fight_vs', width: 256, height: 310, frames: 10, group: true, draw: fire },
  { path: 'effect/battle/fight_vs_line', width: 256, height: 32, frames: 10, group: true, draw: fireSurface },
];

/**
 * Keys and `src` must match the clips above; `src` leaves out the leading `effect/`.
 */
export const effects: Record<number, EffectRow> = {
  10029: { src: 'battle/10029', delay: 68, loop: false, blend: 'add' },
  10036: { src: 'battle/10036', delay: 68, loop: false, blend: 'add' },
  10037: { src: 'battle/10037', delay: 136, loop: true },
  10039: { src: 'battle/10039', delay: 85, loop: false },
  10089: { src: 'battle/10089', delay: 68, loop: false },
};
