/*
 * Shows one configured shortcut and follows it on a tap. The fixed parts are built in `configUI`,
 * while `dataChanged` fills the icon and the texts from the row. The tap reads the jump code from
 * the current row, so a cell that has been given another row leads to that row's place.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { ExchangeCopy } from './ExchangeRow';
import type { NationalPreLinkVo } from './NationalPreLinkVo';

/** The list cell of a shortcut: its function's icon, name and description, and the button that goes there. */
export class NationalPreLinkItem extends BaseItemRenderer<NationalPreLinkVo> {
  /**
   * The window reads the width too, to make its list as wide as a cell.
   */
  static readonly SIZE = { width: 695, height: 133 };

  declare readonly copy: ExchangeCopy;
  private icon: Image;
  private title: Label;
  private description: Label;

  protected override configUI(): void {
    this.set(NationalPreLinkItem.SIZE);
    this.add(new Image('bgSkin_json.bg_1_png', [8, 8, 1, 1]), { percentWidth: 100, percentHeight: 100 });
    this.add(new Image(this.copy.linkBg), { x: 4, y: 4 });
    this.icon = this.add(new Image(), { x: 76, y: 66, centered: true });
    const text = { x: 158, size: 22, textColor: ColorUtil.ORANGE_NUM };
    this.title = this.add(new Label(), { ...text, y: 24 });
    this.description = this.add(new Label(), { ...text, y: 58, width: 340, wordWrap: true });
    const go = this.add(new SimpleButton('activeSkin_json.active_5_png'), { right: 26, verticalCenter: 0 });
    this.onTap(go, this.onGo);
  }

  protected override dataChanged(): void {
    const { funId, title, des } = this.data;
    this.icon.loadByURL(UrlManager.getFunctionOpenIconUrl(funId));
    // Both texts come from the config with markup, so they go into `htmlText`; as plain text they
    // would show their tags.
    this.title.htmlText = title;
    this.description.htmlText = des;
  }

  /** The windows would cover what opens. */
  private onGo(): void {
    // This must come before the jump: closing all windows afterwards would also close one that the
    // jump has just opened.
    PopPanelManager.getInstance().closeAll();
    OpenLinkUtil.open(this.data.uiCode);
  }
}
