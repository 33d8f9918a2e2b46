/*
 * Shares one stack of cards among the generals and sends a use request for each general who got
 * some. The counts are not kept here: the rows write them to `allotDic` in `PropsManager` and emit
 * `UPDATE_PROPS_CARD_PANEL`, whereupon this panel adds them up again. `setData` must put the new
 * card and an empty map in place before it fills the list, because the rows read both while they
 * draw.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { bagWord } from '../bag/bagTexts';
import { PropsManager } from '../PropsManager';
import { PropsVo } from '../PropsVo';
import { word } from './dialogTexts';
import { UsePropsCardItem } from './UsePropsCardItem';

/** Spreads a stack of feats cards over the player's generals. */
export class PropsCardPanel extends PopPanel {
  private card: PropsVo;
  private list: ZorScroller<UsePropsCardItem>;
  private cell: PropsBaseGrid;
  private totalLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(890, 630);
    this.setImgTitle('bagUse');
    this.setInnerBg(844, 450);
  }

  private get shares(): [generalId: number, count: number][] {
    // Rows also store zeros, and those must not become requests. Counts of 3, 0 and 2 give two
    // shares and a total of 5.
    return [...PropsManager.getInstance().allotDic].filter(([, count]) => count > 0);
  }

  /** Starts a new spread. */
  setData(card: PropsVo): void {
    this.card = card;
    Object.assign(PropsManager.getInstance(), { propsVo: card, allotDic: new Map() });
    this.cell.setData(card.tid);
    this.list.dataProvider = MasterManager.getInstance().getMasterList();
    this.drawTotal();
  }

  protected override configUI(): void {
    // An empty card lets `drawTotal` run before `setData` has supplied a real one.
    this.card = new PropsVo();
    this.list = this.add(new ZorScroller(UsePropsCardItem, 830, 438, 0, 6), { x: 31, y: 83 });
    this.cell = this.add(new PropsBaseGrid(), { x: 36, y: 535, scale: 0.65 });
    this.totalLabel = this.add(new Label(), { x: 124, y: 560, size: 24 });
    const useButton = this.add(new SimpleButton('smeltSkin_json.useBtn_png'), { right: 36, y: 540 });
    this.onTap(useButton, this.useCards);
  }

  protected override active(): void {
    const manager = PropsManager.getInstance();
    // Restores scrolling in case the last showing ended while a drag had it switched off.
    this.list.scrollPolicyV = 'auto';
    this.listenBus(EventName.UPDATE_PROPS_CARD_PANEL, this.drawTotal);
    // A finger that drags a knob must not start the list scrolling.
    this.listen(manager, PropsManager.SLIDER_BEGIN_TOUCH, () => this.list.set({ scrollPolicyV: 'off' }));
    this.listen(manager, PropsManager.SLIDER_END_TOUCH, () => this.list.set({ scrollPolicyV: 'auto' }));
  }

  private drawTotal(): void {
    const total = this.shares.reduce((sum, [, count]) => sum + count, 0);
    this.totalLabel.htmlText = bagWord('allotted', this.card.colorName, total, this.card.count);
  }

  private useCards(): void {
    // The getter builds a new array, so changes to the map during the emits below cannot disturb
    // the loop.
    const { shares } = this;
    if (shares.length === 0) {
      Message.show(word('chooseAmount'));
      return;
    }
    for (const [userId, count] of shares) {
      GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_ID, {
        id: this.card.id,
        userId,
        count,
        isJumpView: false,
      });
    }
    this.close();
  }
}
