import { AttConst } from '#protocol';
import { cityDrops, cityIds, cityRows, defendersOf } from '../../../content/city/scenes/campaign';
import { generalRows } from '../../../content/generals/templates';
import { WINE } from '../../../content/items/startingBags';
import { type Amount, give, hasRoomFor } from '../../inventory';
import { grantExp } from '../../level';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { conquerCity, currentCityOf } from '../campaign';
import { grantGeneralExp } from '../generals/experience';
import { capture } from './captives';
import { enemyFighter, type Fighter } from './Fighter';
import type { Battle, BattleKind } from './kinds';

/** The city after which the tutorial levels a general with wine. */
const WINE_CITY = 103;
/** Its defenders are taken prisoner. */
const CAPTURE_CITY = 405;
/** So many cities are taken by a single general, who follows the tutorial's arrows. */
const TUTORIAL_CITIES = 7;
const TUTORIAL_DEFENDER = { might: 0.55, soldiers: 12 };
/** Here the tutorial teaches to refill the army, so some of it has to fall. */
const REFILL_CITY = 103;
const REFILL_DEFENDER = { [AttConst.ATTR_ARMY_MAX]: 18, [AttConst.ATTR_COMMANDER]: 125 };
const ORANGE = 5;

/** Makes up for a defender's quality, so that a city's strength depends on its place alone. */
const evenedMightOf = (tid: number) => (4 + ORANGE) / (4 + generalRows[tid].color);

function defendersAt(cityId: number): Fighter[] {
  const { citylv, sort } = cityRows[cityId];
  const tids = defendersOf(cityId);
  const tutorial = {
    might: TUTORIAL_DEFENDER.might / Math.sqrt(tids.length),
    fixed: cityId === REFILL_CITY ? REFILL_DEFENDER : { [AttConst.ATTR_ARMY_MAX]: TUTORIAL_DEFENDER.soldiers },
  };
  // The later the city, the more the player is expected to have grown beyond mere levels.
  const regular = { level: citylv, might: 0.25 + 2.1 * (sort / cityIds.length) ** 1.5 };
  const options = sort > TUTORIAL_CITIES ? regular : tutorial;
  return tids.map((tid) => enemyFighter(tid, { ...options, might: options.might * evenedMightOf(tid) }));
}

function dropsOf(cityId: number): Amount[] {
  const drops: Amount[] = cityDrops[cityRows[cityId].drop].awardList;
  if (cityId !== WINE_CITY) return drops;
  return [...drops.filter(({ tid }) => tid !== WINE.item.tid), { tid: WINE.item.tid, num: WINE.item.count }];
}

function reward(player: Player, { cityId, attackers, defenders, fielded }: Battle): void {
  const { hero_exp, main_exp } = cityRows[cityId];
  for (const { general } of attackers) if (fielded.has(general.id)) grantGeneralExp(player, general, hero_exp);
  give(player, dropsOf(cityId));
  grantExp(player, main_exp);
  // A game master may have moved the army on meanwhile.
  if (currentCityOf(player) === cityId) conquerCity(player);
  const tids = defenders.map(({ tid }) => tid);
  if (cityId === CAPTURE_CITY) capture(player, tids);
}

/** The attack on the next city of the campaign. */
export const campaignKind: BattleKind = {
  begin(player, cityId) {
    const city = cityId === currentCityOf(player) ? cityRows[cityId] : undefined;
    if (!city || !pay(player, { foodGrass: city.grass_cost })) return undefined;
    return { defenders: defendersAt(cityId) };
  },

  end(player, battle, isWon) {
    if (!isWon) return undefined;
    const { hero_exp, main_exp } = cityRows[battle.cityId];
    const drops = dropsOf(battle.cityId);
    return {
      // A full bag gets none of it, so none is shown.
      award: hasRoomFor(player, drops) ? drops : [],
      playerExp: main_exp,
      generalExp: hero_exp,
      afterwards: () => reward(player, battle),
    };
  },
};
