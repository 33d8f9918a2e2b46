/*
 * Handles what a player does with the plots and headquarters of the city, from opening a plot to
 * collecting produce. Each action works on the state behind interiorOf and returns a hint id when
 * it refuses, which answer passes on. Conditions are tested before payment, and the state changes
 * only after it. Starting a construction merely records its end time; settle, registered as the
 * update, later raises the level and ripens the produce.
 */
import {
  InteriorBuildingType as BuildingType,
  C_BUILD_LIST,
  C_BUILD_QUEUE,
  C_BUILD_REMOVE,
  C_BUILD_SPEED_UP,
  C_CHOICE_BUILD,
  C_GET_AWARD,
  C_TERRITORY,
  M_RETURN_AWARD,
} from '#protocol';
import {
  FREE_SPEED_MINUTES,
  interiorBuildings,
  interiorTiles,
  praetoriumLevels,
  QUEUE_COSTS,
} from '../../content/city/interior/tables';
import { INTERIOR_HINTS as HINTS } from '../../content/city/interior/texts';
import { on, type Rules } from '../feature';
import { levelOf } from '../level';
import type { Player } from '../Player';
import { grant, pay } from '../wallet';
import { DAY, emptyPlot, finishTimeOf, interiorOf, pushPlots, pushPraetorium, settle } from './interiorState';

/**
 * Upgrades and speed-ups use this id for the headquarters, which is kept beside the plots and not
 * among them.
 */
const PRAETORIUM_ID = 0;
/** The client's clock may be ahead by this many seconds when it takes a speed-up for free. */
const CLOCK_SLACK = 2;
/**
 * The currency is the key that the wallet is credited under, and the tid is what the award message
 * shows for it.
 */
const PRODUCE = [
  { type: BuildingType.FARMLAND, currency: 'foodGrass', tid: 100003 },
  { type: BuildingType.HOUSE, currency: 'silverCoin', tid: 100002 },
] as const;

/** The id of the text that refuses, or nothing when it is done. */
type Refusal = number | undefined;

/**
 * Hands out the stored plot itself, so changing the result changes the player's state.
 */
const plotOf = (player: Player, id: number) => interiorOf(player).plots.find((plot) => plot.id === id);

/**
 * Counts levels from 1: 3 gives 1, 2, 3, and 0 gives an empty list, so sums over it are 0.
 */
const upTo = (lev: number) => Array.from({ length: lev }, (_, index) => index + 1);

function answer(player: Player, refusal: Refusal): void {
  if (refusal) player.hint(refusal);
}

/** Takes the silver for a construction, if a queue is free for it. */
function hireBuilder(player: Player, level: { cost: { count: number }[] }): Refusal {
  const { endTime, plots, queueNum } = interiorOf(player);
  // The headquarters and the plots share the queues, and an end time of 0 means idle. With two
  // queues, one upgrade of each kind leaves no builder.
  if ([endTime, ...plots.map(finishTimeOf)].filter(Boolean).length >= queueNum) return HINTS.noBuilder;
  // Silver is taken here, so callers must have made all their other checks by now.
  return pay(player, { silverCoin: level.cost[0].count }) ? undefined : HINTS.noSilver;
}

function openPlot(player: Player, id: number): Refusal {
  const plot = plotOf(player, id);
  // Plots open in order. The first has no predecessor, and the undefined that results is not 0, so
  // it passes.
  if (!plot || plot.status || plotOf(player, id - 1)?.status === 0) return HINTS.notNow;
  if (interiorTiles[id].unlock_lv > interiorOf(player).lev) return HINTS.notNow;
  if (!pay(player, { silverCoin: interiorTiles[id].cost })) return HINTS.noSilver;
  plot.status = 1;
  pushPlots(player, [plot]);
}

function build(player: Player, id: number, type: number): Refusal {
  const { lev, plots } = interiorOf(player);
  const plot = plotOf(player, id);
  // A new building is paid and timed by the data of level 1; an unknown type finds none and is
  // refused.
  const level = interiorBuildings[type]?.upgradeData[1];
  if (!plot?.status || plot.type !== BuildingType.EMPTY || !level) return HINTS.notNow;
  // The allowance adds up over the headquarters' levels: if level 1 allows 2 of a type and level 2
  // allows 1 more, a headquarters of level 2 allows 3.
  const allowed = upTo(lev).reduce((sum, lv) => sum + (praetoriumLevels[lv]?.effect[type] ?? 0), 0);
  if (plots.filter((other) => other.type === type).length >= allowed) return HINTS.notNow;
  const refusal = hireBuilder(player, level);
  if (refusal) return refusal;
  // The type is set at once, so an unfinished building already counts towards the allowance; its
  // level stays 0 until settle finishes it.
  Object.assign(plot, { type, buildEndTime: player.clock.now + level.time });
  pushPlots(player, [plot]);
}

function upgradePraetorium(player: Player): Refusal {
  const interior = interiorOf(player);
  const level = praetoriumLevels[interior.lev + 1];
  if (!level || interior.endTime) return HINTS.notNow;
  // The role's level is compared first because hireBuilder already takes the silver.
  const refusal = level.needRoleLv > levelOf(player) ? HINTS.lowLevel : hireBuilder(player, level);
  if (refusal) return refusal;
  interior.endTime = player.clock.now + level.time;
  pushPraetorium(player);
}

