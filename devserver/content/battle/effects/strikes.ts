// Blows and bursts, which play once.
import {
  at,
  bump,
  burst,
  digits,
  each,
  easeOut,
  emblem,
  fill,
  form,
  glow,
  hit,
  line,
  mirrored,
  oval,
  type Point,
  polyline,
  range,
  round1,
  round2,
  seeded,
  transformed,
  translucent,
} from '../../art';
import {
  AREA,
  alpha,
  clamp,
  fading,
  groundGlow,
  groundRing,
  layers,
  once,
  onGround,
  type Play,
  SLANT,
  scatter,
  streak,
  TAU,
  TINT,
  type Tint,
} from './kit';
import { ARROW } from './missiles';

export const spark = (): Play => once([40, 40, 40, 40], 6, 240, (time) => at(0, 0, hit(time * 0.9), 0.58));

export const blast = (tint: Tint, radius: number): Play =>
  once([radius * 1.3, radius * 1.9, radius * 1.3, radius * 0.8], 10, 560, (time) => {
    // Growth ends at a time of about 0.56, where `time * 1.8` passes 1; the rest of the play is
    // left to the fading and the smoke.
    const grown = easeOut(clamp(time * 1.8));
    const smoke = each(scatter(7, radius * 0.6, 2), ({ x, y, chance }) =>
      fill(
        oval(x * grown, y - radius * (0.3 + time * (0.4 + 0.5 * chance)), radius * 0.34 * bump(time * 0.8 + 0.1)),
        '#302126',
        alpha(0.6 * bump(time)),
      ),
    );
    const size = radius * grown;
    // The second size shrinks from time 0.3 on while the first holds, so the rays get sharper as
    // the flash dies.
    const star = (share: number) => burst(size * share, size * share * 0.55 * fading(time, 0.3), 9, 0.3, 41);
    const flash =
      glow(0, 0, radius * 1.25, tint[1], round2(0.9 * fading(time, 0.2))) + layers(tint, star, fading(time, 0.45));
    // The painting order puts the flash over the smoke and the smoke over the ring. Only the flash
    // is lifted off the ground, by 0.55 of the radius.
    return (
      groundRing(tint, radius * 1.15 * easeOut(time), 6 * (1 - time), 1 - time) + smoke + at(0, -radius * 0.55, flash)
    );
  });

/** Rings that run outwards over the ground, and throw up splinters of light. */
export const shockwave = (tint: Tint, radius: number): Play =>
  once([radius + 16, radius * SLANT + 60, radius + 16, radius * SLANT + 16], 8, 480, (time) => {
    // The outer ring and the splinters share this radius, so the splinters ride on the ring as it
    // runs outwards.
    const front = radius * easeOut(time);
    const splinters = each(range(18), (i) => {
      // Heights of 26, 40 and 54 take turns around the ring; the 60 in the upward reach makes room
      // for the tallest.
      const height = (26 + 14 * (i % 3)) * bump(time);
      return at(
        ...onGround((i * TAU) / 18, front),
        layers(tint, (share) => `M${-6 * share},0L0,${round1(-height * share)}L${6 * share},0Z`, fading(time)),
      );
    });
    return (
      groundGlow(tint, radius, 0.7 * (1 - time)) +
      groundRing(tint, front * 0.66, 5, fading(time, 0.2)) +
      groundRing(tint, front, 13 * (1 - time) + 2, fading(time)) +
      splinters
    );
  });

/** The sweep of a blade around the origin, from one angle to another. */
function swing(tint: Tint, radius: number, from: number, to: number, opacity: number): string {
  // A thickness of 0 gives the plain outer arc. Otherwise the point moves inwards, and squaring
  // the share shifts the bulge towards the leading end: the middle of the curve is met at about
  // 0.71 of the sweep.
  const along = (share: number, thickness: number): Point =>
    onGround(from + (to - from) * share, radius * (1 - thickness * bump(share ** 2)));
  const edge = (thickness: number) => range(17).map((i) => along(i / 16, thickness));
  // The outer arc is followed forwards and the inner one backwards, so that together they enclose
  // a blade. `share` changes the thickness alone, which keeps the bright layers at the outer edge.
  return layers(tint, (share) => `${polyline([...edge(0), ...edge(0.34 * share).reverse()])}Z`, opacity);
}

