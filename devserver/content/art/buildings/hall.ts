/*
 * Stacks a base, storeys and roofs into one building, from the ground up, as a string of SVG
 * markup. `hall` carries the running height `z` through its loop, and each storey adds its two
 * visible walls and then a roof that covers their upper edge. Both walls go through the same
 * facade code, which knows them only as a function from wall coordinates to screen points. Later
 * parts paint over earlier ones, so the order of joining is what hides the seams.
 */
import { MAT, type Material, type Ramp } from '../colour';
import { oval, type Point, poly, polyline } from '../paths';
import { at, fill, line } from '../svg';
import { block, groundShadow, iso, stairs } from './oblique';
import { roof } from './roof';

type Wall = (along: number, up: number) => Point;
interface WallOptions {
  bays: number;
  lit: boolean;
  material: Material;
  door: boolean;
}

interface Facade {
  halfWidth: number;
  bays: number;
  pane: string;
  lattice: string;
  isFront?: boolean;
  door?: boolean;
}

const quad = (wall: Wall, u0: number, u1: number, v0: number, v1: number) =>
  poly([wall(u0, v0), wall(u1, v0), wall(u1, v1), wall(u0, v1)]);

/**
 * Splits the wall into `n` equal bays with a pane in each. A front of half width 50 with 5 bays
 * has bays 20 wide, and a gap of 2.8 on either side leaves a pane of 14.4.
 */
const facade = (wall: Wall, h: number, ramp: Ramp, { halfWidth: r, bays: n, isFront, door, pane, lattice }: Facade) => {
  const w = (2 * r) / n;
  let o = '';
  for (let i = 0; i < n; i++) {
    const u = -r + i * w;
    // Needs an odd number of bays: with 5 the door is bay 2, with 4 the middle is 1.5, no bay
    // matches and the wall has no door.
    const mid = door && i === (n - 1) / 2;
    const v0 = mid ? 0 : h * 0.26;
    const v1 = h * 0.74;
    const g = w * 0.14;
    o += fill(quad(wall, u + g, u + w - g, v0, v1), mid ? '#ffdc92' : pane);
    if (!mid)
      o += line(
        polyline([wall(u + w / 2, v0), wall(u + w / 2, v1)]) +
          polyline([wall(u + g, (v0 + v1) / 2), wall(u + w - g, (v0 + v1) / 2)]),
        lattice,
        0.9,
      );
  }
  // Runs to `n` inclusive, so that both ends of the wall get a column too.
  for (let i = 0; i <= n; i++)
    o +=
      line(polyline([wall(-r + i * w, 0), wall(-r + i * w, h)]), isFront ? ramp.body : ramp.shade, 2.6) +
      (isFront ? line(polyline([wall(-r + i * w - 0.9, 0), wall(-r + i * w - 0.9, h)]), ramp.light, 0.8) : '');
  return o;
};

/** Columns, lattice windows with lamp light, and a door in the middle of the lit face. */
function walls(a: number, b: number, z: number, h: number, { bays, lit, material, door }: WallOptions): string {
  const ramp = MAT[material];
  const front: Wall = (u, v) => iso(u, b, z + v);
  // `u` is negated so that it runs from left to right on the screen, as it does on the front.
  const side: Wall = (u, v) => iso(a, -u, z + v);
  let s = fill(quad(front, -a, a, 0, h), ramp.shade) + fill(quad(side, -b, b, 0, h), ramp.line);
  s +=
    facade(front, h, ramp, {
      halfWidth: a,
      bays,
      isFront: true,
      door,
      pane: lit ? '#f2a548' : '#3b2318',
      lattice: '#7a3414',
    }) + facade(side, h, ramp, { halfWidth: b, bays: 3, pane: lit ? '#a95a2c' : '#22140f', lattice: '#4a1d10' });
  return (
    s +
    fill(quad(front, -a, a, h * 0.78, h), '#120809', 'opacity=".62"') +
    fill(quad(side, -b, b, h * 0.78, h), '#08050a', 'opacity=".66"')
  ); // shadow of the eaves
}

export interface HallOptions {
  /** From the ground up. */
  storeys?: readonly (readonly [halfWidth: number, halfDepth: number, height: number])[];

  /** Height of the stone base. */
  base?: number;

  /** Of the roofs. */
  material?: Material;
  /**
   * If left out, the roof falls back to gold.
   */
  trim?: Material;
  wall?: Material;
  lit?: boolean;

  /** Height of the top roof. */
  rise?: number;

  /** Overhang of the roofs. */
  eave?: number;
  bays?: number;
  ribs?: number;

  /** Half width of the stairs; 0 is none. */
  steps?: number;
  spire?: boolean;
}

/** Base, storeys and roofs; the origin is the middle of the ground plan. */
export function hall(options: HallOptions = {}): string {
  const { storeys = [[50, 34, 40]], base = 8, material = 'jade', wall = 'vermilion', lit = true } = options;

  const { rise = 34, eave = 13, bays = 5, ribs = 13, steps = 11, trim, spire } = options;
  // The first storey sets the size of shadow, base and stairs, so the list must hold at least one.
  const [a, b] = storeys[0];
  let z = base;
  let s = groundShadow(a + 12, b + 12);
  // With a base of 0 the stairs are left out too, whatever `steps` says.
  if (base)
    s +=
      block(a + 15, b + 15, 0, base * 0.5, 'stone') +
      block(a + 9, b + 9, base * 0.5, base * 0.5, 'stone') +
      (steps ? stairs(b + 9, base, steps) : '');
  storeys.forEach(([a, b, h], i) => {
    const up = storeys[i + 1];
    // Each higher storey loses two bays but keeps at least 3, so 7 gives 7, 5, 3. An odd `bays`
    // stays odd, and only the lowest storey asks for a door.
    s += walls(a, b, z, h, { bays: Math.max(3, bays - 2 * i), lit, material: wall, door: !i });
    z += h - 3;
    // A lower roof rises half as far and ends 2 inside the walls of the next storey, which start 3
    // below its top and so cover the joint. The last roof closes in a ridge instead.
    s += up
      ? roof([up[0] - 2, up[1] - 2], [a + eave, b + eave], z, rise * 0.5, { material, ribs, trim })
      : roof([spire ? 2 : Math.max(4, a - b + b * 0.35), 0], [a + eave, b + eave], z, rise, { material, ribs, trim });
    z += rise * 0.5 - 3;
  });
  // The loop has left `z` half a rise less 3 above the foot of the top roof, so adding the other
  // half puts the spire 3 below the ridge. The factor 0.92 is the scale `iso` gives to heights.
  if (spire)
    s += at(
      0,
      -(z + rise * 0.5) * 0.92,
      line('M0,6V-22', '#1a1007', 6) +
        line('M0,6V-22', '#d49a35', 3) +
        [0, -8, -15]
          .map((y, i) => fill(oval(0, y, 6 - i * 1.4, 3), '#1a1007') + fill(oval(0, y, 5 - i * 1.4, 2.2), '#f0c765'))
          .join(''),
    );
  return s;
}
