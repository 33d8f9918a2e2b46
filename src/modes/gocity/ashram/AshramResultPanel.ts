/*
 * Shows the outcome of a retreat: up to five generals in a centred row, what each earned, and the
 * sum. The slots are built once in configUI and filled anew from AshramManager whenever the panel
 * becomes active. Leaving it tells the manager that the result is closed.
 */
import { PreFightAshramManager } from '#battle/prebattle/kinds/outings/PreFightAshramManager';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { AshramManager } from '../AshramManager';
import { OutingHeadItem } from '../outing/OutingHeadItem';
import { word } from './ashramTexts';

const WIDTH = 1064;
const SLOTS = 5;
const SLOT_STEP = 154;

/** Celebrates what each general has earned in the retreat. */
export class AshramResultPanel extends SucBasePanel {
  private slots: OutingHeadItem[];
  private earned: Label[];
  private sum: Label;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 300);
  }

  protected override get titleRes(): string {
    return 'suc_ashram';
  }

  protected override configUI(): void {
    super.configUI();
    this.slots = Array.from({ length: SLOTS }, (_, index) =>
      this.gContentGp.add(new OutingHeadItem(index), { y: 60, touchable: false }),
    );
    // The labels are children of the slots, so they move and hide along with them.
    this.earned = this.slots.map((slot) =>
      slot.add(new Label(), { y: 150, width: 111, size: 22, textAlign: 'center', textColor: ColorUtil.ORANGE_NUM }),
    );
    this.sum = this.gContentGp.add(new Label(), { y: 262, width: WIDTH, size: 24, textAlign: 'center' });
  }

  protected override active(): void {
    super.active();
    const results = AshramManager.getInstance().resultGeneralList.slice(0, SLOTS);
    // The row's width without the gap after the last slot. Three slots 111 wide take 462 - 43 =
    // 419, so the first starts at 322.5 and the same space is left on the right.
    const room = SLOT_STEP * results.length - (SLOT_STEP - this.slots[0].width);
    for (const [index, slot] of this.slots.entries()) {
      const result = results.at(index);
      slot.set({ visible: result !== undefined, x: (WIDTH - room) / 2 + SLOT_STEP * index });
      slot.show(result?.generalId);
      slot.isLock = index >= PreFightAshramManager.getInstance().maxExpeCount;
      this.earned[index].text = result ? `+${result.exp}` : '';
    }
    // Starts from 0, so an empty list gives a sum of 0 instead of an error.
    const total = results.reduce((sum, { exp }) => sum + exp, 0);
    this.sum.htmlText = word('pointsEarned') + HtmlUtil.color(total, ColorUtil.ORANGE_STR);
  }

  protected override deActive(): void {
    super.deActive();
    AshramManager.getInstance().closeResult();
  }
}
