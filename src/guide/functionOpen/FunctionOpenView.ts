/*
 * Fills the icon show with the picture and name of a function and, when the show is left, hands
 * the icon over to its flight by an event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import type { FunctionOpenVo } from '../FunctionOpenVo';
import { IconShowBase } from './IconShowBase';

/** Announces a function that has just opened, with its icon and its name. */
export class FunctionOpenView extends IconShowBase {
  private vo: FunctionOpenVo;

  show(vo: FunctionOpenVo): void {
    this.vo = vo;
    this.present(LayerManager.topPopLayer, UrlManager.getFunctionOpenIconUrl(vo.id), vo.name);
  }

  /**
   * The image itself goes along and is taken out of this view by the flight, while the rest stays
   * up.
   */
  protected override onLeave(): void {
    const { flyId, id } = this.vo;
    GameDispatcher.getInstance().emit(EventName.FUNCTION_OPEN_FLY_ICON, { data: { flyId, id }, image: this.icon });
  }
}
