/*
 * Draws a frame with a portrait in it. It stays hidden until `update()` finds generals of the
 * player in the given city.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MeleeManager } from '../MeleeManager';

/** Shows that generals of the player's stand in a city, with the head of the first. */
export class MeleeCityHead extends Box {
  private readonly head: Image;

  constructor() {
    super();
    this.touchable = this.visible = false;
    this.add(new Image('meleeFightSkin_json.cityHead_png'));
    this.head = this.add(new Image(), { x: 6, y: 6, width: 84, height: 84 });
  }

  update(cityId: number): void {
    const masters = MasterManager.getInstance();
    const generals = MeleeManager.getInstance().generalList.filter((general) => general.isIn(cityId));
    // Skips generals that `MasterManager` does not know. If it knows none of them, the frame still
    // shows, with an empty portrait.
    const known = generals.map(({ generalId }) => masters.getMasterVoById(generalId)).find(Boolean);
    this.visible = generals.length > 0;
    this.head.source = known ? UrlManager.getRoleHeadUrl(known.tid) : '';
  }
}
