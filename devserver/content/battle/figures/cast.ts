// Who wears, holds and rides what.
import { MasterType } from '#protocol';
import type { FighterOptions, Material } from '../../art';
import { IRON_MASK, type Template } from '../../generals/roster';

const { FORCE, INTELLECT, COMMANDER, LORD } = MasterType;

const MODEL = { [FORCE]: 101, [INTELLECT]: 102, [COMMANDER]: 103, [LORD]: 104, lady: 105, masked: 106 };

/** By model. `emblem` is the word on the banner at his back. */
export const GENERAL_FIGURES: Record<number, { outfit: FighterOptions; emblem?: string }> = {
  [MODEL[FORCE]]: { outfit: { helm: 'plume', plate: 'gold' } },
  [MODEL[INTELLECT]]: { outfit: { helm: 'cap', plate: 'paper' } },
  [MODEL[COMMANDER]]: { outfit: { helm: 'plume' }, emblem: '帥' },
  [MODEL[LORD]]: { outfit: { helm: 'crown', plate: 'gold' }, emblem: '王' },
  [MODEL.lady]: { outfit: { helm: 'tail', plate: 'gold', chin: 'bare' } },
  [MODEL.masked]: { outfit: { helm: 'horned', plate: 'steel', chin: 'mask' }, emblem: '鐵' },
};

/** By weapon model, which is the kind of general who holds it. */
export const WEAPONS = { [FORCE]: 'glaive', [INTELLECT]: 'fan', [COMMANDER]: 'spear', [LORD]: 'sword' } as const;

/** By horse model, as the mounts' `ride_model`. */
export const HORSES: Record<number, Material> = { 1: 'wood', 2: 'paper', 3: 'russet' };

const RIDES_FROM_COLOR = 5;

/** The model columns of a general's row. Strategists walk. */
export function figureOf({ tid, masterType, color, look }: Template) {
  return {
    cloth_model: MODEL[tid === IRON_MASK ? 'masked' : look.lady ? 'lady' : masterType],
    horse_model: color >= RIDES_FROM_COLOR && masterType !== INTELLECT ? 1 : 0,
    weapon_model: masterType,
  };
}
