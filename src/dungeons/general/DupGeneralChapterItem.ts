/*
 * Draws a chapter's tab and makes that chapter the selected one when tapped. The tap only sets the
 * manager's `selectedChapter`; the event this emits makes the tabs redraw, both the one left and
 * the one chosen.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupGeneralManager } from './DupGeneralManager';
import { word } from './generalTexts';

const SELECTED_X = -9;

/** The tab of one chapter. */
export class DupGeneralChapterItem extends BaseContainer {
  private button: SimpleButton;
  private chapter: number;

  setData(chapter: number): void {
    this.chapter = chapter;
    this.button.label = word('chapter', chapter);
    // Needed here as well, because a reused tab may get another chapter without any change of
    // selection being announced afterwards.
    this.drawSelection();
  }

  protected override configUI(): void {
    this.button = this.add(new SimpleButton());
    this.onTap(this.button, () => {
      DupGeneralManager.getInstance().selectedChapter = this.chapter;
    });
  }

  protected override active(): void {
    this.listen(DupGeneralManager.getInstance(), DupGeneralManager.CHAPTER_ITEM_CHANGE, this.drawSelection);
  }

  private drawSelection(): void {
    const isSelected = DupGeneralManager.getInstance().selectedChapter === this.chapter;
    this.button.source = isSelected ? 'dupSkin_json.btn2_png' : 'dupSkin_json.btn1_png';
    this.button.x = isSelected ? SELECTED_X : 0;
  }
}
