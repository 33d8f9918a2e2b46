/*
 * Lets the player set a journey's length and shows what each general would gain from it. The
 * stepper holds the value in seconds, and the slider mirrors it as an offset from the shortest
 * time. After a change the window waits for a short pause and then requests a forecast through
 * TravelManager, whose answer fills the lines. Confirming emits the start request with the
 * stepper's value and closes the window.
 */
import { Image } from '#core/lib/Image';
import type { Timeout } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideUtil } from '#guide/GuideUtil';
import type { GeneralJourneyIdSocketVo } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { HSlider } from '#ui/widgets/HSlider';
import { Label } from '#ui/widgets/Label';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { TravelManager } from '../TravelManager';
import { TravelConst } from './TravelConst';
import { TravelNumberStepper } from './TravelNumberStepper';
import { ownWord, word } from './travelTexts';

const { MIN_TIME, MAX_TIME } = TravelConst;
/**
 * How long the value must stay unchanged, in milliseconds, before a forecast is requested.
 */
const REST_MS = 300;
const LINES = 5;
const LINE_HEIGHT = 30;

/** The choice of a journey's length, with what it would bring each general. */
export class TravelTimePanel extends PopPanel {
  private stepper: TravelNumberStepper;
  private slider: HSlider;
  private gains: Label[];
  private goButton: SimpleButton;
  /**
   * The pending forecast request; a further change cancels and replaces it.
   */
  private rest: Timeout | undefined;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 546);
    this.setImgTitle('travelTime');
    this.setInnerBg(568, 360);
  }

  protected override configUI(): void {
    this.add(new Label(ownWord('chooseTime')), { horizontalCenter: 0, y: 92, size: 22 });
    this.stepper = this.add(new TravelNumberStepper(298), { x: 118, y: 128, minimum: MIN_TIME, maximum: MAX_TIME });
    const track = stretched('barTrack').set({ width: 460 });
    const fill = stretched('barFill').set({ width: 456 });
    const knob = new Image('progress_json.slider_1_png');
    this.slider = this.add(new HSlider(track, fill, knob, 2, 2, 0, -16), { x: 78, y: 198 });
    // The slider runs from 0 to 3600 - 60 = 3540, so MIN_TIME is added when reading it and taken
    // off when setting it.
    this.slider.setMaxValue(MAX_TIME - MIN_TIME);
    this.add(new Label(ownWord('expectedGain')), { x: 44, y: 244, size: 20, textColor: ColorUtil.ORANGE_NUM });
    this.gains = Array.from({ length: LINES }, (_, index) =>
      this.add(new Label(), { x: 44, y: 278 + index * LINE_HEIGHT, size: 20 }),
    );
    this.goButton = this.add(new SimpleButton('travel_json.goBtn_png'), { horizontalCenter: 0, y: 454 });
    this.onTap(this.goButton, this.go);
  }

  protected override active(): void {
    const manager = TravelManager.getInstance();
    // Set before the listeners are attached, so this first value doesn't reach onTimeChange
    // through them; the call at the end of the method does that work once.
    this.stepper.text = manager.travelTime;
    this.listen(this.stepper, NumberStepper.CHANGE, this.onTimeChange);
    this.listen(this.slider, HSlider.EVENT_CHANGE, () => {
      // A slider at 540 gives 600 seconds. The stepper is the one source of the value, so the
      // slider writes there and not to the request.
      this.stepper.text = MIN_TIME + this.slider.value;
    });
    this.listen(manager, TravelManager.UPDATE_PRE_TRAVEL_DATA, this.drawGains);
    // Clears the forecast of an earlier opening, which may belong to other generals or another
    // length.
    for (const line of this.gains) line.text = '';
    this.onTimeChange();
  }

  protected override openComp(): void {
    if (TravelManager.getInstance().needToGuide) GuideUtil.pointAt(this.goButton);
  }

  /** The server is asked once the player has settled. */
  private onTimeChange(): void {
    const { value } = this.stepper;
    this.slider.value = value - MIN_TIME;
    // Dragging causes many changes in a row; dropping the earlier wait leaves one request for the
    // last value.
    this.rest?.cancel();
    this.rest = this.startTimeout(REST_MS, () =>
      TravelManager.getInstance().emit(TravelManager.REQ_PRE_GO_TRAVEL, value),
    );
  }

  /**
   * Fills the five lines in the order of the plan. Lines without a general are emptied, and
   * entries past the fifth are not shown.
   */
  private drawGains(): void {
    const { planList } = TravelManager.getInstance();
    for (const [index, line] of this.gains.entries()) line.htmlText = planList[index] ? gainOf(planList[index]) : '';
  }

  private go(): void {
    // Takes the stepper's current value, so the player need not wait for the forecast. The emit
    // reaches the controller, which sends it, and the guide when it is waiting for departure.
    TravelManager.getInstance().emit(TravelManager.REQ_GO_TRAVEL, this.stepper.value);
    this.close();
  }
}

/**
 * Words one general's forecast. A general at the maximum gets the "full" note, which wins over the
 * note for one that cannot level; otherwise the gain stands alone. A todayEffect of 1250 adds a
 * bonus of +12.5%, and 0 adds nothing.
 */
function gainOf({ generalTid, exp, todayEffect, canLevel, isMax }: GeneralJourneyIdSocketVo): string {
  const name = MasterManager.getInstance().getMasterConfigVo(generalTid)?.colorName ?? '';
  const bonus = todayEffect.value > 0 ? ` (${word('bonus')}+${todayEffect.value / 100}%)` : '';
  const gain = `${name}　+${exp}${word('expUnit')}${HtmlUtil.green(bonus)}`;
  if (isMax.value) return `${gain}　${HtmlUtil.color(ownWord('full'), ColorUtil.RED_STR)}`;
  return canLevel.value ? gain : `${gain}　${HtmlUtil.color(ownWord('cannotLevel'), ColorUtil.RED_STR)}`;
}
