import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Effect } from '#ui/effect/Effect';
import type { ComparedLine } from './attrLines';
import { LabelGroup } from './LabelGroup';

const FLASH_EFFECT = 10024;
const ARROW_GAP = 54;
const TEXT_INSET = 22;

/** What a level gives beside what the next would give; its rows flash when the level has risen. */
export class LevelComparison extends Box {
  private readonly currentColumn = this.add(new Box());
  private readonly nextColumn = this.add(new Box());
  private readonly currentLines = this.currentColumn.add(new LabelGroup());
  private readonly nextLines = this.nextColumn.add(new LabelGroup());
  private readonly arrows: Image[] = [];
  private readonly flashes: Effect[] = [];
  /** Noted only when rows are drawn: between a level-up and its attributes nothing is. */
  private last: { subject: string; level: number } | undefined;

  /** The first row of each column lies on `plate`. */
  constructor(
    private readonly columnWidth: number,
    private readonly rowStep: number,
    plate?: string,
  ) {
    super();
    this.touchable = false;
    this.width = 2 * columnWidth + ARROW_GAP;
    this.nextColumn.x = columnWidth + ARROW_GAP;
    for (const column of plate ? [this.currentColumn, this.nextColumn] : []) {
      column.addChildAt(new Image(plate).set({ y: -7, width: columnWidth }), 0);
    }
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.forget, this);
  }

  /** `subject` names whose level it is: the higher level of something else is no level-up. */
  show(lines: readonly ComparedLine[], subject: string, level: number): void {
    const hasRisen = this.last?.subject === subject && this.last.level < level;
    if (hasRisen || this.last?.subject !== subject) this.forget();
    this.last = { subject, level };
    this.nextColumn.visible = lines.some(({ next }) => next);
    this.currentColumn.x = this.nextColumn.visible ? 0 : (this.width - this.columnWidth) / 2;
    this.currentLines.clear();
    this.nextLines.clear();
    for (const arrow of this.arrows) arrow.visible = false;
    for (const [row, { current, next }] of lines.entries()) {
      const y = row * this.rowStep;
      if (current) this.currentLines.put(current, TEXT_INSET, y);
      if (current && hasRisen) this.flash(y);
      this.arrows[row] ??= this.nextColumn.add(new Image('master_json.arrow_1_png'), { x: 4 - ARROW_GAP, y: y + 2 });
      this.arrows[row].visible = Boolean(next);
      if (next) this.nextLines.put(next, TEXT_INSET, y);
    }
  }

  private flash(y: number): void {
    const effect = Effect.createEffect(FLASH_EFFECT);
    effect.set({ scaleX: 1.8, scaleY: 0.5, blendMode: 'add', needPlay: true });
    effect.showEffect(200, y + 15, this.currentColumn);
    this.flashes.push(effect);
  }

  private forget(): void {
    this.last = undefined;
    for (const effect of this.flashes.splice(0)) effect.reset();
  }
}
