import { Box, type ListCell, Stage, stopTweens } from '#engine';
import { SimpleButton } from '../widgets/SimpleButton';
import { PopPanel } from './PopPanel';
import { ThingTipManager } from './ThingTipManager';
import { ZorScroller } from './ZorScroller';

export interface CardHubLook {
  cardWidth: number;
  cardHeight: number;
  gap: number;
  inView: number;
  /** Of the row. */
  x: number;
  y: number;
  arrowY: number;
}

const SCROLL_MS = 200;
const ARROW_X = 18;

/** A full-screen hub: a row of large cards between two arrows, which have a dot while a card out of view has one. */
export abstract class CardHubBase<C extends ListCell> extends PopPanel {
  list: ZorScroller<C>;
  leftArrow: Box;
  rightArrow: Box;

  protected abstract get look(): CardHubLook;

  protected abstract get cardClass(): new () => C;

  protected abstract hasDot(entry: C['data']): boolean;

  private get cardStep(): number {
    return this.look.cardWidth + this.look.gap;
  }

  /** A card counts as scrolled past once more than half of its step is. */
  private get firstColumn(): number {
    return Math.max(Math.ceil(this.list.scrollH / this.cardStep - 0.5), 0);
  }

  protected override configUI(): void {
    const { cardHeight, gap, inView, x, y } = this.look;
    const width = inView * this.cardStep - gap;
    const list = new ZorScroller(this.cardClass, width, cardHeight, gap, 0, 'columns');
    this.list = this.add(list, { x, y, scrollPolicyV: 'off' });
    list.setOrientation('columns', 1);
    list.setChangeCall(this, () => this.drawArrows(this.firstColumn));
    this.leftArrow = this.addArrow(ARROW_X, 1, () => Math.ceil(list.scrollH / this.cardStep) - 1);
    this.rightArrow = this.addArrow(
      Stage.DESIGN_WIDTH - ARROW_X,
      -1,
      () => Math.floor(list.scrollH / this.cardStep) + 1,
    );
  }

  /** Keeps the place where the row was scrolled to. */
  protected replaceCards(entries: readonly C['data'][]): void {
    this.list.replaceAllDataProvider(entries);
    this.drawArrows(this.firstColumn);
  }

  /** Glides until this column is the first in view, or the nearest that can be. */
  protected moveTo(wanted: number): void {
    const column = Math.max(Math.min(wanted, this.list.items.length - this.look.inView), 0);
    this.list.stopAnimation();
    stopTweens(this.list);
    this.startTween(this.list).to({ scrollH: this.cardStep * column }, SCROLL_MS);
    this.drawArrows(column);
  }

  /** The button is mirrored inside a box, so that its dot is not. */
  private addArrow(x: number, scaleX: number, targetOf: () => number): Box {
    const arrow = this.add(new Box(), { x, y: this.look.arrowY });
    this.onFastTap(arrow.add(new SimpleButton('dupSkin_json.arrow_1_png'), { scaleX }), () => this.moveTo(targetOf()));
    return arrow;
  }

  private drawArrows(column: number): void {
    const [before, after] = [this.list.items.slice(0, column), this.list.items.slice(column + this.look.inView)];
    this.leftArrow.visible = before.length > 0;
    this.rightArrow.visible = after.length > 0;
    ThingTipManager.setTipIcon(
      this.leftArrow,
      before.some((entry) => this.hasDot(entry)),
      20,
      10,
    );
    ThingTipManager.setTipIcon(
      this.rightArrow,
      after.some((entry) => this.hasDot(entry)),
      -45,
      10,
    );
  }
}
