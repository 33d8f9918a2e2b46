/*
 * Shows marked-up text, input fields, a list of a thousand rows and animated effects. What stays
 * is built once in configUI, while the looping effects are created in active, anew for each
 * showing. Whatever runs is handed to whileActive, which ties it to the time the page is active;
 * the burst started by the button goes the same way. The list makes its rows from SampleRow, which
 * turns a plain number into its texts.
 */
import { Image } from '#core/lib/Image';
import { Box, type Props } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { BaseItemRenderer } from '../base/BaseItemRenderer';
import { Message } from '../base/Message';
import { PopTabView } from '../base/PopTabView';
import { ZorScroller } from '../base/ZorScroller';
import { Effect } from '../effect/Effect';
import { SuccessEffect } from '../effect/SuccessEffect';
import { ColorUtil } from '../util/ColorUtil';
import { EditableText } from '../widgets/EditableText';
import { Label } from '../widgets/Label';
import { RichLabel } from '../widgets/RichLabel';
import { SimpleButton } from '../widgets/SimpleButton';
import { addCaption } from './addCaption';
import { SAMPLE } from './samples';

const LOOPS = [
  { id: 10005, x: 100, scale: 0.4 },
  { id: 10023, x: 250, scale: 1 },
  { id: 10091, x: 390, scale: 1 },
];
/**
 * Shared by the loops and the replay button, which sits 30 higher, at y 490.
 */
const EFFECT_Y = 520;
const FLASH_EFFECT = 10024;

/**
 * Creating and filling are kept apart: configUI makes the parts once, and the two change handlers
 * only write to them, so a row can take another number or selection at any time.
 */
class SampleRow extends BaseItemRenderer<number> {
  private ground: Image;
  private title: Label;
  private troops: Label;

  protected override configUI(): void {
    this.width = 380;
    this.height = 60;
    this.ground = this.add(new Image('', [16, 16, 204, 20]), { percentWidth: 100, percentHeight: 100 });
    this.title = this.add(new Label(), { x: 28, verticalCenter: 0, size: 24 });
    this.troops = this.add(new Label(), { right: 28, verticalCenter: 0, size: 22 });
    // The ground starts with an empty source, so the handler is called once by hand; otherwise the
    // row would have no background until its selection first changed.
    this.selectedChanged();
  }

  protected override dataChanged(): void {
    this.title.text = SAMPLE.row(this.data);
    // Spreads the counts without randomness, so a row shows the same count each time: row 1 gets
    // 8419 and row 2 gets 7338. The result lies between 500 and 9499.
    this.troops.htmlText = SAMPLE.troops(500 + ((this.data * 7919) % 9000));
  }

  protected override selectedChanged(): void {
    this.ground.source = this.selected ? 'btnSkin_json.btn_14_png' : 'btnSkin_json.btn_13_png';
  }
}

/** The gallery's page of marked-up text, input fields, a long list and effects. */
export class TextsPage extends PopTabView {
  protected override configUI(): void {
    this.addTexts();
    this.addInputs();
    this.addList();
    addCaption(this, 'Effect, SuccessEffect', 20, 420);
    const replay = this.add(new SimpleButton('btnSkin_json.btn_2_png', SAMPLE.replay), { x: 510, y: EFFECT_Y - 30 });
    this.onTap(replay, this.playBurst);
  }

  protected override active(): void {
    for (const { id, x, scale } of LOOPS) {
      const effect = Effect.createEffect(id).set({ scale });
      effect.showEffect(x, EFFECT_Y, this);
      // Without this, each showing would add three more loops while the earlier ones still ran.
      this.whileActive(effect);
    }
  }

  private addTexts(): void {
    addCaption(this, 'Label, RichLabel', 20, 10);
    const text = this.add(new Label(), { x: 20, y: 42, width: 620, size: 24, lineSpacing: 8, htmlText: SAMPLE.markup });
    text.addEventListener(Label.LINK, ({ data }) => Message.show(SAMPLE.chosen(data)), this);
    const outline = { stroke: 2, strokeColor: 0xa8352a, textColor: ColorUtil.BUTTON_YELLOW };
    this.add(new Label(SAMPLE.outlined), { x: 20, y: 242, size: 26, ...outline });
    this.add(new RichLabel(), { x: 160, y: 240, size: 24, htmlText: SAMPLE.chatLine });
  }

  private addInputs(): void {
    addCaption(this, 'EditableText', 20, 310);
    this.addInput(20, 360, { prompt: SAMPLE.prompts.name, maxChars: 6 });
    this.addInput(394, 246, { prompt: SAMPLE.prompts.digits, restrict: '0-9', inputType: 'tel' });
  }

  /**
   * Puts the field in a box of its own, with a margin of 12 on either side: a width of 360 leaves
   * 336 for the text. The given props are spread last, so they win over the defaults here.
   */
  private addInput(x: number, width: number, props: Props<EditableText>): void {
    const field = this.add(new Box(), { x, y: 342, width, height: 48 });
    field.add(stretched('field'), { percentWidth: 100, percentHeight: 100 });
    field.add(new EditableText(), {
      x: 12,
      width: width - 24,
      height: 48,
      size: 22,
      verticalAlign: 'middle',
      ...props,
    });
  }

  private addList(): void {
    addCaption(this, 'ZorScroller', 690, 10);
    this.add(stretched('well'), { x: 690, y: 40, width: 396, height: 544 });
    // Sits 8 inside the well on every side: 396 by 544 becomes 380 by 528. The width is also that
    // of a SampleRow.
    const list = this.add(new ZorScroller(SampleRow, 380, 528, 0, 4), { x: 698, y: 48 });
    // Starts at 1, as the number itself appears in the row's title.
    list.dataProvider = Array.from({ length: 1000 }, (_, index) => index + 1);
  }

  private playBurst(): void {
    const burst = SuccessEffect.showEffect(FLASH_EFFECT, 330, 300, this);
    // The burst is stopped by reset, but whileActive is given something to cancel, hence the small
    // wrapper.
    this.whileActive({ cancel: () => burst.reset() });
  }
}
