/*
 * Shows one tile, follows its changes, and on the team's arrival turns its type into what happens
 * next. `setData` binds a tile and `show` draws its present state at once; later events of the
 * tile fade parts away instead. Contents, light edges and fog lie over each other, and the state
 * decides which are hidden. For an arrival, the item only emits wishes on the manager, sends
 * events to the dispatcher or opens a view; it talks to no server itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, type DataEventType, type Listener, stopTweens } from '#engine';
import { DnfTileState, DnfTileType, PrepFightBattleConst } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { DnfConst } from '../DnfConst';
import { DnfManager } from '../DnfManager';
import { DnfTileVo } from '../DnfTileVo';
import { dnfWord } from '../dnfTexts';
import { DnfPassView } from '../panels/DnfPassView';
import { DnfTileContent } from './DnfTileContent';
import { DnfTileLight } from './DnfTileLight';

const FADE_MS = 300;
const HALF = { x: DnfConst.TILE_WIDTH / 2, y: DnfConst.TILE_HEIGHT / 2 };

/** One tile of the floor: what it holds, its light edges and its fog. It also knows what awaits the team there. */
export class DnfTileItem extends BaseContainer {
  vo: DnfTileVo | undefined;
  private content: DnfTileContent;
  private lightGroup: Box;
  private fog: Image;
  private hasContent: boolean;
  private tileListeners: Listener[];

  /** Shows another tile, as it is now. */
  setData(tile: DnfTileVo): void {
    this.vo = tile;
    this.move(tile.x, tile.y);
    // Off the stage only the tile is kept, and `active` draws it later.
    if (this.onStage) this.show(tile);
  }

  /** The team has arrived, and the tile still holds what it held. */
  playAward(): void {
    const manager = DnfManager.getInstance();
    switch (this.vo?.type) {
      case DnfTileType.BOX:
      case DnfTileType.PROPS:
      case DnfTileType.BUFF:
        // The walk stays on: after a successful gain, `REQ_MOVE` takes the next step of the road.
        manager.emit(DnfManager.REQ_GET_AWARD);
        break;
      case DnfTileType.START:
        this.findStart();
        break;
      case DnfTileType.DOOR:
        this.findDoor();
        break;
      case DnfTileType.ARMY:
      case DnfTileType.BOSS:
        this.sendArmyOk();
        break;
      case DnfTileType.SHOP:
        // The walk ends here even if the road led past the shop.
        manager.emit(DnfManager.CHANGE_MOVE_STATE);
        GameDispatcher.getInstance().emit(EventName.OPEN_DNF_SHOP_PANEL);
        break;
      default:
        // A type with nothing to take up lets the team pass on.
        manager.emit(DnfManager.REQ_MOVE);
    }
  }

  findStart(): void {
    const warning = HtmlUtil.color(dnfWord('resetWarning'), ColorUtil.RED_STR);
    askAtTile(`${dnfWord('askReset')}<br>${warning}`, DnfManager.REQ_RESET);
  }

  findDoor(): void {
    const { floor, floorMax } = DnfManager.getInstance();
    // On floor 3 of 5 the door asks about the next one; on floor 5 of 5 the pass view opens.
    if (floor < floorMax) askAtTile(dnfWord('askNextFloor'), DnfManager.REQ_NEXT_FLOOR);
    else this.findDoorMax();
  }

  findDoorMax(): void {
    DnfManager.getInstance().emit(DnfManager.CHANGE_MOVE_STATE);
    singleton(DnfPassView).open();
  }

