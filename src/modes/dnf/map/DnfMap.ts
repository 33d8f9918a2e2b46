/*
 * Draws the floor from the manager's tiles and moves the team's figure over it. The ground lies
 * lowest, then the tiles, the figure, and the layer for the bubble. A tap on a tile shows the
 * bubble, whose callback starts a walk or takes up what the team's own tile still holds. Each
 * confirmed step comes back through `roleMove`, and the arrival at its end carries the walk on or
 * stops it.
 */
import { DiceDir } from '#activities/shared/DiceDir';
import { DiceMovieClip } from '#activities/shared/DiceMovieClip';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, type Scroller, stopTweens } from '#engine';
import { DnfTileState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { glide } from '#ui/util/glide';
import { DnfConst } from '../DnfConst';
import { DnfManager } from '../DnfManager';
import { dnfWord } from '../dnfTexts';
import { DnfFailView } from '../panels/DnfFailView';
import { DnfPao } from './DnfPao';
import { DnfTileItem } from './DnfTileItem';

const COSTUME = 100001;
/**
 * `FOLLOW_MS` in `DnfScene` is meant to equal this, so the two change together.
 */
const STEP_MS = 200;

/** The floor with its tiles, the team's figure and the bubble over a tapped tile. */
export class DnfMap extends BaseContainer {
  /**
   * Tiles and ground are placed in unscaled map pixels inside scaled layers. `body` is not in such
   * a layer, so its position is multiplied by this by hand, as pan targets are.
   */
  static readonly SCALE = 1;

  private ground: Image;
  private itemLayer: Box;
  /** Stands on the middle of the team's tile. */
  private body: Box;
  private figure: DiceMovieClip;
  /** By tile index; they serve all floors. */
  private items: Map<number, DnfTileItem>;

  constructor(private readonly scroller: Scroller) {
    super();
  }

  /** Pans to a position in scaled map pixels, in at most `maxMs`. */
  moveTo(x: number, y: number, maxMs: number): void {
    this.whileActive(glide(this.scroller, x, y, maxMs));
  }

  /** Walks the figure to the team's tile; during a walk, what is there then has its say. */
  roleMove(): void {
    const manager = DnfManager.getInstance();
    // Items of earlier floors stay in `items`, so the tile itself is checked too. With neither, no
    // arrival would follow, and the walk would stay on and block further taps; it is ended
    // instead.
    const item = manager.curTileVo && this.items.get(manager.curTileId);
    if (!item) {
      manager.emit(DnfManager.CHANGE_MOVE_STATE);
      return;
    }
    const { body } = this;
    const [x, y] = [item.x * DnfMap.SCALE, item.y * DnfMap.SCALE];
    // A figure that is already on the spot has no direction to turn to, and keeps its own.
    if (x !== body.x || y !== body.y) this.figure.changeDir(body.x, body.y, x, y);
    // A step confirmed during the last one sets out from where the figure is now, and the earlier
    // arrival no longer counts.
    stopTweens(body);
    // `isDnfIng` is read at the end of the step, so a team that was sent back arrives without
    // taking anything up.
    this.startTween(body)
      .to({ x, y }, STEP_MS)
      .call(() => manager.isDnfIng && arriveAt(item));
  }

  protected override configUI(): void {
    const { MAP_WIDTH, MAP_HEIGHT } = DnfConst;
    const scaled = { scale: DnfMap.SCALE, inLayout: false };
    this.items = new Map();
    this.set({ width: MAP_WIDTH * DnfMap.SCALE, height: MAP_HEIGHT * DnfMap.SCALE });
    this.ground = this.add(new Image(), { ...scaled, width: MAP_WIDTH, height: MAP_HEIGHT });
    this.itemLayer = this.add(new Box(), scaled);
    this.body = this.add(new Box(), { touchable: false, inLayout: false });
    this.figure = this.body.add(new DiceMovieClip(), { y: 5, scale: 0.75, dir: DiceDir.RIGHT });
    this.figure.changeFigure(COSTUME, DiceMovieClip.MOVE);
    // `DnfPao` puts itself on this layer; without it, a bubble is skipped and its callback runs at
    // once.
    DnfManager.getInstance().menuLayer = this.add(new Box(), scaled);
    this.onTap(this, () => {
      if (DnfManager.getInstance().isTeamLost) singleton(DnfFailView).open();
    });
  }

  protected override active(): void {
    this.listen(DnfManager.getInstance(), DnfManager.INIT_TILE, this.initData);
    // Catches up with a floor that came before the map was listening.
    this.initData();
  }

  protected override deActive(): void {
    DnfPao.close();
    this.ground.reset();
  }

  private initData(): void {
    const { curTileVo, mapId, tileDic } = DnfManager.getInstance();
    // The bubble's callback and the figure's arrival both hold an item of the old floor, so both
    // are dropped before the items get new tiles.
    DnfPao.close();
    stopTweens(this.body);
    if (curTileVo) this.body.move(curTileVo.x * DnfMap.SCALE, curTileVo.y * DnfMap.SCALE);
    this.ground.source = mapId ? UrlManager.getDnfMapUrl(mapId) : '';
    this.itemLayer.removeChildren();
    for (const tile of tileDic.values()) {
      const item = this.items.get(tile.index) ?? this.createItem(tile.index);
      item.setData(tile);
      this.itemLayer.add(item);
    }
  }

  private createItem(index: number): DnfTileItem {
    const item = new DnfTileItem();
    this.onTap(item, () => this.onTileTap(item));
    this.items.set(index, item);
    return item;
  }

  private onTileTap(item: DnfTileItem): void {
    const manager = DnfManager.getInstance();
    const { vo } = item;
    if (!vo || vo.state === DnfTileState.LOCK || manager.isDnfIng || manager.isTeamLost) return;
    if (manager.fighters.length === 0) {
      Message.show(dnfWord('nobodyAlive'));
      GameDispatcher.getInstance().emit(EventName.OPEN_DNF_TEAM_PANEL);
      return;
    }
    // A tile in `GO_GET` has nothing to name, so its callback runs at once. Otherwise the bubble
    // takes 500 ms and a fade of 300 ms, and in those 800 ms a walk may have begun; hence the
    // second look at `isDnfIng`.
    DnfPao.show(vo.state === DnfTileState.GO_GET ? undefined : vo, vo.x, vo.y, () => {
      if (manager.isDnfIng) return;
      // What was left in mid-step is taken up by a tap on the team's own tile.
      if (vo.index === manager.curTileId) arriveAt(item);
      else manager.emit(DnfManager.REQ_START, vo.index);
    });
  }
}

/**
 * Nothing is left on a tile in `GO_GET`, so the next step is asked for; if the road is empty, that
 * ends the walk.
 */
function arriveAt(item: DnfTileItem): void {
  const manager = DnfManager.getInstance();
  if (item.vo?.state === DnfTileState.GO_GET) manager.emit(DnfManager.REQ_MOVE);
  else item.playAward();
}
