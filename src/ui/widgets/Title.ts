/*
 * Shows one picture looked up by title id and hangs it by its middle or its foot. `configUI` makes
 * the picture that `setId` and `verticalAlign` work on, so it has to run before either.
 */
import { AppearanceManager } from '#city/AppearanceManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '../base/BaseContainer';
import { TitleVerticalAlign } from './TitleVerticalAlign';

/** A player's title picture, centred on its `x`. */
export class Title extends BaseContainer {
  private picture: Image;
  private align: TitleVerticalAlign;

  get verticalAlign(): TitleVerticalAlign {
    return this.align;
  }

  set verticalAlign(value: TitleVerticalAlign) {
    this.align = value;
    this.picture.pivot = value === TitleVerticalAlign.CENTER ? Image.MIDDLE : Image.FOOT;
  }

  /** Title 0, like one that the table lacks, is none. */
  setId(id = 0): void {
    // Id 0 never reaches the table; both cases of no title end in an empty source.
    const vo = id ? AppearanceManager.getInstance().getTitleVo(id) : undefined;
    this.picture.source = vo ? UrlManager.getTitleUrl(vo.image) : '';
  }

  reset(): void {
    this.setId(0);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.picture = this.add(new Image());
    // Goes through the setter, so that the stored value and the pivot agree; the picture must
    // exist by then.
    this.verticalAlign = TitleVerticalAlign.BOTTOM;
  }
}
