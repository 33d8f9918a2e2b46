/*
 * Shows the announced function in a panel: its emblem, a picture with the description and the
 * condition that opens it. The content is laid out once and filled by `refresh`, both on becoming
 * active and whenever the manager announces another id, so an open panel stays current. Without a
 * current preview it keeps what it showed last.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuideFunPreManager } from './GuideFunPreManager';
import { lockTextOf, PreviewEmblem } from './PreviewEmblem';

/** Says what the next function is good for, and what opens it. */
export class GuideFunPreView extends PopPanel {
  private emblem: PreviewEmblem;
  private description: Image;
  private lockLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(618, 469);
    this.setImgTitle('funNotice');
    this.setInnerBg(572, 367);
  }

  protected override configUI(): void {
    // Half of the panel's width of 618. With a width of 0 the box is a centre line, so the label
    // from -300 with a width of 600 lies evenly around it.
    const content = this.add(new Box(), { x: 309, width: 0 });
    content.add(new Image(UrlManager.getFunctionNoticeBgUrl()), { x: -278, y: 86 });
    this.emblem = content.add(new PreviewEmblem(), { y: 103 });
    // Centred by layout, since the size of the picture depends on the preview that is loaded.
    this.description = content.add(new Image(), { horizontalCenter: 0, y: 270 });
    this.lockLabel = content.add(new Label(), { x: -300, y: 316, width: 600, size: 24, textAlign: 'center' });
    this.lockLabel.set({ textColor: ColorUtil.RED_NUM, touchable: false });
    const okButton = content.add(new SimpleButton('functionOpenSkin_json.okBtn_png'), { x: -77, y: 370 });
    this.onTap(okButton, this.onClickCloseHandler);
  }

  protected override active(): void {
    this.listen(GuideFunPreManager.getInstance(), GuideFunPreManager.UPDATE_DATA, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const preview = GuideFunPreManager.getInstance().curConfigVo;
    if (!preview) return;
    this.emblem.show(preview.id);
    this.description.loadByURL(UrlManager.getFunctionNoticeDesUrl(preview.id));
    // The row picks the wording: a city row takes the first key with the city's name, a level row
    // the second with its level.
    this.lockLabel.htmlText = lockTextOf(preview, 'needsCity', 'needsLevel');
  }
}