function upgrade(player: Player, id: number): Refusal {
  if (id === PRAETORIUM_ID) return upgradePraetorium(player);
  const plot = plotOf(player, id);
  const level = plot && interiorBuildings[plot.type]?.upgradeData[plot.lev + 1];
  // A building still under construction has level 0 and would find the data of level 1, so the
  // running end time has to refuse it. Missing data covers an unknown plot and a building at its
  // last level.
  if (!level || finishTimeOf(plot)) return HINTS.notNow;
  // A building may reach the headquarters' level but not pass it: under level 4, a building goes
  // from 3 to 4 and is refused at 4.
  const refusal = plot.lev >= interiorOf(player).lev ? HINTS.abovePraetorium : hireBuilder(player, level);
  if (refusal) return refusal;
  plot.upEndTime = player.clock.now + level.time;
  pushPlots(player, [plot]);
}

/** Only moves the end to now: the update that follows every request does the rest. */
function speedUp(player: Player, id: number): Refusal {
  const interior = interiorOf(player);
  const plot = plotOf(player, id);
  const { now } = player.clock;
  const finishTime = id === PRAETORIUM_ID ? interior.endTime : plot && finishTimeOf(plot);
  // Stops both an unknown plot, which gives undefined, and one where nothing runs, which gives 0.
  if (!finishTime) return HINTS.notNow;
  const isFree = finishTime - now <= FREE_SPEED_MINUTES * 60 + CLOCK_SLACK;
  // Begun minutes count in full, so 10,790 seconds left cost 180 gold.
  if (!isFree && !pay(player, { goldCoin: Math.ceil((finishTime - now) / 60) })) return HINTS.noGold;
  // The field must be the one that finishTimeOf reads for this level. Without a plot the
  // headquarters is meant, as an unknown id was refused above.
  if (plot) plot[plot.lev === 0 ? 'buildEndTime' : 'upEndTime'] = now;
  else interior.endTime = now;
}

/** Gives back what the building's levels have cost. */
function remove(player: Player, id: number): Refusal {
  const plot = plotOf(player, id);
  const levels = plot && interiorBuildings[plot.type]?.upgradeData;
  if (!levels || plot.upEndTime) return HINTS.notNow;
  // The day runs from the end of the first construction. While that is still going on the
  // difference is negative, so an unfinished building is refused here as well.
  if (player.clock.now - plot.buildEndTime < DAY) return HINTS.tooNew;
  if (plot.output > 0) return HINTS.uncollected;
  // Adds the silver of each level reached: costs of 100, 200 and 400 give back 700 at level 3.
  grant(player, { silverCoin: upTo(plot.lev).reduce((sum, lv) => sum + (levels[lv]?.cost[0].count ?? 0), 0) });
  // Resets the stored plot in place and leaves it open, so it can be built on again without a new
  // payment for the land.
  pushPlots(player, [Object.assign(plot, emptyPlot(id, 1))]);
}

function buyQueue(player: Player): Refusal {
  const interior = interiorOf(player);
  // The table is keyed by the number of the queue being bought: a player with two reads entry 3. A
  // missing entry means no more are sold.
  const price = QUEUE_COSTS[interior.queueNum + 1];
  if (price === undefined) return HINTS.notNow;
  if (!pay(player, { goldCoin: price })) return HINTS.noGold;
  interior.queueNum++;
  pushPraetorium(player);
}

function collect(player: Player, { isGetAll, idList }: C_GET_AWARD): void {
  const isAsked = (id: number) => isGetAll.value !== 0 || idList.some(({ value }) => value === id);
  // Filtering the plots rather than the ids makes an id sent twice count once.
  const ripe = interiorOf(player).plots.filter((plot) => plot.output > 0 && isAsked(plot.id));
  if (ripe.length === 0) return;
  // Produce is summed by kind into one award each, and a kind with nothing to give is left out.
  const awardList = PRODUCE.flatMap(({ type, currency, tid }) => {
    const count = ripe.reduce((sum, plot) => sum + (plot.type === type ? plot.output : 0), 0);
    if (count === 0) return [];
    grant(player, { [currency]: count });
    return [{ tid, count, color: 2, expiredOddTime: 0, expiredTime: 0 }];
  });
  // Cleared only after the sums are taken; a repeated request then finds nothing ripe and gets no
  // answer.
  for (const plot of ripe) plot.output = 0;
  player.send(M_RETURN_AWARD.of({ isGetAll, awardList }));
  pushPlots(player, ripe);
}

export const interiorRules: Rules = {
  name: 'interior',
  login(player) {
    pushPraetorium(player);
    pushPlots(player, interiorOf(player).plots);
  },
  update: settle,
  requests: [
    on(C_TERRITORY, (player, { id }) => answer(player, openPlot(player, id.value))),
    on(C_CHOICE_BUILD, (player, { id, type }) => answer(player, build(player, id.value, type.value))),
    on(C_BUILD_LIST, (player, { idList }) => {
      // Each id is judged by itself in the order sent: a refusal does not stop the rest, and
      // earlier ones get the free queues and the silver first.
      for (const id of idList) answer(player, upgrade(player, id.value));
    }),
    on(C_BUILD_SPEED_UP, (player, { id }) => answer(player, speedUp(player, id.value))),
    on(C_BUILD_REMOVE, (player, { id }) => answer(player, remove(player, id.value))),
    on(C_BUILD_QUEUE, (player) => answer(player, buyQueue(player))),
    on(C_GET_AWARD, collect),
  ],
};
