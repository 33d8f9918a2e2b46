/*
 * Builds and draws a shop cell for one goods in one of three states: locked, sold out or for sale.
 * `configUI` places the parts from `layout`; new data then goes through `dataChanged` to
 * `drawGoods`, which settles the state and ends in `drawAmounts`. The listeners from
 * `PriceUtil.hearAmounts` call `drawAmounts` alone, so price and piece count are refreshed without
 * redrawing the rest. A subclass supplies `buy` and may override the layout, the lock text and the
 * limit text.
 */
import { Image } from '#core/lib/Image';
import { Box, Row, Shape } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { ShopBaseVo } from './ShopBaseVo';
import { SlidingCellBase } from './SlidingCellBase';
import { drawPrice } from './shared/drawPrice';
import { tagPictureOf } from './shared/tagPictureOf';

const word = languageTexts({ owned: 346, buysLeft: 555 });

const MUTED = 0xa58d70;
const COVER_ALPHA = 0.4;
const LIMIT = { right: 22, y: 62 };
const LOCK = { x: 136, y: 96 };
/** Of a locked cell's width, for the padlock and the margins. */
const PADLOCK_ROOM = 69;
/**
 * Shared by the buy button and the box of the sold-out stamp. A layout's `button` is spread after
 * it, so a width or height given there wins.
 */
const BUTTON = { width: 134, height: 67 };

type Place = { y: number; width?: number; height?: number; scale?: number } & (
  | { x: number }
  | { horizontalCenter: number }
  | { right: number }
);

/** The size of a cell, its ground, and where its parts lie. */
export interface GoodsCellLayout extends Record<'item' | 'name' | 'pieces' | 'price' | 'button', Place> {
  width: number;
  height: number;
  ground: string;
  /** How many may be bought, and what a locked goods says; as on the wide cell when left out. */
  limit?: Place;
  lock?: { x: number; y: number };
}

const WIDE: GoodsCellLayout = {
  width: 415,
  height: 170,
  ground: 'storeSkin_json.itemBg_png',
  item: { x: 18, y: 30 },
  name: { x: 140, y: 22 },
  pieces: { x: 140, y: 62 },
  price: { x: 136, y: 104 },
  button: { x: 266, y: 88 },
};

/** One goods with its price and its buy button, or sold out, or locked. A subclass gives the purchase. */
export abstract class GoodsCellBase<Goods extends ShopBaseVo> extends SlidingCellBase<Goods> {
  buyButton: SimpleButton;
  protected price: MoneyLine;
  private grid: PropsGrid;
  private nameLabel: Label;
  private piecesLabel: Label;
  private limitLabel: Label;
  private tag: Image;
  private lock: Box;
  private lockLabel: Label;
  private cover: Box;

  /**
   * Read when the parts are placed and again in `drawGoods` for the width, so an override should
   * return the same measures throughout a cell's life.
   */
  protected get layout(): GoodsCellLayout {
    return WIDE;
  }

  /** Whether a fragment says how many the bag holds of those that make a whole. */
  protected get showsPieces(): boolean {
    return false;
  }

  /** The line over the buy button; empty for none. */
  protected get limitText(): string {
    const { canBuyCount } = this.data;
    // With `maxBuy` 5 and `hasBuy` 2 the count is 3 and is shown; with `maxBuy` 0 it is
    // `NO_LIMIT`, -1, and the line stays empty.
    return canBuyCount < 0 ? '' : word('buysLeft', canBuyCount);
  }

  /** What the player must reach first; empty for goods that are not locked. */
  protected get lockText(): string {
    return '';
  }

  protected abstract buy(): void;

