/*
 * Lays out the hero dungeon and keeps its parts in step with the records in DupHeroManager. A
 * change of difficulty picks a chapter, marks it on the strip and opens it on the map a moment
 * later; a stage chosen on the map goes by event to the details. Server updates come in through
 * onRecords, which either jumps to the new progress or redraws what is on show. The chapter, the
 * current stage and the fallback flag are shared by these paths, and updateChapterTab sets all
 * three.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import type { Cancellable } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { helpButton } from '../stageParts/controls';
import { SMALL_STAR } from '../stageParts/looks';
import { DupHeroChapterItem } from './DupHeroChapterItem';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroDetails } from './DupHeroDetails';
import { type DupHeroChapterVo, DupHeroManager } from './DupHeroManager';
import { DupHeroMap } from './DupHeroMap';
import { StarAwardState } from './DupHeroStarVo';
import { difficultyTabs, starProgress } from './difficulties';
import { ownWord, word } from './heroTexts';

/**
 * One rectangle for the background and the map; the strip takes its left edge and width from it,
 * so the three stay aligned.
 */
const MAP = { x: 190, y: 160, width: 640, height: 492 };
const playerLevel = () => RoleManager.getInstance().roleInfo.playerLvl;

/** The hero dungeon: the chapters of a difficulty, the map of one of them, its chosen stage and the next star award. */
export class DupHeroView extends PopPanel {
  tabs: TabBar;
  strip: ZorScroller<DupHeroChapterItem>;
  map: DupHeroMap;
  details: DupHeroDetails;
  nextAward: Box;
  private nextAwardLabel: Label;
  /**
   * The chapter on show, or the one about to open. The stage listener and onRecords read it.
   */
  private chapterId: number;
  /** The stage to fight next, when the view last led the player there. */
  private currentId: number;
  /** The furthest chapter asks a higher level, so the one before it stands in. */
  private isFallBack: boolean;
  /**
   * The opening that still waits for its frame timer; updateChapterTab cancels it before it starts
   * another.
   */
  private pendingChapter: Cancellable | undefined;

  constructor() {
    super('', false, 0, 1, true, true, 6);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('dupHero');
  }

  private get manager(): DupHeroManager {
    return DupHeroManager.getInstance();
  }

  private get type(): number {
    // Easy stands in while the tab bar has no page yet.
    return this.tabs.page ?? DupHeroConst.TYPE_EASY;
  }

