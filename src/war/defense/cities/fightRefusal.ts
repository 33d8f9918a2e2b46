import { RoleManager } from '#core/role/RoleManager';
import { DefenseStateType, MeleeCityState, NOBODY } from '#protocol';
import type { DefenseCityInfoVo } from '../DefenseCityInfoVo';
import { DefenseManager } from '../DefenseManager';

type Target = Pick<DefenseCityInfoVo, 'playerId' | 'country' | 'state'>;

/** Why no team may go to the city now, as a word of the city panels; nothing if one may. */
export function fightRefusal({ playerId, country, state }: Target) {
  const defense = DefenseManager.getInstance();
  const isCountrys = country === defense.country;
  if (playerId === RoleManager.getInstance().roleInfo.playerID) return 'isOwn';
  if (isCountrys && playerId !== NOBODY) return 'isCountrys';
  if (defense.actState === DefenseStateType.Ready) return isCountrys ? undefined : 'onlyOwnNow';
  return state === MeleeCityState.FIGHT ? 'isEmbattled' : undefined;
}
