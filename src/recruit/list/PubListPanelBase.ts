/*
 * Builds a scrolling row of cells from a family's pub settings and sends the player on when one is
 * tapped. A subclass names its `family` and calls `addCells` from `configUI`; a tapped cell then
 * reports its pub to `enter`, which emits the event that fits its type.
 */
import { SoundUtil } from '#core/lib/SoundUtil';
import { Scroller } from '#engine';
import { PubType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import type { PubConfigVo } from '../data/PubConfigVo';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import type { PubFamily } from '../PubFamily';
import { PubTypeItemBase } from './PubTypeItemBase';

/** The pubs of one family, side by side. */
export abstract class PubListPanelBase extends PopPanel {
  /** By pub id. */
  protected cells: Map<number, PubTypeItemBase>;

  constructor(title: string, ground: number) {
    super('', false, 0, 1, true, true, ground);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle(title);
  }

  protected abstract get family(): PubFamily;

  /** For `configUI`: a cell for each pub, `step` apart. */
  protected addCells(Cell: new () => PubTypeItemBase, step: number): void {
    const row = this.add(new Scroller(), { horizontalCenter: 0, y: 48, height: 560 });
    this.cells = new Map();
    for (const [index, pub] of this.family.manager.getPubConfig().entries()) {
      const cell = new Cell();
      cell.setData(pub);
      cell.addEventListener(PubTypeItemBase.SELECT_ITEM_CHANGE, ({ data }) => this.enter(data), this);
      this.cells.set(pub.id, row.content.add(cell, { x: index * step }));
    }
    // Set after the cells, whose extent it follows: a short row shrinks and so stays centred, a
    // long one stops at the full width and scrolls.
    row.width = Math.min(row.content.width, PopPanel.FULL_WIDTH);
  }

  protected override active(): void {
    SoundUtil.playEffectSound('click_pub');
  }

  private enter({ id: pubId }: PubConfigVo): void {
    const { manager, superManager, dispatcher, events } = this.family;
    const type = manager.getPubTypeById(pubId);
    // Any type but normal and top counts as super; a missing or zero type takes the ordinary way.
    const isSuper = type && type !== PubType.Normal && type !== PubType.Top;
    if (isSuper) superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_DETAIL_PANEL, { pubId });
    else dispatcher.emit(events.OPEN_DETAIL, { pubId });
  }
}
