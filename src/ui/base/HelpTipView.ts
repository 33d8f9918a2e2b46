/*
 * Shows a rules text in one shared window with vertical scrolling. `show` writes before it opens,
 * so a call while the window is up swaps the text and brings it to the front. There is no close
 * button: the player taps outside.
 */
import { singleton } from '#core/lib/singleton';
import { Scroller } from '#engine';
import { Label } from '../widgets/Label';
import { PopPanel } from './PopPanel';

/** The window for rules texts that are too long for a bubble. */
export class HelpTipView extends PopPanel {
  private scroller: Scroller;
  private label: Label;

  constructor(title = 'help') {
    super('', true, 12, -1);
    this.setSize(786, 540);
    this.setImgTitle(title);
    this.setInnerBg(756, 462, 15, 62, 2, [10, 4, 3, 2]);
  }

  static getInstance(): HelpTipView {
    return singleton(HelpTipView);
  }

  static show(html: string): void {
    const view = HelpTipView.getInstance();
    view.write(html);
    view.open();
  }

  /** From the top. */
  protected write(html: string): void {
    this.label.htmlText = html;
    // The window is reused, so a new text would otherwise start wherever the last was left.
    this.scroller.scrollV = 0;
  }

  protected override configUI(): void {
    this.scroller = this.add(new Scroller(), { x: 25, y: 70, width: 735, height: 443, scrollPolicyH: 'off' });
    this.label = this.scroller.content.add(new Label(), { y: 5, width: 735, wordWrap: true });
    this.label.set({ size: 22, lineSpacing: 5, textColor: 0x8799b4 });
  }
}
