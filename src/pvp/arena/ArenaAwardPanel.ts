/*
 * Fills a popup with one row per award band, in the order in which the manager holds them.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { ArenaAwardItem } from './ArenaAwardItem';
import { ArenaManager } from './ArenaManager';
import { word } from './arenaTexts';

/**
 * A row is 150 high, which leaves a gap of 5.
 */
const ROW_STEP = 155;

/** The arena's award list. Its rows never change. */
export class ArenaAwardPanel extends PopPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(500, 674);
    this.setImgTitle('dupRankAwar');
    this.setInnerBg(454, 574, 23, 77);
  }

  protected override configUI(): void {
    this.add(new Label(word('awards')), { y: 84, width: 500, size: 22, textAlign: 'center' });
    const scroller = this.add(new Scroller(), { x: 30, y: 114, width: 445, height: 530, scrollPolicyH: 'off' });
    // Read once, with no listener for a later change: the award table must be parsed before this
    // runs, or the list stays empty.
    for (const [index, band] of ArenaManager.getInstance().awardList.entries()) {
      scroller.content.add(new ArenaAwardItem(band), { y: ROW_STEP * index });
    }
  }
}
