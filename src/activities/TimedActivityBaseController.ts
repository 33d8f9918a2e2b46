import { GameManager } from '#core/app/GameManager';
import type { PopPanel } from '#ui/base/PopPanel';
import { type GatedCopy, GatedCopyBaseController } from './GatedCopyBaseController';

/** What the row of such an activity's controller names. */
export interface TimedCopy extends GatedCopy {
  Manager: { getInstance(): { readonly isOpen: boolean; readonly endTime: number } };
}

/**
 * The base of an activity with an end time and a window of its own. Once it has ended, its icon and an open window stay
 * until the day changes.
 */
export abstract class TimedActivityBaseController<Panel extends PopPanel = PopPanel> extends GatedCopyBaseController {
  declare readonly copy: TimedCopy;
  protected panel: Panel | undefined;

  override get isOpen(): boolean {
    return this.copy.Manager.getInstance().isOpen;
  }

  override get lastSeconds(): number {
    return this.copy.Manager.getInstance().endTime;
  }

  protected abstract createPanel(): Panel;

  protected override listNotification(): void {
    super.listNotification();
    this.on(GameManager.CROSS_NEXT_DAY, () => this.onCrossDayHandler());
  }

  protected override openPanel(): void {
    this.panel ??= this.createPanel();
    this.panel.open();
  }

  protected onCrossDayHandler(): void {
    if (this.isOpen) return;
    this.panel?.close();
    this.checkIconShow();
  }

  /** For the handler of the message that brings the activity's state, once the manager has taken it in. */
  protected onNewState(): void {
    this.gHasData = true;
    this.checkIconShow();
  }
}
