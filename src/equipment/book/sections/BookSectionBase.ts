/*
 * Lays out one quality: background, title, and a grid of cells from the subclass. `setData` may
 * run many times on one section; it rebuilds the cells and then marks them, while `updateActive`
 * only marks them again after a reply. Subclasses decide title, cell and what counts as collected.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';

const WIDTH = 798;
const COLUMNS = 6;
const FIRST_CELL = { x: 16, y: 60 };
/**
 * The distance from one cell's corner to the next, not a gap: the sixth column starts at 16 + 131
 * * 5 = 671.
 */
const PITCH = { x: 131, y: 145 };
const BOTTOM_MARGIN = 12;

/** The templates of one quality in a book, six to a row under a title; what is not collected is grey. */
export abstract class BookSectionBase<
  Template extends { tid: number } = { tid: number },
  Cell extends BaseContainer = BaseContainer,
> extends BaseContainer {
  private ground: Image;
  private titleImage: Image;
  private titleLabel: Label;
  private entries: { tid: number; cell: Cell }[];

  setData(color: number, templates: readonly Template[]): void {
    this.ground.source = `horseSkin_json.bookBg_${color}_png`;
    this.titleImage.source = `horseSkin_json.bookTitle_${color}_png`;
    this.titleLabel.htmlText = HtmlUtil.color(this.titleOf(color), ColorUtil.getPropsColorStr(color));
    // Seven templates need two rows, so 60 + 145 * 2 + 12 = 362. `SectionList` stacks the sections
    // by this height.
    this.height = FIRST_CELL.y + PITCH.y * Math.ceil(templates.length / COLUMNS) + BOTTOM_MARGIN;
    // Sections are reused, so the cells of the previous data must go before new ones are added.
    for (const { cell } of this.entries) cell.dispose();
    this.entries = templates.map((template, index) => {
      const cell = this.addChild(this.createCell(template));
      // Index 7 is column 1 of row 1, which is x 16 + 131 = 147 and y 60 + 145 = 205.
      cell.move(FIRST_CELL.x + PITCH.x * (index % COLUMNS), FIRST_CELL.y + PITCH.y * Math.floor(index / COLUMNS));
      return { tid: template.tid, cell };
    });
    // Marks the new cells from the last reply at once, without waiting for another.
    this.updateActive();
  }

  updateActive(): void {
    for (const { tid, cell } of this.entries) this.mark(cell, this.isCollected(tid));
  }

  protected abstract titleOf(color: number): string;

  protected abstract createCell(template: Template): Cell;

  protected abstract isCollected(tid: number): boolean;

  /**
   * Kept apart from the loop so that a subclass can show the state in another way.
   */
  protected mark(cell: Cell, isCollected: boolean): void {
    ColorUtil.setGray(cell, !isCollected);
  }

  protected override configUI(): void {
    this.width = WIDTH;
    // Starts as an empty array because `setData` loops over the old entries even the first time.
    this.entries = [];
    // Added first, so it lies beneath the title and the cells; the percentages let it follow the
    // height that `setData` sets.
    this.ground = this.add(new Image(undefined, [20, 56, 8, 8]), { percentWidth: 100, percentHeight: 100 });
    this.titleImage = this.add(new Image(), { horizontalCenter: 0, y: 8 });
    this.titleLabel = this.add(new Label(), { y: 15, width: WIDTH, size: 26, textAlign: 'center' });
  }
}
