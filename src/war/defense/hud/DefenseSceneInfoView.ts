/*
 * Holds two pages under a tab bar and slides in and out at the left edge. A change of tab swaps
 * the page, and a page once made is kept for the next look. Whether the panel is folded is not
 * stored apart: its `x` tells it, so everything that moves the panel goes through `slide`. Each
 * time it comes on stage it slides open.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { DefenseSceneFormationView } from './DefenseSceneFormationView';
import { DefenseSceneRankView } from './DefenseSceneRankView';

const word = languageTexts({ teams: 100507, ranks: 100505 });
const PAGES = [
  { title: 'teams', View: DefenseSceneFormationView },
  { title: 'ranks', View: DefenseSceneRankView },
] as const;

const [UNFOLDED_X, FOLDED_X] = [0, -315];
const SLIDE_MS = 400;
const FOLD_PICTURE = 'defenseSkin_json.defense_24_png';
const UNFOLD_PICTURE = 'defenseSkin_json.defense_25_png';
const PAGE_Y = 54;
/**
 * The arrow stands at x 315, just past the panel's width. Folded to -315, the panel leaves it at
 * the edge, where it can still be tapped.
 */
const ARROW = { x: -FOLDED_X, y: 162 };

/** The panel at the left of the map, with the player's teams and the ranking of the countries. It folds away. */
export class DefenseSceneInfoView extends BaseContainer {
  private tabs: TabBar;
  /** Each is made when it is first looked at. */
  private pages: BaseContainer[];
  private shownPage: BaseContainer | undefined;
  private arrow: SimpleButton;

  protected override configUI(): void {
    // It starts folded, so that the first `active` has a way to slide.
    this.x = FOLDED_X;
    this.pages = [];
    this.add(stretched('panel'), { y: PAGE_Y - 4, width: -FOLDED_X, height: 284, alpha: 0.95 });
    this.add(stretched('shade'), { ...ARROW, width: 36, height: 60, alpha: 0.7, touchable: false });
    this.tabs = this.add(new TabBar(8), { x: 8, y: 6 });
    this.tabs.setTabs(PAGES.map(({ title }, page) => topTab(page, word(title))));
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showPage, this);
    this.arrow = this.add(new SimpleButton(FOLD_PICTURE), ARROW);
    this.onTap(this.arrow, this.fold);
    // No tab has been tapped yet, so the page of the current tab is put in place by hand.
    this.showPage();
  }

  /**
   * This also unfolds a panel that was folded when it left the stage.
   */
  protected override active(): void {
    this.slide(UNFOLDED_X);
  }

  private showPage(): void {
    const { index } = this.tabs;
    this.shownPage?.removeFromParent();
    // The index of a tab is also the index in `PAGES`, so both must keep the same order.
    this.pages[index] ??= new PAGES[index].View();
    this.shownPage = this.add(this.pages[index], { y: PAGE_Y });
  }

  private fold(): void {
    // Only a panel that is fully open counts as unfolded; a tap during a slide therefore opens it,
    // whichever way it was moving.
    const isUnfolded = this.x === UNFOLDED_X;
    if (!isUnfolded) GameDispatcher.getInstance().emit(EventName.CHANGE_ACTIVITY_ICON_STATE, false);
    this.slide(isUnfolded ? FOLDED_X : UNFOLDED_X);
  }

  private slide(x: number): void {
    stopTweens(this);
    this.startTween(this)
      .to({ x }, SLIDE_MS)
      .call(() => {
        // The picture changes at the end of the way, so a slide that is stopped halfway leaves the
        // arrow as it was.
        this.arrow.source = x === UNFOLDED_X ? FOLD_PICTURE : UNFOLD_PICTURE;
      });
  }
}
