import { MELEE_ACT_ID, MeleeCityType, MeleeGeneralState } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { MeleeConst } from '../MeleeConst';
import { MeleeManager } from '../MeleeManager';
import { controlWord, ownWord } from './controlTexts';

/** An own city, or one beside an own city or beside a general of the player's. */
function checkCityLink(cityId: number): boolean {
  const melee = MeleeManager.getInstance();
  const { country } = GuildManager.getInstance();
  const isOwn = (id: number) => melee.getCityVo(id)?.country === country;
  const hasGeneral = (id: number) => melee.generalList.some((general) => general.isIn(id));
  return isOwn(cityId) || (melee.getCityVo(cityId)?.link ?? []).some((id) => isOwn(id) || hasGeneral(id));
}

/** Why nobody can march to the city; empty when somebody can. */
function cityRefusal(cityId: number): string {
  const melee = MeleeManager.getInstance();
  const city = melee.getCityVo(cityId);
  if (city?.type === MeleeCityType.CAPITAL && city.country !== GuildManager.getInstance().country) {
    return controlWord('foreignCapital', MeleeConst.getCountryName(city.country));
  }
  const canGo = melee.generalList.some(
    ({ state, sourceCity }) => state === MeleeGeneralState.IDLE && sourceCity !== cityId,
  );
  return canGo ? '' : ownWord('nobodyFree');
}

/** Why no move to the city can be prepared; empty when one can. The tutorial moves before the melee begins. */
export function moveRefusal(cityId: number): string {
  const { actState, actId, isGuideIng } = MeleeManager.getInstance();
  if (actState !== 1 && !isGuideIng) return controlWord('notRunning');
  if (actId === MELEE_ACT_ID.donate && !isGuideIng) return controlWord('duringDonation');
  return checkCityLink(cityId) ? cityRefusal(cityId) : controlWord('notLinked');
}
