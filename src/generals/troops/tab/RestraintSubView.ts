/*
 * Shows a scrolling list of who counters whom, one line for each pair. setData picks the kind,
 * builds the lines from its config rows and places the tip; leaving the stage returns the list to
 * its top.
 */
import { Scroller } from '#engine';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { TroopFormationTabType } from '../../data/troops/TroopFormationTabType';
import { LabelGroup } from '../../shared/LabelGroup';
import { FORMATIONS, TROOPS } from '../slots/slotKinds';
import { word } from '../troopTexts';

const BOX = { width: 290, height: 257 };
const LINE_STEP = 38;

/** The tip that lists which troop or formation counters which. */
export class RestraintSubView extends RequestTipBaseView {
  lines: LabelGroup;
  private scroller: Scroller;

  setData(type: TroopFormationTabType, x: number, y: number): void {
    const rows = (type === TroopFormationTabType.Troop ? TROOPS : FORMATIONS).rows();
    // Rows go by ascending id. One with three restraints gives three lines and one with none gives
    // no line; an id without a row leaves the name empty.
    const texts = [...rows]
      .sort(([a], [b]) => a - b)
      .flatMap(([, { name, restraint }]) => restraint.map((id) => word('restrains', name, rows.get(id)?.name ?? '')));
    this.setPos(this, x, y);
    this.lines.clear();
    for (const [i, text] of texts.entries()) this.lines.put(text, 0, i * LINE_STEP);
  }

  protected override configUI(): void {
    this.set({ ...BOX, alpha: 0 });
    this.scroller = this.add(new Scroller(), { x: 36, y: 20, width: BOX.width - 56, height: BOX.height - 40 });
    this.lines = this.scroller.content.add(new LabelGroup());
  }

  protected override deActive(): void {
    // Stopped first, since a scroll still running could move the list away from the top again.
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }
}
