import { Image } from '#core/lib/Image';
import { Box, type Point, Stage } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { OfferAwardRow } from './OfferAwardRow';

const POSTER: Point = { x: 100, y: 96 };
const CLOSE: Point = { x: 1136, y: 124 };
/** The dark field of the usual poster. */
const TABLE = { x: 528, y: 246, width: 624, height: 284 };
/** The middle of the button below it. */
const BUTTON: Point = { x: 840, y: 584 };
const BUTTON_SHINE = 10055;
const CREAM = 0xf3e4c2;

/** The base of the stage-sized sales windows: a poster with no frame, whose clear parts let a tap through to close it. */
export abstract class OfferPanelBase extends PopPanel {
  constructor() {
    super('', true, -1, -1);
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.touchEnabled = false;
  }

  /** The picture and the close button. */
  protected addPoster(url: string, place = POSTER, closePlace = CLOSE): void {
    this.add(new Image(url), { ...place, pixelHitTest: true });
    this.onTap(this.add(new SimpleButton('activitySkin_json.btn_1_png'), closePlace), this.onClickCloseHandler);
  }

  protected addTable(): Box {
    return this.add(new Box(), TABLE);
  }

  /** A centred line of text. */
  protected addLine(parent: Box, y: number, html = '', size = 24): Label {
    return parent.add(new Label(), { horizontalCenter: 0, y, size, textColor: CREAM, htmlText: html });
  }

  protected addAwardRow(parent: Box, y: number, mostAtRest = 5, scrollWidth = 615): OfferAwardRow {
    return parent.add(new OfferAwardRow({ pitch: 125, mostAtRest, scrollWidth }), { horizontalCenter: 0, y });
  }

  /** The one thing to do, below the table. */
  protected addMainButton(onTap: () => void, width = 200, height = 69): SimpleButton {
    const button = new SimpleButton('btnSkin_json.btn_21_png');
    this.add(button, { x: BUTTON.x - width / 2, y: BUTTON.y - height / 2, width, height });
    button.set({ labelSize: 26, labelColor: 0xfff0cf, labelBold: true });
    this.onTap(button, onTap);
    return button;
  }

  /** Stands in the main button's place. */
  protected addSeal(): Image {
    return this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { ...BUTTON, centered: true, visible: false });
  }

  /** For `active`. */
  protected startShine({ x, y }: Point = BUTTON): Effect {
    return this.startEffect(Effect.createEffect(BUTTON_SHINE), x, y);
  }
}
