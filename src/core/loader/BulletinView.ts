/*
 * Lays a scrolling title and text into the framed login dialog and fills them from
 * `BulletinManager`. The texts are read when the view becomes active, and once more at the first
 * update after that. Further updates wait until the view is opened again.
 */
import { Scroller } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { Image } from '../lib/Image';
import { BaseLoginDialog } from './BaseLoginDialog';
import { BulletinManager } from './BulletinManager';

const TEXT = { x: 10, width: 710, size: 24 };

/** Shows the operator's login bulletin. It is opened by adding it to the stage. */
export class BulletinView extends BaseLoginDialog {
  private readonly titleLabel: Label;
  private readonly textLabel: Label;

  constructor(sheet = 'loginSkin_json') {
    super(sheet, 807, 542);
    const panel = this.panel.set({ horizontalCenter: 15, verticalCenter: 6 });
    panel.add(new Image(this.picture('login_bg_2'), [10, 5, 1, 1]), { x: 30, y: 86, width: 747, height: 423 });
    panel.add(new Image(this.picture('bulletin_2')), { x: 33, y: 303 });
    panel.add(new Image(this.picture('bulletin_2')), { x: 770, y: 303, scaleX: -1 });
    // Listens before the source is set, so that a picture that is ready at once is not missed.
    this.titleImage.addEventListener(Image.RES_READY, this.centreTitle, this);
    this.titleImage.source = this.picture('bulletin_1');
    const { content } = panel.add(new Scroller(), { x: 42, y: 108, width: 725, height: 390, scrollPolicyH: 'off' });
    this.titleLabel = content.add(new Label(), { ...TEXT, y: 10, textColor: ColorUtil.ORANGE_NUM });
    this.textLabel = content.add(new Label(), { ...TEXT, y: 50, lineSpacing: 6 });
  }

  protected override active(): void {
    this.showTexts();
    // `once` lets a single update through, so the text does not change again under the reader.
    this.whileActive(BulletinManager.getInstance().once(BulletinManager.UPDATE_NOTICE, this.showTexts, this));
  }

  private showTexts(): void {
    const { gGetTitle, gGetText } = BulletinManager.getInstance();
    this.titleLabel.htmlText = gGetTitle;
    this.textLabel.htmlText = gGetText.replaceAll('<br>', '\n');
  }

  /**
   * Needs the size of the loaded picture. It centres it in the 741 by 56 area at (18, 17), on
   * whole pixels: a picture of 141 by 36 lands at (318, 27).
   */
  private centreTitle(): void {
    const { width, height } = this.titleImage;
    this.titleImage.set({ x: 18 + Math.floor((741 - width) / 2), y: 17 + Math.floor((56 - height) / 2) });
  }
}
