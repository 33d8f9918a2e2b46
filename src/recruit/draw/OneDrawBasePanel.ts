/*
 * Plays two overlapping effects and then shows the single card with its notice and buttons. The
 * ceremony calls onStartHandler, the end of the forming effect calls updateView, and the fallback
 * reaches the same updateView through forceResult if an effect gets stuck. Both effects are
 * lead-ins, so the fallback can cancel them before it shows the result.
 */
import { Effect } from '#ui/effect/Effect';
import type { PubConfigVo } from '../data/PubConfigVo';
import { type AgainOffer, oneDrawOffer } from './againOffers';
import { centredCard } from './centredCard';
import type { DrawCard } from './DrawKind';
import { CARD_CENTRE, DrawEffect } from './drawConst';
import { PubDrawBasePanel } from './PubDrawBasePanel';

/** The frame of the gathering light at which the card begins to form. */
const FORMING_FRAME = 5;

/** The result of a single draw: light gathers over the table and turns into one large card. */
export abstract class OneDrawBasePanel extends PubDrawBasePanel {
  private card: DrawCard;

  get specialFrame(): number {
    return 15;
  }

  protected override configUI(): void {
    super.configUI();
    this.card = this.add(centredCard(this.kind.makeCard()));
  }

  protected override active(): void {
    super.active();
    this.card.visible = false;
  }

  protected onStartHandler(): void {
    const gathering = this.showOverCard(this.leadIn(DrawEffect.GATHERING));
    this.atFrameOf(gathering, FORMING_FRAME, () => {
      const forming = this.leadIn(DrawEffect.CARD_FORMING, this.onFormed);
      this.startTween(forming.set({ alpha: 0 })).to({ alpha: 1 }, 300);
      this.showOverCard(forming);
    });
  }

  protected forceResult(): void {
    this.updateView();
  }

  protected override offerOf(pub: PubConfigVo): AgainOffer {
    return oneDrawOffer(pub, this.kind.family.manager);
  }

  protected updateView(): void {
    const [tid] = this.gMasterList;
    this.result.visible = true;
    // An id that the card cannot show hides it, while the notice and buttons still appear.
    this.card.visible = this.card.show(tid);
    if (this.gIsFirst || !this.kind.isOwned(tid)) this.result.tellOfChapters(this.kind, tid);
    else this.result.setNotice(this.kind.overflowsBy(this.gTimes));
    this.updateBtn();
    this.reportEnd();
    // Dropped only now, unlike in the grid: until this point the result still hangs on effects
    // that may not load.
    this.dropFallback();
  }

  private onFormed(): void {
    // These two merely decorate the finished card, so they are not lead-ins and nothing waits for
    // them.
    for (const id of [DrawEffect.CARD_FLASH, DrawEffect.CARD_GLOW]) {
      this.showOverCard(Effect.createEffect(id).set({ needPlay: true }));
    }
    this.updateView();
  }

  private showOverCard(effect: Effect): Effect {
    return this.startEffect(effect, CARD_CENTRE.x, CARD_CENTRE.y);
  }
}