  protected override configUI(): void {
    this.tabs = this.add(difficultyTabs(false), { x: 40, y: 26 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.updateChapterTab, this);
    const strip = new ZorScroller(DupHeroChapterItem, MAP.width, DupHeroChapterItem.HEIGHT, 0, 0, 'columns');
    this.strip = this.add(strip, { x: MAP.x, y: 6, scrollPolicyV: 'off' });
    strip.setOrientation('columns', 1);
    strip.setClickItemCall(this, (index) => this.tapChapter(strip.items[index]));
    this.add(new Image('dupHeroSkin_json.mapBg_png'), MAP);
    this.map = this.add(new DupHeroMap(), { ...MAP, scrollPolicyH: 'off' });
    this.details = this.add(new DupHeroDetails(), { x: 856, y: 12 });
    // Difficulty and chapter are read when the event comes, not when the listener is added, so the
    // details get the chapter on show at that moment.
    this.map.addEventListener(DupHeroMap.STAGE_CHOSEN, ({ data }) =>
      this.details.updateDupInfoView(data, this.manager.getDupHeroChapterVo(this.type, this.chapterId)),
    );
    this.add(
      helpButton(() => ownWord('help')),
      { x: 78, y: 170 },
    );
    this.nextAward = this.add(new Box(), { x: 36, y: 490, width: 124, height: 134 });
    this.nextAward.add(new SimpleButton('dupSkin_json.rank_award_png'), { x: 24 });
    this.nextAward.add(new Image(SMALL_STAR), { x: 16, y: 100 });
    this.nextAwardLabel = this.nextAward.add(new Label(), { x: 52, y: 105, size: 22 });
    this.onTap(this.nextAward, () =>
      GameDispatcher.getInstance().emit(EventName.OPEN_DUP_HERO_STAR_AWARD_PANEL, this.type),
    );
  }

  protected override active(): void {
    // A claimed award changes neither stages nor chapters, so only the award button is refreshed.
    this.listen(this.manager, DupHeroManager.EVENT_DUP_HERO_AWARD, this.updateNowAward);
    this.listen(this.manager, DupHeroManager.EVENT_DUP_HERO_UPDATE, this.onRecords);
    this.updateChapterTab();
  }

  /** They also come after a lost connection: only progress takes the player away from what he has chosen. */
  private onRecords(): void {
    // If the view last led the player to stage 12 and the record now says 13, it jumps. If it
    // still says 12, chapter and chosen stage stay as they are.
    if (this.manager.getCurrentIdByType(this.type) !== this.currentId) {
      this.updateChapterTab();
      return;
    }
    this.markChapter(this.chapterId);
    this.updateNowAward();
    // The chosen stage is passed along so that the redrawn map can keep it; with no stage in the
    // details it is undefined.
    this.onTabChapterChangeHandler(this.chapterId, this.details.stage?.id);
  }

  private updateChapterTab(): void {
    const chapters = this.manager.getDupHeroChapterList(this.type);
    const furthestId = this.manager.getShowChapterIdByType(this.type);
    // Without a match, as when the manager names no furthest chapter, the last one of the list is
    // taken; an empty list leaves undefined.
    const furthest = chapters.find(({ id }) => id === furthestId) ?? chapters.at(-1);
    // The first chapter is exempt, since no chapter stands before it.
    this.isFallBack = !!furthest && furthest !== chapters[0] && playerLevel() < furthest.enter_lv;
    // Relies on neighbouring chapters having consecutive ids. If chapter 5 asks level 40 and the
    // player is 38, the flag counts as 1 and chapter 4 opens. With no chapters at all the target
    // is 0.
    const targetId = (furthest?.id ?? 0) - Number(this.isFallBack);
    // Remembered so that onRecords can tell real progress from a repeated record.
    this.currentId = this.manager.getCurrentIdByType(this.type);
    this.chapterId = targetId;
    this.strip.stopAnimation();
    this.markChapter(targetId);
    this.updateNowAward();
    this.pendingChapter?.cancel();
    // The chapter is opened from a timer, after the strip has been given its new items. With the
    // earlier timer cancelled, quick changes of tab open only the last target.
    this.pendingChapter = this.startFrameTimer(1, () => this.openChapter(targetId), 1);
  }

  private openChapter(chapterId: number): void {
    const { strip } = this;
    // The middle of the item: at a width of 100, index 3 has its centre at 350, and a strip 640
    // wide then scrolls to 30. An id that is not found gives index -1 and a negative centre, which
    // the next line turns into 0.
    const centre = DupHeroChapterItem.WIDTH * (strip.items.findIndex(({ id }) => id === chapterId) + 0.5);
    // The lower bound is applied last, so the result is never below 0, even if the maximum were.
    strip.scrollH = Math.max(Math.min(centre - strip.width / 2, strip.maxScrollH), 0);
    this.onTabChapterChangeHandler(chapterId);
    this.details.nomalGuide();
  }

  private markChapter(chapterId: number): void {
    const chapters = this.manager.getDupHeroChapterList(this.type);
    // The flag is written on each chapter, not just the new one, which also clears the former
    // mark.
    for (const chapter of chapters) chapter.isSelect = chapter.id === chapterId;
    this.strip.replaceAllDataProvider(chapters);
  }

  private tapChapter(chapter: DupHeroChapterVo): void {
    // Level comes first: a chapter that is both too high and still ahead shows the level message.
    if (playerLevel() < chapter.enter_lv) Message.show(word('needsLevel', chapter.enter_lv));
    else if (this.manager.isChapterAhead(chapter)) Message.show(word('notOpen'));
    else {
      this.markChapter(chapter.id);
      this.onTabChapterChangeHandler(chapter.id);
    }
  }

  private onTabChapterChangeHandler(chapterId: number, chosenStage?: number): void {
    const furthestId = this.manager.getShowChapterIdByType(this.type);
    // With a fallback from chapter 5, chapter 4 counts as the end and chapter 3 does not. While a
    // furthest chapter exists and the player's level is enough for it, the result is false.
    const endsHere =
      furthestId === undefined
        ? chapterId === this.strip.items.length
        : this.isFallBack && chapterId === furthestId - 1;
    // Set before the map is shown, so that a stage chosen from then on is matched with this
    // chapter.
    this.chapterId = chapterId;
    this.map.show(this.manager.getDupHeroListByChapter(chapterId), endsHere, chosenStage);
  }

  private updateNowAward(): void {
    const { manager } = this;
    // The first unclaimed award in list order, whether or not its stars are reached yet.
    const next = manager.getStarAwardListByType(this.type).find(({ id }) => !manager.getStarAwardHasGet(id));
    this.nextAward.visible = next !== undefined;
    if (next) this.nextAwardLabel.htmlText = starProgress(next);
    // With no award left, `next?.state` is undefined, so the comparison is false and the dot goes
    // out with the button.
    ThingTipManager.setTipIcon(this.nextAward, next?.state === StarAwardState.CLAIMABLE, 84, 0);
  }
}
