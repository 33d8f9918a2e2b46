import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { HorseMaterialVo } from './HorseMaterialVo';
import type { Requirement, SacrificeCostVo } from './SacrificeCostVo';

/** Growth by sacrifice: who may be given up for which requirement, and what the player has chosen. */
export abstract class SacrificeManagerBase<
  Thing extends { id: number } = { id: number },
  Need extends Requirement = Requirement,
> extends Emitter {
  /** The choice has changed. */
  static readonly SEL_MATERIAL = eventType('SEL_MATERIAL');

  /** The requirement whose material panel is open. */
  cusConsumeVo: Need | undefined;
  private readonly chosen = new Map<string, HorseMaterialVo>();

  /** What the window has selected to be grown. */
  abstract get subject(): Thing | undefined;

  /** The row of the next level; nothing at the top. */
  abstract getNextCost(thing: Thing): SacrificeCostVo<Need> | undefined;

  /** Files the id under `cusConsumeVo`. One that is filed already stays where it is. */
  addSelect(id: number): void {
    const index = this.cusConsumeVo?.index;
    if (index === undefined || this.indexOf(id) !== undefined) return;
    this.chosen.set(`${index}_${id}`, { index, tid: id });
    this.emit(SacrificeManagerBase.SEL_MATERIAL);
  }

  delSelect(id: number): void {
    if (this.chosen.delete(`${this.indexOf(id)}_${id}`)) this.emit(SacrificeManagerBase.SEL_MATERIAL);
  }

  hasSelect(id: number): boolean {
    return this.indexOf(id) !== undefined;
  }

  getSelectCount(index = this.cusConsumeVo?.index): number {
    return [...this.chosen.values()].filter((choice) => choice.index === index).length;
  }

  /** By "requirement index_id", in the order of choosing. */
  getSelectList(): ReadonlyMap<string, HorseMaterialVo> {
    return this.chosen;
  }

  /** As they are sent: by requirement, and within one in the order of choosing. */
  getSelectIds(): number[] {
    return [...this.chosen.values()].sort((a, b) => a.index - b.index).map(({ tid }) => tid);
  }

  clearSelectList(): void {
    if (this.chosen.size === 0) return;
    this.chosen.clear();
    this.emit(SacrificeManagerBase.SEL_MATERIAL);
  }

  /** What the material panel lists: the free before the bound, the least grown first, none filed elsewhere. */
  getCandidates(need: Need): Thing[] {
    const isOpen = ({ id }: Thing) => (this.indexOf(id) ?? need.index) === need.index;
    return [this.getFreeThings(), this.getBoundThings()].flatMap((things) =>
      this.fitting(things, need, this.subject).filter(isOpen),
    );
  }

  /** Whether there are enough free candidates for this requirement alone. */
  canSelFlag(need: Need): boolean {
    return this.fitting(this.getFreeThings(), need, this.subject).length >= need.count;
  }

  hasItemsFor({ materialList }: SacrificeCostVo<Need>): boolean {
    return materialList.every(({ tid, count }) => BagManager.getInstance().getPropsCountByTid(tid) >= count);
  }

  /** Whether it has a next level whose items are held and whose requirements can all be filled at once. */
  canGrow(thing: Thing | undefined): boolean {
    const cost = thing && this.getNextCost(thing);
    if (!cost || !this.hasItemsFor(cost)) return false;
    const free = this.getFreeThings();
    const offers = cost.consumeList.map((need) => ({ count: need.count, things: this.fitting(free, need, thing) }));
    const taken = new Set<Thing>();
    // The narrowest chooses first, or a wide one could take what only that can use.
    for (const { count, things } of offers.sort((a, b) => a.things.length - b.things.length)) {
      const left = things.filter((it) => !taken.has(it));
      if (left.length < count) return false;
      for (const it of left.slice(0, count)) taken.add(it);
    }
    return true;
  }

  /** All of this kind that can be given up: in the bag, or attached to nobody. */
  protected abstract getFreeThings(): readonly Thing[];

  /** Those that a general wears or carries. They are listed, but cannot be chosen. */
  protected abstract getBoundThings(): readonly Thing[];

  protected abstract fits(thing: Thing, need: Need): boolean;

  /** The least grown first. */
  protected abstract compareGrowth(a: Thing, b: Thing): number;

  private fitting(things: readonly Thing[], need: Need, grown: Thing | undefined): Thing[] {
    return things.filter((it) => it.id !== grown?.id && this.fits(it, need)).sort((a, b) => this.compareGrowth(a, b));
  }

  private indexOf(id: number): number | undefined {
    return [...this.chosen.values()].find(({ tid }) => tid === id)?.index;
  }
}
