/*
 * Draws one storey of the chapter tower by comparing the chapter it is given with the manager's
 * current one. The parts are built once and setData only switches their visibility, so a storey
 * can be given another chapter at any time.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { DupMilitaryManager } from './DupMilitaryManager';
import { word } from './militaryTexts';

/** One storey of the tower: a chapter that is passed, current or locked. */
export class DupMilitaryChapterItem extends BaseContainer {
  /** The selection frame and the name plate. */
  private marks: Box;
  private nameLabel: Label;
  private lock: Image;

  setData(chapter: number): void {
    const { currentChapter } = DupMilitaryManager.getInstance();
    this.nameLabel.text = word('chapter', StringUtil.getNumberStr(chapter));
    // The name label is a child of marks, so the name shows on the current chapter alone. With
    // chapter 3 current, 2 is bare, 3 has frame and name, and 4 has the lock.
    this.marks.visible = chapter === currentChapter;
    this.lock.visible = chapter > currentChapter;
  }

  protected override configUI(): void {
    const size = { width: 240, height: 107 };
    this.set(size);
    this.add(new Image('dupMilitarySkin_json.item_png'));
    this.marks = this.add(new Box(), { ...size, visible: false });
    this.marks.add(new Image('dupMilitarySkin_json.selected_png'));
    this.marks.add(new Image('dupMilitarySkin_json.textBg_png'), { y: 52, horizontalCenter: 0 });
    this.nameLabel = this.marks.add(new Label(), { y: 60, size: 24, horizontalCenter: 0, ...Label.OUTLINED });
    this.lock = this.add(new Image('dupMilitarySkin_json.lock_png'), { y: 50, horizontalCenter: 0, visible: false });
  }
}
