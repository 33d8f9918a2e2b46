/*
 * Shows the maze page: a scrolling board of tiles, and a side column with floor, box count, items
 * held, awards button and log. The page keeps no maze data; it reads the manager whenever one of
 * its events arrives. INIT_MAZE redraws the board, while TILE_UPDATE refreshes just the side
 * column, since tiles listen for that event themselves. Taps on tiles and on the awards button go
 * out as events on the manager, which the controller answers.
 */
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BagManager } from '#items/BagManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RankedPageBase } from '../../RankedPageBase';
import { MazeBaseManager } from './MazeBaseManager';
import { MazeLogItem } from './MazeLogItem';
import type { MazeCopy } from './MazeRow';
import { MazeTile } from './MazeTile';
import { ownWord } from './mazeTexts';

const PER_ROW = 5;
/** Five rows are in view. */
const BOARD = { x: 276, y: 6, width: PER_ROW * MazeTile.WIDTH, height: 5 * MazeTile.HEIGHT };
/**
 * The place of the side column; its contents are set relative to this x.
 */
const SIDE = { x: 874, width: 274 };

/** A maze: the tiles of the floor on the left, and beside them how far it is searched and what others found. */
export class MazePanel extends RankedPageBase {
  declare readonly copy: MazeCopy;
  private board: Scroller;
  /** By position. */
  private tiles: Map<number, MazeTile>;
  private floor: Label;
  private boxes: Label;
  private held: PropsLabelItem;
  private log: ZorScroller<MazeLogItem>;

  private get maze(): MazeBaseManager {
    return this.copy.Maze.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.tiles = new Map();
    this.board = this.add(new Scroller(), { ...BOARD, scrollPolicyH: 'off' });
    const line = { ...SIDE, textAlign: 'center' } as const;
    this.floor = this.add(new Label(), { ...line, y: 40, size: 28, textColor: ColorUtil.ORANGE_NUM });
    this.boxes = this.add(new Label(), { ...line, y: 80, size: 22 });
    this.add(new Label(ownWord('held')), { x: SIDE.x + 48, y: 114, size: 22 });
    this.held = this.add(new PropsLabelItem(), { x: SIDE.x + 100, y: 110 });
    const awards = new SimpleButton('btnSkin_json.btn_3_png', ownWord('awards'));
    this.add(awards, { x: SIDE.x + 55, y: 150, width: 164, height: 61 });
    // The page does not open the window itself: MazeBaseController hears this event and opens the
    // one of its copy.
    this.onTap(awards, () => this.maze.emit(MazeBaseManager.OPEN_MAZE_ALL_AWARD_PANEL));
    this.add(new Image('bgSkin_json.bg_15_png'), { ...SIDE, y: 224, height: 34 });
    this.add(new Label(ownWord('log')), { ...line, y: 230, size: 22 });
    // The row class is not bound to a copy, as a log line draws on its own data alone.
    const log = new ZorScroller(MazeLogItem, MazeLogItem.WIDTH, 314);
    this.log = this.add(log, { x: SIDE.x + 8, y: 266, scrollPolicyH: 'off' });
    this.log.setOrientation('rows', 1);
  }

  /**
   * Events that came while the page was not listening are made up for by drawing the current state
   * once. drawFloor ends with drawProgress, so that needs no call here.
   */
  protected override active(): void {
    super.active();
    this.listen(this.maze, MazeBaseManager.INIT_MAZE, this.drawFloor);
    this.listen(this.maze, MazeBaseManager.TILE_UPDATE, this.drawProgress);
    this.listen(this.maze, MazeBaseManager.UPDATE_LOG, this.drawLog);
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.drawProgress);
    this.drawFloor();
    this.drawLog();
  }

  /**
   * Brings the views in line with the manager's board. Views are kept by position and reused on
   * the next floor, so a position gets one view at most.
   */
  private drawFloor(): void {
    const Tile = forCopy(MazeTile, this.copy);
    for (const [pos, tile] of this.maze.getMazeBoard()) {
      // Positions run along the rows from 0: position 7 is column 2 of row 1, so x is 234 and y is
      // 117.
      const place = { x: (pos % PER_ROW) * MazeTile.WIDTH, y: Math.floor(pos / PER_ROW) * MazeTile.HEIGHT };
      const view = this.tiles.get(pos) ?? this.board.content.add(new Tile(), place);
      this.tiles.set(pos, view);
      // Reused views need this too, because initMaze puts new tile objects on the board and the
      // old ones no longer change.
      view.setData(tile);
    }
    // A new floor is shown from its top. Uncovering a tile must not come through here, or the
    // board would jump up at each tap.
    this.board.scrollV = 0;
    this.drawProgress();
  }

  /**
   * Runs for tile and bag changes alike, since the boxes depend on the first and the items held on
   * the second.
   */
  private drawProgress(): void {
    const { currLevel, usedCount, boxCount, itemCount } = this.maze;
    // Before the first message the floor is 0 and the label stays empty.
    this.floor.text = currLevel > 0 ? ownWord('floor', currLevel) : '';
    // A floor without a box count in the table shows no text rather than a wrong total.
    this.boxes.text = boxCount === undefined ? '' : ownWord('boxes', usedCount, boxCount);
    this.held.setTid(this.copy.maze.item, String(itemCount), false);
  }

  private drawLog(): void {
    this.log.replaceAllDataProvider(this.maze.getLog());
  }
}
