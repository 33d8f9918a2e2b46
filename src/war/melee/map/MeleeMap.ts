/*
 * Shows the melee's cities, and one walking figure for each of the player's generals on the road.
 * Each update from `MeleeManager` is compared with the figures already there, so only generals who
 * set off or arrive change anything. The map also provides the layer in which the city menu
 * stands.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box } from '#engine';
import { MeleeGeneralState } from '#protocol';
import { TiledMapBase } from '../../common/map/TiledMapBase';
import type { MeleeCityVo } from '../MeleeCityVo';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityItem } from './MeleeCityItem';
import { MeleeCityMenu } from './MeleeCityMenu';
import { MeleeMoveItem } from './MeleeMoveItem';

/** The map of the melee: its cities, and the player's generals on the roads between them. */
export class MeleeMap extends TiledMapBase<MeleeCityVo, MeleeCityItem> {
  private bodies: Box;
  /** By general. */
  private walkers: Map<number, MeleeMoveItem>;

  protected get cities(): ReadonlyMap<number, MeleeCityVo> {
    return MeleeManager.getInstance().cityDic;
  }

  setItemMenu(cityId: number, isOpen: boolean): void {
    // An id without an item is passed over, but scrolling is released in either case.
    this.items.get(cityId)?.setMenu(isOpen);
    this.scroller.scrollPolicyH = this.scroller.scrollPolicyV = 'auto';
  }

  protected createItem(): MeleeCityItem {
    return new MeleeCityItem();
  }

  protected override onMoved(): void {
    GameDispatcher.getInstance().emit(EventName.MELEE_MOVE_COMPLETE);
  }

  protected override configUI(): void {
    super.configUI();
    this.walkers = new Map();
    this.bodies = this.add(new Box(), { touchable: false, inLayout: false });
    // Added after `bodies`, so the menu lies above the walking figures. It is handed to
    // `MeleeManager` because `MeleeCityMenu` and the tutorial find it there.
    MeleeManager.getInstance().menuLayer = this.add(new Box(), { touchEnabled: false, inLayout: false });
    // Only a tap on the bare map closes the menu; one on a city or button has another target.
    this.onTap(this, ({ target }) => target === this && MeleeCityMenu.close());
  }

  protected override active(): void {
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.onUpdateGeneralState);
    // Draws those already on the road, whose update came before the map was listening.
    this.onUpdateGeneralState();
  }

  protected override deActive(): void {
    this.bodies.removeChildren();
    // Emptied together with `bodies`; a leftover entry would keep its general from being drawn at
    // the next opening.
    this.walkers.clear();
  }

  private onUpdateGeneralState(): void {
    const { generalList } = MeleeManager.getInstance();
    const walking = new Map(
      generalList
        .filter(({ state }) => state === MeleeGeneralState.MOVE)
        .map((general) => [general.generalId, general]),
    );
    for (const [generalId, walker] of this.walkers) {
      if (walking.has(generalId)) continue;
      walker.removeFromParent();
      // A JavaScript map allows deleting the current entry while it is walked through.
      this.walkers.delete(generalId);
    }
    for (const [generalId, general] of walking) {
      // A figure on its way is left alone, so further updates do not set it back to the start.
      if (this.walkers.has(generalId)) continue;
      const walker = new MeleeMoveItem();
      walker.setData(general);
      this.walkers.set(generalId, this.bodies.addChild(walker));
    }
  }
}
