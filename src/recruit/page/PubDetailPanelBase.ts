/*
 * Runs the page of a single pub, from its layout to its draw requests. A subclass calls build from
 * configUI; setData then stores the pub, and openComp applies it once the page is on the stage.
 * From there, bag and pub events lead to updateView, which redraws prices, bubbles, score awards
 * and countdown from the managers. A draw sets isSendDraw on the family's manager, and that flag
 * blocks further draws until the answer comes or the page closes.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { MallManager } from '#economy/mall/MallManager';
import { Box } from '#engine';
import { BagManager } from '#items/BagManager';
import { MallConst, PubType } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PubConfigVo } from '../data/PubConfigVo';
import type { PubLogViewBase } from '../log/PubLogViewBase';
import { DrawSize } from '../PubConst';
import { pubGuide } from '../pubGuide';
import { type Word, word } from '../pubTexts';
import { PubScoreColumn } from '../score/PubScoreColumn';
import type { PubScoreItemBase } from '../score/PubScoreItemBase';
import { PubPageBase } from './PubPageBase';
import type { PubShowViewBase } from './PubShowViewBase';

/** What each family's page has its own of. */
interface Parts {
  showcase: PubShowViewBase;
  /** A picture over the showcase. */
  cover?: string;
  log: PubLogViewBase;
  takeScoreCell: () => PubScoreItemBase;
  /** The left edge of the countdown's picture. */
  tipX: number;
}

const BUTTON = { y: 570, width: 165, height: 68 };
/** The middles of the two draw buttons, from the page's middle. */
const ONE_DRAW_AT = -280;
const TEN_DRAW_AT = 280;

/** The page of a Normal or Top pub: its showcase, its score awards and the two draw buttons. */
export abstract class PubDetailPanelBase extends PubPageBase {
  private gPubConfig: PubConfigVo | undefined;
  private showcase: PubShowViewBase;
  private log: PubLogViewBase;
  private scoreColumn: PubScoreColumn;
  private oneButton: SimpleButton;
  private tenButton: SimpleButton;
  private oneCost: PropsLabelItem;
  private tenCost: PropsLabelItem;
  private discountTag: Image;
  private tip: Image;
  private tipNumber: ImageFront;

  protected abstract get topRules(): Word;

  protected get rules(): string {
    return word(this.isNormal ? 'normalRules' : this.topRules);
  }

  /**
   * False while no pub is set, so the page then counts as not Normal.
   */
  private get isNormal(): boolean {
    return this.gPubConfig?.type === PubType.Normal;
  }

  /** Before or after `open`. */
  setData(pubId: number | undefined): void {
    // An id of zero or undefined, or one for which the manager finds no pub, leaves the present
    // pub in place.
    const pub = pubId ? this.family.manager.getPubConfigById(pubId) : undefined;
    if (!pub) return;
    this.gPubConfig = pub;
    // Before the page is on the stage only the pub is remembered. openComp calls setData again
    // with its id, and that call does the rest.
    if (!this.onStage) return;
    this.log.setPubId(pub.id);
    this.showcase.setPubId(pub.id);
    this.scoreColumn.slideIn();
    this.updateView();
    this.logDrawer.visible = !this.isNormal;
  }

  /**
   * Refreshes values without restarting the showcase or sliding in the score column, so events may
   * call it at any time. Without a pub it does nothing.
   */
  updateView(): void {
    const pub = this.gPubConfig;
    if (!pub) return;
    this.scoreColumn.show(pub.id);
    this.updateTenDraw(pub);
    this.updateBtnBubble(pub);
    this.strip.show(pub.material);
    this.updateTip(pub);
  }

  /** For `configUI`. */
  protected build({ showcase, cover, log, takeScoreCell, tipX }: Parts): void {
    const { sheet } = this.family;
    // The order of adding is the order of layers: the cover must come after the showcase to lie
    // over it, and the buttons after both.
    this.showcase = this.add(showcase);
    if (cover) this.add(new Image(cover));
    this.scoreColumn = this.add(new PubScoreColumn(this.family, takeScoreCell));
    [this.oneButton, this.oneCost] = this.addDrawButton(ONE_DRAW_AT, DrawSize.ONE);
    [this.tenButton, this.tenCost] = this.addDrawButton(TEN_DRAW_AT, DrawSize.TEN);
    // This picture is fixed, while the ten button gets its own in updateTenDraw, because it
    // depends on the pub's type.
    this.oneButton.source = `${sheet}.btn_buy_one_png`;
    const tag = new Image('pubSkin_json.tag_png');
    this.discountTag = this.tenButton.addChildInBtn(tag, { x: -27, y: -27, touchable: false, inLayout: false });
    this.tip = this.add(new Image(), { x: tipX, y: 584, touchable: false });
    const numberPlace = this.add(new Box(), { x: 525, y: 584, width: 100, height: 40, touchable: false });
    this.tipNumber = numberPlace.add(ImageFront.getImageFront(), {
      scale: 1.2,
      horizontalCenter: 0,
      verticalCenter: 0,
    });
    this.log = log;
    // This creates the strip, so the mall button can be added to it only afterwards.
    this.addSharedParts(log, 400);
    this.strip.addButton(() => this.openMall());
  }

