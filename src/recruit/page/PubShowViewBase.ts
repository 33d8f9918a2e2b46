/*
 * Rotates through a pub's generals with two reused cards. setPubId loads the list, resets both
 * cards and starts takeTurn, which then keeps itself going by calling itself with the cards
 * swapped. Leaving the stage stops the tweens and with them the rotation.
 */
import { Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ItemTips } from '#ui/util/ItemTips';
import { generalRow } from '../data/generalRow';
import type { PubFamily } from '../PubFamily';
import { PubHeadSubView } from '../shared/PubHeadSubView';

const REST_X = 466;
const REST_MS = 1800;
const CROSSING_MS = 3000;

/** How far the stage reaches beyond the page on each side. */
const margin = () => Math.ceil((stage.width - Stage.DESIGN_WIDTH) / 2);
const waitingX = () => Stage.DESIGN_WIDTH + margin();

/** The generals of a pub pass by without end: two cards take turns, one resting while the other waits. */
export abstract class PubShowViewBase extends BaseContainer {
  private gMasterList: number[];
  private cards: PubHeadSubView[];

  protected abstract get family(): PubFamily;

  /** Starts the rotation anew. */
  setPubId(pubId: number): void {
    this.gMasterList = this.family.manager.getPubShowList(pubId);
    this.resetPos();
    this.takeTurn(this.cards[0], this.cards[1]);
  }

  protected override configUI(): void {
    this.set({ width: Stage.DESIGN_WIDTH, height: 545, touchEnabled: false });
    this.cards = [new PubHeadSubView(), new PubHeadSubView()];
    for (const card of this.cards) {
      this.onTap(this.add(card, { y: 4, visible: false }), () => {
        const general = card.getData();
        if (general) ItemTips.open('master', general);
      });
    }
  }

  protected override deActive(): void {
    this.resetPos();
  }

  private resetPos(): void {
    for (const [index, card] of this.cards.entries()) {
      // The pending takeTurn calls hang on these tweens, so stopping them keeps an old rotation
      // from running beside a new one.
      stopTweens(card);
      card.set({ x: index === 0 ? REST_X : waitingX(), visible: false });
    }
  }

  /** A general without a row ends the rotation. */
  private takeTurn(card: PubHeadSubView, next: PubHeadSubView): void {
    const [tid] = this.gMasterList;
    // Moves the first id to the end: [1, 2, 3] becomes [2, 3, 1].
    this.gMasterList.push(...this.gMasterList.splice(0, 1));
    const general = generalRow(tid);
    if (!general) return;
    card.setData(general);
    // Only the first card after a reset is already in place, and it appears at once. Later cards
    // fade in from the right.
    const isInPlace = card.x === REST_X;
    card.set({ visible: true, alpha: isInPlace ? 1 : 0 });
    const turn = this.startTween(card);
    if (!isInPlace) turn.to({ x: REST_X, alpha: 1 }, CROSSING_MS);
    // The next card sets out as this one leaves. It needs 3000 ms to cross and rests 1800, so this
    // card, parked again after 3000, is ready in time for its turn.
    turn
      .wait(REST_MS)
      .call(() => this.takeTurn(next, card))
      .to({ x: -margin() - card.width, alpha: 0 }, CROSSING_MS)
      .call(() => card.set({ x: waitingX() }));
  }
}
