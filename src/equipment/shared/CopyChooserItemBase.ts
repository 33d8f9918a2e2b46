// biome-ignore-all lint/complexity/noThisInStatic: each subclass has a pool of its own
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { CheckBox } from '#ui/widgets/CheckBox';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { CopyAdvanceManagerBase } from './CopyAdvanceManagerBase';

const word = languageTexts({ useLevel: 57, enoughChosen: 58 });
const [WIDTH, HEIGHT] = [366, 124];

/** One copy in the chooser, which a tap ticks and unticks. */
export abstract class CopyChooserItemBase extends BaseItemRenderer<PropsVo> {
  tick: CheckBox;
  private grid: PropsGrid;
  private nameLabel: Label;
  private levelLabel: Label;

  protected abstract get manager(): CopyAdvanceManagerBase;

  protected get showsUseLevel(): boolean {
    return true;
  }

  /**
   * Here `this` is the class that the call is made on, so entries of different subclasses are
   * never mixed in one pool.
   */
  static getItem<T extends CopyChooserItemBase>(this: new () => T): T {
    return CellPools.of(this).take();
  }

  /**
   * The entry leaves its parent before it goes back to the pool, so that it is not still on
   * display when it is taken again.
   */
  static cacheItem(entry: CopyChooserItemBase): void {
    entry.removeFromParent();
    CellPools.release(entry);
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(new Image('buildSkin_json.selMaterialBg_png'), { width: WIDTH, height: HEIGHT });
    this.grid = this.add(new PropsGrid(), { x: 11, y: 10, scale: 0.92 });
    // Without the level line the name moves down from 28 to 50, nearer the middle of the entry.
    this.nameLabel = this.add(new Label(), { x: 128, y: this.showsUseLevel ? 28 : 50, size: 24 });
    this.levelLabel = this.add(new Label(), { x: 128, y: 74, size: 20, visible: this.showsUseLevel });
    // The box takes no taps itself. They reach the entry, whose toggle can still refuse them.
    this.tick = this.add(new CheckBox(), { x: 304, y: 41, touchable: false });
    this.onTap(this, this.toggle);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.grid.setDataByPropVo(data);
    this.nameLabel.htmlText = data.colorName;
    this.levelLabel.htmlText = word('useLevel') + data.useLvl;
    this.drawTick();
  }

  private drawTick(): void {
    this.tick.onlySelected = this.manager.getSelectList().includes(this.data.id);
  }

  private toggle(): void {
    const { manager, data } = this;
    const { nextStep } = manager;
    // Unticking is tested first, so a full list can still be reduced. With a count of 2 and two
    // copies chosen, a tap on a third only shows the message, while a tap on a ticked one removes
    // it. Without a next step nothing is added.
    if (this.tick.selected) manager.delSelect(data.id);
    else if (nextStep && manager.getSelectList().length >= nextStep.count) Message.show(word('enoughChosen'));
    else if (nextStep) manager.addSelect(data.id);
    // Reads the manager's list again, so after a refused tap the box stays unticked.
    this.drawTick();
  }
}
