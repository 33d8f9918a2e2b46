/*
 * Lists the player's generals who fell in the watched city, and asks to revive the ticked ones or
 * all who fell anywhere. `updateList` rebuilds the cards when states arrive, and taps on them
 * maintain the set of chosen ids, from which the cost is counted. Both buttons lead through
 * `payAndRevive`, which either goes straight on to `revive` or first offers to buy the missing
 * items. The result is sent as an event of `link`, which ties the panel to one war mode.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { MallManager } from '#economy/mall/MallManager';
import { Box, Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsVo } from '#items/PropsVo';
import { MoneyType, WarGeneralState } from '#protocol';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { LaneGeneralStateVo } from '../LaneGeneralStateVo';
import type { LaneLink } from '../LaneLink';
import { ReliveItem } from './ReliveItem';

const word = languageTexts({ cancel: 34, ok: 62, isShort: 579, choose: 773, nobodyLeft: 780 });

const PER_ROW = 5;
/**
 * The step from card to card, not the card's size: cards are 186 high, which leaves 9 between
 * rows.
 */
const CARD = { width: 155, height: 195 };

/** Revives the player's generals who fell in the city that he watches. */
export abstract class RelivePanelBase extends PopPanel {
  private scroller: Scroller;
  private grid: Box;
  private cards: ReliveItem[];
  /**
   * Cards out of use, kept for the next rebuild.
   */
  private spareCards: ReliveItem[];
  /**
   * Ids of the ticked generals; spent ones never get in.
   */
  private gSelectIdList: Set<number>;
  private labelCost: Label;
  private cost: Box;
  private costIcon: Image;
  private labelCount: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(848, 584);
    this.setImgTitle('countryWarRelive');
    this.setInnerBg(795, 477, 26, 77);
  }

  protected abstract get link(): LaneLink;
  /** The line before the icon of the item that is needed. */
  protected abstract costLine(itemName: string): string;

  protected override configUI(): void {
    // Set here and not by initialisers on the fields: `configUI` runs within the base constructor,
    // and initialisers of this class would run after it and replace these.
    this.cards = [];
    this.spareCards = [];
    this.gSelectIdList = new Set();
    this.scroller = this.add(new Scroller(), { x: 36, y: 84, width: 792, height: 392 });
    this.grid = this.scroller.content.add(new Box());
    this.labelCost = this.add(new Label(), { x: 60, y: 506, size: 22 });
    this.cost = this.add(new Box(), { y: 497 });
    this.cost.add(new Image('bgSkin_json.bg_money_png', [10, 10, 1, 1]), { width: 140, height: 42 });
    this.costIcon = this.cost.add(new Image(), { scale: 0.4 });
    this.labelCount = this.cost.add(new Label(), { x: 46, y: 10, size: 22 });
    const all = this.add(new SimpleButton('countryWarFight_json.relive_all_png'), { x: 440, y: 488 });
    const chosen = this.add(new SimpleButton('countryWarFight_json.relive_png'), { x: 630, y: 488 });
    this.onTap(all, this.onReliveAllHandler);
    this.onTap(chosen, this.onReliveHandler);
  }

  protected override active(): void {
    const { link } = this;
    // The listeners come before the request further down, so its answer cannot be missed.
    this.listen(link.war, link.statesCame, this.updateList);
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateItemCountText);
    const item = new PropsVo(PropsConst.COUNTRYWAR_RELIVE);
    this.labelCost.htmlText = this.costLine(item.name);
    this.costIcon.loadByURL(UrlManager.getPropIconUrl(item.icon));
    // Needs the finished text in `labelCost`, as the icon stands right behind it.
    this.cost.x = this.labelCost.x + this.labelCost.textWidth + 6;
    GameDispatcher.getInstance().emit(link.askStates);
    // Shows the states already known, without waiting for the answer.
    this.updateList();
  }

  protected override deActive(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.gSelectIdList.clear();
    // An open offer still holds the list chosen here, and would otherwise outlive the panel.
    BuyByMoneyTipPanel.close();
  }

  private get held(): number {
    return BagManager.getInstance().getPropsCountByTid(PropsConst.COUNTRYWAR_RELIVE);
  }

  /**
   * With a parameter of 2, three generals need 6 items.
   */
  private neededFor(count: number): number {
    return count * SysParamManager.numberOf(SysParamConst.COUNTRYWAR_RELIVE_ITEM_COUNT);
  }

  /**
   * Rebuilds the grid from the current states. The ticks are dropped as well, so an update that
   * arrives while the player is choosing makes him start again.
   */
  private updateList(): void {
    // `splice(0)` empties `cards` and yields the old ones, so the loop can put them aside while
    // the array is already free for the new ones.
    for (const card of this.cards.splice(0)) {
      card.reset();
      card.removeFromParent();
      this.spareCards.push(card);
    }
    this.gSelectIdList.clear();
    for (const [index, general] of this.fallenHere().entries()) {
      const card = this.spareCards.pop() ?? this.makeCard();
      card.setData(general);
      // Index 7 is column 2 of row 1, at x 310 and y 195.
      const [column, row] = [index % PER_ROW, Math.floor(index / PER_ROW)];
      this.cards.push(this.grid.add(card, { x: column * CARD.width, y: row * CARD.height }));
    }
    this.updateItemCountText();
    // When nobody here is left to show, the panel has no purpose; this also applies at opening.
    if (this.cards.length === 0) this.close();
  }

  /**
   * Without a watched battle `fightVo?.cityId` is undefined, matches no record, and the list is
   * empty.
   */
  private fallenHere(): LaneGeneralStateVo[] {
    const { fightVo, generalStateList } = this.link.war;
    const masters = MasterManager.getInstance();
    return generalStateList
      .filter(({ state, cityId }) => state === WarGeneralState.DEAD && cityId === fightVo?.cityId)
      .flatMap((record) => {
        const general = masters.getMasterVoById(record.generalId);
        return general ? [{ record, general }] : [];
      })
      .sort((a, b) => masters.sortTabListFunc(a.general, b.general))
      .map(({ record }) => record);
  }

  private makeCard(): ReliveItem {
    const card = new ReliveItem();
    // Attached once per card, for good, as cards are reused. The general comes from the event and
    // not from this scope, so the listener fits whoever the card shows later.
    card.addEventListener(
      ReliveItem.EVENT_TAP,
      ({ data: { vo, state } }) => {
        if (vo.isSpent) {
          // The card has already selected itself by now; this takes it back, and the id is not
          // added.
          card.setState(false);
          Message.show(word('nobodyLeft'));
        } else if (state) this.gSelectIdList.add(vo.generalId);
        else this.gSelectIdList.delete(vo.generalId);
        this.updateItemCountText();
      },
      this,
    );
    return card;
  }

  /**
   * Shows needed before held: 6 needed with 4 held reads "6/4" in red. With nothing ticked the
   * need is 0 and the colour is green.
   */
  private updateItemCountText(): void {
    const [needed, held] = [this.neededFor(this.gSelectIdList.size), this.held];
    this.labelCount.text = `${needed}/${held}`;
    this.labelCount.textColor = held >= needed ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  private onReliveHandler(): void {
    const { fightVo } = this.link.war;
    if (this.gSelectIdList.size === 0) Message.show(word('choose'));
    else this.payAndRevive([...this.gSelectIdList], fightVo?.cityId ?? 0);
  }

  /** In whatever city they fell. */
  private onReliveAllHandler(): void {
    const { fightVo, generalStateList } = this.link.war;
    // Spent generals stay out, since a revival is refused to them on the cards too.
    const fallen = generalStateList.filter(({ state, isSpent }) => state === WarGeneralState.DEAD && !isSpent);
    // `||` and not `??`, because a city id of 0 counts as none: then the first fallen general with
    // a city supplies it.
    const cityId = fightVo?.cityId || (fallen.find((general) => general.cityId !== 0)?.cityId ?? 0);
    if (fallen.length === 0) Message.show(word('nobodyLeft'));
    else
      this.payAndRevive(
        fallen.map(({ generalId }) => generalId),
        cityId,
      );
  }

  /** Offers to buy the items that are missing. */
  private payAndRevive(list: number[], cityId: number): void {
    // Needing 6 and holding 4 leaves 2 to buy; at a price of 50 each, the offer is 100 gold coins.
    // Zero or less means that the items suffice, and the price is 0.
    const missing = this.neededFor(list.length) - this.held;
    if (missing <= 0) {
      this.revive(list, cityId, 0);
      return;
    }
    const materialTid = PropsConst.COUNTRYWAR_RELIVE;
    const goods = MallManager.getInstance().getMallVoByTid(materialTid);
    // What the mall does not sell cannot be offered, so the player is only told that it is short.
    if (!goods) {
      Message.show(new PropsVo(materialTid).colorName + word('isShort'));
      return;
    }
    const price = missing * goods.price;
    const [okLabel, noLabel, payType] = [word('ok'), word('cancel'), MoneyType.GOLD_COIN];
    // Keeps the list and the price as they were offered; later ticks do not alter them.
    const onOk = () => this.revive(list, cityId, price);
    BuyByMoneyTipPanel.getInstance().offer({ payType, price, materialTid, count: missing, okLabel, noLabel, onOk });
  }

  private revive(list: number[], cityId: number, price: number): void {
    // Asked again here because the confirmation may come much later, when the battle is no longer
    // watched.
    if (!this.link.war.fightVo) return;
    // A price of 0 passes for any balance that is not negative. Too little gold sends no request.
    // After a sent one the cards stay as they are until new states arrive and rebuild them.
    if (RoleManager.getInstance().roleInfo.goldCoin < price)
      MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, price, true);
    else GameDispatcher.getInstance().emit(this.link.revive, { cityId, list });
  }
}
