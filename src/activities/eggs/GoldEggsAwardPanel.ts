/*
 * Lists the possible contents of the eggs in a scrolling column. Each time the window is shown it
 * reads the kinds from its copy's manager and fills one block for each, building blocks only when
 * there are not enough.
 */
import { Column, Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { GoldEggsAwardItem } from './GoldEggsAwardItem';
import type { EggsCopy } from './GoldEggsRow';

const AREA = { x: 24, y: 79, width: 698 };

/** Shows what the eggs may hold, a block for each kind. */
export class GoldEggsAwardPanel extends PopPanel {
  declare readonly copy: EggsCopy;
  private area: Scroller;
  private column: Column;
  /** Also those that wait for more kinds. */
  private blocks: GoldEggsAwardItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 593);
    this.setImgTitle('diceAward');
    this.setInnerBg(AREA.width, 489, AREA.x, AREA.y);
  }

  protected override configUI(): void {
    this.blocks = [];
    this.area = this.add(new Scroller(), { ...AREA, height: 484, scrollPolicyH: 'off' });
    this.column = this.area.content.add(new Column({ gap: 2 }), { x: 4, y: 4 });
  }

  protected override active(): void {
    const { preAwardList } = this.copy.Manager.getInstance();
    // The blocks are matched to the kinds by position. If the list shrinks from three to two, the
    // third block leaves the column but stays in the array, ready for a longer list.
    for (const [index, kind] of preAwardList.entries()) {
      this.blocks[index] ??= new GoldEggsAwardItem();
      this.column.addChild(this.blocks[index]).setData(kind);
    }
    for (const block of this.blocks.slice(preAwardList.length)) block.removeFromParent();
    // The blocks are reused, so the scroll is set back to start from the top.
    this.area.scrollV = 0;
  }
}
