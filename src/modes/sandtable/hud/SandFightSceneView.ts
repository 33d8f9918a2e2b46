/*
 * Lays a building list, a coordinate label and an overview button over the map. BUILD_UPDATE
 * rebuilds the list, and the tile map's POS_CHANGE rewrites the label. Each activation also draws
 * both from the current state, so what changed while the view was inactive is caught up.
 */
import { RoleManager } from '#core/role/RoleManager';
import { Column, type Point } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { TileMap } from '../map/TileMap';
import { BuildingVo } from '../model/BuildingVo';
import { SandFightManager } from '../SandFightManager';
import { SandTableManager } from '../SandTableManager';
import { sandWord } from '../sandTableTexts';
import { SandFightMineItem } from './SandFightMineItem';

const manager = () => SandTableManager.getInstance();

/** The sand table's part of the HUD: the player's buildings, the place on the map, and the way to the overview. */
export class SandFightSceneView extends BaseContainer {
  private ownBuildings: Column;
  private placeLabel: Label;

  constructor(private readonly tileMap: TileMap) {
    super();
  }

  protected override configUI(): void {
    // The view fills its parent, so it takes no touches itself and leaves them to the map beneath;
    // the button and the rows still react.
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    const board = this.add(new Column({ padding: 14, gap: 2 }), { x: 8, y: 132, touchEnabled: false });
    // Added first and kept out of the layout, the panel lies behind the rows without using up a
    // row.
    board.add(stretched('panel'), {
      percentWidth: 100,
      percentHeight: 100,
      inLayout: false,
    });
    board.add(new Label(sandWord('ownBuildings')), { size: 22, textColor: 0xf9daa4 });
    this.ownBuildings = board.add(new Column());
    this.placeLabel = this.add(new Label(), { right: 120, bottom: 26, size: 22, ...Label.OUTLINED, touchable: false });
    const overview = this.add(new SimpleButton('sandFightSkin_json.overview_png'), { right: 24, bottom: 20 });
    this.onTap(overview, () => SandFightManager.getInstance().emit(SandFightManager.OPEN_INFO_PANEL));
  }

  protected override active(): void {
    this.listen(manager(), SandTableManager.BUILD_UPDATE, this.drawOwnBuildings);
    this.listen(this.tileMap, TileMap.POS_CHANGE, ({ data }) => this.drawPlace(data));
    this.drawOwnBuildings();
    this.drawPlace(this.tileMap.getMapCenterGrid());
  }

  private drawOwnBuildings(): void {
    const { playerID } = RoleManager.getInstance().roleInfo;
    // Other records are dropped first, as the owner test below relies on BuildingVo.
    const buildings = manager().tileDataByPos.filter((record) => record instanceof BuildingVo);
    // The rows are all made anew on each call, so a building that was lost leaves no stale row.
    this.ownBuildings.removeChildren();
    for (const data of buildings.filter(({ belongId }) => belongId === playerID)) {
      this.ownBuildings.add(new SandFightMineItem(), { data });
    }
  }

  private drawPlace({ x, y }: Point): void {
    this.placeLabel.text = sandWord('place', x, y);
  }
}
