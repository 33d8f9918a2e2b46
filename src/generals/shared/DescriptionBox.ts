import { Image } from '#core/lib/Image';
import { Box, GameTouch, Rect } from '#engine';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { DescriptionList } from './DescriptionList';

const PADDING = 14;
/** At the right, for the sign that the box opens. */
const SIGN_ROOM = 26;
const TEXT = { size: 20, lineSpacing: 5, textColor: 0x8d8478 };
const LINE_STEP = TEXT.size + TEXT.lineSpacing;
const SIGN = 'btnSkin_json.btn_arrow_2_png';

/** Effects line by line, those not reached yet in grey. A tap opens the full text upwards, and the next closes it. */
export class DescriptionBox extends Box {
  private readonly miniLabel: Label;
  private readonly room: number;
  private readonly full: Box;
  private readonly list: DescriptionList;

  /** Add it after whatever the full text is to cover. */
  constructor(width: number, height: number, fullHeight: number) {
    super();
    this.set<Box>({ width, height });
    const textWidth = width - 2 * PADDING - SIGN_ROOM;
    this.room = height - 2 * PADDING;
    this.add(stretched('card'), { width, height });
    this.add(new Image(SIGN), { centered: true, x: width - 22, y: 20, rotation: 90, scale: 0.6 });
    const window = this.add(new Box(), { x: PADDING, y: PADDING, mask: new Rect(0, 0, textWidth, this.room) });
    this.miniLabel = window.add(new Label(), { ...TEXT, width: textWidth, touchable: false });
    this.full = this.add(new Box(), { y: height - fullHeight, width, height: fullHeight, visible: false });
    this.full.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { width, height: fullHeight });
    this.full.add(new Image(SIGN), { centered: true, x: width - 26, y: 26, rotation: -90, scale: 0.6 });
    this.list = new DescriptionList(textWidth - PADDING, fullHeight - 3 * PADDING, 22, TEXT.textColor);
    this.full.add(this.list, { x: 1.5 * PADDING, y: 1.5 * PADDING });
    this.addEventListener(GameTouch.TAP, () => this.full.set({ visible: !this.full.visible }));
    this.addEventListener(Box.REMOVED_FROM_STAGE, () => this.full.set({ visible: false }));
  }

  /** The first `reached` of the marked-up lines are in force; the last of them is brought to the top. */
  showFull(lines: readonly string[], reached: number): void {
    this.list.showFrom(lines, reached - 1);
  }

  /** As `showFull`; the last line in force keeps its neighbours in view. */
  showCompact(lines: readonly string[], reached: number): void {
    const heightOf = (count: number) => this.miniLabel.set({ htmlText: lines.slice(0, count).join('\n') }).textHeight;
    const [start, end] = [heightOf(reached - 1) + TEXT.lineSpacing, heightOf(reached)];
    const total = heightOf(lines.length);
    let y = reached === lines.length ? this.room - total : TEXT.size + LINE_STEP - start;
    if (reached < lines.length && y + end >= this.room) y -= LINE_STEP;
    this.miniLabel.y = reached > 1 ? Math.min(y, 0) : 0;
  }
}
