/*
 * Draws the small square portrait of a general and the frame that goes around it. The head arrives
 * in two parts, and coat, neck, collar and shoulder wear are painted between them, so long hair
 * falls behind the clothes while chin and beard lie over the collar. Later markup covers earlier
 * markup, so the order of the joined strings is the order of depth.
 */
import { MAT, type Material, QUALITY, UI } from '../colour';
import { form } from '../form';
import { oval, poly, rect } from '../paths';
import { at, clip, each, fill, glow, line } from '../svg';
import { head, type Look, neck } from './head';

/** What is worn over the coat. */
const SHOULDERS = {
  armour: (plate: Material) =>
    form('M-4,106C-4,88 8,82 24,80L32,88L28,106Z', plate, { shade: 6 }) +
    form('M104,106C104,88 92,82 76,80L68,88L72,106Z', plate, { shade: 8 }) +
    line('M0,98Q14,88 29,92M100,98Q86,88 71,92', MAT[plate].line, 2),
  // Draws nothing, so the coat and collar stay visible as they are.
  robe: () => '',
  fur: () =>
    form(
      'M30,78L22,76L18,81L10,80L8,87L0,88L2,96L-6,100V110H40L46,100ZM70,78L78,76L82,81L90,80L92,87L100,88L98,96L106,100V110H60L54,100Z',
      'russet',
      { shade: 5, edge: 1.6 },
    ),
  // The beads hang from shoulder to shoulder, lowest at (52, 103), and are painted after the
  // collar.
  beads: () =>
    each(
      [
        [22, 84],
        [26, 92],
        [33, 98],
        [42, 102],
        [52, 103],
        [62, 101],
        [71, 96],
        [77, 89],
        [80, 81],
      ],
      ([x, y]) => form(oval(x, y, 4.6), 'wood', { shade: 2, edge: 1.3 }),
    ),
};

/** A head with shoulders on two flat planes of its quality colour, 100 x 100. */
export function portrait(look: Look): string {
  const colors = QUALITY[look.quality ?? 3];
  const [behind, front] = head(look);
  const over = look.over ?? 'armour';
  const plate = look.plate ?? 'bronze';
  const collar = form('M36,76L50,95L64,76L70,80L54,106H46L30,80Z', look.collar ?? 'paper', { shade: 3, edge: 1.2 });
  const shoulders = SHOULDERS[over](plate);
  // The clip is needed because the figure overruns the square: the coat's hem at y 106 lands at 10
  // + 106 * 1.02, about 118. Its width runs from -1 to 101, so no ground shows beside the hem.
  return clip(
    rect(0, 0, 100, 100),
    fill(rect(0, 0, 100, 100), colors.deep) +
      fill('M0,0H100L0,100Z', colors.body) +
      glow(14, 10, 70, UI.lamp, 0.42) +
      at(
        -1,
        10,
        behind +
          form('M0,106C2,86 20,80 38,76H62C80,80 98,86 100,106Z', look.coat ?? 'vermilion', { shade: 8 }) +
          neck(look) +
          collar +
          shoulders +
          front,
        1.02,
      ),
  );
}

/** The player's frame around a bust. */
export const headFrame = (body: string, material: Material = 'bronze') =>
  at(5, 5, body, 0.9) +
  line(rect(4, 4, 92, 92, 3), '#0b0605', 7) +
  line(rect(4, 4, 92, 92, 3), MAT[material].body, 4) +
  line('M3,95V3H95', MAT[material].rim, 1.3) +
  each(
    [
      [4, 4],
      [96, 4],
      [4, 96],
      [96, 96],
    ],
    ([x, y]) =>
      form(
        poly([
          [x, y - 7],
          [x + 7, y],
          [x, y + 7],
          [x - 7, y],
        ]),
        'gold',
        { shade: 3, edge: 1.5 },
      ),
  );
