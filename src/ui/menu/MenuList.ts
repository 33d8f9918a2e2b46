import { LayerManager } from '#core/app/LayerManager';
import { Box, Column, GameTouch } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { Backdrop } from '../base/Backdrop';
import { keepOnStage } from '../base/keepOnStage';
import { ColorUtil } from '../util/ColorUtil';
import { SimpleButton } from '../widgets/SimpleButton';

const ENTRY_HEIGHT = 52;
const PADDING = 6;

export interface MenuEntry {
  label: string;
  isChosen?: boolean;
  choose(): void;
}

/** A column of entries that drops down above all panels, and goes when one is chosen or a tap lands beside it. */
export class MenuList extends Box {
  private readonly column = new Column({ padding: PADDING });

  constructor() {
    super();
    this.add(new Backdrop(0)).addEventListener(GameTouch.TAP, this.removeFromParent, this);
    const frame = stretched('panel');
    this.add(frame, { percentWidth: 100, percentHeight: 100, inLayout: false });
    this.add(this.column);
  }

  /** Opens with its top left corner at a stage point, or as near to it as it fits. */
  openAt(entries: readonly MenuEntry[], x: number, y: number, width: number): void {
    this.column.removeChildren();
    for (const entry of entries) this.addEntry(entry, width - 2 * PADDING);
    if (entries.length === 0) this.removeFromParent();
    else LayerManager.topPopLayer.addChild(this);
    keepOnStage(this, x, y);
  }

  private addEntry({ label, isChosen, choose }: MenuEntry, width: number): void {
    const button = this.column.add(new SimpleButton('btnSkin_json.btn_11_png', label), {
      scale9Grid: [16, 16, 205, 20],
      width,
      height: ENTRY_HEIGHT,
      labelSize: 22,
      labelColor: isChosen ? ColorUtil.BUTTON_YELLOW : ColorUtil.WHITE_NUM,
    });
    const onTap = () => {
      this.removeFromParent();
      choose();
    };
    button.addEventListener(GameTouch.TAP, onTap, this);
  }
}
