/*
 * Draws a group's name centred on a ground picture that tells whether the tab is selected.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { Image } from '../lib/Image';
import { CAPTION_COLOR } from './gmParts';

/** The tab of one group in the GM console. */
export class GmGroupItem extends BaseItemRenderer<string> {
  private ground: Image;
  private caption: Label;

  protected override configUI(): void {
    const size = { width: 190, height: 54 };
    this.ground = this.add(new Image(), size);
    this.caption = this.add(new Label(), {
      ...size,
      size: 20,
      textColor: CAPTION_COLOR,
      textAlign: 'center',
      verticalAlign: 'middle',
    });
    // Gives the ground its first picture; setting the data changes the caption alone, so a tab
    // would not get one from there.
    this.selectedChanged();
  }

  protected override dataChanged(): void {
    this.caption.text = this.data;
  }

  protected override selectedChanged(): void {
    this.ground.source = this.selected ? 'btnSkin_json.btn_14_png' : 'btnSkin_json.btn_13_png';
  }
}
