/*
 * Shows the offered generals as a row of cards, with the refreshes left and their price below. The
 * manager owns all of this data: `setData` copies it to the screen on activation and again on each
 * `INFO_INIT_COMPLETE`. The refresh button changes nothing here; it emits `REQ_REFRESH` on the
 * manager, and the window redraws once new info is announced. `playEffect` flips the cards and is
 * left for outside callers.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { helpButton } from '../stageParts/controls';
import { CAPTION } from '../stageParts/looks';
import { word } from './competitionTexts';
import { DupCompetitionManager } from './DupCompetitionManager';
import { DupCompetitonItem } from './DupCompetitonItem';

/**
 * Left edges follow from `x + step * index`: 129, 389, 649 and 909.
 */
const CARDS = { count: 4, x: 129, y: 50, step: 260 };

/** The four generals that the competition offers, and the refresh that draws others. */
export class DupCompetitionView extends PopPanel {
  refreshButton: SimpleButton;
  private cards: DupCompetitonItem[];
  private refreshes: Label;
  private price: MoneyLine;

  constructor() {
    super('', false, 0, 1, true, true, 3);
    this.setSize(1280, 656);
    this.setImgTitle('dup_competition');
  }

  setData(): void {
    const { allInfoList, reFreshCount, reFreshYB } = DupCompetitionManager.getInstance();
    // The loop runs over the cards, not the entries: with a shorter list `at` gives undefined, and
    // `DupCompetitonItem.setData` then leaves that card as it was.
    for (const [index, card] of this.cards.entries()) card.setData(allInfoList.at(index));
    this.refreshes.htmlText = word('refreshesLeft') + HtmlUtil.condition(reFreshCount, reFreshCount > 0);
    this.price.setData('', MoneyType.GOLD_COIN, String(reFreshYB));
  }

  playEffect(): void {
    for (const card of this.cards) card.flip();
  }

  protected override configUI(): void {
    const { count, x, y, step } = CARDS;
    this.cards = Array.from({ length: count }, (_, index) =>
      this.add(new DupCompetitonItem(), { x: x + step * index, y }),
    );
    this.add(new Image('dupCompetition_json.refreshBg_png'), { x: 290, y: 550 });
    this.refreshes = this.add(new Label(), { x: 390, y: 577, ...CAPTION });
    this.price = this.add(new MoneyLine(), { x: 620, y: 570 });
    this.refreshButton = this.add(new SimpleButton('dupCompetition_json.refreshBtn_png'), { x: 740, y: 558 });
    this.onSpendingTap(this.refreshButton, this.refresh);
    this.add(helpButton(() => word('rules'))).set({ x: 30, y: 16 });
  }

  protected override active(): void {
    this.listen(DupCompetitionManager.getInstance(), DupCompetitionManager.INFO_INIT_COMPLETE, this.setData);
    this.setData();
  }

  /**
   * The count is checked before the gold, so a player short of both is told about the refreshes.
   * Gold equal to the price is enough, as only a smaller sum is refused.
   */
  private refresh(): void {
    const manager = DupCompetitionManager.getInstance();
    if (manager.reFreshCount <= 0) Message.show(word('noRefreshes'));
    else if (RoleManager.getInstance().roleInfo.goldCoin < manager.reFreshYB) Message.show(word('noGold'));
    else manager.emit(DupCompetitionManager.REQ_REFRESH);
  }
}
