/*
 * Lays out a card for each running emergency in two columns and redraws them whenever the manager
 * reports a change while the panel is open. Cards are kept by position, not by emergency, so a
 * redraw may give a card another emergency.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { SuddenItem } from './SuddenItem';
import { SuddenManager } from './SuddenManager';

const FIELD = { x: 26, y: 78, width: 666, height: 477 };

/**
 * Fills row by row: index 3 lands in the second column of the second row, at x 347 and y 161.
 */
const placeOf = (index: number) => ({ x: 27 + (index % 2) * 320, y: 5 + 156 * Math.floor(index / 2) });

/** The emergencies that run, as cards. */
export class SuddenPanel extends PopPanel {
  private scroller: Scroller;
  /** All that were ever made; the spare ones are off the stage. */
  private cards: SuddenItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(719, 582);
    this.setImgTitle('sudden');
    this.setInnerBg(FIELD.width, FIELD.height, FIELD.x, FIELD.y);
  }

  protected override configUI(): void {
    this.cards = [];
    this.scroller = this.add(new Scroller(), { ...FIELD, scrollPolicyH: 'off' });
  }

  protected override active(): void {
    this.listen(SuddenManager.getInstance(), SuddenManager.UPDATE_DATA, this.drawCards);
    this.drawCards();
  }

  protected override deActive(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }

  private drawCards(): void {
    const { content } = this.scroller;
    // Everything comes off first, so after a shrink from three emergencies to one the two spare
    // cards stay away but remain in the array for later.
    content.removeChildren();
    for (const [index, emergency] of SuddenManager.getInstance().getSuddenVoList().entries()) {
      this.cards[index] ??= new SuddenItem();
      // Set before the card is added, so that on entering the stage it counts down for the right
      // emergency.
      this.cards[index].setData(emergency);
      content.add(this.cards[index], placeOf(index));
    }
  }
}
