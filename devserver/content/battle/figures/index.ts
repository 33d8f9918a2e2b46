/*
 * Builds the clips of soldiers, generals, weapons and horses, and the tables that say which frames
 * show which action. A layer, a list of moments and a scale go into `figureClip`. A soldier is one
 * clip with his horse and weapon in it, while a general's body, banner, weapon and horse are
 * separate clips that line up because they share `MOMENTS`.
 */
import { rideRows } from '../../equipment/mounts';
import { troopKinds } from '../../generals/troops';
import type { ClipRow, Table } from '../../types';
import { framesOf, momentsOf } from './actions';
import { GENERAL_FIGURES, HORSES, WEAPONS } from './cast';
import { bannerLayer, figureClip, horseLayer, manLayer, stacked, weaponLayer } from './layers';

/** A view is a side's colours. All figures face right: the client mirrors those who face left. */
const SIDES = [
  { view: 'm', colours: { coat: 'vermilion', cape: 'vermilion', plate: 'bronze' } },
  { view: 'd', colours: { coat: 'silk', cape: 'silk', plate: 'steel' } },
] as const;

/** A general's clips come twice, for he sits higher on a horse. */
const SEATS = [
  { suffix: '', isMounted: false, scale: 1.04 },
  { suffix: '_ride', isMounted: true, scale: 0.9 },
] as const;

const SOLDIER_SCALE = { foot: 0.66, horse: 0.56 };
/**
 * Holds 32 moments, 6 + 8 + 8 + 6 + 4, posed without a bow.
 */
const MOMENTS = momentsOf();

/**
 * The place in `troopKinds` gives the model number, here and in the `model` table, so reordering
 * the kinds renumbers both.
 */
const soldierClips = troopKinds.flatMap(({ outfit, isMounted = false }, index) =>
  SIDES.map(({ view, colours }) => {
    // The side's colours come last and override the outfit's.
    const man = manLayer({ ...outfit, ...colours }, isMounted);
    // The horse comes first, so the man is painted over it.
    const layer = isMounted ? stacked(horseLayer('wood', colours.coat), man) : man;
    const scale = SOLDIER_SCALE[isMounted ? 'horse' : 'foot'];
    return figureClip(`cloth/${index + 1}/${view}`, layer, momentsOf(outfit.weapon === 'bow'), scale);
  }),
);

const generalClips = SEATS.flatMap(({ suffix, isMounted, scale }) => [
  ...Object.entries(GENERAL_FIGURES).flatMap(([model, { outfit, emblem }]) =>
    SIDES.flatMap(({ view, colours }) => {
      const path = `cloth/${model}/${view}${suffix}`;
      // Here the outfit comes last: model 101 keeps its gold plate on both sides, while 103 names
      // none and takes bronze or steel. The weapon is left out because it has its own clip.
      const man = manLayer({ ...colours, ...outfit, general: true, weapon: 'none' }, isMounted);
      const banners = emblem ? [bannerLayer(emblem, colours.coat, isMounted, view === 'd')] : [];
      return [
        figureClip(path, man, MOMENTS, scale),
        ...banners.map((banner) => figureClip(`${path}_item`, banner, MOMENTS, scale)),
      ];
    }),
  ),
  ...Object.entries(WEAPONS).map(([model, weapon]) =>
    figureClip(`weapon/${model}/m${suffix}`, weaponLayer(weapon, isMounted), MOMENTS, scale),
  ),
]);

/**
 * Takes the scale of the mounted seat, 0.9, so that horse and rider fit; this relies on the order
 * of `SEATS`.
 */
const horseClips = Object.entries(HORSES).map(([model, hide]) =>
  figureClip(`horse/${model}/m`, horseLayer(hide, 'jade'), MOMENTS, SEATS[1].scale),
);

export const figureClips: ClipRow[] = [...soldierClips, ...generalClips, ...horseClips];

/**
 * An `item` of 1 marks the models that have an emblem, the same ones that get `_item` clips above.
 */
export const figureTables: Record<string, Table> = {
  model: Object.fromEntries([
    ...troopKinds.map(({ outfit }, index) => [index + 1, { ...framesOf(outfit.weapon === 'bow'), item: 0 }]),
    ...Object.entries(GENERAL_FIGURES).map(([model, { emblem }]) => [model, { ...framesOf(), item: emblem ? 1 : 0 }]),
  ]),
  horse_model: Object.fromEntries(Object.keys(HORSES).map((model) => [model, framesOf()])),
  equip_model: Object.fromEntries(
    Object.entries(rideRows).map(([tid, { ride_model }]) => [tid, { model: ride_model, s_model: ride_model }]),
  ),
};
