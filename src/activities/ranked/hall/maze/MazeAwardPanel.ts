/*
 * Shows the floors of a maze in a scrolling window, one row for each floor. The list holds floor
 * numbers, and the rows fetch the awards themselves.
 */
import { forCopy } from '#core/lib/forCopy';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MazeAwardItem } from './MazeAwardItem';
import type { MazeCopy } from './MazeRow';

/** What the floors of a maze hold. */
export class MazeAwardPanel extends PopPanel {
  declare readonly copy: MazeCopy;
  private list: ZorScroller<MazeAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 580);
    this.setImgTitle('bossAward');
    this.setInnerBg(699, 479);
  }

  protected override configUI(): void {
    // The row class is bound to this window's copy, because MazeAwardItem reads its awards through
    // copy.Maze.
    this.list = this.add(new ZorScroller(forCopy(MazeAwardItem, this.copy), 692, 470, 0, 4), { x: 28, y: 80 });
    this.list.scrollPolicyH = 'off';
    this.list.setOrientation('rows', 1);
  }

  protected override active(): void {
    this.list.dataProvider = [...this.copy.Maze.getInstance().getAllMazeAwardList().keys()];
  }
}
