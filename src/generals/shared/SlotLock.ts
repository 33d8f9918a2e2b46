import { Image } from '#core/lib/Image';
import { SysParamManager } from '#core/role/SysParamManager';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { type Word, word } from './sharedTexts';

const LOOKS = {
  small: { icon: { x: 2, y: 3, scale: 0.75 }, hint: { y: 22, width: 82, height: 40 }, size: 18 },
  large: { icon: { x: 3, y: 4, scale: 1 }, hint: { y: 30, width: 112, height: 50 }, size: 22 },
};

/** The lock over a slot of god gear; it is visible while the slot is locked. */
export class SlotLock extends Box {
  private readonly hint: Box;
  private readonly label: Label;

  /**
   * @param thresholdParams The system parameters that open the slots of this kind, in their order.
   * @param hintText The text that names a threshold.
   * @param standsAlone No earlier slot is in view to say what comes first, so every locked one has its hint.
   */
  constructor(
    look: keyof typeof LOOKS,
    private readonly thresholdParams: readonly number[],
    private readonly hintText: Word,
    private readonly standsAlone = false,
  ) {
    super();
    const { icon, hint, size } = LOOKS[look];
    this.visible = this.touchable = false;
    this.add(new Image('master_json.lock_1_png'), icon);
    this.hint = this.add(new Box(), hint);
    this.hint.add(new Image('fightUI_json.lock_name_bg_png'), { percentWidth: 100, percentHeight: 100 });
    this.label = this.hint.add(new Label(), { size, textColor: ColorUtil.RED_NUM, textAlign: 'center' });
    this.label.set({ width: hint.width, verticalCenter: 0 });
  }

  /** Only the first locked slot says what opens it, and only to a general who can get there. */
  update(slotIndex: number, reached: number, canGrow: boolean): void {
    if (!(slotIndex in this.thresholdParams)) return;
    const threshold = (index: number) => SysParamManager.numberOf(this.thresholdParams[index]);
    this.visible = threshold(slotIndex) > reached;
    this.hint.visible = canGrow && (this.standsAlone || slotIndex === 0 || threshold(slotIndex - 1) <= reached);
    this.label.text = this.hint.visible ? word(this.hintText, threshold(slotIndex)) : '';
  }
}
