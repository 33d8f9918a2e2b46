import { LayerManager } from '#core/app/LayerManager';
import { FadingTip } from './FadingTip';

/** The base of the detail cards, which stay centred on the darkened stage whatever size they take. */
export class BaseTips<T = unknown> extends FadingTip {
  constructor(skinName = '') {
    super(skinName, 0.5);
  }

  /** Each card class defines it to call `setTip` on its one instance. */
  static showTip(_record: never): void {}

  /** Opens the card. A card fills itself from the record, before or after calling this. */
  setTip(_record: T): void {
    this.open();
  }

  open(): void {
    if (!this.parent) this.alpha = 0;
    this.onResizeHandler();
    LayerManager.topPopLayer.addChild(this);
    if (this.onStage) this.tweenOpen();
  }

  /** Centres the card. Without a size of its own it is measured with all its parts, such as a menu at its side. */
  protected onResizeHandler(): void {
    this.horizontalCenter = this.verticalCenter = 0;
  }
}
