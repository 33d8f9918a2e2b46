import { hearReconnect } from '#core/app/hearReconnect';
import { PopPanel } from '#ui/base/PopPanel';

/** Opens a panel and asks for what it shows; while it is open, again after a cut, which may have taken the answer. */
export function openAndAsk(panel: PopPanel, ask: () => void): void {
  if (!panel.isPop) {
    const returns = hearReconnect(ask, panel);
    panel.once(PopPanel.CLOSE, () => returns.cancel());
  }
  panel.open();
  ask();
}
