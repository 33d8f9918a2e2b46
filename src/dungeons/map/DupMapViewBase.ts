/*
 * Draws one chapter of a dungeon as a map of stage markers and lets the player turn to its
 * neighbours. The `MapKind` of the subclass supplies the manager, marker class, pictures and
 * places; the shown chapter itself lives in the manager's `ChapterAtlas`. An arrow only sets the
 * atlas's chapter, the atlas raises `CHAPTER_CHANGE`, and `updateInfo` redraws from it. Changed
 * records lead to the same redraw. On becoming active the view goes back to the chapter of the
 * stage to fight.
 */
import { Image } from '#core/lib/Image';
import type { Emitter, Point } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupMainManager } from '../main/DupMainManager';
import { helpButton } from '../stageParts/controls';
import { CellGroup } from './CellGroup';
import { ChapterAtlas, type StageOf } from './ChapterAtlas';
import type { DupMapChapterBaseVo } from './DupMapChapterBaseVo';
import type { DupMapMarkerBase } from './DupMapMarkerBase';
import { word } from './mapTexts';

const ARROW = 'dupSkin_json.arrow_1_png';

/** What a dungeon says about its map. */
export interface MapKind<Chapter extends DupMapChapterBaseVo> {
  manager(): Emitter & { readonly atlas: ChapterAtlas<Chapter> };
  markerClass: new () => DupMapMarkerBase<StageOf<Chapter>>;
  pictureOf(pagePic: number): string;
  placeOf(chapter: Chapter, sort: number): Point;
  help(): string;
}

/** A full-screen map of one chapter's stages, with arrows to the chapters beside it. */
export abstract class DupMapViewBase<Chapter extends DupMapChapterBaseVo> extends PopPanel {
  markers: CellGroup<DupMapMarkerBase<StageOf<Chapter>>>;
  leftArrow: SimpleButton;
  rightArrow: SimpleButton;
  private mapPicture: Image;
  private chapterTitle: Label;
  /**
   * The chapter last drawn, which can differ from the atlas's number when that one has no chapter.
   */
  private shownChapter: number;

  constructor(title: string, height: number, bottomPicture: number) {
    super('', false, 0, 1, true, true, bottomPicture);
    this.setSize(PopPanel.FULL_WIDTH, height);
    this.setImgTitle(title);
  }

  updateInfo(): void {
    const { atlas, kind } = this;
    const chapter = atlas.chapterAt(atlas.curShowChapter);
    // Without a chapter or a record the map keeps what it drew before, and `shownChapter` stays
    // with it.
    if (!chapter || !atlas.record) return;
    this.shownChapter = chapter.chapter;
    this.chapterTitle.text = this.titleOf(chapter);
    this.mapPicture.source = kind.pictureOf(chapter.pagePic);
    this.leftArrow.visible = chapter.chapter > atlas.firstChapter;
    // A dungeon of one chapter keeps its right arrow, unless its view hides it.
    this.rightArrow.visible = chapter.chapter < atlas.lastChapter || !this.leftArrow.visible;
    this.markers.fill(chapter.pageList, (marker, stage) => {
      // The place comes from the stage's `sort`, not from its index in the list, so the table's
      // order doesn't move markers.
      marker.set(kind.placeOf(chapter, stage.sort)).updateInfo(stage);
    });
    this.drawChapter(chapter);
  }

  /** `configUI` reads it, so it may use no field. */
  protected abstract get kind(): MapKind<Chapter>;

  /** Draws what lies around the map. */
  protected abstract drawChapter(chapter: Chapter): void;

  protected titleOf({ chapter }: Chapter): string {
    return word('chapter', chapter);
  }

  protected override configUI(): void {
    this.mapPicture = this.add(new Image(), { touchable: false });
    this.markers = this.add(new CellGroup(() => new this.kind.markerClass()));
    this.add(new Image('dupSkin_json.chapterBg_png'), { x: 490, y: 22, width: 300, touchable: false });
    this.chapterTitle = this.add(new Label(), { x: 490, y: 33, width: 300, size: 26, textAlign: 'center' });
    this.chapterTitle.set({ textColor: ColorUtil.ORANGE_NUM, touchable: false });
    this.leftArrow = this.add(new SimpleButton(ARROW), { x: 14, y: 290 });
    // The left arrow's picture, mirrored. The two x values lie evenly around 640, which is also
    // the middle of the title: 490 + 300 / 2.
    this.rightArrow = this.add(new SimpleButton(ARROW), { x: 1266, y: 290, scaleX: -1 });
    this.onFastTap(this.leftArrow, () => this.turnBy(-1));
    this.onFastTap(this.rightArrow, () => this.turnBy(1));
    this.add(helpButton(this.kind.help), { x: 24, y: 28 });
  }

  protected override active(): void {
    const records = DupMainManager.getInstance();
    // This runs before the listener for `CHAPTER_CHANGE` is added, so the switch of chapter
    // doesn't draw the map a second time.
    this.showCurrentChapter();
    this.listen(this.kind.manager(), ChapterAtlas.CHAPTER_CHANGE, this.updateInfo);
    // It comes after a lost connection, which turns no page.
    this.listen(records, DupMainManager.DUP_LIST_INIT, this.updateInfo);
    this.listen(records, DupMainManager.DUP_LIST_UPDATE, this.onRecordUpdate);
  }

  /**
   * A subclass can override this to react to a single changed record in another way than with a
   * plain redraw.
   */
  protected onRecordUpdate(): void {
    this.updateInfo();
  }

  protected showCurrentChapter(): void {
    this.atlas.curShowChapter = this.atlas.curChapter;
    // Needed besides the setter, which stays silent when the chapter is already the current one
    // although the records may have changed.
    this.updateInfo();
  }

  private get atlas(): ChapterAtlas<Chapter> {
    return this.kind.manager().atlas;
  }

  private turnBy(chapters: number): void {
    // Counts from the chapter that is drawn: from 3, the left arrow asks for 2. If the number
    // asked for has no chapter, the map stays, and the next turn starts again from the drawn one.
    // Before the first draw there is nothing to count from, so a tap does nothing.
    if (this.shownChapter) this.atlas.curShowChapter = this.shownChapter + chapters;
  }
}
