/*
 * Draws what the list cells of generals and sub-generals share. When new data arrives, dataChanged
 * lets the subclass draw its head, then sets stars, name and level, and finally asks hasDot
 * whether the red dot belongs there. Selection is handled apart from that, by a frame that is
 * shown or hidden.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { StarCount } from './StarCount';
import { word } from './sharedTexts';

const WIDEST_NAME = 100;

/** What a cell reads of a general or a sub-general. */
interface RosterEntry {
  name: string;
  color: number;
  level: number;
  awakenLv: number;
}

/** The list cell of a general or a sub-general: the subclass's head, then stars, name and level. */
export abstract class RosterCellBase<T extends RosterEntry> extends BaseItemRenderer<T> {
  protected ground: Image;
  protected levelLabel: Label;
  private stars: StarCount;
  private nameLabel: Label;
  private selection: Box;

  /**
   * A subclass may override this to show another text; the colour still comes from the entry.
   */
  protected get shownName(): string {
    return this.data.name;
  }

  addBubble(): void {
    ThingTipManager.setTipIcon(this, true, this.width - 43, 2);
  }

  removeBubble(): void {
    ThingTipManager.setTipIcon(this, false);
  }

  protected override configUI(): void {
    this.set({ width: 298, height: 118 });
    const ground = { left: 8, right: 14, verticalCenter: 0, height: 115 };
    // Must stay the first child, because a subclass inserts its head at index 1, directly above
    // it.
    this.ground = this.add(new Image('master_json.bg_1_png', [0, 54, 238, 1]), ground);
    this.stars = this.add(new StarCount(), { x: 118, y: 11 });
    this.nameLabel = this.add(new Label(), { x: 118, y: 56 });
    this.levelLabel = this.add(new Label(), { x: 118, y: 86, size: 20 });
    // Takes the same rectangle as the ground, and is not touchable, so it can't catch taps meant
    // for the cell.
    this.selection = this.add(new Box(), { ...ground, visible: false, touchable: false });
    this.selection.add(stretched('selection'), {
      percentWidth: 100,
      percentHeight: 100,
    });
    this.selection.add(new Image('itemSkin_json.item_select_2_png'), { right: -12, verticalCenter: 0 });
  }

  protected override dataChanged(): void {
    const { color, level, awakenLv } = this.data;
    this.drawHead();
    this.stars.count = awakenLv;
    // The size goes back to 20 each time, since a longer name shown earlier in this cell may have
    // left it at 18.
    this.nameLabel.set({ text: this.shownName, size: 20, textColor: ColorUtil.getPropColor(color) });
    // Measured after text and size are set: a name 104 wide shrinks to size 18, one of exactly 100
    // keeps 20. It is not measured again, so a very long name can still run over.
    if (this.nameLabel.width > WIDEST_NAME) this.nameLabel.size = 18;
    this.levelLabel.htmlText = word('levelIs', level);
    // Both branches are needed, because the cell may still carry the dot of the entry it showed
    // before.
    if (this.hasDot()) this.addBubble();
    else this.removeBubble();
  }

  protected override selectedChanged(): void {
    this.selection.visible = this.selected;
  }

  protected abstract drawHead(): void;

  protected abstract hasDot(): boolean;
}
