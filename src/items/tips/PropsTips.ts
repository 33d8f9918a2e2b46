/*
 * Shows an item's cell, name, use level and effect, with an optional button to a detail view and a
 * list of places to get it. showTip stores whether those places are wanted and then calls setTip,
 * which refills the one shared card. The height is worked out last, from the content that was just
 * filled in, and anything beyond the limit scrolls. Tapping a place opens its link and closes the
 * card.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, Column, type GameTouch, Scroller } from '#engine';
import { BaseTips } from '#ui/base/BaseTips';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { PropsManager } from '../PropsManager';
import type { PropsVo } from '../PropsVo';
import { GetLinkItem } from '../shared/GetLinkItem';
import { word } from './cardTexts';
import { detailOf, type ItemDetail } from './itemDetail';
import { LineList } from './sections/LineList';

const WIDTH = 480;
/**
 * The card's width less 10 on either side, which matches the x of 10 given to head and scroller.
 */
const CONTENT_WIDTH = 460;
const MAX_HEIGHT = 630;
const MARGIN = 20;
const SCROLL_Y = 146;

/**
 * A function, because the card needs two separate images: one under the head and one above the
 * ways.
 */
const separator = () => new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]).set({ width: CONTENT_WIDTH, height: 8 });

/** The card of every item that has none of its own: what it is, what it stands for, and where to get it. */
export class PropsTips extends BaseTips<PropsVo | undefined> {
  private showsWays: boolean;
  private detail: ItemDetail | undefined;
  private cell: PropsBaseGrid;
  private nameLabel: Label;
  private levelLabel: Label;
  private detailButton: SimpleButton;
  private scroller: Scroller;
  private description: Label;
  private waysGroup: Box;
  private wayButtons: LineList<GetLinkItem>;

  static getInstance(): PropsTips {
    return singleton(PropsTips);
  }

  static override showTip(item: PropsVo, showsWays = true): void {
    const card = PropsTips.getInstance();
    // Must be set before setTip, which reads it while filling the view. The card is a shared
    // instance, so the default of true also undoes a false left by an earlier call.
    card.showsWays = showsWays;
    card.setTip(item);
  }

  override setTip(item: PropsVo | undefined): void {
    super.setTip(item);
    if (item) this.updateView(item);
  }

  protected override configUI(): void {
    this.width = WIDTH;
    this.showsWays = true;
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    const head = this.add(new Box(), { x: 10, y: MARGIN });
    this.cell = head.add(new PropsBaseGrid(), { x: 15 });
    this.nameLabel = head.add(new Label(), { x: 150, y: 24, size: 26 });
    this.levelLabel = head.add(new Label(), { x: 150, y: 70, size: 24 });
    this.detailButton = head.add(new SimpleButton('btnSkin_json.btn_20_png'), { x: 320, y: 60, labelSize: 22 });
    this.detailButton.set({ width: 130, height: 50 });
    this.onTap(this.detailButton, this.onClickDetailHandler);
    head.add(separator(), { y: 118 });

    this.scroller = this.add(new Scroller(), { x: 10, y: SCROLL_Y, width: CONTENT_WIDTH, scrollPolicyH: 'off' });
    const column = this.scroller.content.add(new Column({ gap: 17, padding: { top: 17, bottom: 10 } }));
    this.description = column.add(new Box()).add(new Label(), { x: 20, width: 415, size: 24, lineSpacing: 10 });
    this.waysGroup = column.add(new Box());
    this.waysGroup.add(separator());
    const heading = new Label(word('waysToObtain'));
    this.waysGroup.add(heading, { x: 15, y: 25, size: 22, textColor: ColorUtil.ORANGE_NUM });
    this.wayButtons = this.waysGroup.add(new LineList(() => this.makeWayButton()), { x: 15, y: 60 });
  }

  private updateView(item: PropsVo): void {
    this.cell.setData(item.tid);
    this.nameLabel.htmlText = item.colorName;
    this.levelLabel.text = word('useLevelCaption') + item.useLvl;
    this.detail = detailOf(item);
    // detailOf returns undefined for an item that leads nowhere, and the button is then hidden
    // rather than left with an old label.
    this.detailButton.visible = this.detail !== undefined;
    if (this.detail) this.detailButton.label = this.detail.label;
    this.description.htmlText = HtmlUtil.color(word('effectCaption'), '#8799B3') + item.des;

    // Both a false flag and a missing list end as an empty array, so the code below needs no
    // further check.
    const ways = (this.showsWays && PropsManager.getInstance().getPropsGetLinkVoByTid(item.tid)) || [];
    // Leaving the layout as well as turning invisible keeps the empty group from adding to the
    // column's height.
    this.waysGroup.visible = this.waysGroup.inLayout = ways.length > 0;
    // Two columns: index 3 lands at x 220, y 80. The buttons are 210 wide, which leaves 10 between
    // them.
    this.wayButtons.show(ways, (button, way, index) =>
      button.setWay(item, way).move((index % 2) * 220, Math.floor(index / 2) * 80),
    );

    // Has to follow the changes to texts and ways, since it measures them. Content of 300 gives
    // 146 + 300 + 20 = 466; content of 500 would give 666 and is cut to 630, leaving the scroller
    // 464.
    this.height = Math.min(SCROLL_Y + this.scroller.contentHeight + MARGIN, MAX_HEIGHT);
    // The reused card may still be scrolled from the item before, so it goes back to the top.
    this.scroller.set({ height: this.height - SCROLL_Y - MARGIN, scrollV: 0 });
  }

  private makeWayButton(): GetLinkItem {
    const button = new GetLinkItem().set({ width: 210 });
    // The button is handed over itself, so the handler reads the item and way it holds at the time
    // of the tap, not those from its creation.
    this.onTap(button, (touch) => this.onClickLIneHandler(touch, button));
    return button;
  }

  private onClickDetailHandler(): void {
    this.detail?.open();
    this.tweenClose();
  }

  private onClickLIneHandler(touch: GameTouch, { propsVo, propsGetVo }: GetLinkItem): void {
    touch.stopImmediatePropagation();
    const code = propsGetVo?.uiCode ?? -1;
    // A way without a code counts as -1. Such a tap, like one on the recharge activity, does
    // nothing and leaves the card open.
    if (code < 0 || code === OpenLinkUtil.CODE_RECHARG_ACTIVITY) return;
    OpenLinkUtil.open(code, { tid: propsVo?.tid });
    this.close();
    GameDispatcher.getInstance().emit(EventName.OPEN_PROPS_TIPS_LINK);
  }
}
