/*
 * Draws hand weapons and headgear as SVG markup, each in small coordinates of its own around the
 * hand or the neck. The caller's transform carries that origin to its place on the body. It is
 * handed to each form() separately, because form() shifts its shade planes outside the transform
 * and so keeps the light's direction when a piece turns. Later strings cover earlier ones, so the
 * order of joining is the stacking order. Both tables use `satisfies`, which checks the functions
 * yet keeps the literal keys that other types are built from.
 */
import type { Material } from '../colour';
import { form } from '../form';
import { oval, rect } from '../paths';
import { fill, line, round1, transformed } from '../svg';

/** The origin is the hand; the weapon stands upright. */
export const WEAPON = {
  none: () => '',
  // The shaft runs from -78 to -78 + 128 = 50 and the point ends at -98, which matches the pair
  // [98, 50] in REACH. A change of length here has to be made there too.
  spear: (transform) =>
    form(rect(-1.8, -78, 3.6, 128, 1), 'wood', { shade: 1.5, edge: 1.3, rim: 0.8, transform }) +
    form('M0,-98L5,-84L2,-76H-2L-5,-84Z', 'steel', { shade: 3, edge: 1.4, transform }) +
    form('M-4,-76H4L6,-64L0,-67L-6,-64Z', 'vermilion', { shade: 2, edge: 1.2, transform }),
  glaive: (transform) =>
    form(rect(-2, -62, 4, 118, 1), 'lacquer', { shade: 1.5, edge: 1.3, rim: 0.8, transform }) +
    form('M-3,-62C-8,-84 -2,-104 12,-110C8,-98 14,-88 11,-74C9,-66 5,-62 3,-60Z', 'steel', {
      shade: 4,
      edge: 1.5,
      transform,
    }) +
    form(rect(-5, -64, 10, 6, 2), 'gold', { shade: 2, edge: 1.3, transform }),
  sword: (transform) =>
    form('M0,-48L4,-40V-6H-4V-40Z', 'steel', { shade: 3, edge: 1.4, transform }) +
    form('M-9,-7H9V-3H-9Z', 'gold', { shade: 1.5, edge: 1.3, transform }) +
    form(rect(-2, -4, 4, 11, 1), 'vermilion', { shade: 1, edge: 1.2, transform }),
  fan: (transform) =>
    form('M0,-10C-20,-18 -20,-44 -9,-52Q-4,-50 0,-58Q4,-50 9,-52C20,-44 20,-18 0,-10Z', 'paper', {
      shade: 4,
      edge: 1.4,
      transform,
    }) +
    transformed(transform, line('M0,-12V-50M0,-12L-9,-44M0,-12L9,-44', '#a5835a', 1.2)) +
    form(rect(-2, -16, 4, 24, 1), 'jade', { shade: 1, edge: 1.2, transform }),
  // The string's middle sits at x = -9 - pull, so a pull of 24 puts it at -33. The arrow's tail
  // moves with it while its head stays between 11 and 22. With pull 0 the string is straight and
  // the arrow is left out, so an arrow vanishes as the pull runs down to 0. The stave comes last
  // and covers the string's ends.
  bow: (transform, pull) =>
    `<g transform="${transform}">${line(`M-9,-34L${round1(-9 - pull)},0L-9,34`, '#f0dfb4', 1.2)}${pull ? line(`M${round1(-9 - pull)},0H12`, '#1a1007', 3) + line(`M${round1(-9 - pull)},0H12`, '#e8ba7e', 1.4) + fill('M11,-4L22,0L11,4Z', '#fbf0d4') : ''}</g>` +
    form('M-11,-37C2,-30 6,-12 3,0C6,12 2,30 -11,37L-8,32C-2,24 0,12 -2,0C0,-12 -2,-24 -8,-32Z', 'wood', {
      shade: 2,
      edge: 1.4,
      rim: 0.9,
      transform,
    }),
} satisfies Record<string, (transform: string, pull: number) => string>;

/** How far each weapon reaches above and below the hand. */
export const REACH: Record<keyof typeof WEAPON, readonly [above: number, below: number]> = {
  none: [0, 0],
  spear: [98, 50],
  glaive: [110, 56],
  sword: [48, 8],
  fan: [58, 8],
  bow: [37, 37],
};

