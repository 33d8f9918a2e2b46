import { PopPanelManager } from '#ui/base/PopPanelManager';

/** Closes the open sub panels: they would lie above a full-screen panel that opens now. */
export function closeSubPanels(): void {
  const manager = PopPanelManager.getInstance();
  manager.closeAll(manager.openPanels.filter((panel) => !panel.gIsSubPanel));
}
