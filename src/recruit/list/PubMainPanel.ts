/*
 * Lays the entries side by side in a scrolling row that is made once. The entries themselves are
 * taken from their pool at every opening and given back at closing, which also renews their red
 * dots.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { MainPubType, PubGround } from '../PubConst';
import { PubMainItem } from './PubMainItem';

/** The sub-generals' pubs are reached by their jump codes only. */
const ENTRIES = [MainPubType.Master];

/** The hub in front of the families of pubs. */
export class PubMainPanel extends PopPanel {
  private row: Scroller;
  private entries: PubMainItem[];

  constructor() {
    super('', false, 0, 1, true, true, PubGround.HUB);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('pub');
    this.openSound = 'click_melting';
  }

  protected override configUI(): void {
    // One entry gives 1 x 457 = 457; more would widen the row up to the full width.
    const width = Math.min(ENTRIES.length * PubMainItem.WIDTH, PopPanel.FULL_WIDTH);
    this.row = this.add(new Scroller(), { horizontalCenter: 0, y: 48, width, height: 560 });
  }

  protected override active(): void {
    this.row.scrollH = 0;
    this.entries = ENTRIES.map((type, index) => {
      const entry = this.row.content.add(PubMainItem.getItem(), { x: index * PubMainItem.WIDTH });
      entry.setData(type);
      return entry;
    });
  }

  protected override deActive(): void {
    // `splice(0)` empties the list as it hands the entries over, so a second call releases none
    // twice.
    for (const entry of this.entries.splice(0)) entry.dispose();
  }
}
