import { eventType } from '#engine';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';

/** A stepper over seconds, which shows them as a duration and cannot be typed into. */
export class TravelNumberStepper extends NumberStepper {
  /** A value above the maximum, or below the minimum, was asked for. */
  static readonly ADD_FAIL = eventType('ADD_FAIL');
  static readonly CUT_FAIL = eventType('CUT_FAIL');

  private duration: Label;

  constructor(width: number) {
    super(width);
    this.gInput.visible = false;
    const { x, y, width: room } = this.gInput;
    this.duration = this.add(new Label(), { x, y, width: room, size: 24, textAlign: 'center', touchable: false });
    this.onlySetText = this.value;
  }

  override set text(value: number) {
    super.text = value;
    if (value > this.gMaxNum) this.emit(TravelNumberStepper.ADD_FAIL);
    else if (value < this.gMinNum) this.emit(TravelNumberStepper.CUT_FAIL);
  }

  override set onlySetText(value: number) {
    super.onlySetText = value;
    this.duration.text = this.value > 0 ? TimeUtil.getMinsTimeStrBySeconds(this.value) : '';
  }
}
