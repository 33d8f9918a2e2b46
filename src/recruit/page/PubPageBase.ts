/*
 * Gives the draw pages their common frame and keeps the strip, the log drawer and the draw lock in
 * order. Subclasses call addSharedParts from configUI and supply the family, the rules and the
 * pool preview. Bag changes lead to updateView, so item counts follow the bag while the page is
 * open.
 */
import type { Box } from '#engine';
import { BagManager } from '#items/BagManager';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PubFamily } from '../PubFamily';
import { LogDrawer } from './LogDrawer';
import { MaterialStrip } from './MaterialStrip';

/** What every page that draws has: the recruit items held, the pool preview, the rules and the log. */
export abstract class PubPageBase extends PopPanel {
  protected strip: MaterialStrip;
  protected logDrawer: LogDrawer;

  constructor(title: string, ground: number) {
    super('', false, 0, 1, true, true, ground);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle(title);
    // The strip must exist by now, so addSharedParts has to run before this line.
    this.gTopStrip?.content.add(this.strip);
  }

  protected abstract get family(): PubFamily;

  protected abstract get rules(): string;

  /** Draws the page anew from the managers' state. */
  abstract updateView(): void;

  protected abstract openPool(): void;

  /** For the end of `configUI`. */
  protected addSharedParts(log: Box, stripX: number): void {
    this.strip = new MaterialStrip().set({ x: stripX });
    const poolButton = this.add(new SimpleButton(`${this.family.sheet}.other_2_png`), { x: 1170, y: 10 });
    this.onTap(poolButton, this.openPool);
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 1100, y: 14 }), (touch) => {
      touch.stopPropagation();
      RequestTipBaseView.setWindowContent(this.rules, 825, 50);
    });
    this.logDrawer = this.add(new LogDrawer(log), { inLayout: false });
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateView);
  }

  protected override deActive(): void {
    // The lock lives on the manager and outlasts the page. Left set here, it would block draws on
    // the next opening.
    this.allowDraw();
  }

  protected override onResizeHandler(): void {
    super.onResizeHandler();
    // Puts the drawer's origin on the stage's right edge when the page is centred. With width 1280
    // and x 60 the stage is 1400 wide, and 1340 within the page is 1400 on the stage.
    this.logDrawer.x = this.width + this.x;
  }

  protected allowDraw(): void {
    this.family.manager.isSendDraw = false;
  }
}
