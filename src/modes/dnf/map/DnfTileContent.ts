/*
 * Shows what a tile holds: a fixed picture, an item's icon, a defender's head, or the shop's
 * picture with its effect. `setType` clears the last contents before it fills in the new ones, so
 * one object can serve tile after tile.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { DnfTileType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { DnfTileVo } from '../DnfTileVo';

/** It is drawn for the cell of an item. */
const SHOP_EFFECT = { id: 10091, scale: 0.66 };
const HEAD = { scale: 0.6, anchorOffsetX: 55, anchorOffsetY: 55 };
const ICON_SCALE = 0.7;

const PICTURES = new Map<number, string>([
  [DnfTileType.BOX, 'dnfSkin_json.box_png'],
  [DnfTileType.DOOR, 'dnfSkin_json.door_png'],
  [DnfTileType.BUFF, 'dnfSkin_json.buff_png'],
  [DnfTileType.START, 'dnfSkin_json.start_png'],
  [DnfTileType.SHOP, 'dnfSkin_json.shop_png'],
]);

/** What lies or stands on a tile, around its origin. */
export class DnfTileContent extends BaseContainer {
  private picture: Image;
  private head: MasterHeadGrid | undefined;
  private effect: Effect | undefined;

  clear(): void {
    this.picture.reset();
    // Items shrink the picture to 0.7; without this, a box shown after an item would stay small.
    this.picture.scale = 1;
    this.head?.dispose();
    this.effect?.reset();
    this.head = this.effect = undefined;
  }

  setType({ type, propsVo, armyList }: DnfTileVo): void {
    this.clear();
    // Items, armies and bosses have no entry in `PICTURES`; the branches below give them an icon
    // or a head.
    this.picture.source = PICTURES.get(type) ?? '';
    if (type === DnfTileType.PROPS && propsVo) {
      this.picture.loadByURL(UrlManager.getPropIconUrl(propsVo.icon));
      this.picture.scale = ICON_SCALE;
    }
    // An army without defenders gets no head, as there would be no first template to show.
    if ((type === DnfTileType.ARMY || type === DnfTileType.BOSS) && armyList.length > 0) {
      this.head = this.add(MasterHeadGrid.getMasterHeadGrid(), HEAD);
      this.head.show(armyList[0], HeadMode.KIND, false);
    }
    if (type !== DnfTileType.SHOP) return;
    this.effect = this.startEffect(Effect.createEffect(SHOP_EFFECT.id).set({ scale: SHOP_EFFECT.scale }), 0, 0);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.picture = this.add(new Image(), { centered: true });
  }
}
