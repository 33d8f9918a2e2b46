import { C_CITY_MAP_DEF_GENERAL, M_CITY_MAP_DEF_GENERAL, M_MAP_INFO } from '#protocol';
import { cityIds, cityRows, defendersOf } from '../../content/city/scenes/campaign';
import { on, type Rules, slice } from '../feature';
import type { Player } from '../Player';

const ALL_CONQUERED = 0;
const RICH_CITY = 403;
/** The steps of the tutorial that each take one city. */
const ATTACK_STEPS = [2, 5, 7, 9, 12, 15];
const LAST_ATTACK_STEP = 17;

/** A sample that starts in the middle of the tutorial stands at the city which its next arrow points at. */
function startCityOf({ isRich, account }: Player): number {
  const steps = account.startSteps;
  if (steps && !steps.includes(LAST_ATTACK_STEP))
    return cityIds[ATTACK_STEPS.filter((it) => steps.includes(it)).length];
  return isRich ? RICH_CITY : cityIds[0];
}

const campaign = slice((player) => ({ cityId: startCityOf(player) }));

/** The next city to conquer; 0 after the last. */
export const currentCityOf = (player: Player) => campaign(player).cityId;

export function conqueredCitiesOf(player: Player): number[] {
  const next = currentCityOf(player);
  return cityIds.filter((id) => next === ALL_CONQUERED || id < next);
}

function pushPosition(player: Player): void {
  const cityId = currentCityOf(player);
  const city = cityRows[cityId === ALL_CONQUERED ? Math.max(...cityIds) : cityId];
  player.send(M_MAP_INFO.of({ regionId: city.region_id, cityId }));
}

function moveTo(player: Player, cityId: number): void {
  campaign(player).cityId = cityId;
  pushPosition(player);
}

/** Takes the next city, as a won battle does; false when none is left. */
export function conquerCity(player: Player): boolean {
  const cityId = currentCityOf(player);
  if (cityId !== ALL_CONQUERED) moveTo(player, cityRows[cityId].next_id);
  return cityId !== ALL_CONQUERED;
}

export const campaignRules: Rules = {
  name: 'campaign',
  login: pushPosition,
  requests: [
    on(C_CITY_MAP_DEF_GENERAL, (player) =>
      player.send(M_CITY_MAP_DEF_GENERAL.of({ generalId: defendersOf(currentCityOf(player)) })),
    ),
  ],
  gm: [
    {
      cmd: 'conquer city',
      desc: '攻下目前的城池',
      example: [],
      run: (player) => (conquerCity(player) ? undefined : '所有城池都已攻下'),
    },
    {
      cmd: 'set city',
      desc: '設定下一座要攻打的城池（0為全部攻下）',
      example: [101],
      run(player, cityId) {
        if (cityId !== ALL_CONQUERED && !cityIds.includes(cityId)) return '沒有這座城池';
        moveTo(player, cityId);
      },
    },
  ],
};
