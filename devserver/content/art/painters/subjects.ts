import type { Painter } from '../../types';
import * as kit from '..';
import { at, type EmblemName, type IconOptions, type Look, type Material, type Quality } from '..';
import { fitted } from './rows';

/** One object without a ground: the icon of an item or a currency. */
export const emblem = (name: EmblemName, material?: Material): Painter =>
  fitted(104, 104, () => at(2, 3, kit.emblem(name, material)));

/** An emblem on its ground, with a caption: `mirror` is best at 94 x 91, `tag` at 78 x 84. */
export const icon = (
  name: EmblemName,
  caption: string,
  options: IconOptions & { kind?: 'mirror' | 'tag' } = {},
): Painter =>
  options.kind === 'tag'
    ? fitted(78, 84, () => kit.icon(name, caption, options))
    : fitted(94, 91, () => kit.icon(name, caption, options));

/** A small round tool with a caption below, best at 76 x 94. */
export const tool = (name: EmblemName, caption: string): Painter =>
  fitted(76, 94, () => at(1, 1, kit.icon(name, '', { kind: 'round' })) + kit.carved(38, 81, caption, 19));

/** A general's bust on the ground of his quality. */
export const portrait = (look: Look): Painter => fitted(100, 100, () => kit.portrait(look));

/** The frame that lies over a head of 90 x 90, best at 110 x 110. */
export const headFrame = (material: Material): Painter => fitted(110, 110, () => at(5, 5, kit.headFrame('', material)));

/** The square in the middle of an item cell's layer. */
const cellLayer = (size: number, draw: () => string) =>
  fitted(size, size, () => at((size - 112) / 2, (size - 112) / 2, draw()));

/** The socket of an item cell with a mark drawn in its 112 x 112. */
export const cellSocket = (mark: () => string = kit.cellVacancy): Painter =>
  cellLayer(112, () => kit.cellSocket() + mark());

/** Best at 90 x 90. */
export const cellGround = (quality: Quality): Painter => cellLayer(90, () => kit.cellGround(quality));

/** Best at 98 x 98. */
export const cellBorder = (quality: Quality): Painter => cellLayer(98, () => kit.cellBorder(quality));
