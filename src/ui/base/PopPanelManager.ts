import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { PopPanel } from './PopPanel';

/** Knows the open panels, closes them all on demand, and tells the main screen when they cover it. */
export class PopPanelManager extends Emitter {
  /** A panel has closed; the data is that panel. */
  static readonly PANEL_CLOSE_EVENT = eventType<PopPanel>('PANEL_CLOSE_EVENT');

  private readonly panels = new Set<PopPanel>();
  private isHudHidden = false;
  private isSceneCovered = false;

  static getInstance(): PopPanelManager {
    return singleton(PopPanelManager);
  }

  /** In the order of their opening. Success panels are not among them. */
  get openPanels(): readonly PopPanel[] {
    return [...this.panels];
  }

  /** Closes every open panel but those to keep, the newest first. */
  closeAll(keep: readonly PopPanel[] | null = null): void {
    for (const panel of this.openPanels.toReversed()) {
      // One panel's closing may have closed another.
      if (!panel.isPop || keep?.includes(panel)) continue;
      panel.isPlayerClose = false;
      panel.close();
    }
  }

  /** For `PopPanel`: it has opened or closed. */
  track(panel: PopPanel): void {
    if (panel.isPop) this.panels.add(panel);
    else this.panels.delete(panel);
    this.updateHud();
    this.updateScene();
  }

  private updateHud(): void {
    const isHidden = this.openPanels.some((panel) => !panel.isShowMainUI);
    if (isHidden === this.isHudHidden) return;
    this.isHudHidden = isHidden;
    GameDispatcher.getInstance().emit(isHidden ? EventName.HIDE_MAIN_UI : EventName.SHOW_MAIN_UI);
  }

  private updateScene(): void {
    const isCovered = this.openPanels.some((panel) => !panel.gIsSubPanel);
    if (isCovered === this.isSceneCovered) return;
    this.isSceneCovered = isCovered;
    GameDispatcher.getInstance().emit(EventName.CHANGE_PANEL_STATE, !isCovered);
  }
}
