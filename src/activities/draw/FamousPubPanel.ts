/*
 * Shows one draw as a row of cards, with the draws left, the countdown, the end date and two
 * buttons above. Numbers and cards come from the manager of the copy, whose update event redraws
 * them. The buttons and the touches on a card's boxes travel as events over that same manager, so
 * page and cards hold no reference to each other for this.
 */
import { forCopy } from '#core/lib/forCopy';
import { FamousPubLogType } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TIME_LEFT } from '../activityTexts';
import { HubPageBase } from '../HubPageBase';
import { FamousPubDrawItem } from './card/FamousPubDrawItem';
import type { DrawCopy } from './DrawRow';
import { dateText, ownWord } from './drawTexts';
import { FamousPubBaseManager } from './FamousPubBaseManager';

const { OPEN_PROPS_BUY_PANEL, OPEN_RECORD_PANEL, UPDATE_FAMOUS_PUB_PANEL, BOX_BEGIN_TOUCH, BOX_END_TOUCH } =
  FamousPubBaseManager;
const CARD_GAP = 5;
const CARDS_IN_VIEW = 3;

/** The page of a draw for famous generals: their cards side by side. */
export class FamousPubPanel extends HubPageBase {
  declare readonly copy: DrawCopy;
  private drawsLeft: Label;
  private endDate: Label;
  private cards: ZorScroller<FamousPubDrawItem>;

  private get manager(): FamousPubBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.drawsLeft = this.add(new Label(), { x: 24, y: 88, size: 24 });
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { x: 24, y: 120 });
    this.endDate = this.add(new Label(), { x: 300, y: 120, size: 24 });
    const buy = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('buyItems')), { x: 612, y: 86 });
    const log = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('showLog')), { x: 757, y: 86 });
    this.onTap(buy, () => this.manager.emit(OPEN_PROPS_BUY_PANEL));
    this.onTap(log, () => this.manager.emit(OPEN_RECORD_PANEL, FamousPubLogType.All));
    // The last card needs no gap after it: 3 * (293 + 5) - 5 = 889.
    const width = CARDS_IN_VIEW * (FamousPubDrawItem.WIDTH + CARD_GAP) - CARD_GAP;
    // Hands the page's copy on to the cards, so that they talk to the same manager as the page.
    const Card = forCopy(FamousPubDrawItem, this.copy);
    const cards = new ZorScroller(Card, width, FamousPubDrawItem.HEIGHT, CARD_GAP, 0, 'columns');
    this.cards = this.add(cards, { x: 6, y: 160 });
  }

  protected override active(): void {
    const { manager } = this;
    this.listen(manager, UPDATE_FAMOUS_PUB_PANEL, this.draw);
    this.listen(manager, BOX_BEGIN_TOUCH, () => this.letScroll(false));
    this.listen(manager, BOX_END_TOUCH, () => this.letScroll(true));
    // Lifts a lock that may remain if the page was left between the touch of a box and its
    // release.
    this.letScroll(true);
    this.draw();
    // Done here and not in `draw`, so that an update leaves the player at the card he was looking
    // at.
    this.cards.scrollH = 0;
  }

  /** A finger on the boxes of a card moves those alone. */
  private letScroll(allowed: boolean): void {
    this.cards.scrollPolicyH = allowed ? 'auto' : 'off';
  }

  private draw(): void {
    const { remainCount, endTime, generals } = this.manager;
    this.drawsLeft.text = ownWord('drawsLeft', remainCount);
    // An end time of 0 means no date to show, so the label is emptied.
    this.endDate.text = endTime > 0 ? ownWord('endsOn', dateText(endTime)) : '';
    this.cards.replaceAllDataProvider(generals);
  }
}
