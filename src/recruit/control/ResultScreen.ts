import { singleton } from '#core/lib/singleton';
import type { PopPanel } from '#ui/base/PopPanel';

/** The stage has room for one draw's result: the next closes it first. */
export class ResultScreen {
  private shown: PopPanel | undefined;

  static show<Panel extends PopPanel>(Result: new () => Panel, fill: (panel: Panel) => void): void {
    const screen = singleton(ResultScreen);
    const panel = singleton(Result);
    screen.shown?.close();
    screen.shown = panel;
    fill(panel);
    panel.open();
  }
}
