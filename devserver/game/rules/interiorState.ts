import { InteriorBuildingType as BuildingType, M_BUILD_LIST, M_TOP_BUILD, M_TOP_BUILD_ADD } from '#protocol';
import { interiorBuildings, interiorTiles } from '../../content/city/interior/tables';
import { slice } from '../feature';
import type { Player } from '../Player';

export const DAY = 86_400;
/** Produce ripens in steps of ten minutes, and a building holds that of eight hours. */
const YIELD_STEP = 600;
const MAX_HOURS = 8;

/** A plot as it travels, and the second up to which its produce is counted. */
export type Plot = ReturnType<typeof emptyPlot>;

export const emptyPlot = (id: number, status = 0) => ({
  id,
  status,
  type: BuildingType.EMPTY as number,
  lev: 0,
  buildEndTime: 0,
  upEndTime: 0,
  output: 0,
  countedTo: 0,
});

/** Of the rich sample's first plots, farmlands and houses in turn. It has one more that is open and empty. */
const RICH_LEVELS = [4, 4, 3, 3, 2, 1, 1, 2];

function richPlot(id: number, now: number): Plot {
  const lev = RICH_LEVELS[id - 1];
  if (!lev) return emptyPlot(id, id === RICH_LEVELS.length + 1 ? 1 : 0);
  const type = id % 2 ? BuildingType.FARMLAND : BuildingType.HOUSE;
  const output = id <= 3 ? 900 * id : 0;
  return { ...emptyPlot(id, 1), type, lev, buildEndTime: now - 3 * DAY, output, countedTo: now };
}

export const interiorOf = slice(({ isRich, clock }) => ({
  lev: isRich ? 4 : 1,
  endTime: 0,
  queueNum: 2,
  plots: Object.keys(interiorTiles).map((id) => (isRich ? richPlot(Number(id), clock.now) : emptyPlot(Number(id)))),
}));

/** The end of a plot's running construction; 0 when none runs. */
export const finishTimeOf = (plot: Plot) => (plot.lev === 0 ? plot.buildEndTime : plot.upEndTime);

const additionsAt = (lev: number) => ({ grass: 12 * (lev - 1), silver: 30 * (lev - 1), boom: 500 * (lev - 1) });

export function pushPraetorium(player: Player): void {
  const { lev, endTime, queueNum } = interiorOf(player);
  player.send(M_TOP_BUILD.of({ lev, endTime, queueNum }));
  player.send(M_TOP_BUILD_ADD.of(additionsAt(lev)));
}

export function pushPlots(player: Player, plots: Plot[]): void {
  if (plots.length > 0) player.send(M_BUILD_LIST.of({ buildList: plots.map(({ countedTo, ...sent }) => sent) }));
}

function hourlyYield({ type, lev }: Plot, praetoriumLv: number): number {
  const base = interiorBuildings[type]?.upgradeData[lev]?.output;
  const { grass, silver, boom } = additionsAt(praetoriumLv);
  return base ? ((base + (type === BuildingType.FARMLAND ? grass : silver)) * (10_000 + boom)) / 10_000 : 0;
}

function ripen(plot: Plot, until: number, praetoriumLv: number): void {
  const steps = Math.floor((until - plot.countedTo) / YIELD_STEP);
  if (steps <= 0) return;
  const hourly = hourlyYield(plot, praetoriumLv);
  plot.countedTo += steps * YIELD_STEP;
  plot.output = Math.floor(Math.min(plot.output + (hourly * steps * YIELD_STEP) / 3600, hourly * MAX_HOURS));
}

/** Brings a plot up to `now`, and says whether the client must hear of it. */
function advance(plot: Plot, now: number, praetoriumLv: number): boolean {
  const { lev, output } = plot;
  const finishTime = finishTimeOf(plot);
  if (finishTime > 0 && finishTime <= now) {
    if (lev === 0) plot.countedTo = finishTime;
    else ripen(plot, finishTime, praetoriumLv);
    plot.lev++;
    plot.upEndTime = 0;
  }
  if (plot.lev > 0) ripen(plot, now, praetoriumLv);
  return plot.lev !== lev || plot.output !== output;
}

/** Ends the constructions that are due and lets produce ripen. */
export function settle(player: Player): void {
  const interior = interiorOf(player);
  const { now } = player.clock;
  const changed = interior.plots.filter((plot) => advance(plot, now, interior.lev));
  pushPlots(player, changed);
  if (interior.endTime === 0 || interior.endTime > now) return;
  interior.lev++;
  interior.endTime = 0;
  pushPraetorium(player);
}
