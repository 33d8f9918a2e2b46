/*
 * Gives a one-time award for targets whose city the player has conquered. A target's state is not
 * stored but worked out from the campaign's current city and the set of claimed ids. Login,
 * `update` and a successful claim lead to the same push, which also remembers the states it told,
 * so that `update` can tell when there is news.
 */
import { C_MAP_TARGET_AWARD, M_MAP_TARGET_AWARD, M_MAP_TARGET_PANEL, ReceiveState } from '#protocol';
import { type ConquestTarget, conquestTargets } from '../../content/guide/stories/targets';
import { CLAIM_HINTS } from '../../content/welfare/tasks/tables';
import { on, type Rules, slice } from '../feature';
import { awardList, give } from '../inventory';
import type { Player } from '../Player';
import { currentCityOf } from './campaign';
import { giveGenerals, hasRoomForGenerals } from './generals/roster';

/**
 * `claimed` has target ids; a rich player starts with target 1 claimed. `toldStates` has the
 * states of the last push, joined to one string for comparing.
 */
const conquest = slice(({ isRich }) => ({ claimed: new Set(isRich ? [1] : []), toldStates: '' }));

function stateOf(player: Player, { id, cityId }: ConquestTarget): ReceiveState {
  if (conquest(player).claimed.has(id)) return ReceiveState.HasReceive;
  const nextCity = currentCityOf(player);
  // The current city is the next to be conquered, so it does not count itself: at 108 a target at
  // city 107 can be claimed, and one at 108 cannot. 0 means that no city is left.
  return nextCity === 0 || cityId < nextCity ? ReceiveState.CanReceive : ReceiveState.UnReceive;
}

const statesOf = (player: Player) => conquestTargets.map((target) => stateOf(player, target)).join();

function pushTargets(player: Player): void {
  conquest(player).toldStates = statesOf(player);
  const infoList = conquestTargets.map((target) => ({
    id: target.id,
    cityId: target.cityId,
    awardList: awardList(target.items),
    awardGeneral: target.generals,
    state: stateOf(player, target),
  }));
  player.send(M_MAP_TARGET_PANEL.of({ infoList }));
}

/** All of the award or nothing: without room for it the target stays claimable. */
function claim(player: Player, id: number): void {
  const target = conquestTargets.find((it) => it.id === id);
  const state = target && stateOf(player, target);
  // An unknown id has no state and gets the same hint as a target not reached.
  if (!target || state !== ReceiveState.CanReceive) {
    player.hint(state === ReceiveState.HasReceive ? CLAIM_HINTS.claimed : CLAIM_HINTS.notEarned);
    return;
  }
  const hasGenerals = target.generals.length > 0;
  // The room for generals is checked before `give` hands out the items. The other way round, a
  // full roster would leave the items paid and the target still claimable.
  if ((hasGenerals && !hasRoomForGenerals(player, target.generals.length)) || !give(player, target.items)) return;
  if (hasGenerals) giveGenerals(player, target.generals);
  conquest(player).claimed.add(id);
  player.send(M_MAP_TARGET_AWARD.of({ id }));
  pushTargets(player);
}

export const conquestRules: Rules = {
  name: 'conquest',
  login: pushTargets,
  // A claim pushes by itself and so renews `toldStates`; the next update then finds no difference
  // and sends nothing twice.
  update: (player) => statesOf(player) !== conquest(player).toldStates && pushTargets(player),
  requests: [on(C_MAP_TARGET_AWARD, (player, { id }) => claim(player, id.value))],
};
