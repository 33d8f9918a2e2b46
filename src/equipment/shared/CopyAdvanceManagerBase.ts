import { LevelTable } from '#core/config/LevelTable';
import { type RowOf, raw, type Shape } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { Emitter } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import type { CopyStepBaseVo } from './CopyStepBaseVo';
import { GearConst } from './GearConst';
import type { GearSelectionBase } from './GearSelectionBase';

const readCost = raw.record({ step: raw.number, step_item1: raw.list(raw.number) });

/** The steps that items take by consuming copies of themselves, and the copies chosen for the next one. */
export abstract class CopyAdvanceManagerBase<Step extends CopyStepBaseVo = CopyStepBaseVo> extends Emitter {
  private readonly steps: Pick<LevelTable<Step>, 'fill' | 'getRow' | 'getMaxLevel'> = new LevelTable<Step>(
    (row) => row.step,
  );
  readonly getAdvanceBaseVo = this.steps.getRow;
  readonly getMaxStepByTid = this.steps.getMaxLevel;
  private chosen: number[] = [];

  /** Names the item that is to advance. */
  abstract get selection(): GearSelectionBase;

  /** Of the selected item. */
  get nextStep(): Step | undefined {
    return this.getAdvanceBaseVoByEquipVo(this.selection.selecteEquip);
  }

  /** The bag's copies of the selected item, the least grown first. */
  get candidates(): PropsVo[] {
    const item = this.selection.selecteEquip;
    const copies = item ? BagManager.getInstance().getPropsListByTid(item.tid) : [];
    return copies.filter(({ id }) => id !== item?.id).sort(GearConst.sortEquip);
  }

  /** The item's next step; nothing at its top. */
  getAdvanceBaseVoByEquipVo(item: PropsVo | undefined): Step | undefined {
    return item && this.getAdvanceBaseVo(item.tid, item.step + 1);
  }

  /** Whether the bag holds enough for the next step, whatever is chosen. The item is no material of its own. */
  checkCanAdvance(item: PropsVo | undefined): boolean {
    const next = this.getAdvanceBaseVoByEquipVo(item);
    if (!item || !next || next.materiaTid <= 0 || next.count <= 0) return false;
    const bag = BagManager.getInstance();
    const itself = bag.getPropsById(item.id)?.tid === next.materiaTid ? 1 : 0;
    return bag.getPropsCountByTid(next.materiaTid) - itself >= next.count;
  }

  /** Ids of bag items, in the order of choosing. */
  getSelectList(): readonly number[] {
    return this.chosen;
  }

  setSelectList(ids: readonly number[]): void {
    this.chosen = [...ids];
  }

  clearSelectList(): void {
    this.setSelectList([]);
  }

  addSelect(id: number): void {
    if (!this.chosen.includes(id)) this.chosen.push(id);
  }

  delSelect(id: number): void {
    if (this.chosen.includes(id)) this.chosen.splice(this.chosen.indexOf(id), 1);
  }

  /** Adds the least grown copies until the next step has enough. */
  topUp(): void {
    const count = this.nextStep?.count ?? 0;
    for (const { id } of this.candidates) if (this.chosen.length < count) this.addSelect(id);
  }

  /** For `parseConfigData`. `shape` reads what a step has besides its cost; of two rows for a step the later holds. */
  protected readSteps<S extends Shape>(
    table: unknown,
    shape: S,
    make: (cost: CopyStepBaseVo, row: RowOf<S>) => Step,
  ): void {
    const readRest = raw.record(shape);
    const readStep = (row: unknown, place?: string) => ({ ...readCost(row, place), rest: readRest(row, place) });
    this.steps.fill(readTable(table, { equip_upgrade: raw.list(readStep) }), (tid, { equip_upgrade }) => {
      const byStep = new Map(equip_upgrade.map((row) => [row.step, row]));
      return Array.from(byStep.values(), ({ step, step_item1: [materiaTid = 0, count = 0], rest }) =>
        make({ tid, step, materiaTid, count }, rest),
      );
    });
  }
}
