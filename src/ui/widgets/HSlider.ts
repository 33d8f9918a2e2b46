import { type Box, captured, eventType, GameTouch, type Listener, stage } from '#engine';
import { BaseContainer } from '../base/BaseContainer';

/** A horizontal slider over whole numbers from 0, made of three pictures of its screen. */
export class HSlider extends BaseContainer {
  /** The player has dragged the knob. Writing `value` raises nothing. */
  static readonly EVENT_CHANGE = eventType('EVENT_CHANGE');

  private gValue: number;
  private gMaxValue: number;
  /** The fill's width at the maximum; 0 until its picture is in. */
  private gProWidth: number;
  /** How much of the fill is shown, 0 to 1. */
  private share: number;
  private dragListeners: Listener[];

  /** The fill comes at its full width. */
  constructor(
    private readonly gSliderBg: Box,
    private readonly gSliderPro: Box,
    private readonly gSliderblock: Box,
    fillX = 0,
    fillY = 0,
    _unused = 0,
    knobY = 0,
  ) {
    super();
    this.gMaxValue = 100;
    this.gProWidth = 0;
    this.dragListeners = [];
    this.add(gSliderBg, { x: 0, y: 0 });
    this.add(gSliderPro, { x: fillX, y: fillY });
    // The slider must not grow, and move in its parent, as the knob nears the end.
    this.add(gSliderblock, { y: knobY, inLayout: false });
    this.value = 0;
  }

  /** Written as it is, also outside the range. */
  get value(): number {
    return this.gValue;
  }

  set value(value: number) {
    this.gValue = value;
    this.share = this.gMaxValue > 0 ? Math.min(Math.max(value / this.gMaxValue, 0), 1) : 0;
    this.layOut();
  }

  /** The knob follows at the next write of `value`. */
  setMaxValue(max: number): void {
    this.gMaxValue = max;
  }

  protected override active(): void {
    this.listen(this.gSliderblock, GameTouch.BEGIN, this.startDrag);
    this.value = this.gValue;
  }

  /** The pictures may get their sizes at any time. */
  protected override arrange(width: number, height: number): void {
    super.arrange(width, height);
    this.layOut();
  }

  private layOut(): void {
    const { gSliderPro: fill, gSliderblock: knob } = this;
    this.gProWidth ||= fill.width;
    const length = this.gProWidth * this.share;
    if (this.gProWidth > 0) fill.width = length;
    knob.x = fill.x + length - knob.width / 2;
  }

  private startDrag(begin: GameTouch): void {
    const fingerX = ({ stageX, stageY }: GameTouch) => this.stageToLocal(stageX, stageY).x;
    const offset = fingerX(begin) - (this.gSliderblock.x + this.gSliderblock.width / 2);
    this.endDrag();
    this.dragListeners = [
      this.listen(stage, captured(GameTouch.MOVE), (touch) => {
        if (touch.touchId === begin.touchId) this.dragTo(fingerX(touch) - offset);
      }),
      this.listen(stage, captured(GameTouch.END), (touch) => {
        if (touch.touchId === begin.touchId) this.endDrag();
      }),
    ];
  }

  private dragTo(knobX: number): void {
    const { gSliderBg: track, gSliderPro: fill, gSliderblock: knob, gMaxValue: max } = this;
    const x = Math.max(Math.min(knobX, fill.x + this.gProWidth - knob.width / 2), track.x);
    const way = track.width - knob.width;
    this.value = way > 0 ? Math.min(Math.floor(((x - track.x) * max) / way), max) : 0;
    this.emit(HSlider.EVENT_CHANGE);
  }

  private endDrag(): void {
    for (const listener of this.dragListeners.splice(0)) listener.cancel();
  }
}
