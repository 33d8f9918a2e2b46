/*
 * Shows the achievements as a sorted list with a tally and a button that claims everything at
 * once. Each time the page becomes active it fills the list, lets the rows slide in one after
 * another and then decides about the guide. Later changes come as a bus event and only redraw,
 * without the slide.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ArrowDir } from '#guide/GuideShowVo';
import { Message } from '#ui/base/Message';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { achieveGuide } from '../window/welfareGuides';
import { ownWord } from '../window/welfareTexts';
import { AchieveItem } from './AchieveItem';
import { AchieveManager } from './AchieveManager';

const ROW_DELAY_MS = 40;

/** The page of the achievements, with the button that claims all that are due. */
export class AchievePanel extends PopTabView {
  private list: ZorScroller<AchieveItem>;
  private tally: Label;
  private claimAllButton: SimpleButton;

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(AchieveItem, 872, 506, 0, 4), { x: 10, y: 90 });
    this.tally = this.add(new Label(), { x: 34, y: 624, size: 22, textColor: 0xa58d70 });
    this.claimAllButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', ownWord('claimAll')));
    this.claimAllButton.set({ x: 692, y: 604, width: 160 });
    this.onTap(this.claimAllButton, this.claimAll);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_ACHIEVE_PANEL, this.draw);
    // Emptied first, so that each opening fills the list from nothing. The drawing must come
    // before the slide, which walks over the rows it has made.
    this.list.dataProvider = null;
    this.draw();
    // Row 0 starts at once, row 1 after 40 ms and row 3 after 120 ms. An index without a row is
    // skipped.
    for (const index of this.list.items.keys()) this.list.getItemByIndex(index)?.playMove(index * ROW_DELAY_MS);
    this.guide();
  }

  private draw(): void {
    const { achieveList, hasAward } = AchieveManager.getInstance();
    // Due and claimed ones both count as achieved: 2 claimable and 3 claimed among 10 give 5 of
    // 10.
    const achieved = achieveList.filter(({ isClaimable, isClaimed }) => isClaimable || isClaimed);
    this.list.replaceAllDataProvider(achieveList);
    this.tally.text = ownWord('achieved', achieved.length, achieveList.length);
    this.claimAllButton.set({ gray: !hasAward }).setBubble(hasAward);
  }

  private guide(): void {
    // The manager sorts claimable records to the front, so if the first row is not claimable, none
    // is, and the guide can end. An empty list ends it too.
    const first = this.list.getItemByIndex(0);
    if (first?.data.isClaimable) achieveGuide.pointInPage(this, first.claimButton, { arrowDir: ArrowDir.RIGHT });
    else achieveGuide.finish();
  }

  private claimAll(): void {
    // The button is only painted gray when nothing is due and can still be tapped, hence the check
    // and the message.
    if (!AchieveManager.getInstance().hasAward) {
      Message.show(ownWord('nothingToClaim'));
      return;
    }
    GameDispatcher.getInstance().emit(EventName.REQ_ALL_ACHIEVE_AWARD);
    achieveGuide.finish();
  }
}
