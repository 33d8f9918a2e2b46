/*
 * Shows the goods of the palace's store together with the player's palace money and a bar to
 * refresh the offer. The data belongs to StoreManager, which several stores share, so the panel
 * names its own store on opening. After that the goods are redrawn at UPDATE_DATA and the balance
 * at changes of the amounts, each on its own.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { StoreRefreshBar } from '#economy/shared/StoreRefreshBar';
import { StoreManager } from '#economy/store/StoreManager';
import { MoneyType, StoreConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { RoyalPalaceShopItem } from './RoyalPalaceShopItem';

const STORE = StoreConst.VIEW_INDEX_ROYAL_PALACE;
/**
 * The goods end at 118 + 494 = 612, so the refresh bar at 618 lies just below them with the same
 * width.
 */
const GOODS = { x: 341, y: 118, width: 808, height: 494 };
const PER_ROW = 4;

/** The shop of the royal palace. */
export class RoyalPalaceShopPanel extends PopPanel {
  private list: ZorScroller<RoyalPalaceShopItem>;
  private balance: MoneyLine;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1187, 712);
    this.setImgTitle('royalPalace_shop');
  }

  override open(): void {
    // The refresh bar is that of the store shown last.
    StoreManager.getInstance().type = STORE;
    // Has to come after the type is set, or the panel would open while the manager still points at
    // another store.
    super.open();
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getStoreBg('royalPalaceShopBg')), { x: 23, y: 77 });
    this.balance = this.add(new MoneyLine(), { x: GOODS.x + 4, y: 84 });
    const { x, y, width, height } = GOODS;
    this.list = this.add(new ZorScroller(RoyalPalaceShopItem, width, height, 14, 12), { x, y });
    this.list.setOrientation('rows', PER_ROW);
    this.add(new StoreRefreshBar(), { x, y: 618, width });
  }

  protected override active(): void {
    this.listen(StoreManager.getInstance(), StoreManager.UPDATE_DATA, this.update);
    // hearAmounts yields several listeners; each is handed to whileActive, so that they last no
    // longer than the panel is active.
    for (const listener of PriceUtil.hearAmounts(this.drawBalance, this)) this.whileActive(listener);
    // The listeners tell only of later changes, so the goods and the balance are drawn once by
    // hand.
    this.update();
    this.drawBalance();
  }

  private update(): void {
    // Asks for this store by its constant and not by the manager's current type, so an update
    // meant for another store cannot put foreign goods into the list.
    this.list.replaceAllDataProvider(StoreManager.getInstance().getStoreListByType(STORE));
  }

  private drawBalance(): void {
    const type = MoneyType.ROYAL_MONEY;
    const amount = MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(type));
    this.balance.setData(MoneyUtil.getMoneyNameByType(type), type, amount);
  }
}
