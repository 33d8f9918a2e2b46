import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { Debug } from '#core/app/Debug';
import { EventName } from '#core/app/EventName';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { FunctionOpenVo } from '#guide/FunctionOpenVo';
import { IconBaseController } from './IconBaseController';

const NO_PICTURE = 'FunctionOpenConst中未配置功能开启数据请于getFunctionConstData函数中配置';

/**
 * The base of an activity whose icon waits for a function to open and for the activity's own data. The function gives
 * the icon's picture. The end of the countdown changes nothing, unless the subclass calls `checkAtCountdownEnd`.
 */
export abstract class ActivityBaseController extends IconBaseController {
  /** The subclass sets it when its data has come, and then calls `checkIconShow`. */
  protected gHasData = false;

  /** The function that gates the icon. Its `upSortId` is `sortIconId`. */
  get funcOpenId(): number {
    return 0;
  }

  /** What `checkIconShow` waits for. */
  protected get isReadyForIcon(): boolean {
    return this.gHasData && FunctionOpenManager.getInstance().isOpen(this.funcOpenId);
  }

  override checkIconShow(): void {
    if (this.isReadyForIcon) super.checkIconShow();
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.FUNCTION_ADD, ({ data }) => {
      if (data === this.funcOpenId) this.onFunctionOpened();
    });
  }

  protected createIcon(): ActivityIcon | undefined {
    const gate = this.gateWithPicture();
    return gate && this.icons.createIcon(gate.upResId, gate.upSortId, gate.showEffect);
  }

  private onFunctionOpened(): void {
    if (!this.icons.activityIconInitComplete || !this.isOpen || !this.ownsIcon) return;
    const gate = this.gateWithPicture();
    if (!gate) return;
    if (this.icon) this.checkFlag();
    else if (!gate.isNeedShow) this.dispatcher.emit(EventName.FUNCTION_ADD_ICON_REQUEST, gate.id);
  }

  private gateWithPicture(): FunctionOpenVo | undefined {
    const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(this.funcOpenId);
    if (gate?.upResId) return gate;
    if (Debug.IS_DEBUG) throw new Error(NO_PICTURE);
    return undefined;
  }
}
