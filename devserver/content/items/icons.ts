import { at, type Material } from '../art';
import { emblem, inset, layered } from '../art/painters';
import type { Painter } from '../types';

/** A picture with a smaller one in its lower left corner, where the cell writes nothing. */
export const badged = (subject: Painter, badge: Painter): Painter =>
  layered(subject, (w, h) => at(0, h * 0.54, badge(w * 0.46, h * 0.46)));

/** A piece of something. */
export const debris = (whole: Painter): Painter => badged(whole, emblem('shard', 'jade'));

/** A gem grows with its level. */
export const gem = (material: Material, level: number): Painter => inset(20 - 4 * level, emblem('gem', material));
