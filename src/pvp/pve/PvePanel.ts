/*
 * Shows the open entries as a row of cards, built anew from the manager whenever the panel becomes
 * active.
 */
import { Stage } from '#engine';
import { CardHubBase, type CardHubLook } from '#ui/base/CardHubBase';
import type { PveBaseVo } from './PveBaseVo';
import { PveItem } from './PveItem';
import { PveManager } from './PveManager';

const LOOK: CardHubLook = {
  cardWidth: PveItem.WIDTH,
  cardHeight: PveItem.HEIGHT,
  gap: 10,
  inView: 2,
  x: 115,
  y: 220,
  arrowY: 297,
};

/** The hub of arena and martial contest. */
export class PvePanel extends CardHubBase<PveItem> {
  constructor() {
    super('', false, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.setImgTitle('arena');
    this.openSound = 'click_arena';
  }

  /** Brings an entry into view, at the right end where it can stand there. */
  updateScrollerByType(type: number): void {
    const place = this.list.items.findIndex((entry) => entry.type === type);
    // `moveTo` is given the index of the leftmost card. With two cards in view, place 2 gives 2 +
    // 1 - 2 = 1, so cards 1 and 2 are seen. A type that is not listed leaves the row where it is.
    if (place >= 0) this.moveTo(place + 1 - LOOK.inView);
  }

  protected override get look(): CardHubLook {
    return LOOK;
  }

  protected override get cardClass(): typeof PveItem {
    return PveItem;
  }

  protected override hasDot({ type }: PveBaseVo): boolean {
    return PveManager.getInstance().getFlagValue(type) === 1;
  }

  protected override active(): void {
    // A scroll still running would carry the row away from the start again, so it is stopped
    // before the position is reset.
    this.list.stopAnimation();
    this.list.scrollH = 0;
    this.replaceCards(PveManager.getInstance().baseList);
  }
}
