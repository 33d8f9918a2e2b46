/*
 * Shows one maze tile and reports taps on it. The view holds the manager's own tile object, which
 * is changed in place, so after TILE_UPDATE it need only read it again. A tap changes nothing
 * here: it emits the position on the manager, and the controller decides whether a request is
 * sent.
 */
import { Image } from '#core/lib/Image';
import { MazeTileState, MazeTileType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MazeBaseManager } from './MazeBaseManager';
import type { MazeCopy } from './MazeRow';
import type { MazeTileVo } from './MazeTileVo';

/** One tile of the board. A tap uncovers it, or uses what lies there. */
export class MazeTile extends BaseContainer {
  static readonly WIDTH = 117;
  static readonly HEIGHT = 117;
  declare readonly copy: MazeCopy;
  /**
   * Undefined until the first setData; drawing and taps do nothing before that.
   */
  private tile: MazeTileVo | undefined;
  private cover: Image;
  private content: Image;

  setData(tile: MazeTileVo): void {
    this.tile = tile;
    this.updateView();
  }

  protected override configUI(): void {
    this.set({ width: MazeTile.WIDTH, height: MazeTile.HEIGHT });
    this.cover = this.add(new Image('maze_json.2_png'));
    this.content = this.add(new Image(), { horizontalCenter: 0, verticalCenter: 0 });
    this.onTap(this, this.onTapHandler);
  }

  protected override active(): void {
    // Every tile listens to every change, not just to its own, because the look of the door
    // depends on how many tiles are used.
    this.listen(this.copy.Maze.getInstance(), MazeBaseManager.TILE_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The board adds a tile before it calls setData, so active can run while there is no data yet.
    if (!this.tile) return;
    const { type, state } = this.tile;
    const isCovered = state === MazeTileState.DEACTIVE;
    this.cover.visible = isCovered;
    this.content.source = pictureOf(this.tile);
    // The content lies above the cover, as it is added later. What is already known of a covered
    // tile shows through faintly at 0.4.
    this.content.alpha = isCovered ? 0.4 : 1;
    // The door stays gray until the boxes of the floor are used, the same condition under which
    // the controller lets it through.
    ColorUtil.setGray(this.content, type === MazeTileType.DOOR && !this.copy.Maze.getInstance().levelIsFin);
  }

  private onTapHandler(): void {
    if (!this.tile) return;
    const { id, type, state } = this.tile;
    const maze = this.copy.Maze.getInstance();
    // The cover is checked first, so a box or door seen through it must be uncovered before it can
    // be used.
    if (state === MazeTileState.DEACTIVE) maze.emit(MazeBaseManager.OPEN_MAZE_TILE, id);
    else if (type !== MazeTileType.EMPTY) maze.emit(MazeBaseManager.IN_MAZE_TILE, id);
  }
}

/**
 * A door looks the same in every state, a box changes once it is used, and other tiles have no
 * picture.
 */
function pictureOf({ type, state }: MazeTileVo): string {
  if (type === MazeTileType.DOOR) return 'maze_json.3_png';
  if (type !== MazeTileType.BOX) return '';
  return state === MazeTileState.FIN ? 'maze_json.4_png' : 'maze_json.1_png';
}
