/*
 * Builds a page that shows the operable widgets side by side in their various states. `configUI`
 * sets the size and then runs four methods, each of which adds captions and widgets at fixed
 * positions. They share no state besides the page itself, so a section can be changed alone as
 * long as it stays clear of its neighbours' coordinates.
 */
import { Image } from '#core/lib/Image';
import { Box, Row } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { PopTabView } from '../base/PopTabView';
import { ThingTipManager } from '../base/ThingTipManager';
import { HtmlUtil } from '../util/HtmlUtil';
import { CheckBox } from '../widgets/CheckBox';
import { HSlider } from '../widgets/HSlider';
import { Label } from '../widgets/Label';
import { NumberStepper } from '../widgets/NumberStepper';
import { SimpleButton } from '../widgets/SimpleButton';
import { SimpleButtonTouchStyle } from '../widgets/SimpleButtonTouchStyle';
import { TabBar } from '../widgets/TabBar';
import { TabData } from '../widgets/TabData';
import { addCaption } from './addCaption';

const BUTTON = 'btnSkin_json.btn_2_png';

/**
 * `up` and `selected` are the numbers of button pictures: 16 and 17 give `btn_16` and `btn_17`.
 * Labels count from 1 while the page value counts from 0, so the first tab reads 分頁1 and carries
 * 0.
 */
function tabs(count: number, width: number, height: number, up: number, selected: number): TabData[] {
  const picture = (id: number) => `btnSkin_json.btn_${id}_png`;
  return Array.from(
    { length: count },
    (_, page) => new TabData(width, height, `分頁${page + 1}`, picture(up), picture(selected), false, 24, false, page),
  );
}

/** The gallery's page of what the player operates: buttons, check boxes, tabs, slider and stepper. */
export class ControlsPage extends PopTabView {
  protected override configUI(): void {
    this.width = 1100;
    this.height = 600;
    this.addButtons();
    this.addCheckBoxes();
    this.addTabs();
    this.addCounters();
  }

  private addButtons(): void {
    addCaption(this, 'SimpleButton', 20, 10);
    const row = this.add(new Row({ gap: 14 }), { x: 20, y: 40 });
    row.add(new SimpleButton(BUTTON, '縮放'));
    row.add(new SimpleButton(BUTTON, '發亮'), { touchStyel: SimpleButtonTouchStyle.LIGHT });
    row.add(new SimpleButton(BUTTON, '停用'), { gray: true, enabled: false });
    row.add(new SimpleButton(BUTTON, '紅點')).addBubble();
    row.add(new SimpleButton(BUTTON, '數字')).addBubble(0, 0, 12);
    const wide = row.add(new SimpleButton(BUTTON, `購買 ${HtmlUtil.green('100')}`));
    // The button is set to a fixed width of 210. The grid keeps the corners of its picture from
    // being distorted by the stretching.
    wide.set({ scale9Grid: [40, 20, 50, 20], width: 210 });
    wide.addChildInBtn(new Image('mainUISkin_json.money_1_png'), { x: 10, verticalCenter: 0 });
  }

  private addCheckBoxes(): void {
    addCaption(this, 'CheckBox', 20, 120);
    // The four boxes cover both values of `selected` with both values of `endabled`.
    const row = this.add(new Row({ gap: 20 }), { x: 20, y: 150 });
    row.add(new CheckBox('未選'));
    row.add(new CheckBox('已選'), { selected: true });
    row.add(new CheckBox('停用'), { endabled: false });
    row.add(new CheckBox('已選停用'), { selected: true, endabled: false });

    addCaption(this, 'ThingTipManager', 580, 120);
    const badges = this.add(new Box(), { x: 580, y: 156 });
    // The numbers run from zero through one and two digits to three. Colour 0 starts at x = 0 and
    // colour 1 at 170, with 40 between neighbours, so 100 in colour 1 stands at 170 + 3 * 40 =
    // 290.
    for (const [index, num] of [0, 5, 99, 100].entries()) {
      for (const color of [0, 1])
        ThingTipManager.showTipIcon(badges.add(new Box()), color * 170 + index * 40, 0, num, color);
    }
  }

  private addTabs(): void {
    addCaption(this, 'TabBar', 20, 215);
    const plain = this.add(new TabBar(10), { x: 20, y: 250 });
    plain.setTabs(tabs(4, 117, 47, 16, 17));
    plain.showTipIcon(1);
    plain.showTipIcon(2, 0, 0, 3, 1);
    // Indexes count from 0, so this is the last of the four tabs. The button can be fetched here
    // because `setTabs` has already run.
    plain.getTabBtns()[3].set({ enabled: false, gray: true });

    const strip = this.add(new TabBar(6), { x: 20, y: 320 });
    strip.setScrollerSize(480, 47, true);
    // Eight tabs need 8 * 117 + 7 * 6 = 978, about twice the 480 given to the scroller, so there
    // is something to scroll.
    strip.setTabs(tabs(8, 117, 47, 16, 17));
    strip.changeIndexOnly(2);
    strip.scrollPosToIndex();
    strip.showTipIcon(3);

    const column = this.add(new TabBar(0, false), { x: 620, y: 215 });
    column.setScrollerSize(246, 290, true);
    // Here too the tabs exceed the room: 8 * 67 = 536 against a height of 290.
    column.setTabs(tabs(8, 236, 67, 13, 14));
    column.showTipIcon(1);

    const side = this.add(new TabBar(6, false), { x: 940, y: 257 });
    side.setTabs(tabs(3, 116, 72, 4, 5));
    side.showTipIcon(2, -93);
  }

  private addCounters(): void {
    addCaption(this, 'HSlider', 20, 395);
    const track = stretched('barTrack').set({ width: 256 });
    const fill = stretched('barFill').set({ width: 252 });
    const knob = new Image('progress_json.slider_1_png');
    const slider = this.add(new HSlider(track, fill, knob, 2, 2, 0, -16), { x: 40, y: 442, value: 40 });
    // The label starts with the slider's own starting value, written by hand: the listener is
    // attached after `value` is set, so it cannot fill in the first text. Change both 40s
    // together.
    const count = this.add(new Label('40'), { x: 330, y: 442, size: 24 });
    slider.addEventListener(HSlider.EVENT_CHANGE, () => count.set({ text: String(slider.value) }), this);

    addCaption(this, 'NumberStepper', 20, 500);
    this.add(new NumberStepper(298), { x: 20, y: 535, maximum: 200, text: 25 }).showTenBtn();
  }
}
