/*
 * Shows a picture and a name, with an effect behind the picture while it floats up and down. A
 * call of show swaps both without touching the motion, which active starts on the figure itself.
 */
import { Image } from '#core/lib/Image';
import { Ease } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';

const RAYS_EFFECT = 10016;
const MIDDLE = { x: 190, y: 280 };
const HOVER = { rise: 10, ms: 1600 };

/** The shrine at the left of both pages, 380 x 593, in which the treasure or the totem floats under its name. */
export class FigureStand extends BaseContainer {
  private figure: Image;
  private nameLabel: Label;

  show(pictureUrl: string, nameHtml: string): void {
    this.figure.loadByURL(pictureUrl);
    this.nameLabel.htmlText = nameHtml;
  }

  protected override configUI(): void {
    this.touchable = false;
    this.add(new Image('masterLink_json.shrine_png'));
    this.figure = this.add(new Image(), { ...MIDDLE, centered: true });
    this.nameLabel = this.add(new Label(), { y: 38, width: 2 * MIDDLE.x, size: 26, textAlign: 'center' });
  }

  protected override active(): void {
    // The effect takes the figure's own child index, which puts it right behind the figure.
    this.startEffect(Effect.createEffect(RAYS_EFFECT), MIDDLE.x, MIDDLE.y, this, this.getChildIndex(this.figure));
    // Setting MIDDLE first starts the loop from the same height each time: from 280 up to 270 and
    // back in 3200 ms.
    this.startTween(this.figure.set(MIDDLE), { loop: true })
      .to({ y: MIDDLE.y - HOVER.rise }, HOVER.ms, Ease.quadInOut)
      .to({ y: MIDDLE.y }, HOVER.ms, Ease.quadInOut);
  }
}
