// What journeys and retreat share: who may go, the camp of the day, and finishing at once.
import { tables } from '../../../content';
import { generalRows } from '../../../content/generals/templates';
import { daily } from '../../feature';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { conqueredCitiesOf } from '../campaign';
import type { General } from '../generals/General';
import { generalById } from '../generals/roster';

const FINISHES_A_DAY = 3;
const DAY = 86_400;
const CAMPS = 4;
/** The parameters that name the cities behind the second to the fifth slot. */
const SLOT_PARAMS = [5281, 5282, 5283, 5284];

/** For generals of the camp of the day, in hundredths of a per cent. */
export const CAMP_BONUS = 2000;

export const campOfTheDay = (player: Player) => 1 + (Math.round(player.clock.startOfDay / DAY) % CAMPS);

export const bonusOf = (player: Player, { tid }: General) =>
  generalRows[tid].camp === campOfTheDay(player) ? CAMP_BONUS : 0;

export const withBonus = (amount: number, bonus: number) => Math.floor(amount * (1 + bonus / 10_000));

/** How many generals may go together. */
export function openSlotsOf(player: Player): number {
  const conquered = conqueredCitiesOf(player);
  const isOpen = (id: number) => conquered.includes((tables.sys_param[id] as { num: number }).num);
  return 1 + SLOT_PARAMS.filter(isOpen).length;
}

/** The owned generals of these ids, if there are slots for them. */
export function partyOf(player: Player, ids: readonly number[]): General[] | undefined {
  const party = [...new Set(ids)].flatMap((id) => generalById(player, id) ?? []);
  const isValid = ids.length > 0 && party.length === ids.length && ids.length <= openSlotsOf(player);
  return isValid ? party : undefined;
}

/** Keeps one outing's finishes at once. */
export function finishes(goldCoin: number) {
  const today = daily(() => ({ used: 0 }));
  return {
    left: (player: Player) => FINISHES_A_DAY - today(player).used,
    /** Takes the price; false when none is left, or it cannot be paid. */
    use(player: Player): boolean {
      if (today(player).used >= FINISHES_A_DAY || !pay(player, { goldCoin })) return false;
      today(player).used++;
      return true;
    },
  };
}
