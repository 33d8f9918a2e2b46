/*
 * Fills a row with one award grid for each item made and then opens as a timed popup. There is one
 * shared panel, so each showing starts by emptying the row.
 */
import { singleton } from '#core/lib/singleton';
import { Row } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { SucBasePanel } from '#ui/base/SucBasePanel';

const WIDTH = 1064;

/** Shows what alchemy has just made. */
export class AlchemySuccPanel extends SucBasePanel {
  private row: Row;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 242);
  }

  static showByPropsList(items: readonly PropsVo[]): void {
    const panel = singleton(AlchemySuccPanel);
    // The row is used before the panel is opened, so configUI must have run by the time singleton
    // returns.
    panel.row.removeChildren();
    for (const data of items) panel.row.add(new TravelAwardGrid(), { data });
    panel.open();
    panel.setTime();
  }

  protected override get titleRes(): string {
    return 'suc_get';
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBg.height = 399;
    this.gLabSeconds.y = 297;
    // As wide as the panel, so that centring the row in it centres the awards in the window.
    this.gContentGp.width = WIDTH;
    this.row = this.gContentGp.add(new Row({ gap: 10 }), { horizontalCenter: 0, y: 50 });
  }
}
