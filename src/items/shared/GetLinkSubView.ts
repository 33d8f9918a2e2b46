/*
 * Fills a scroller with pooled link buttons, one for each way handed to `setData`. Taps on the
 * buttons bubble to one handler on the scroller, which opens the way that the tapped button
 * carries. The buttons return to the pool before each refill and when the view is deactivated.
 */
import { Image } from '#core/lib/Image';
import { captured, GameTouch, Rect, Scroller, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { stretched } from '#ui/widgets/stretched';
import type { PropsGetVo } from '../PropsGetVo';
import type { PropsVo } from '../PropsVo';
import { GetLinkItem } from './GetLinkItem';

const ROW_HEIGHT = 69;
const MOST_UNSCROLLED = 4;

/** A pop-up with the ways to obtain an item. A tap outside takes it off its parent. */
export class GetLinkSubView extends BaseContainer {
  private scroller: Scroller;
  private gItemList: GetLinkItem[];

  setData(item: PropsVo, ways: readonly PropsGetVo[]): void {
    this.clear();
    const scrolls = ways.length > MOST_UNSCROLLED;
    // The gap above the first row shrinks as rows are added: 8 for one way, 6 for two, 4 for three
    // and 0 from four on. Three ways thus start at 4 in a view 69 * 3 + 25 = 232 high.
    const top = ways.length === MOST_UNSCROLLED ? 0 : Math.max(8 - 2 * (ways.length - 1), 0);
    this.height = scrolls ? 325 : ROW_HEIGHT * ways.length + 25;
    this.scroller.scrollPolicyV = scrolls ? 'auto' : 'off';
    this.gItemList = ways.map((way, index) =>
      this.scroller.content.add(GetLinkItem.getGetWayItem().setWay(item, way), { x: 12, y: top + ROW_HEIGHT * index }),
    );
  }

  protected override configUI(): void {
    this.width = 250;
    this.height = 333;
    this.gItemList = [];
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    this.scroller = this.add(new Scroller(), { y: 10, percentWidth: 100, percentHeight: 91, scrollPolicyH: 'off' });
    this.add(new Image('bgSkin_json.bg_shade_png'), { width: 210, horizontalCenter: 0, bottom: 10, touchable: false });
    this.onTap(this.scroller, this.followWay);
  }

  protected override active(): void {
    // On its way down, so that the tap which has opened the pop-up is past.
    this.listen(stage, captured(GameTouch.TAP), ({ stageX, stageY }) => {
      const { x, y } = this.stageToLocal(stageX, stageY);
      if (!new Rect(0, 0, this.width, this.height).contains(x, y)) this.removeFromParent();
    });
  }

  protected override deActive(): void {
    this.clear();
  }

  private clear(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    // `splice(0)` empties the list as it hands the buttons over, so a second `clear` finds nothing
    // and no button is released twice.
    for (const button of this.gItemList.splice(0)) button.dispose();
  }

  private followWay(touch: GameTouch): void {
    const button = touch.target;
    // The scroller also hears taps that land beside the buttons; those have another target and are
    // left to bubble on.
    if (!(button instanceof GetLinkItem) || !button.propsGetVo) return;
    touch.stopPropagation();
    OpenLinkUtil.open(button.propsGetVo.uiCode, { tid: button.propsVo?.tid });
  }
}
