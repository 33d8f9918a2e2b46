import { raw } from '#core/config/raw';

/** One condition for a star. Each dungeon words the kinds 1 to 4 in its own way. */
export interface StarLimit {
  key: number;
  value: number;
}

export const readStarLimits = raw.list(raw.record({ key: raw.number, value: raw.number }));
