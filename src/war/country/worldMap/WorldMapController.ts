/*
 * Creates the map and the yields panel on their first opening and keeps them for later ones. It
 * also links the yields panel to the server: REQ_COUNTRY_WAR_PRODUCE sends an empty request, and
 * the reply is handed to the panel's showData.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_COUNTRY_WAR_PRODUCE, M_COUNTRY_WAR_PRODUCE } from '#protocol';
import { WorldMap } from './WorldMap';
import { WorldMapInfoPanel } from './WorldMapInfoPanel';

/** Opens the small map and the yields of the cities, and asks for these. */
export class WorldMapController extends Controller {
  private map: WorldMap | undefined;
  private info: WorldMapInfoPanel | undefined;

  static getInstance(): WorldMapController {
    return singleton(WorldMapController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_COUNTRY_WAR_WORLDMAP, () => {
      this.map ??= new WorldMap();
      this.map.open();
    });
    this.on(EventName.OPEN_COUNTRY_WAR_WORLDMAP_INFO, () => {
      this.info ??= new WorldMapInfoPanel();
      this.info.open();
    });
    this.on(EventName.REQ_COUNTRY_WAR_PRODUCE, () => this.socket.send(C_COUNTRY_WAR_PRODUCE.of({})));
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_WAR_PRODUCE, (message) => {
      // A reply can arrive after the panel was closed, or before one exists; it is dropped then,
      // as the panel asks anew each time it is activated.
      if (this.info?.isPop) this.info.showData(message);
    });
  }
}
