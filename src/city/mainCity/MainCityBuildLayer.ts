/*
 * Builds one item for each row of the building table and keeps the items by building id, so that
 * other code can reach a building without searching the display list. The items are made in
 * `configUI`, and `active` then subscribes to whatever can change their look and redraws them all.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MainUIManager } from '../MainUIManager';
import { MainCityBuildItem } from './MainCityBuildItem';
import { MainCityManager } from './MainCityManager';

/** The named buildings of the main city, one for each row of the building table. */
export class MainCityBuildLayer extends BaseContainer {
  private items: Map<number, MainCityBuildItem>;

  getBuild(buildId: number): MainCityBuildItem | undefined {
    return this.items.get(buildId);
  }

  getAllBuild(): MainCityBuildItem[] {
    return [...this.items.values()];
  }

  /** Draws every building anew: open or closed, with or without its bubble. */
  checkAllBubble(): void {
    for (const item of this.items.values()) item.updateView();
  }

  protected override configUI(): void {
    this.items = new Map();
    for (const vo of MainCityManager.getInstance().getBuildConfigDic().values()) {
      const item = this.add(new MainCityBuildItem());
      item.setConfigVo(vo);
      // A select event from one item clears the flag on all of them, the sender included.
      item.addEventListener(MainCityBuildItem.MAPITEM_SELECT, this.clearSelection, this);
      this.items.set(vo.id, item);
      // A row without an opening config, or with no `downId` in it, gets no icon entry.
      const iconId = vo.openConfigVo?.downId;
      if (iconId) MainUIManager.getInstance().registerIcon(iconId, item);
    }
    // Comes after the loop, so a listener can already find each building through `getBuild`.
    GameDispatcher.getInstance().emit(EventName.MAINCITY_BUILD_COMPLETE);
  }

  protected override active(): void {
    // The event carries a building id; an id without an item is ignored.
    this.listen(MainCityManager.getInstance(), MainCityManager.MAINCITY_RED_TIP, ({ data }) =>
      this.getBuild(data)?.updateView(),
    );
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_PLAYER_LVL, this.checkAllBubble);
    this.listenBus(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.checkAllBubble);
    this.listenBus(EventName.FUNCTION_ADD, this.checkAllBubble);
    this.clearSelection();
    this.checkAllBubble();
  }

  private clearSelection(): void {
    for (const item of this.items.values()) item.selected = false;
  }
}
