/*
 * Turns taps on the maze into requests, and server messages into changes of the maze manager. Tile
 * views emit a position on the manager; this code checks it against the manager's state and either
 * sends a request or shows the reason for refusing. A tile changes when the reply comes, not when
 * the request goes out. The manager's events then run the check of the red dot again.
 */
import { Controller } from '#core/app/Controller';
import { forCopy } from '#core/lib/forCopy';
import { PropsManager } from '#items/PropsManager';
import { hearBag } from '#items/shared/hearBag';
import { type M_KAIFU_MINE_USE, MazeTileState, MazeTileType } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { RankedActConst } from '../../RankedActConst';
import { MazeAwardPanel } from './MazeAwardPanel';
import { MazeBaseManager } from './MazeBaseManager';
import type { MazeCopy } from './MazeRow';
import { word } from './mazeTexts';

/** Uncovers and uses the tiles of a maze, and keeps the red dot of its page. */
export class MazeBaseController extends Controller {
  declare readonly copy: MazeCopy;

  private get maze(): MazeBaseManager {
    return this.copy.Maze.getInstance();
  }

  override gameStartCallBack(): void {
    this.checkFlag();
  }

  protected override listNotification(): void {
    const { OPEN_MAZE_ALL_AWARD_PANEL, OPEN_MAZE_TILE, IN_MAZE_TILE, TILE_UPDATE, INIT_MAZE } = MazeBaseManager;
    const openAwards = () => forCopy(MazeAwardPanel, this.copy).getInstance().open();
    this.maze.addEventListener(OPEN_MAZE_ALL_AWARD_PANEL, openAwards, this);
    this.maze.addEventListener(OPEN_MAZE_TILE, ({ data }) => this.open(data), this);
    this.maze.addEventListener(IN_MAZE_TILE, ({ data }) => this.in(data), this);
    this.maze.addEventListener(TILE_UPDATE, this.checkFlag, this);
    this.maze.addEventListener(INIT_MAZE, this.checkFlag, this);
    // The red dot depends on the item count, which can change without a maze event.
    hearBag(this.checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    const { data, log, opened, used } = this.copy.maze;
    this.onMsgAfterConfig(data, (message) => this.maze.initMaze(message));
    this.onMsgAfterConfig(log, (message) => this.maze.updateLog(message));
    // The manager also marks the tile as ACTIVE and emits TILE_UPDATE, which redraws the tiles and
    // runs checkFlag.
    this.onMsgAfterConfig(opened, ({ pos, type }) => {
      this.maze.updateTileType(pos.value, type.value as MazeTileType);
    });
    this.onMsgAfterConfig(used, this.onMineUseMsgHandler);
  }

  private open(pos: number): void {
    const refusal = this.refusalToOpen(pos);
    if (refusal) Message.show(word(refusal));
    else this.socket.send(this.copy.maze.open.of({ pos }));
  }

  /**
   * Gives the key of the text that explains a refusal, or undefined if the tile may be uncovered.
   * The order matters: without an item even a box is refused, while a box in sight passes before
   * the two rules that hold back other tiles.
   */
  private refusalToOpen(pos: number): Parameters<typeof word>[0] | undefined {
    const { itemCount, hasUnlock, levelIsAllShow } = this.maze;
    if (itemCount === 0) return 'noItem';
    if (this.maze.getMazeVo(pos)?.type === MazeTileType.BOX) return undefined;
    if (hasUnlock) return 'boxFirst';
    // Once as many boxes are in sight as the table states, uncovering more would waste items.
    return levelIsAllShow ? 'allShown' : undefined;
  }

  private in(pos: number): void {
    const isDoor = this.maze.getMazeVo(pos)?.type === MazeTileType.DOOR;
    // The door waits until the number of used tiles equals the floor's box count; other tiles are
    // sent on without this check.
    if (isDoor && !this.maze.levelIsFin) Message.show(word('notFinished'));
    else this.socket.send(this.copy.maze.use.of({ pos }));
  }

  private onMineUseMsgHandler({ pos, awardList }: M_KAIFU_MINE_USE): void {
    for (const { tid, count, color } of awardList) {
      // An item without config data is still announced, with an empty name.
      const name = PropsManager.getInstance().getPropConfigData(tid)?.name ?? '';
      Message.show(word('obtained', HtmlUtil.quality(name, color.value), count));
    }
    // Only the state changes. The tile keeps its type, from which its view picks the picture of a
    // used box.
    this.maze.updateTileState(pos.value, MazeTileState.FIN);
  }

  private checkFlag(): void {
    const { currLevel, maxLevel, levelIsFin, itemCount } = this.maze;
    // On the last floor with its boxes used, items left in the bag no longer light the dot. If the
    // table gives no box count, levelIsFin stays false and the items alone decide.
    const isThrough = currLevel === maxLevel && levelIsFin;
    this.copy.Manager.getInstance().setFlagValue(RankedActConst.PAGE_MAZE, Number(!isThrough && itemCount > 0));
  }
}