const BOWL = 'M-12,-6C-15,-28 -4,-32 2,-32C12,-32 17,-22 14,-12Q6,-16 0,-13L-3,0L-13,3Z';
const HAIR = 'M-12,-4C-15,-26 -6,-30 2,-30C12,-30 15,-22 14,-13Q4,-17 -2,-12L-5,-2Z';

/**
 * The `light` of 15 adds a third, brightest plane that the hair does without, which makes the bowl
 * look round and metallic.
 */
const bowl = (transform: string, plate: Material) => form(BOWL, plate, { shade: 5, edge: 1.6, light: 15, transform });
const hair = (transform: string) => form(HAIR, 'hair', { shade: 4, edge: 1.6, transform });

/** The origin is the neck. */
export const HELM = {
  pot: (transform, plate, coat) =>
    bowl(transform, plate) + form('M-1,-31L2,-41L5,-31Z', coat, { shade: 2, edge: 1.4, transform }),
  plume: (transform, plate, coat) =>
    bowl(transform, plate) +
    form('M1,-31C-2,-44 -20,-48 -32,-38C-24,-38 -18,-32 -12,-26Z', coat, { shade: 4, edge: 1.5, transform }),
  wrap: (transform, _plate, coat) =>
    hair(transform) +
    form('M-8,-28C-12,-38 -2,-42 2,-36C4,-32 0,-28 -4,-27Z', 'hair', { shade: 3, edge: 1.4, transform }) +
    form('M-13,-10L-24,-2L-20,3L-12,-4Z', coat, { shade: 2, edge: 1.3, transform }),
  // This one has a dome of its own instead of BOWL, and its rim crosses the forehead. helmedHead
  // tests for this key and leaves out the brow band.
  brim: (transform, plate) =>
    form('M-12,-8C-12,-28 -4,-32 2,-32C10,-32 14,-24 14,-13Z', plate, { shade: 5, edge: 1.6, light: 15, transform }) +
    form('M-19,-7Q0,-19 20,-13L19,-9Q0,-13 -18,-2Z', plate, { shade: 3, edge: 1.5, transform }) +
    form('M0,-31C-4,-36 -2,-44 4,-46C3,-40 7,-36 5,-31Z', 'paper', { shade: 2, edge: 1.3, transform }),
  // The flap comes before the hair so that it hangs behind the head; the tall front comes after
  // and hides the hairline.
  cap: (transform, _plate, coat) =>
    form('M-11,-26Q-24,-18 -27,2L-21,0Q-18,-12 -9,-18Z', coat, { shade: 2, edge: 1.3, transform }) +
    hair(transform) +
    form('M-12,-16L-11,-42Q0,-50 12,-42L14,-16Q2,-22 -12,-16Z', coat, { shade: 5, edge: 1.6, transform }) +
    transformed(transform, line('M-4,-22V-43M5,-22V-43', '#f0c765', 1.2)),
  crown: (transform) =>
    hair(transform) +
    form('M-9,-24L-7,-40H9L11,-24Q1,-28 -9,-24Z', 'gold', { shade: 4, edge: 1.5, transform }) +
    form('M-19,-40L21,-46L22,-41L-18,-35Z', 'lacquer', { shade: 2, edge: 1.4, transform }) +
    transformed(transform, line('M20,-40v17M16,-39v13M-17,-34v15', '#7fd0b0', 2.4, 'stroke-dasharray="0.1 4"')),
  // One horn is drawn before the bowl and one after it, so the bowl stands between them. The disc
  // comes last and covers the root of the nearer horn.
  horned: (transform, plate, coat) =>
    form('M-6,-26Q-24,-30 -22,-52Q-14,-38 0,-32Z', 'gold', { shade: 3, edge: 1.4, transform }) +
    bowl(transform, plate) +
    form('M4,-24Q20,-30 18,-52Q12,-38 0,-30Z', 'gold', { shade: 3, edge: 1.4, transform }) +
    form(oval(6, -24, 3.6), coat, { shade: 1.5, edge: 1.2, transform }),
  tail: (transform, _plate, coat) =>
    form('M-5,-31C-16,-46 -30,-32 -27,-16Q-26,-4 -33,6C-16,2 -18,-20 -9,-24Z', 'hair', {
      shade: 3,
      edge: 1.5,
      transform,
    }) +
    hair(transform) +
    form(oval(-7, -30, 4.4), coat, { shade: 2, edge: 1.3, transform }),
} satisfies Record<string, (transform: string, plate: Material, coat: Material) => string>;
