import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { winOf } from '../../../shared/winOf';
import type { MazeLogVo } from './MazeLogVo';
import { word } from './mazeTexts';

const GAP = 8;

/** A line of the log: who has found what. It is as high as its text. */
export class MazeLogItem extends BaseItemRenderer<MazeLogVo> {
  static readonly WIDTH = 258;
  private label: Label;

  protected override configUI(): void {
    const { WIDTH: width } = MazeLogItem;
    this.width = width;
    this.label = this.add(new Label(), { width, size: 18, lineSpacing: 4, wordWrap: true });
  }

  protected override dataChanged(): void {
    this.label.htmlText = word('logLine', ...winOf(this.data));
    this.height = this.label.height + GAP;
  }
}