  protected override configUI(): void {
    // Has to come first: it creates `gContent`, which receives all the parts below.
    super.configUI();
    const { gContent: content, layout } = this;
    const { width, height } = layout;
    this.set({ width, height });
    content.set({ width, height });
    content.add(new Image(layout.ground), { width, height });
    this.grid = content.add(new PropsGrid(), layout.item);
    this.nameLabel = content.add(new Label(), { size: 24, ...layout.name });
    this.piecesLabel = content.add(new Label(), { size: 20, textColor: MUTED, ...layout.pieces });
    this.price = content.add(new MoneyLine(), layout.price);
    this.buildOffer();
    this.tag = content.add(new Image(), { x: 2, y: 2, touchable: false });
    this.cover = content.add(new Box(), { width, height, touchable: false });
    this.cover.add(new Shape()).rect(0, 0, width, height, { fill: 0x000000, alpha: COVER_ALPHA });
    // The stamp sits where the buy button is, which is hidden while the cover shows. As a child of
    // the cover it needs no visibility of its own.
    const stampPlace = this.cover.add(new Box(), { ...BUTTON, ...layout.button });
    stampPlace.add(new Image('storeSkin_json.sellFlag_png'), { horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override active(): void {
    for (const listener of PriceUtil.hearAmounts(this.drawAmounts, this)) this.whileActive(listener);
  }

  protected override entryKey(goods?: Goods): string {
    return `${goods?.id} ${goods?.itemTid}`;
  }

  protected override dataChanged(): void {
    // A cell without data is hidden and keeps its old contents, since `drawGoods` reads
    // `this.data` unguarded.
    this.visible = Boolean(this.data);
    if (this.data) this.drawGoods();
  }

  protected drawGoods(): void {
    const { itemTid, itemCount, item, state, isSoldOut } = this.data;
    const { lockText } = this;
    const isLocked = lockText !== '';
    this.grid.setData(itemTid, itemCount);
    this.nameLabel.htmlText = item?.colorName ?? '';
    this.nameLabel.scaleX = Math.min(1, this.layout.width / this.nameLabel.width);
    this.tag.source = tagPictureOf(state);
    this.lock.visible = isLocked;
    this.lockLabel.htmlText = lockText;
    this.price.visible = !isLocked;
    // A lock outranks sold out, so exactly one of `lock`, `cover` and `buyButton` is visible.
    // Goods that are both locked and sold out show just the padlock and its text.
    this.cover.visible = !isLocked && isSoldOut;
    this.buyButton.visible = !isLocked && !isSoldOut;
    // Relies on the button's visibility set just above; moved before it, the text would follow the
    // previous goods.
    this.limitLabel.htmlText = this.buyButton.visible ? this.limitText : '';
    this.drawAmounts();
  }

  /** Draws what follows the purse and the bag. */
  protected drawAmounts(): void {
    // The amount listeners can call this while the cell has no goods.
    if (!this.data) return;
    const { itemTid, payType, price } = this.data;
    const rule = this.showsPieces ? PropsManager.getInstance().getPropsComposeBaseVo(itemTid) : undefined;
    const held = BagManager.getInstance().getPropsCountByTid(itemTid);
    // With 3 held and a rule that needs 10, the text ends in "3/10". Without a rule it is emptied,
    // which also clears what an earlier goods left.
    this.piecesLabel.text = rule ? `${word('owned')}${held}/${rule.count}` : '';
    drawPrice(this.price, payType, price);
  }

  private buildOffer(): void {
    const { gContent: content, layout } = this;
    const { limit = LIMIT, lock = LOCK } = layout;
    this.buyButton = content.add(new SimpleButton('storeSkin_json.buyBtn_png'), { ...BUTTON, ...layout.button });
    this.onTap(this.buyButton, () => this.isSettled && this.buy());
    this.limitLabel = content.add(new Label(), { ...limit, size: 20, textColor: MUTED });
    this.lock = content.add(new Row({ gap: 8, align: 'center' }), lock);
    this.lock.add(new Image('storeSkin_json.lock_png'), { width: 44, height: 44 });
    this.lockLabel = this.lock.add(new Label(), { size: 20, textColor: ColorUtil.RED_NUM });
    // On the wide cell this gives 415 - 136 - 69 = 210.
    this.lockLabel.width = layout.width - lock.x - PADLOCK_ROOM;
    // Called for its message alone: `isOpen(true)` tells the player why the goods is locked, and
    // the result is dropped.
    this.onTap(this.lock, () => this.data.isOpen(true));
  }
}
