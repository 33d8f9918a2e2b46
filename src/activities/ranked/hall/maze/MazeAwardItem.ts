/*
 * Draws the awards of one floor as a titled grid on a stretched background. The row receives a
 * floor number, looks the awards up in its copy's maze manager and sets its own height and grid
 * position from their count.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import type { MazeCopy } from './MazeRow';
import { word } from './mazeTexts';

const WIDTH = 690;
const PER_ROW = 5;
const PITCH = 129;
const ROW_HEIGHT = 111;
const MARGIN = 45;

/** What a floor, its data, holds. It is as high as that needs. */
export class MazeAwardItem extends BaseItemRenderer<number> {
  declare readonly copy: MazeCopy;
  private title: Label;
  private awards: AwardGrid;

  protected override configUI(): void {
    this.width = WIDTH;
    this.add(new Image('maze_json.6_png', [100, 48, 1, 1]), { percentWidth: 100, percentHeight: 100 });
    this.title = this.add(new Label(), { y: 8, width: WIDTH, size: 24, textAlign: 'center' });
    this.title.textColor = ColorUtil.ORANGE_NUM;
    const look = { perRow: PER_ROW, pitch: PITCH, rowPitch: 108, isSmall: true, hasNames: true };
    this.awards = this.add(new AwardGrid(look), { y: 49 });
  }

  protected override dataChanged(): void {
    const awards = this.copy.Maze.getInstance().getMazeAwardList(this.data);
    const { length: count } = awards;
    this.title.text = word('floorAwards', this.data);
    // One row of awards needs 161, and each further row adds 111: five awards give 161, six give
    // 272.
    this.height = 161 + ROW_HEIGHT * (Math.ceil(count / PER_ROW) - 1);
    // A row that is not full is centred without the gap after its last cell: three awards span 129
    // * 3 - 45 = 342 and start at 174. Five would come to 45, which is MARGIN.
    this.awards.x = count >= PER_ROW ? MARGIN : Math.floor((WIDTH - (PITCH * count - MARGIN)) / 2);
    this.awards.show(awards);
  }
}
