/*
 * Draws one row of the totem's list from its config: a star, its number and a line for each bonus.
 * Whether the row counts as reached is decided by the manager's current star at the moment the
 * data is set, so the list must be given its rows again after the star changes.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { word } from '../link/linkTexts';
import { LabelColumn } from '../shared/LabelColumn';
import type { TotemConfigVo } from './TotemConfigVo';
import { TotemManager } from './TotemManager';
import { TotemStar } from './TotemStar';

/**
 * The row's measures: the space over the first line, the distance from line to line, the height of
 * a line and the space under the last.
 */
const LINES = { top: 12, step: 28, size: 24, below: 7 };

/** One star in the totem's list, with its bonuses: green once it is reached. */
export class TotemItem extends BaseItemRenderer<TotemConfigVo> {
  static readonly WIDTH = 420;

  private star: TotemStar;
  private starLabel: Label;
  private lines: LabelColumn;

  protected override configUI(): void {
    this.width = TotemItem.WIDTH;
    // Anchored to top and bottom, so the background stretches with the height that `dataChanged`
    // sets.
    this.add(new Image('masterLink_json.row_png', [12, 12, 4, 4]), { percentWidth: 100, top: 2, bottom: -2 });
    this.star = this.add(new TotemStar(), { x: 14, verticalCenter: 2 });
    this.starLabel = this.add(new Label(), { x: 58, verticalCenter: 2, size: 24 });
    this.lines = this.add(new LabelColumn(LINES.step), { x: 130, y: LINES.top });
  }

  protected override dataChanged(): void {
    const { star, attrList } = this.data;
    const isReached = TotemManager.getInstance().curTotemStar >= star;
    this.star.isLit = isReached;
    this.starLabel.text = star + word('stars');
    this.lines.show(
      attrList.map(({ dec }) => HtmlUtil.color(dec, isReached ? ColorUtil.GREEN_STR : ColorUtil.WHITE_STR)),
    );
    // Three bonuses give 12 + 2 * 28 + 24 + 7 = 99. One bonus gives 43, and so does none, because
    // the count of steps never falls below 0.
    this.height = LINES.top + Math.max(attrList.length - 1, 0) * LINES.step + LINES.size + LINES.below;
  }
}