  /** Fights the army, at once or in a battle, with those of the team who can. */
  sendArmyOk(): void {
    const manager = DnfManager.getInstance();
    const bus = GameDispatcher.getInstance();
    const { fighters, isAutoFight } = manager;
    // Ended before anything opens, so the rest of the road is not resumed after the fight.
    manager.emit(DnfManager.CHANGE_MOVE_STATE);
    if (!this.vo) return;
    const { index, armyList } = this.vo;
    if (fighters.length === 0) {
      Message.show(dnfWord('nobodyAlive'));
      // With nobody able to fight, the team asks to leave the army's tile again.
      manager.emit(DnfManager.REQ_TILE_BACK);
    } else if (isAutoFight) {
      manager.emit(DnfManager.REQ_FIGHT, index);
      // The first fighter stands for the team and the first defender for the army; an army without
      // defenders gives 0.
      bus.emit(EventName.OPEN_DNF_FIGHT_PANEL, { attackId: fighters[0].id, defTid: armyList.at(0) ?? 0 });
    } else {
      const battleType = PrepFightBattleConst.BATTLE_TYPE_DNF;
      const masterIdList = fighters.map(({ id }) => id);
      // `cityId` carries the tile's index here.
      bus.emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType, cityId: index, masterIdList });
    }
  }

  protected override configUI(): void {
    this.hasContent = false;
    this.tileListeners = [];
    const { TILE_WIDTH: width, TILE_HEIGHT: height } = DnfConst;
    // The anchor is the middle, because a tile's `x` and `y` name its middle and `setData` moves
    // the item there.
    this.set({ width, height, anchorOffsetX: HALF.x, anchorOffsetY: HALF.y, touchChildren: false });
    this.content = this.add(new DnfTileContent(), HALF);
    this.lightGroup = this.add(new Box(), HALF);
    this.fog = this.add(new Image('dnfSkin_json.mask_png'), { ...HALF, centered: true });
  }

  protected override active(): void {
    if (this.vo) this.show(this.vo);
  }

  private show(tile: DnfTileVo): void {
    // The item is given other tiles in time; listeners left on the old one would go on changing
    // this view.
    for (const listener of this.tileListeners) listener.cancel();
    this.tileListeners = [
      this.listen(tile, DnfTileVo.STATE_UPDATE, () => this.updateState(tile)),
      this.listen(tile, DnfTileVo.ALPHA_UPDATE, ({ data }) => this.dropLights([data], true)),
    ];
    this.content.clear();
    this.hasContent = false;
    // Lights left from the last tile go at once, before `setState` adds those of the new one.
    this.dropLights(DnfTileLight.SIDES, false);
    this.setState(tile);
  }

  /**
   * Draws a state without fades: everything is made visible, then what the state lacks is hidden.
   * In `GO_NO` the fog ends at 0, contents and lights at 1.
   */
  private setState(tile: DnfTileVo): void {
    const { content, lightGroup, fog } = this;
    for (const part of [content, lightGroup, fog]) {
      // A fade still running would go on changing the alpha that is set next.
      stopTweens(part);
      part.alpha = 1;
    }
    this.buildContent(tile);
    for (const part of this.partsGoneIn(tile.state)) part.alpha = 0;
    this.setLightList(tile, false);
  }

  private updateState(tile: DnfTileVo): void {
    if (tile.state === DnfTileState.LOCK) return;
    this.buildContent(tile);
    // While the tile was locked its contents stood at alpha 0; now they must show as the fog fades
    // off them.
    this.content.alpha = 1;
    for (const part of this.partsGoneIn(tile.state)) {
      stopTweens(part);
      this.startTween(part).to({ alpha: 0 }, FADE_MS);
    }
    this.setLightList(tile, true);
  }

  /**
   * `LOCK` hides the contents, `GO_NO` the fog, and `GO_HAS` fog and lights, so that the contents
   * stand alone. Any other state, `GO_GET` among them, hides all three.
   */
  private partsGoneIn(state: number): Box[] {
    const { content, lightGroup, fog } = this;
    if (state === DnfTileState.LOCK) return [content];
    if (state === DnfTileState.GO_NO) return [fog];
    return state === DnfTileState.GO_HAS ? [fog, lightGroup] : [fog, lightGroup, content];
  }

  /** Once for each tile. */
  private buildContent(tile: DnfTileVo): void {
    // A locked tile waits until it opens, and one in `GO_GET` has nothing to show. On the way from
    // `LOCK` over `GO_NO` to `GO_HAS`, the contents are built at the first change and kept at the
    // second.
    if (this.hasContent || tile.state === DnfTileState.LOCK || tile.state === DnfTileState.GO_GET) return;
    this.hasContent = true;
    this.content.setType(tile);
  }

  private setLightList({ state, maskList }: DnfTileVo, withFade: boolean): void {
    if (state === DnfTileState.GO_NO) {
      // A light marks a closed side: with sides 2 and 3 open, none is taken for these two. The
      // manager sets the state before it opens further sides, so a light may be added here and
      // fade right after through `ALPHA_UPDATE`.
      const closed = DnfTileLight.SIDES.filter((side) => !maskList.includes(side));
      for (const side of closed) this.lightGroup.add(DnfTileLight.take(side));
    } else this.dropLights(DnfTileLight.SIDES, withFade);
  }

  private dropLights(sides: readonly number[], withFade: boolean): void {
    // Runs over a copy, so that a light which leaves the group meanwhile does not make the loop
    // skip the next one.
    for (const light of [...this.lightGroup.children]) {
      if (!(light instanceof DnfTileLight) || !sides.includes(light.side)) continue;
      stopTweens(light);
      // A fading light is given back only when its fade is over.
      if (withFade) this.startTween(light).to({ alpha: 0 }, FADE_MS).call(light.release, light);
      else light.release();
    }
  }
}

/** The question at a start or a door, where the walk ends. Declined, it sends the team back to where it came from. */
function askAtTile(text: string, accept: DataEventType): void {
  const manager = DnfManager.getInstance();
  // The walk ends before the question is put, so neither answer finds an old road to go on with.
  manager.emit(DnfManager.CHANGE_MOVE_STATE);
  Alert.ask({
    text,
    onOk: () => manager.emit(accept),
    noLabel: dnfWord('cancel'),
    onNo: () => manager.emit(DnfManager.REQ_TILE_BACK),
  });
}
