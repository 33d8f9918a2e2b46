import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '../widgets/Label';

/** As near to the title pictures as text comes. */
const TEXT = { ...Label.OUTLINED, size: 30, bold: true, textColor: 0xf0c765 };

/** A panel's title, as a picture or as text: the one set last shows, in the middle of this box's height. */
export class PanelTitle extends Box {
  readonly image: Image;
  readonly label: Label;

  constructor(across: { x: number } | { horizontalCenter: number }) {
    super();
    this.touchable = false;
    this.inLayout = false;
    this.image = this.add(new Image(), { ...across, verticalCenter: 0 });
    this.label = this.add(new Label(), { ...across, verticalCenter: 0, ...TEXT });
  }

  showPicture(name: string): void {
    const url = UrlManager.getPanelTitleUrl(name);
    this.label.text = '';
    if (url !== this.image.source) this.image.loadByURL(url);
  }

  showText(html: string): void {
    this.image.reset();
    this.label.htmlText = html;
  }
}
