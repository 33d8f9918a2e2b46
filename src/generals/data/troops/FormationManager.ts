/*
 * Parses the four formation tables and answers lookups by formation id. Tiles and previews are
 * plain maps with one record per formation, replaced whole on each parse. Levels and refine steps
 * have many rows per formation, so they sit in two LevelTables whose lookup functions are exposed
 * directly as fields. The stores do not refer to each other, so the parse methods can run in any
 * order, and a lookup finds nothing until its own table has come.
 */
import { UrlManager } from '#core/app/UrlManager';
import { LevelTable } from '#core/config/LevelTable';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { mapRows, masterTables } from '../tables';
import { FormationConfigVo } from './FormationConfigVo';
import { FormationLvlUpConfigVo } from './FormationLvlUpConfigVo';
import { FormationPreviewVo } from './FormationPreviewVo';
import { FormationRefineConfigVo } from './FormationRefineConfigVo';
import { restraintBetween, SLOT_COUNT } from './slots';

/** Holds the tables of formations: their tiles, previews, levels and refine steps. */
export class FormationManager {
  /** The formation slots of a general. */
  readonly gridNum = SLOT_COUNT;
  private formations = new Map<number, FormationConfigVo>();
  private previews = new Map<number, FormationPreviewVo>();
  /**
   * The lookup fields below are taken from these two tables once, at construction. The tables must
   * therefore be declared first and refilled in place: a new LevelTable assigned later would leave
   * the lookups on the old one.
   */
  private readonly levels = new LevelTable<FormationLvlUpConfigVo>((row) => row.lvl);
  private readonly refinements = new LevelTable<FormationRefineConfigVo>((row) => row.step);

  // By formation id, and level or step.
  readonly getFormationLvlUpConfig = this.levels.getRow;
  readonly getMaxLvlById = this.levels.getMaxLevel;
  readonly getFormationRefineConfig = this.refinements.getRow;
  readonly getMaxRefineById = this.refinements.getMaxLevel;

  static getInstance(): FormationManager {
    return singleton(FormationManager);
  }

  get allIcon(): string[] {
    return Array.from(this.formations.keys(), (id) => UrlManager.getFormationIcon(id));
  }

  parseConfigData(table: unknown): void {
    this.formations = mapRows(readTable(table, masterTables.formation), (id, row) => new FormationConfigVo(id, row));
  }

  parsePreViewConfigData(table: unknown): void {
    // The preview does not store its formation id; only the map key ties it to one.
    this.previews = mapRows(readTable(table, masterTables.formation_preview), (_, row) => new FormationPreviewVo(row));
  }

  parseLvlUpConfigData(table: unknown): void {
    // The level is the key of the nested map, not a column of the row, so it is passed in. A
    // formation 3 with costs under 1 and 2 yields two records, (3, 1) and (3, 2).
    this.levels.fill(readTable(table, masterTables.formation_lvlup), (id, entry) =>
      Array.from(entry.formation_cost, ([level, row]) => new FormationLvlUpConfigVo(id, level, row)),
    );
  }

  parseRefineConfigData(table: unknown): void {
    this.refinements.fill(readTable(table, masterTables.formation_refine), (id, entry) =>
      Array.from(entry.formation_cost, ([step, row]) => new FormationRefineConfigVo(id, step, row)),
    );
  }

  getFormationConfigVo(id: number): FormationConfigVo | undefined {
    return this.formations.get(id);
  }

  /**
   * This is the current map itself, not a copy. A later parse builds a new one, so a caller that
   * holds on to this keeps the old formations.
   */
  getAllFormationConfigVo(): ReadonlyMap<number, FormationConfigVo> {
    return this.formations;
  }

  getPreviewConfigVo(id: number): FormationPreviewVo | undefined {
    return this.previews.get(id);
  }

  /** 1 when a counters b, else 2 when b counters a, else 0. */
  getRestraintType(a: number, b: number): number {
    // If each lists the other, a is tested first and the answer is 1. An id that has no row
    // counters nothing.
    return restraintBetween(this.formations, a, b);
  }
}