/** One wide cut over the tiles ahead. */
export const cleave = (tint: Tint, radius: number): Play =>
  once([0, radius * SLANT + 40, radius + 6, radius * SLANT - 30], 8, 440, (time) => {
    // The tip runs from -0.5 towards 1.3 radians while the tail follows from -1.3 to -0.3. All of
    // this stays within a quarter turn of straight ahead, so the cut needs no reach to the left.
    const tip = -0.5 + 1.8 * easeOut(time);
    const cut = (share: number) =>
      swing(tint, radius * share * (0.7 + 0.3 * easeOut(time)), -1.3 + time * time, tip, fading(time, 0.5) * share);
    return at(0, -36, cut(0.45) + cut(0.72) + cut(1));
  });

/** Five cuts in a second. Its players put it `behind` pixels behind the general. */
export const flurry = (tint: Tint, behind: number): Play =>
  once([20 - behind, 170, behind + 150, 50], 15, 1000, (time) => {
    // Splits the time into the number of the cut and the progress within it: 0.5 gives cut 2, half
    // done. The time must stay below 1, since there are only five angles to choose from.
    const [cut, life] = [Math.floor(time * 5), (time * 5) % 1];
    const blade = swing(tint, 125, -1.4 + life, 0.2 + 1.3 * easeOut(life), fading(life, 0.5));
    // Odd cuts are flipped before they are turned, so the strokes alternate in direction.
    const turned = transformed(`rotate(${[-28, 24, -8, 36, 0][cut]}) scale(1 ${cut % 2 ? -1 : 1})`, blade);
    return at(
      behind,
      -62,
      glow(80, 0, 66, tint[1], 0.5) + turned + at(95, (cut % 3) * 22 - 22, hit(life * 0.8, cut + 3), 0.7),
    );
  });

export const arrowRain = (): Play =>
  once([AREA + 140, 290, AREA + 20, AREA * SLANT + 14], 10, 800, (time) =>
    each(scatter(24, AREA), ({ x, y, chance }) => {
      // The chance staggers the arrows. With 0 an arrow is already under way at the start and
      // lands at time 0.375; with 1 it sets out at 0.33 and lands at 0.75, just when the common
      // fading begins.
      const fallen = time * 2.4 - chance * 0.9 + 0.1;
      if (fallen <= 0) return '';
      const way = 1 - clamp(fallen);
      // The angle fits the flight: 100 across and 160 down is a slope of 58 degrees. `way` is the
      // part still to fly, and its streak vanishes at 0, on landing.
      const shaft = transformed('rotate(58)', (way ? streak(TINT.gold, 'M-60,0H-20', 2, 0.6) : '') + ARROW);
      // Dust appears only after the landing, when `fallen` exceeds 1, and has faded out by 2. Its
      // offset nearly cancels that of the arrow, so it stays about the chosen place.
      const dust = way ? '' : at(6, 12, groundRing(TINT.dust, 5 + 9 * (fallen - 1), 1.6, clamp(2 - fallen)));
      return at(
        x - 6 - 100 * way,
        y - 14 - 160 * way,
        translucent(Math.min(clamp(fallen * 4), fading(time, 0.75)), dust + shaft),
      );
    }),
  );

/** A mark on the ground, then the bolt, which lands at the share `landing` of the time. */
export const lightning = (tint: Tint, radius: number, height: number, ms: number, landing: number): Play =>
  once([radius + 10, height + 8, radius + 10, radius * SLANT + 10], 10, ms, (time) => {
    // The ring closes in to 0.3 of the radius as the bolt approaches. With a `landing` of 0 this
    // branch is not entered, so nothing is divided by zero.
    if (time < landing)
      return groundGlow(tint, radius, 0.6) + groundRing(tint, radius * (1 - (0.7 * time) / landing), 2.4);
    const life = (time - landing) / (1 - landing);
    // The seed changes with each tenth of the time, so the bolt jumps between the ten frames, yet
    // each frame comes out the same whenever it is drawn.
    const random = seeded(977 * Math.ceil(time * 10));
    // The first point is fixed at the origin, so the bolt strikes the centre. Both calls below
    // draw on the same generator, which gives them different paths; swapping them would change the
    // picture.
    const bolt = (spread: number) =>
      polyline(range(9).map((i): Point => [i ? (random() - 0.5) * spread : 0, (-height * i) / 8]));
    return (
      groundGlow(tint, radius, 0.9 * (1 - life)) +
      groundRing(tint, radius * easeOut(life), 4, 1 - life) +
      streak(tint, bolt(radius), 1.8, fading(life, 0.3)) +
      streak(tint, bolt(radius * 0.5), 7 * (1 - life) + 1, fading(life)) +
      layers(tint, (share) => burst(radius * 0.5 * share, radius * 0.16 * share, 7, life, 5), fading(life, 0.2))
    );
  });

