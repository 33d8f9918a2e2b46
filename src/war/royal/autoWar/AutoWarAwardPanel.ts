/*
 * Shows the gathered awards in a strip that scrolls sideways, with one button to confirm and one
 * to go again. `show` is the way in: it keeps the callback, replaces the cells and opens the
 * panel. It uses the strip and the cells before it opens, so `configUI` must have run by then.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import type { PropAwardSocketVo } from '#protocol';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardUtil } from '#welfare/shared/AwardUtil';

const STRIP = { x: 182, width: 700 };
const STEP = 138;
const CELL = 112;
const MOST_CENTRED = 5;

/** What the auto war has gathered since the player last looked. */
export class AutoWarAwardPanel extends SucBasePanel {
  private strip: Scroller;
  private cells: PropsGrid[];
  private again: (() => void) | undefined;

  constructor() {
    super('', true, -1, -1, false);
    this.setSize(1064, 340);
  }

  protected override get titleRes(): string {
    return 'suc_award';
  }

  show(awardList: readonly PropAwardSocketVo[], callback: () => void, thisObject: unknown): void {
    this.again = callback.bind(thisObject);
    this.clear();
    const items = AwardUtil.fromMessage(awardList);
    const rowWidth = STEP * items.length - (STEP - CELL);
    // Three items are 138 * 3 - 26 = 388 wide, so the row starts at (700 - 388) / 2 = 156. Six
    // would need 802, more than the strip has, so they start at 0 and are scrolled.
    const left = items.length > MOST_CENTRED ? 0 : (STRIP.width - rowWidth) / 2;
    this.cells = items.map((item, index) => {
      const cell = PropsGrid.getPropGrid();
      cell.setDataByPropVo(item);
      cell.showNameLabel();
      cell.sizeCut = 2;
      return this.strip.content.add(cell, { x: left + STEP * index });
    });
    this.strip.scrollH = 0;
    this.open();
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    this.gContentGp.add(new Image('autoWarSkin_json.autoWar_gathered_png'), { x: 532, y: 48, centered: true });
    this.strip = this.add(new Scroller(), { ...STRIP, y: 84, height: 146, scrollPolicyV: 'off' });
    const button = (name: string, x: number) =>
      this.add(new SimpleButton(`autoWarSkin_json.autoWar_${name}_png`), { x, y: 252 });
    this.onTap(button('confirm', 350), () => this.close());
    this.onTap(button('again', 564), () => {
      // Closing comes first, so that a callback which shows this panel anew does not have it
      // closed again.
      this.close();
      this.again?.();
    });
  }

  protected override deActive(): void {
    super.deActive();
    this.clear();
  }

  private clear(): void {
    // `splice(0)` empties the list as it hands out the cells, so a second call finds nothing and
    // no cell is disposed of twice.
    for (const cell of this.cells.splice(0)) cell.dispose();
  }
}
