/*
 * Shows one quality's share of the tower mall at a time. A tapped tab or a call from the panel
 * ends in `setPage`, which refills the list through `listGoods` from the manager's stored goods.
 * Switching tabs therefore sends no request; only `active` asks the server anew.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { languageTexts } from '#ui/util/languageTexts';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { GoodsListBase } from '../GoodsListBase';
import { SHOP_LAYOUT } from '../shared/shopLayout';
import { TowerMallConst } from './TowerMallConst';
import { TowerMallGoodsItem } from './TowerMallGoodsItem';
import { TowerMallManager } from './TowerMallManager';
import type { TowerMallVo } from './TowerMallVo';

const word = languageTexts({ green: 542, blue: 543, violet: 544, orange: 545 });

const SUB_TABS = [
  [TowerMallConst.SUB_PAGE_1, 'green'],
  [TowerMallConst.SUB_PAGE_2, 'blue'],
  [TowerMallConst.SUB_PAGE_3, 'violet'],
  [TowerMallConst.SUB_PAGE_4, 'orange'],
] as const;

/** The goods of the tower mall under their four sub-tabs. It asks for them at each showing. */
export class TowerMallGoodView extends GoodsListBase<TowerMallVo> {
  private readonly tabs: TabBar;
  private subPage: number;

  constructor() {
    super(TowerMallManager.getInstance(), TowerMallGoodsItem);
    const { bar, list } = SHOP_LAYOUT;
    // Starts 8 above the list and is 8 taller, so both end at the same bottom edge.
    const ground = { x: bar.x, y: list.y - 8, width: bar.width, height: list.height + 8 };
    // Index 0 puts the ground behind what the base class has already added.
    this.addChildAt(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]).set(ground), 0);
    this.subPage = TowerMallConst.SUB_PAGE_1;
    this.tabs = this.add(new TabBar(10), { x: list.x, y: ground.y - 47 });
    this.tabs.setTabs(SUB_TABS.map(([page, title]) => topTab(page, word(title), 112)));
    // If the bar has no page, the current one is passed and `setPage` returns at once.
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.tabs.page ?? this.subPage));
  }

  setPage(subPage: number): void {
    if (subPage === this.subPage) return;
    // Stored before the bar turns, so a repeated call for this page would stop at the check above.
    this.subPage = subPage;
    this.tabs.changePageOnly(subPage);
    this.refill();
  }

  protected listGoods(): TowerMallVo[] {
    return TowerMallManager.getInstance().getTowerMallListByType(this.subPage);
  }

  protected override active(): void {
    super.active();
    GameDispatcher.getInstance().emit(EventName.TOWER_MALL_REQ);
  }
}
