import { Image } from '#core/lib/Image';
import { Box, Stage } from '#engine';
import { SimpleButton } from '../widgets/SimpleButton';
import { PanelTitle } from './PanelTitle';

/** The strip along the top of the stage over a full-screen panel, with its title and its way back. */
export class PanelStrip extends Box {
  static readonly HEIGHT = 64;

  /** The design's width in the middle of the strip, so that its parts stay above the panel on a wider stage. */
  readonly content = new Box();
  readonly title = new PanelTitle({ x: 32 });
  readonly backButton = new SimpleButton('btnSkin_json.btn_back_png');

  constructor() {
    super();
    this.set({ height: PanelStrip.HEIGHT, inLayout: false });
    this.add(new Image('bgSkin_json.bg_top_png'), { percentWidth: 100, percentHeight: 100 });
    this.add(this.content, { width: Stage.DESIGN_WIDTH, percentHeight: 100, horizontalCenter: 0 });
    this.content.add(this.title, { height: PanelStrip.HEIGHT - 4 });
    this.content.add(this.backButton, { right: 0, width: 137, height: 63, playClickSound: false });
  }
}
