/*
 * Covers the full stage with a backdrop and a centred line of text; it has no logic of its own, so
 * whoever shows it must also take it away.
 */
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { word } from '../screenTexts';

/** Hides the whole stage while a fight is skipped. */
export class FightSkipCover extends BaseContainer {
  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100 });
    this.add(new Backdrop(1));
    this.add(new Label(word('skipping')), { horizontalCenter: 0, verticalCenter: 0, size: 24, textColor: 0xffffff });
  }
}
