/*
 * Shows an explanation that the player has to keep open for a few seconds. `show` notes how the
 * battle ended and opens the one shared instance on the top layer; `active` then starts a
 * countdown that keeps OK locked. When it has run out, OK closes the view and, after a victory,
 * first opens the expedition and tells its manager.
 */
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { DupExpeditionManager } from '#dungeons/expedition/DupExpeditionManager';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const word = languageTexts({
  introduction: 809,
  advice: 810,
  understood: 100899,
  pleaseWait: 100900,
});

/** Explains the expedition after its first battle. It lies above the other panels, and `closeAll` leaves it open. */
export class GuideDupExpeditionView extends PopPanel {
  /** The seconds for which the player must look at it. */
  static readonly TIME = 5;

  /** The battle was won: OK leads on to the expedition. */
  isSuc: boolean;
  /**
   * Set anew by each step of the countdown and asked by `onOk`.
   */
  private canClose: boolean;
  private secondsLeft: number;
  private okButton: SimpleButton;

  constructor() {
    super('', true, -1, -1, false);
    this.setSize(680, 460);
  }

  static getInstance(): GuideDupExpeditionView {
    return singleton(GuideDupExpeditionView);
  }

  static show(isSuc = true): void {
    const view = GuideDupExpeditionView.getInstance();
    view.isSuc = isSuc;
    view.open();
  }

  /**
   * Being on a layer is the whole state, and `open` relies on it: a second call while the view is
   * shown neither adds it again nor restarts the countdown.
   */
  override get isPop(): boolean {
    return this.parent !== null;
  }

  override open(): void {
    if (!this.isPop) this.showOn(LayerManager.topPopLayer);
  }

  override close(): void {
    this.leaveLayer();
  }

  protected override configUI(): void {
    this.isSuc = this.canClose = true;
    // The centre line of texts and button: 600 wide from -300, 184 wide from -92.
    const content = this.add(new Box(), { x: 470 });
    content.add(new Image(UrlManager.getFunctionExpeditionBgUrl()), { x: -648, y: -68 });
    const text = { x: -300, width: 600, size: 22, textAlign: 'center' } as const;
    content.add(new Label(), { ...text, y: 40, lineSpacing: 12, htmlText: word('introduction') });
    content.add(new Label(), { ...text, y: 340, htmlText: word('advice') });
    this.okButton = content.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: -92, y: 382, width: 184 });
    this.okButton.scale9Grid = [55, 12, 12, 37];
    this.onTap(this.okButton, this.onOk);
  }

  protected override active(): void {
    // Set here and not once at creation, because the same instance is shown again and the last
    // countdown has used the number up.
    this.secondsLeft = GuideDupExpeditionView.TIME;
    this.startTimer(Timer.SECOND, this.timeStep);
    // Locks the button and shows 5 at once. The timer has to be started before this call, since a
    // step that finds 0 stops it.
    this.timeStep();
  }

  /**
   * Shows 5, 4, 3, 2, 1 and unlocks at 0, five timer steps after the first call. The number is
   * lowered after it went into the label, so it ends at -1. The timer must stop there, because a
   * further step would find -1, not 0, and lock the button again.
   */
  private timeStep(): void {
    this.canClose = this.secondsLeft === 0;
    this.okButton.gray = !this.canClose;
    this.okButton.label = word(this.canClose ? 'understood' : 'pleaseWait', this.secondsLeft--);
    if (this.canClose) this.stopTimer(this.timeStep);
  }

  private onOk(): void {
    // A tap during the countdown ends here, without closing anything.
    if (!this.canClose) return;
    if (this.isSuc) {
      OpenLinkUtil.openByEvent(EventName.OPEN_DUP_EXPEDITION_PANEL);
      DupExpeditionManager.getInstance().emit(DupExpeditionManager.CLOSE_GUIDE_PANEL_TIPS);
    }
    this.close();
  }
}
