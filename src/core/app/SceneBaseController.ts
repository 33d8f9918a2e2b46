import { MAP_TYPE } from '#city/MapConst';
import { Controller } from './Controller';
import { EventName } from './EventName';

/** The base of a map scene's controller: it clears its map whenever another one is entered. */
export class SceneBaseController extends Controller {
  get mapType(): MAP_TYPE | 0 {
    return 0;
  }

  /** Leaves this map for the main city. */
  onEnterMainCity(oldType: MAP_TYPE): void {
    this.clearMap();
    this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType });
  }

  protected override listNotification(): void {
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => {
      if (data.mapType !== this.mapType) this.clearMap();
    });
  }

  protected clearMap(): void {}
}
