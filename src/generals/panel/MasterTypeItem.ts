/*
 * Draws a button of 237 by 52 with a centred label and swaps its picture while it is pressed.
 * Writing `type` also sets the label, so a text of one's own has to be written after it.
 */
import { Image } from '#core/lib/Image';
import { GameTouch } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { typeFilterName } from '../shared/typeFilters';

/** One entry of the type filter. */
export class MasterTypeItem extends BaseContainer {
  private image: Image;
  private label: Label;
  private tabType: number;
  private pressedSource: string;
  private normalSource: string;

  get type(): number {
    return this.tabType;
  }

  set type(value: number) {
    this.tabType = value;
    this.text = this.getNameByType(value);
  }

  set size(value: number) {
    this.label.size = value;
  }

  set text(value: string) {
    this.label.text = value;
  }

  set textAlpha(value: number) {
    this.label.alpha = value;
  }

  /**
   * The normal picture is drawn at once; the pressed one waits for a touch.
   */
  setAssets(pressed: string, normal: string): void {
    this.pressedSource = pressed;
    this.image.source = this.normalSource = normal;
  }

  getNameByType(type: number): string {
    return typeFilterName(type);
  }

  protected override configUI(): void {
    // Touches land on the entry as a whole, not on its picture or label.
    this.set({ width: 237, height: 52, touchChildren: false });
    this.image = this.add(new Image());
    this.label = this.add(new Label(), { horizontalCenter: 0, verticalCenter: 0, textColor: 0xcbe8ff });
    this.addEventListener(GameTouch.BEGIN, () => this.image.set({ source: this.pressedSource }));
    // Without the release outside, a finger that slides off would leave the pressed picture
    // standing.
    for (const type of [GameTouch.END, GameTouch.RELEASE_OUTSIDE]) {
      this.addEventListener(type, () => this.image.set({ source: this.normalSource }));
    }
  }
}
