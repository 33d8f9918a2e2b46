/*
 * Shows the arena's ranking as a scrolling list, with a footer for the player's own rank and
 * honour. Opening it sends a request, and the manager's rank event then fills the list and footer
 * together through updateView.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { MoneyType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { addFooter, addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { ArenaManager } from './ArenaManager';
import { ArenaRankItem } from './ArenaRankItem';
import { word } from './arenaTexts';

/** The arena's ranking, with the player's own rank and honour below it. */
export class ArenaRankPanel extends PopPanel {
  private list: ZorScroller<ArenaRankItem>;
  private emptyLabel: Label;
  private ownRank: Label;
  private ownHonor: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(855, 641);
    this.setImgTitle('arena_rank');
    this.setInnerBg(809, 540, 23, 77);
  }

  protected override configUI(): void {
    const headings = { 90: word('rank'), 290: word('name'), 500: word('honorAward'), 705: word('power') };
    addHeader(this, { y: 78, width: 805 }, [195, 425, 625], headings);
    this.list = this.add(new ZorScroller(ArenaRankItem, 805, 450), { x: 26, y: 116 });
    this.emptyLabel = this.add(new Label(word('noRanking')), { y: 320, width: 855, size: 36, textAlign: 'center' });
    addFooter(this, { y: 580, width: 805 }, 546);
    const look = { y: 586, size: 22 };
    this.ownRank = this.add(new Label(), { x: 60, ...look });
    this.add(new Label(`${word('honorAward')}：`), { x: 290, ...look });
    this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.HONOR)), { x: 385, y: 579, width: 36, height: 36 });
    this.ownHonor = this.add(new Label(), { x: 426, ...look });
    this.add(new Label(word('rankingNote')), { x: 530, ...look });
  }

  /**
   * The listener is in place before the request goes out, so an answer cannot slip past it.
   * Nothing is drawn here: list and footer are filled when the event comes.
   */
  protected override active(): void {
    this.listen(ArenaManager.getInstance(), ArenaManager.EVENT_RANK_UPDATE, this.updateView);
    GameDispatcher.getInstance().emit(EventName.SEND_ARENA_RANK);
  }

  /**
   * Takes list, rank and award from the manager in one go, so that the footer matches the list
   * above it.
   */
  private updateView(): void {
    const { rankList, showRank, showAward } = ArenaManager.getInstance();
    this.list.dataProvider = rankList;
    this.emptyLabel.visible = rankList.length === 0;
    // Whoever earns nothing counts as unranked.
    const [award] = showAward;
    // Decided by the award and not by the number: with an empty showAward the wording for no rank
    // takes the number's place in the same sentence, whatever showRank holds.
    this.ownRank.htmlText = word('myRank', award ? showRank : word('unranked'));
    // Without an award the honour reads 0, so the footer is never blank after an answer.
    this.ownHonor.text = String(award?.count ?? 0);
  }
}
