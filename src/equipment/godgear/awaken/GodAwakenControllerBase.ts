import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { SacrificeControllerBase } from '../../sacrifice/SacrificeControllerBase';
import type { GodAwakenConsumeVo } from '../GodAwakenConsumeVo';
import { GodAwakenManagerBase } from '../GodAwakenManagerBase';
import type { GodAwakenSucPanelBase } from './GodAwakenSucPanelBase';

/** Hears the page's request for an awakening, and shows the result. */
export abstract class GodAwakenControllerBase extends SacrificeControllerBase<PropsVo, GodAwakenConsumeVo> {
  protected override listNotification(): void {
    this.manager.addEventListener(GodAwakenManagerBase.REQ_AWAKEN, this.onReqGrowHandler, this);
  }

  /** The pushes come before the reply, so `piece` is the awakened one. */
  protected showSuccess(Panel: new () => GodAwakenSucPanelBase, piece: PropsVo | undefined): void {
    if (!piece) return;
    const panel = singleton(Panel);
    panel.open();
    panel.setData(piece);
  }
}
