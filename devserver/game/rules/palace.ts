/*
 * Keeps the player's palace level and, for his conquered cities, searches that pile up finds over
 * time. Login and the regular update both run `advance`, which brings the searches up to the
 * present clock; the client gets the list at login and whenever something changed. `collect` turns
 * the counts left by the last `advance` into items, and `upgrade` spends silver on the next level.
 * The level picks the table row that sets both the search time and the award per find.
 */
import {
  C_POLITICAL_LEVY_AWARD,
  C_REQ_POLITICAL_UPGRADE,
  M_POLITICAL_INFO,
  M_POLITICAL_LEVY_INFO,
  M_POLITICAL_UPGRADE,
  M_RES_POLITICAL_AWARD,
} from '#protocol';
import { palaceRows, SEARCH_LIMIT } from '../../content/city/player/tables';
import { PLAYER_HINTS } from '../../content/city/player/texts';
import { on, type Rules, slice } from '../feature';
import { awardList, give } from '../inventory';
import { levelOf } from '../level';
import type { Player } from '../Player';
import { pay } from '../wallet';
import { conqueredCitiesOf } from './campaign';

/** A city that holds all the finds it can stops searching; its `endTime` then lies in the past. */
interface Search {
  cityId: number;
  /**
   * Runs from 0 to `SEARCH_LIMIT`.
   */
  count: number;
  endTime: number;
}

const palace = slice((player) => {
  const level = player.isRich ? 3 : 1;
  // The rich sample has finds waiting, from none to a full store.
  const searches = (player.isRich ? conqueredCitiesOf(player) : []).map((cityId, index): Search => {
    // Counts cycle through all fill states: with a limit of 3, the cities would get 0, 1, 2, 3, 0
    // and so on.
    const count = index % (SEARCH_LIMIT + 1);
    // Open searches end at staggered times, the third city's (index 2) after 600 + 120 = 720
    // seconds, while a full one gets the present moment.
    return { cityId, count, endTime: player.clock.now + (count < SEARCH_LIMIT ? 600 + 60 * index : 0) };
  });
  return { level, searches };
});

const rowOf = (player: Player) => palaceRows[palace(player).level];
const pushLevel = (player: Player) => player.send(M_POLITICAL_INFO.of({ level: palace(player).level }));
const pushSearches = (player: Player) => player.send(M_POLITICAL_LEVY_INFO.of({ levyList: palace(player).searches }));

/** Starts searching newly conquered cities and counts the finished searches; true when anything changed. */
function advance(player: Player): boolean {
  const { searches } = palace(player);
  const { now } = player.clock;
  const { search_time } = rowOf(player);
  const fresh = conqueredCitiesOf(player).filter((id) => !searches.some(({ cityId }) => cityId === id));
  // A new search starts from now, not from the moment of conquest.
  searches.push(...fresh.map((cityId) => ({ cityId, count: 0, endTime: now + search_time })));
  const isDue = ({ count, endTime }: Search) => count < SEARCH_LIMIT && endTime <= now;
  // Gathered before the loop, because afterwards none of them is due any more and the return value
  // could not tell that something changed.
  const due = searches.filter(isDue);
  for (const search of due) {
    // Catches up on all the searches that ended since the last call, counting from the old end
    // time so that no waiting is lost. With a search time of 100, an end at 1000 and now at 1250,
    // the count rises by 3 and the next end is 1300. On reaching the limit the end time stays
    // where it is, which marks the search as stopped.
    while (isDue(search)) if (++search.count < SEARCH_LIMIT) search.endTime += search_time;
  }
  return fresh.length + due.length > 0;
}

/** Returns the hint that refuses. */
function payUpgrade(player: Player): number | undefined {
  // Past the last row this is undefined, which means the palace is at its top level.
  const next = palaceRows[palace(player).level + 1];
  if (!next) return PLAYER_HINTS.palaceAtTop;
  if (levelOf(player) < next.need_lv) return PLAYER_HINTS.levelTooLow;
  // Payment is the last check, so a refusal for level or top rank costs no silver.
  if (!pay(player, { silverCoin: next.cost })) return PLAYER_HINTS.lacksSilver;
}

function upgrade(player: Player): void {
  const refusal = payUpgrade(player);
  if (refusal) player.hint(refusal);
  else {
    // Running searches keep their end times; the new row's search time counts from the next find
    // on.
    palace(player).level++;
    pushLevel(player);
  }
  player.send(M_POLITICAL_UPGRADE.of({ result: refusal ? 1 : 0 }));
}

function collect(player: Player, { isAllGet, cityIdList }: C_POLITICAL_LEVY_AWARD): void {
  // Filtering the player's own searches ignores foreign city ids in the request, and an id given
  // twice counts once.
  const chosen = palace(player).searches.filter(({ cityId }) => isAllGet.value || cityIdList.includes(cityId));
  const finds = chosen.reduce((sum, { count }) => sum + count, 0);
  // Covers both an empty choice and chosen cities that have found nothing yet.
  if (finds === 0) {
    player.hint(PLAYER_HINTS.nothingFound);
    return;
  }
  const { award, search_time } = rowOf(player);
  // Counts of 2 and 3 in two cities give five times the row's award.
  const gain = award.map(({ tid, num }) => ({ tid, num: num * finds }));
  // If the items cannot be given, the counts stay as they are and can be collected later.
  if (!give(player, gain)) return;
  for (const search of chosen) {
    // A full search had stopped, so it starts anew from now; the others go on towards their
    // present end. This must be tested before the count is cleared.
    if (search.count === SEARCH_LIMIT) search.endTime = player.clock.now + search_time;
    search.count = 0;
  }
  player.send(M_RES_POLITICAL_AWARD.of({ isAllGet: isAllGet.value, awardList: awardList(gain) }));
  pushSearches(player);
}

export const palaceRules: Rules = {
  name: 'palace',
  login(player) {
    // Comes first so that the list sent below already includes the time spent offline.
    advance(player);
    pushLevel(player);
    pushSearches(player);
  },
  update(player) {
    if (advance(player)) pushSearches(player);
  },
  requests: [on(C_REQ_POLITICAL_UPGRADE, upgrade), on(C_POLITICAL_LEVY_AWARD, collect)],
};
