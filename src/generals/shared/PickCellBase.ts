/*
 * Lays out the common frame of a pick list's cell and leaves the content to the subclass. The
 * subclass fills the labels, calls drawOffer to give the button its look for a free or a taken
 * entry, and says in pick what a tap on the button does.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';

/** A cell of a pick list: the subclass's picture, a name, a detail, a foot line, and the button that picks. */
export abstract class PickCellBase<T> extends BaseItemRenderer<T> {
  button: SimpleButton;
  protected nameLabel: Label;
  protected detailLabel: Label;
  protected desLabel: Label;
  private desStrip: Image;

  protected override configUI(): void {
    this.set({ width: 410, height: 145 });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.add(new Image('bgSkin_json.bg_11_png'), { x: 15, y: 18, width: 240, height: 26 });
    this.add(new Image('lineSkin_json.line_2_png'), { width: 318, horizontalCenter: 0, bottom: 29 });
    // Added before desLabel so that it lies behind the text, and kept in a field because drawOffer
    // switches it.
    this.desStrip = this.add(new Image('bgSkin_json.bg_11_png'), { width: 318, height: 26, alpha: 0.8 });
    this.desStrip.set({ horizontalCenter: 0, bottom: 4 });
    this.nameLabel = this.add(new Label(), { x: 125, y: 18, size: 26, textColor: 0xcbe8ff });
    this.detailLabel = this.add(new Label(), { x: 125, y: 60, size: 22 });
    this.desLabel = this.add(new Label(), { horizontalCenter: 0, bottom: 8, size: 20, textColor: 0x8799b3 });
    this.button = this.add(new SimpleButton(), { right: 10, verticalCenter: 0, width: 130, height: 61 });
    this.onTap(this.button, this.pick);
  }

  /** `isTaken`: somebody else has it, and the foot line says who. */
  protected drawOffer(isTaken: boolean, buttonLabel: string): void {
    // Just the strip behind the foot line is switched, not the text, so for a free entry the
    // subclass must empty desLabel itself.
    this.button.source = isTaken ? 'btnSkin_json.btn_2_png' : 'btnSkin_json.btn_3_png';
    this.button.label = buttonLabel;
    this.desStrip.visible = isTaken;
  }

  /**
   * Runs on a tap whether or not the entry is taken, since drawOffer changes the button's look but
   * doesn't disable it.
   */
  protected abstract pick(): void;
}
