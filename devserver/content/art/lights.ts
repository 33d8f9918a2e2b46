import { MAT, type Material } from './colour';
import { bump, easeOut } from './effects';
import { diamond, oval, type Point, poly, rect } from './paths';
import { at, each, fill, glow, line, range, round1, round2, seeded, transformed, translucent, wash } from './svg';

// Clips of light for the interface, made for additive blending. Each draws around its origin at a time from 0 to 1.

/** A four-pointed glint. */
export const glint = (x: number, y: number, radius: number, color = '#fff3d0') =>
  fill(diamond(x, y, radius, radius * 0.2), color) + fill(diamond(x, y, radius * 0.2, radius), color);

/** A slowly turning wheel of rays (a loop). */
export function rays(t: number, radius: number, material: Material = 'gold'): string {
  const { light, body } = MAT[material];
  const ray = (degrees: number, length: number, halfWidth: number, opacity: number) =>
    transformed(
      `rotate(${round2(degrees)})`,
      wash(
        poly([
          [0, 0],
          [length, -halfWidth],
          [length, halfWidth],
        ]),
        [
          [0, light, opacity],
          [1, body, 0],
        ],
        1,
        0,
      ),
    );
  return (
    glow(0, 0, radius * 0.7, light, 0.4) +
    each(
      range(12),
      (i) =>
        ray((i + t) * 30, radius, radius * 0.09, 0.55) + ray((i + t + 0.5) * 30, radius * 0.72, radius * 0.035, 0.45),
    )
  );
}

/** Glints that come and go within an area (a loop). */
export function twinkle(t: number, w: number, h: number, count = 16): string {
  const random = seeded(4711);
  return each(range(count), (i) => {
    const life = (t + random()) % 1;
    const x = ((i + random()) / count - 0.5) * (w - 40);
    const y = (random() - 0.5) * (h - 56) + (0.5 - life) * 16;
    const radius = (6 + random() * 9) * bump(life);
    return glow(x, y, round1(radius * 1.2 + 1), '#ffc871', 0.6) + glint(x, y, radius);
  });
}

/** The pulsing point at the end of a progress bar (a loop), 32 px across. */
export function gleam(t: number): string {
  const beat = 0.8 + 0.2 * Math.cos(t * 2 * Math.PI);
  return (
    glow(0, 0, round1(16 * beat), '#ffc871', 0.9) +
    fill(diamond(0, 0, 3, 15 * beat), '#fff3d0') +
    glint(0, 0, 10 * beat)
  );
}

/** Two lights that chase each other round a square (a loop). */
export function borderRun(t: number, side: number, material: Material): string {
  const half = side / 2;
  const onBorder = (share: number): Point => {
    const along = ((share % 1) + 1) * 4;
    const offset = (along % 1) * side - half;
    const sides: Point[] = [
      [offset, -half],
      [half, offset],
      [-offset, half],
      [-half, -offset],
    ];
    return sides[Math.floor(along) % 4];
  };
  const { light, rim } = MAT[material];
  const comet = (head: number) =>
    each(range(24), (i) =>
      fill(
        oval(...onBorder(head - i / 130), round2(2.8 - i * 0.08)),
        i < 8 ? rim : light,
        `opacity="${round2(1 - i / 24)}"`,
      ),
    ) +
    glow(...onBorder(head), 14, light, 0.9) +
    glint(...onBorder(head), 9);
  return line(rect(-half, -half, side, side), light, 4, 'opacity=".2"') + comet(t / 2) + comet(t / 2 + 0.5);
}

/** Square waves that spread from a border and fade (a loop); they reach 18 px beyond it. */
export const ripple = (t: number, side: number, material: Material = 'gold') =>
  each([t, (t + 0.5) % 1], (life) => {
    const half = round1(side / 2 + 15 * life);
    const wave = rect(-half, -half, 2 * half, 2 * half, round1(2 + 10 * life));
    return translucent(
      Math.min(1, life * 8) * (1 - life),
      line(wave, MAT[material].body, 7, 'opacity=".45"') + line(wave, MAT[material].rim, 2),
    );
  });

/** The upper right quarter of a burst of rays; mirrored four times it makes a flower. */
export function burstQuarter(t: number, radius: number): string {
  const reach = (radius - 12) * easeOut(0.15 + t * 0.85);
  const petals = each(
    [
      [11, 1],
      [28, 0.66],
      [45, 0.92],
      [62, 0.66],
      [79, 1],
    ],
    ([degrees, length]) => {
      const tip = reach * length;
      const petal = (halfWidth: number) =>
        poly([
          [tip * t * 0.9, 0],
          [tip * (0.6 + t * 0.35), -halfWidth],
          [tip, 0],
          [tip * (0.6 + t * 0.35), halfWidth],
        ]);
      return transformed(
        `rotate(${-degrees})`,
        fill(petal(9 - 7 * t), '#ff8f35') + fill(petal(4 - 3 * t), '#fff3d0') + glint(tip, 0, 10 * bump(t)),
      );
    },
  );
  return translucent(Math.min(1, 2 - 2 * t), glow(0, 0, round1(reach), '#ffc871', round2(0.8 * (1 - t))) + petals);
}

/** A flash that sweeps once from left to right over a line of text. */
export function sweep(t: number, w: number, h: number): string {
  const strength = bump(0.1 + t * 0.9);
  const spark = glow(0, 0, h * 0.45, '#fff3d0', 0.9) + glint(0, 0, h * 0.4);
  return translucent(
    strength,
    glow(0, 0, w / 2, '#ffc871', 0.9, h / 2) +
      fill(diamond(0, 0, w / 2, 3), '#fff3d0') +
      at((t - 0.5) * (w - h), 0, spark),
  );
}
