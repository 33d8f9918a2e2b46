/*
 * Decides whether an order can be given now and, if not, which text tells why. The checks run in a
 * fixed order and the first that fails is reported: a strike goes through strikeRefusal, a duel
 * through its cooldown, and every order at last needs somebody from whoCan.
 */
import { GameManager } from '#core/app/GameManager';
import { MELEE_ACT_ID } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { MeleeManager } from '../MeleeManager';
import { ownWord, word } from './fightTexts';
import { isDefPlayer, MeleeOrderType, whoCan } from './orders';

const DURING_ACTIVITY = new Map<number, Parameters<typeof word>[0]>([
  [MELEE_ACT_ID.strike, 'duringStrike'],
  [MELEE_ACT_ID.centre, 'duringCentre'],
  [MELEE_ACT_ID.donate, 'duringDonation'],
]);

/** A city of another country lies next to the one whose fight is watched. */
function hasTarget(): boolean {
  const melee = MeleeManager.getInstance();
  const { country } = GuildManager.getInstance();
  // If the watched city is not found, it counts as one without neighbours, so there is no target.
  const neighbours = melee.getCityVo(melee.fightCityId)?.link.map((cityId) => melee.getCityVo(cityId)) ?? [];
  return neighbours.some((city) => city && city.country !== country);
}

function strikeRefusal(): string {
  const { actId, strikeTime } = MeleeManager.getInstance();
  const activity = DURING_ACTIVITY.get(actId);
  if (activity) return word(activity);
  // The wait is over as soon as the client's time reaches strikeTime; equal times no longer
  // refuse.
  if (strikeTime > GameManager.getInstance().clientTime) return word('strikeCools');
  if (!hasTarget()) return word('noTarget');
  return isDefPlayer() ? word('defends') : '';
}

/** Why the order cannot be given; empty when it can. */
export function orderRefusal(order: MeleeOrderType): string {
  const refusal = order === MeleeOrderType.STRIKE ? strikeRefusal() : '';
  if (refusal) return refusal;
  const isCooling = MeleeManager.getInstance().soloTime > GameManager.getInstance().clientTime;
  if (order === MeleeOrderType.SOLO && isCooling) return ownWord('duelCools');
  return whoCan(order).length > 0 ? '' : word('nobodyCan');
}
