/*
 * Lets the player choose a number of passes and shows the time and food they take. Opening the
 * panel or moving the stepper runs updateCount, which multiplies the manager's figures for one
 * pass by the stepper's value. Confirming checks the food, sends REQ_SWEEP with the number and
 * closes the panel.
 */
import { RoleManager } from '#core/role/RoleManager';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DnfManager } from '../DnfManager';
import { dnfWord } from '../dnfTexts';

const FOOD = 3;
const MOST_PASSES = 10;
const CAPTION = { size: 24, textColor: 0x85a7d1 };

/** Asks how often the dungeon is to be swept. */
export class DnfSweepPanel extends PopPanel {
  private stepper: NumberStepper;
  private timeLabel: Label;
  private foodLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(618, 413);
    this.setImgTitle('autoDnf');
    this.setInnerBg(572, 311);
  }

  protected override configUI(): void {
    this.add(new Label(dnfWord('chooseSweeps')), { ...CAPTION, x: 60, y: 104 });
    this.add(new Label(dnfWord('sweepLimit')), { ...CAPTION, right: 60, y: 104 });
    this.stepper = this.add(new NumberStepper(298), { x: 132, y: 146, maximum: MOST_PASSES });
    this.stepper.addEventListener(NumberStepper.CHANGE, this.updateCount, this);
    this.timeLabel = this.addRow(dnfWord('sweepTime'), 212);
    this.foodLabel = this.addRow(dnfWord('sweepFood'), 254);
    const cancel = this.add(new SimpleButton('dnfSkin_json.cancelBtn_png'), { x: 110, y: 306 });
    const confirm = this.add(new SimpleButton('dnfSkin_json.okBtn_png'), { x: 374, y: 306 });
    this.onTap(cancel, () => this.close());
    this.onTap(confirm, this.confirm);
  }

  protected override active(): void {
    this.updateCount();
  }

  protected override deActive(): void {
    // Puts 1 back into the stepper on leaving; the labels follow at the next opening, when active
    // runs updateCount.
    this.stepper.onlySetText = 1;
  }

  /**
   * Worked out on each read, so that the label and the check in confirm use the same sum: 40 food
   * a pass and 3 passes make 120.
   */
  private get cost(): number {
    return DnfManager.getInstance().sweepGrass * this.stepper.value;
  }

  private addRow(caption: string, y: number): Label {
    this.add(new Label(caption), { ...CAPTION, x: 150, y });
    return this.add(new Label(), { x: 320, y, size: 24 });
  }

  private updateCount(): void {
    const seconds = DnfManager.getInstance().sweepTotalTime * this.stepper.value;
    // One colour serves both rows. It depends on the food owned against the cost, not on the time.
    const color = ColorUtil.getConditionColorStr(RoleManager.getInstance().roleInfo.foodGrass, this.cost);
    this.timeLabel.htmlText = HtmlUtil.color(TimeUtil.getMinsTimeStrBySeconds(seconds), color);
    this.foodLabel.htmlText = HtmlUtil.color(this.cost, color);
  }

  private confirm(): void {
    // With too little food no request goes out and the panel stays open, so the player can choose
    // fewer passes.
    if (!MoneyUtil.judgeNeedMoneyCountByType(FOOD, this.cost, true)) return;
    DnfManager.getInstance().emit(DnfManager.REQ_SWEEP, this.stepper.value);
    this.close();
  }
}