/** The ground splits from the middle outwards. */
function cracks(tint: Tint, radius: number, opacity: number): string {
  // A fixed seed on every call gives the same cracks in each frame; otherwise they would jump
  // about.
  const random = seeded(4241);
  // A point strays at most 0.225 radians from its ray, less than half the 0.698 between rays, so
  // neighbouring cracks can't cross.
  const paths = each(range(9), (ray) =>
    polyline(range(5).map((i) => onGround((ray * TAU) / 9 + (random() - 0.5) * 0.45, (radius * i) / 4))),
  );
  return line(paths, '#170b06', 4.4, alpha(opacity)) + line(paths, tint[1], 1.6, alpha(opacity));
}

export const crater = (tint: Tint, radius: number): Play =>
  once([radius + 6, radius * SLANT + 6, radius + 6, radius * SLANT + 6], 18, 3000, (time) => {
    // Six dust rings run out one after another, each taking 500 ms, or three of the 18 frames.
    const tremor = (time * 6) % 1;
    return (
      groundGlow(tint, radius * 0.7, 0.6 * (1 - time)) +
      cracks(tint, radius * 0.8, fading(time, 0.7)) +
      groundRing(TINT.dust, radius * (0.2 + 0.8 * tremor), 2, 1 - tremor)
    );
  });

export const rockSpikes = (): Play =>
  once([AREA + 20, AREA * SLANT + 70, AREA + 20, AREA * SLANT + 10], 10, 950, (time) => {
    const spike = ({ x, y, chance }: { x: number; y: number; chance: number }) => {
      // The chance makes a spike taller but later: it is fully up between time 0.2 and 0.32. All
      // of them sink again after 0.7.
      const height = (40 + 44 * chance) * easeOut(clamp(time * 5 - chance * 0.6)) * fading(time, 0.7);
      // The tip leans outwards by a tenth of the distance from the middle: 10 pixels at an x of
      // 100.
      const tip = `${round1(x * 0.1)},${round1(-height)}`;
      // Below 4 pixels the spike is left out, so that no flat sliver shows while it rises or
      // sinks.
      return height < 4
        ? ''
        : at(x, y, form(`M-15,0L-9,${round1(-height * 0.55)}L${tip}L16,0L2,6Z`, 'stone', { shade: 8, edge: 1.5 }));
    };
    return cracks(TINT.fire, AREA, fading(time)) + each(scatter(10, AREA * 0.85, 4), spike);
  });

export const puff = (tint: Tint, radius: number): Play =>
  once([radius * 1.2, radius * 2, radius * 1.2, radius * 0.7], 8, 640, (time) =>
    each(scatter(6, radius * 0.6), ({ x, y, chance }) => {
      // Each ball swells from about 0.2 to 0.5 of the radius and climbs at a speed set by its
      // chance, so the cloud comes apart.
      const size = radius * (0.2 + 0.3 * easeOut(time));
      const ball = (share: number) => oval((share - 1) * size * 0.5, (share - 1) * size * 0.5, round1(size * share));
      return at(x, y - radius * (0.2 + time * chance), layers(tint, ball, fading(time, 0.3) * 0.85));
    }),
  );

/** Two swords cross, and the word that opens the fight comes down on them. */
export const callToArms = (): Play =>
  once([230, 145, 230, 140], 16, 1100, (time) => {
    // The swords come together in the first quarter of the play, starting 90 farther out on each
    // side.
    const apart = 90 * (1 - easeOut(clamp(time * 4)));
    // Stays 0 until time 0.2 and then runs to 1. The last line also uses it as a switch: flash and
    // word are absent as long as it is 0.
    const since = clamp((time - 0.2) / 0.8);
    const sword = () => at(-140 - apart, -144, emblem('sword'), 2.8);
    const word = at(
      0,
      8,
      digits(0, 0, '開戰', { size: 104, align: 'middle', spacing: 8 }),
      round2(1.6 - 0.6 * easeOut(clamp(since * 5))),
    );
    // The light stays behind the swords, but the burst of the blow ends when `since` reaches 0.6,
    // at time 0.68.
    const flash = glow(0, 0, 225, TINT.fire[1], 0.8, 125) + (since < 0.6 ? at(0, 0, hit(since / 0.6), 2) : '');
    return translucent(fading(time, 0.8), (since ? flash : '') + sword() + mirrored(sword) + (since ? word : ''));
  });
