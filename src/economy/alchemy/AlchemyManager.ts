import { mapTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { AlchemyConfigVo } from './AlchemyConfigVo';

/** The largest count that a request can carry. */
const MOST_MAKES = 2 ** 31 - 1;

/** The recipes, how often the bag allows each to be made, and the one chosen. */
export class AlchemyManager extends Emitter {
  static readonly SELECT_CHANGE = eventType('SELECT_CHANGE');

  private rows: readonly AlchemyConfigVo[] = [];
  /** Picked from the rows on first use, when the item table is in as well. */
  private recipes: Map<number, AlchemyConfigVo> | undefined;
  private makeCounts = new Map<number, number>();
  private chosenTid = 0;

  static getInstance(): AlchemyManager {
    return singleton(AlchemyManager);
  }

  /** The product chosen in the panel; 0 for none. */
  get selectTid(): number {
    return this.chosenTid;
  }

  set selectTid(tid: number) {
    if (tid === this.chosenTid) return;
    this.chosenTid = tid;
    this.emit(AlchemyManager.SELECT_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.rows = [...mapTable(table, (id, row) => new AlchemyConfigVo(id, row)).values()];
    this.recipes = undefined;
  }

  /** By product. */
  getAllConfigData(): ReadonlyMap<number, AlchemyConfigVo> {
    this.recipes ??= new Map(this.rows.filter(namesKnownItems).map((recipe) => [recipe.tid, recipe]));
    return this.recipes;
  }

  getAlchemyConfigData(tid: number): AlchemyConfigVo | undefined {
    return this.getAllConfigData().get(tid);
  }

  /** Counts anew from the bag; true when anything can be made. */
  initMakeMaxCount(): boolean {
    this.makeCounts = new Map([...this.getAllConfigData()].map(([tid, recipe]) => [tid, countMakes(recipe)]));
    return [...this.makeCounts.values()].some((count) => count > 0);
  }

  makeMaxCount(tid: number): number {
    return this.makeCounts.get(tid) ?? 0;
  }
}

function countMakes({ material }: AlchemyConfigVo): number {
  const bag = BagManager.getInstance();
  const needed = material.filter(({ count }) => count > 0);
  return Math.min(MOST_MAKES, ...needed.map(({ tid, count }) => Math.floor(bag.getPropsCountByTid(tid) / count)));
}

function namesKnownItems(recipe: AlchemyConfigVo): boolean {
  const unknown = [recipe, ...recipe.material].find(({ tid }) => !PropsManager.getInstance().getPropConfigData(tid));
  if (unknown) log.warn(`The recipe of ${recipe.tid} names the unknown item ${unknown.tid}`);
  return !unknown;
}