  protected override active(): void {
    super.active();
    const { dispatcher, events } = this.family;
    // Events about another pub are ignored; one without data refreshes whichever pub is shown.
    this.listen(dispatcher, events.UPDATE_PUB_DATA, ({ data }) => {
      if (!data || data.pubId === this.gPubConfig?.id) this.updateView();
    });
    this.listen(dispatcher, events.PUB_DRAW_BACK, this.allowDraw);
  }

  /** Not in `active`: the parts that start to move are on the stage only now. */
  protected override openComp(): void {
    this.setData(this.gPubConfig?.id);
    pubGuide.pointAtDraw(this.oneButton);
  }

  protected override deActive(): void {
    super.deActive();
    pubGuide.closeGuide();
  }

  protected override onResizeHandler(): void {
    super.onResizeHandler();
    // Cancels the page's own offset: with the page at x 60 the column goes to -60, and so stays at
    // the left edge of the page's parent.
    this.scoreColumn.x = -this.x;
  }

  protected openPool(): void {
    const { dispatcher, events } = this.family;
    if (this.gPubConfig) dispatcher.emit(events.OPEN_PUB_PICTURE_PANEL, { pubId: this.gPubConfig.id });
  }

  private addDrawButton(horizontalCenter: number, times: number): [SimpleButton, PropsLabelItem] {
    const cost = this.add(new PropsLabelItem(), { horizontalCenter, y: BUTTON.y - 40 });
    const button = this.add(new SimpleButton(), { ...BUTTON, horizontalCenter });
    this.onTap(button, () => this.draw(times));
    return [button, cost];
  }

  private draw(times: number): void {
    const { manager } = this.family;
    // One request at a time: while the flag is set, taps on both buttons do nothing. allowDraw
    // clears it on PUB_DRAW_BACK and in deActive.
    if (!this.gPubConfig || manager.isSendDraw) return;
    manager.isSendDraw = true;
    manager.checkIsCanDraw(this.gPubConfig.id, times);
    if (times === DrawSize.ONE) pubGuide.closeGuide();
  }

  private updateTenDraw({ id, material, onceNum, tenNum }: PubConfigVo): void {
    const { manager, sheet } = this.family;
    // The tag shows when ten draws cost less than ten single ones, or while discount times remain.
    // Taking TEN as 10, onceNum 10 and tenNum 95 give 95 < 100, so it shows; tenNum 100 needs a
    // remaining discount.
    this.discountTag.visible = tenNum < DrawSize.TEN * onceNum || manager.getDiscountTimes(id) > 0;
    // In a Normal pub the second button is the one for buying all, so its label tells the number
    // held, or a red text when there are none, in place of a price.
    if (this.isNormal) {
      const held = BagManager.getInstance().getPropsCountByTid(material);
      this.tenButton.source = 'pubSkin_json.btn_buy_all_png';
      this.tenCost.setTid(material, held > 0 ? `x${held}` : HtmlUtil.color(word('noneHeld'), ColorUtil.RED_STR));
    } else {
      this.tenButton.source = `${sheet}.btn_buy_ten_png`;
      this.tenCost.setTid(material, `x${manager.getConsumeNum(id, DrawSize.TEN)}`);
    }
  }

  private updateBtnBubble({ id, material, onceNum, tenNum }: PubConfigVo): void {
    const { manager } = this.family;
    // A free draw hides the price of the single button and lights its bubble, whatever the bag
    // holds.
    const isFree = manager.getRemainFreeTimes(id) > 0;
    this.oneCost.visible = !isFree;
    this.oneCost.setTid(material, `x${onceNum}`);
    this.oneButton.setBubble(isFree || manager.checkDrawBubble(id, onceNum));
    this.tenButton.setBubble(manager.checkDrawBubble(id, tenNum));
  }

  private updateTip({ id }: PubConfigVo): void {
    const { manager, sheet } = this.family;
    // With 7 draws left, picture 1 appears with the number 7. With 1 or fewer, picture 2 appears
    // alone. A Normal pub shows neither picture nor number.
    const left = manager.getLeftDrawTimes(id);
    this.tip.set({ visible: !this.isNormal, source: `${sheet}.tip_${left > 1 ? 1 : 2}_png` });
    this.tipNumber.visible = !this.isNormal && left > 1;
    if (left > 1) this.tipNumber.setText(left, 'front_vip', -40);
  }

  /** The gold and coin pages have the numbers of their moneys. */
  private openMall(): void {
    if (!this.gPubConfig) return;
    const page = this.isNormal ? MallConst.VIEW_PAGE_COIN : MallConst.VIEW_PAGE_GOLD;
    // The mall opens at the pay type of the goods that sell this pub's item. If there are no such
    // goods, the page number itself serves as the index.
    const goods = MallManager.getInstance().getMallVoByTid(this.gPubConfig.material, page);
    GameDispatcher.getInstance().emit(EventName.OPEN_MALL_PANEL, { index: goods?.payType ?? page });
  }
}
