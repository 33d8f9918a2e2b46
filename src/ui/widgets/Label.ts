import { Pool } from '#core/lib/Pool';
import { stopTweens, TextBox } from '#engine';
import { ColorUtil } from '../util/ColorUtil';

/** The game's text field, which views that redraw often borrow from a pool. */
export class Label extends TextBox {
  static readonly CACHE_POOL = new Pool(() => new Label());
  /** The look that keeps a text readable over any picture: `label.set(Label.OUTLINED)`. */
  static readonly OUTLINED = { stroke: 2, strokeColor: 0x0b0605 } as const;

  constructor(text = '') {
    super(text);
    this.textColor = ColorUtil.WHITE_NUM;
  }

  /** A label as new; give it back with `dispose`. */
  static getLabel(): Label {
    return Label.CACHE_POOL.take();
  }

  override reset(): void {
    super.reset();
    stopTweens(this);
    this.textColor = ColorUtil.WHITE_NUM;
  }

  /** Takes the label off its parent and puts it, as new, into the pool. Its owner must forget it. */
  dispose(): void {
    this.reset();
    // A subclass must not be handed out as a plain label.
    if (this.constructor === Label) Label.CACHE_POOL.release(this);
  }
}
