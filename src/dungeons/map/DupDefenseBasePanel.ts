import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FIGHT_FACE } from '../stageParts/looks';
import { CellGroup } from './CellGroup';
import { DupCruSadeDefineItem } from './DupCruSadeDefineItem';
import { DupExpeditionPropGrid } from './DupExpeditionPropGrid';

/** The x of a cell in a row whose middle cell lies at `middle`. */
export const centredX = (middle: number, step: number, count: number, index: number) =>
  middle + step * (index - (count - 1) / 2);

/** Who defends a stage and what it drops, over a fight button. */
export abstract class DupDefenseBasePanel extends PopPanel {
  fightButton: SimpleButton;
  private defenders: CellGroup<DupCruSadeDefineItem>;
  private drops: CellGroup<DupExpeditionPropGrid>;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(720, 545);
    this.setImgTitle('define');
    this.setInnerBg(675, 444);
  }

  protected abstract onFight(): void;

  protected override configUI(): void {
    this.add(new Image('dupCruSadeSkin_json.defeneBg_png'), { x: 26, y: 80 });
    this.defenders = this.add(new CellGroup(() => new DupCruSadeDefineItem()), { y: 95 });
    this.drops = this.add(new CellGroup(() => new DupExpeditionPropGrid().set({ scale: 0.8 })), { y: 318 });
    this.fightButton = this.add(new SimpleButton(FIGHT_FACE), { x: 278, y: 446 });
    this.onTap(this.fightButton, this.onFight);
  }

  protected showDefenders(tids: readonly number[]): void {
    const generals = tids.flatMap((tid) => MasterManager.getInstance().getMonsterVo(tid) ?? []);
    this.defenders.fill(generals, (cell, general, index) => {
      cell.set({ x: centredX(305, 130, generals.length, index) }).setData(general);
    });
  }

  /** The first `firstPassCount` of them are marked as those of the first pass. */
  protected showDrops(items: readonly PropsVo[], firstPassCount = 0): void {
    // More than five move closer, to stay inside the panel.
    const step = Math.min(125, 640 / items.length);
    this.drops.fill(items, (cell, item, index) => {
      cell.set({ x: centredX(316, step, items.length, index) }).setInfo(item, index < firstPassCount);
    });
  }
}
