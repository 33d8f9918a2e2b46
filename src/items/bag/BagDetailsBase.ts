import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BagManager } from '../BagManager';
import type { PropsGetVo } from '../PropsGetVo';
import { PropsManager } from '../PropsManager';
import type { PropsVo } from '../PropsVo';
import { GetLinkSubView } from '../shared/GetLinkSubView';

/**
 * What the two detail panes of the bag share: name, cell and separator above, the ways-to-get and use buttons below.
 * A pane fills the room between, from y 185 on, in its `setData`.
 */
export class BagDetailsBase extends BaseContainer {
  static readonly WIDTH = 308;
  static readonly BUTTON_Y = 503;
  /** How far each of two buttons stands from the middle. */
  static readonly BUTTON_OFFSET = 72;

  /** Its picture is that of "use" until a pane sets another. */
  useButton: SimpleButton;
  protected waysButton: SimpleButton;
  protected item: PropsVo | undefined;
  private nameLabel: Label;
  private cell: PropsBaseGrid;
  private waysView: GetLinkSubView | undefined;

  private get ways(): readonly PropsGetVo[] {
    return (this.item && PropsManager.getInstance().getPropsGetLinkVoByTid(this.item.tid)) ?? [];
  }

  setData(item: PropsVo): void {
    if (item.tid !== this.item?.tid) this.waysView?.removeFromParent();
    this.item = item;
    this.nameLabel.text = item.name;
    this.cell.setDataByPropVo(item);
    this.useButton.visible = !item.isEquip || item.uiCode !== 0;
    this.waysButton.visible = this.ways.length > 0;
    this.waysButton.horizontalCenter = this.useButton.visible ? -BagDetailsBase.BUTTON_OFFSET : 0;
  }

  protected override configUI(): void {
    const { WIDTH, BUTTON_Y: y, BUTTON_OFFSET } = BagDetailsBase;
    this.width = WIDTH;
    this.height = 580;
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 16, size: 24, stroke: 2 });
    // The colours of quality would not read on the red plate.
    this.nameLabel.textColor = 0xffe29a;
    this.cell = this.add(new PropsBaseGrid(), { horizontalCenter: 0, y: 50 });
    this.add(new Image('lineSkin_json.line_1_png'), { horizontalCenter: 0, y: 170, width: 272, height: 8 });
    this.waysButton = this.add(new SimpleButton('btnTxtSkin_json.btn_getLink_png'), { horizontalCenter: 0, y });
    this.useButton = this.add(new SimpleButton('btnTxtSkin_json.btn_use_png'), { horizontalCenter: BUTTON_OFFSET, y });
    this.onTap(this.waysButton, this.onClickGetWayBtnHandler);
    this.onTap(this.useButton, this.onClickUseBtnHandler);
  }

  protected override deActive(): void {
    this.waysView?.removeFromParent();
  }

  private onClickGetWayBtnHandler(): void {
    if (!this.item) return;
    this.waysView ??= new GetLinkSubView();
    this.add(this.waysView, { horizontalCenter: 0, bottom: this.height - BagDetailsBase.BUTTON_Y + 4 });
    this.waysView.setData(this.item, this.ways);
  }

  private onClickUseBtnHandler(): void {
    if (this.item) BagManager.getInstance().checkUseProps(this.item);
  }
}
