import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { Stage, stage } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { Label } from '../widgets/Label';
import { AlignType } from './AlignType';
import { FadingTip } from './FadingTip';
import { keepOnStage } from './keepOnStage';

const MARGIN = 25;
/** The anchor, in shares of the tip's width and height. */
const ANCHORS: Record<AlignType, [number, number]> = {
  [AlignType.Custom]: [0, 0],
  [AlignType.Top]: [0.5, 0],
  [AlignType.Bottom]: [0.5, 1],
  [AlignType.Left]: [0, 0.5],
  [AlignType.Right]: [1, 0.5],
};

/** The small text bubble beside a tapped thing, and the base of other bubbles. Any touch closes it. */
export class RequestTipBaseView extends FadingTip {
  private contentLabel: Label | undefined;

  constructor(skinName = '') {
    super(skinName, 0);
    const bg = stretched('panel');
    this.addChildAt(bg.set({ percentWidth: 100, percentHeight: 100, touchable: false, inLayout: false }), 0);
  }

  static getInstance(): RequestTipBaseView {
    return singleton(RequestTipBaseView);
  }

  /** Shows marked-up text at a stage point. */
  static setContent(html: string, x = 0, y = 0, width = 300, align = AlignType.Custom): void {
    const tip = RequestTipBaseView.getInstance();
    tip.contentLabel ??= tip.add(createLabel());
    tip.contentLabel.set({ width: width - 2 * MARGIN, htmlText: html });
    tip.set({ width, height: tip.contentLabel.height + 2 * MARGIN });
    tip.setPos(tip, x, y, align);
  }

  /** For a button of a centred window: the point is that of a 1280 x 720 stage, and moves along with the window. */
  static setWindowContent(html: string, x: number, y: number): void {
    const [right, down] = [(stage.width - Stage.DESIGN_WIDTH) / 2, (stage.height - Stage.DESIGN_HEIGHT) / 2];
    RequestTipBaseView.setContent(html, x + right, y + down);
  }

  /** Fades the text bubble out. */
  static close(): void {
    RequestTipBaseView.getInstance().tweenClose();
  }

  /** Opens a tip, which has its size by now, at a stage point and wholly on the stage. */
  setPos(view: RequestTipBaseView, x: number, y: number, align = AlignType.Custom): void {
    const [across, down] = ANCHORS[align];
    LayerManager.subPopLayer.addChild(view);
    keepOnStage(view, x - view.width * across, y - view.height * down);
    view.tweenOpen();
  }
}

function createLabel(): Label {
  const style = { size: 24, lineSpacing: 8, textColor: 0x8799b3, wordWrap: true };
  return new Label().set({ ...style, x: MARGIN, y: MARGIN, touchable: false });
}
