/*
 * Lets the player choose among type cards and draw, exchange score or preview the pool for the
 * chosen type. build makes one card for each config of the super manager, and a tapped card
 * reports its config to choose. updateBySelect then brings the strip, the price and all cards into
 * line with it. Draw results and data changes come back as events of the super manager, but the
 * draw lock is the flag on the family's ordinary manager.
 */
import { Image } from '#core/lib/Image';
import { type Box, Scroller } from '#engine';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { SuperPubConfigVo } from '../data/SuperPubConfigVo';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import { word } from '../pubTexts';
import { PubPageBase } from './PubPageBase';
import { SuperPubTypeItemBase } from './SuperPubTypeItemBase';

/** What each family's page has its own of. */
interface Parts {
  Card: new () => SuperPubTypeItemBase;
  log: Box;
  row: { y: number; height: number };
  tipX: number;
}

/** The page of the super pub: the player chooses a general type and draws for it. */
export abstract class SuperPubDetailPanelBase extends PubPageBase {
  /** The chosen type; it survives closing. */
  private gPubConfig: SuperPubConfigVo | undefined;
  private gTypeList: SuperPubTypeItemBase[];
  private drawButton: SimpleButton;
  private scoreButton: SimpleButton;
  private cost: PropsLabelItem;
  private scoreLabel: Label;

  updateView(): void {
    const { superManager } = this.family;
    // The first card is chosen only while there is no choice yet, so a refresh keeps the player's
    // own. With no cards the choice stays undefined, and the methods that need it return early or
    // show a message.
    this.gPubConfig ??= this.gTypeList.at(0)?.getData();
    this.scoreButton.setBubble(superManager.judgeScoreBubble());
    this.drawButton.setBubble(superManager.judgeDrawBubble());
    this.updateBySelect();
    this.scoreLabel.htmlText = HtmlUtil.color(word('score'), ColorUtil.ORANGE_STR) + superManager.score;
  }

  /** For `configUI`. */
  protected build({ Card, log, row, tipX }: Parts): void {
    const { sheet, superManager } = this.family;
    const { content } = this.add(new Scroller(), { ...row, width: PubPageBase.FULL_WIDTH });
    this.gTypeList = superManager.getConfigList().map((config, index) => {
      const card = new Card();
      card.setData(config);
      card.addEventListener(SuperPubTypeItemBase.SELECT_ITEM_CHANGE, ({ data }) => this.choose(data), this);
      // Cards are 300 wide and start 340 apart, which leaves gaps of 40: the first three stand at
      // 150, 490 and 830. The height is read after the card's construction, since each family has
      // its own.
      return content.add(card, { x: 150 + 340 * index, y: (row.height - card.height) / 2 });
    });
    this.add(new Image(`${sheet}.tip_3_png`), { x: tipX, y: 12, touchable: false });
    this.cost = this.add(new PropsLabelItem(), { horizontalCenter: 0, y: 530 });
    this.drawButton = this.add(new SimpleButton(`${sheet}.btn_zhaomu_png`), { horizontalCenter: 0, y: 570 });
    this.onTap(this.drawButton, this.draw);
    this.add(new Image('pubSkin_json.other_6_png'), { x: 930, y: 582 });
    this.scoreLabel = this.add(new Label(), { x: 962, y: 592, size: 24 });
    const scoreButton = new SimpleButton('btnSkin_json.btn_12_png', word('exchange'));
    this.scoreButton = this.add(scoreButton, { x: 1160, y: 577, width: 106, height: 55 });
    this.onTap(this.scoreButton, this.openShop);
    this.addSharedParts(log, 394);
  }

  protected override active(): void {
    super.active();
    const { superManager } = this.family;
    this.listen(superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_DATA, this.updateView);
    this.listen(superManager, SuperPubManagerBase.SUPER_PUB_DRAW_BACK, this.allowDraw);
    // Needed on each opening, because the bag, the score and the bubbles may have changed while
    // the page was closed and not listening.
    this.updateView();
  }

  protected openPool(): void {
    if (!this.gPubConfig) return;
    const masterType = this.gPubConfig.type;
    this.family.superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_PICTURE_PANEL, { masterType });
  }

  private choose(config: SuperPubConfigVo): void {
    this.gPubConfig = config;
    // A choice changes neither the score nor the bubbles, so the full updateView is not needed.
    this.updateBySelect();
  }

  private updateBySelect(): void {
    if (!this.gPubConfig) return;
    const { type, material, onceNum } = this.gPubConfig;
    this.strip.show(material);
    this.cost.setTid(material, `x${onceNum}`);
    for (const card of this.gTypeList) {
      // Matched by type and not by object, so a config object of the same type also finds its
      // card.
      const isChosen = card.getData().type === type;
      // Its light must not lie over its neighbours.
      if (isChosen) card.parent?.addChildAt(card, 0);
      card.select = isChosen;
    }
  }

  private draw(): void {
    const { manager, superManager } = this.family;
    // The same flag serves the family's Normal and Top pages, so a draw still pending there blocks
    // this one too.
    if (!this.gPubConfig || manager.isSendDraw) return;
    const masterType = this.gPubConfig.type;
    // The lock is set only when a request goes out. With too few items no answer would come to
    // release it, and the player just gets the message.
    if (superManager.isEnoughByType(masterType)) {
      superManager.emit(SuperPubManagerBase.REQ_SUPER_PUB_DRAW, { masterType });
      manager.isSendDraw = true;
    } else Message.show(word('tooFewItems'));
  }

  private openShop(): void {
    const masterType = this.gPubConfig?.type;
    // Compared with undefined, so that a type of 0 would still open the shop.
    if (masterType === undefined) Message.show(word('chooseType'));
    else this.family.superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_AWARD_PANEL, { masterType });
  }
}
