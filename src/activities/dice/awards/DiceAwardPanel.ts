/*
 * Lists the possible awards of three kinds of box in one scrolling column. Each activation
 * rebuilds the column from the manager and leaves out the kinds without awards, while the blocks
 * are kept by kind and used again.
 */
import { Column, Scroller } from '#engine';
import { DICE_BOX_TYPE } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { DiceManager } from '../DiceManager';
import { DiceAwardItem } from './DiceAwardItem';

const AREA = { x: 24, y: 79, width: 698 };
const TYPES = [DICE_BOX_TYPE.BIG_BOX, DICE_BOX_TYPE.MIDLE_BOX, DICE_BOX_TYPE.SMALL_BOX];

/** Shows what the boxes of the dice board hold, the best first. */
export class DiceAwardPanel extends PopPanel {
  private area: Scroller;
  private column: Column;
  private blocks: Map<DICE_BOX_TYPE, DiceAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 593);
    this.setImgTitle('diceAward');
    this.setInnerBg(AREA.width, 489, AREA.x, AREA.y);
  }

  updateItem(): void {
    // Emptying the column first keeps the order of TYPES, even if a kind has gained or lost its
    // awards since. The removed blocks stay in the map.
    this.column.removeChildren();
    for (const type of TYPES.filter((it) => DiceManager.getInstance().getAwardListByType(it))) {
      const block = this.blocks.get(type) ?? new DiceAwardItem();
      this.blocks.set(type, block);
      this.column.addChild(block).setData(type);
    }
    // The scroller outlives the rebuild, so without this it could open at the place where it was
    // left.
    this.area.scrollV = 0;
  }

  protected override configUI(): void {
    this.blocks = new Map();
    this.area = this.add(new Scroller(), { ...AREA, height: 484, scrollPolicyH: 'off' });
    this.column = this.area.content.add(new Column({ gap: 2 }), { x: 4, y: 4 });
  }

  protected override active(): void {
    this.updateItem();
  }
}
