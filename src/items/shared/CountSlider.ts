import { Image } from '#core/lib/Image';
import type { Box, Size } from '#engine';
import { HSlider } from '#ui/widgets/HSlider';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';

/** The slider for a count of items, with the minus and plus buttons at its ends. Its owner keeps the value in bounds. */
export class CountSlider extends HSlider {
  readonly knob: Box;
  readonly minusButton: SimpleButton;
  readonly plusButton: SimpleButton;

  /** The buttons' places count from the start of the track. */
  constructor(track: Size, knobSize: Size, minusX: number, plusX: number) {
    const groove = stretched('barTrack').set(track);
    const fill = stretched('barFill');
    const knob = new Image('progress_json.slider_1_png').set(knobSize);
    super(groove, fill.set({ width: track.width - 4, height: track.height - 6 }), knob, 2, 3, 0, -15);
    const place = { y: -10, width: 45, height: 45, inLayout: false, fastTaps: true };
    this.knob = knob;
    // Below the knob, which reaches over them at the ends.
    this.minusButton = this.addChildAt(new SimpleButton('btnSkin_json.btn_cut_png').set({ ...place, x: minusX }), 0);
    this.plusButton = this.addChildAt(new SimpleButton('btnSkin_json.btn_add_png').set({ ...place, x: plusX }), 0);
  }
}
