import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, eventType, type Grid, Stage, stage, type Timeout } from '#engine';
import { SimpleButton } from '../widgets/SimpleButton';
import { Backdrop } from './Backdrop';
import { BaseContainer } from './BaseContainer';
import { PanelGround } from './PanelGround';
import { PanelStrip } from './PanelStrip';
import { PanelTitle } from './PanelTitle';
import { PopPanelManager } from './PopPanelManager';

/** As a frame, close button or bottom picture: the panel has none. */
const NONE = -1;
const SMALL_FRAME = 12;
const FRAMES: Record<number, [source: string, grid: Grid] | undefined> = {
  1: ['bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]],
  2: ['bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]],
  [SMALL_FRAME]: ['bgSkin_json.bg_12_png', [18, 18, 6, 6]],
};
const TITLE_AREA = { left: 18, right: 18, y: 17, height: 56 };
const SMALL_TITLE_AREA = { left: 18, right: 18, y: 11, height: 46 };
const HINT_WIDTH = 259;
const CLOSE_BLOCK_MS = 500;
/** Any lower, the close hint would lie off the stage. */
const MAX_HINT_Y = 650;

/**
 * The base of every window: a full-screen panel under the top strip, or a sub panel over a darkened stage.
 * Build the content in `configUI`; the constructor then only gives the frame its look:
 *
 *     constructor() {
 *       super('', true, 2, 1);
 *       this.setSize(616, 350);
 *       this.setImgTitle('dup_sweep');
 *       this.setInnerBg(569, 251);
 *     }
 */
export class PopPanel extends BaseContainer {
  /** Raised on a panel when it has closed. */
  static readonly CLOSE = eventType('CLOSE');
  /** The room below the strip. A full-screen panel of this size keeps its content centred on any stage. */
  static readonly FULL_WIDTH = Stage.DESIGN_WIDTH;
  static readonly FULL_HEIGHT = Stage.DESIGN_HEIGHT - PanelStrip.HEIGHT;

  /** False when the game closed it last, so that `active` restores what was shown instead of starting afresh. */
  isPlayerClose: boolean;
  /** Leaves the main screen's HUD in view. */
  isShowMainUI: boolean;
  isFirstPop: boolean;
  openSound: string | undefined;

  /** The backdrop; an `alpha` above 1 makes it darker. */
  gBgMask: Backdrop;
  /** In a sub panel's corner once it has its size, or in the strip. */
  gBtnClose: SimpleButton | undefined;
  /** The close hint. It is only shown where a tap outside closes and there is room for it. */
  gImgCloseTxt: Image;
  /** Is cancelled when the panel leaves the stage. */
  protected gAutoCloseTimer: Timeout | undefined;
  /** Only a full-screen panel with a close button has one. */
  protected gTopStrip: PanelStrip | undefined;
  protected gTitle: PanelTitle;
  protected gInnerBg: Image | undefined;

  /** The frame, the inner background and the title bar: above the backdrop, below all content. */
  private frameLayer: Box;
  private frameImage: Image | undefined;
  private titleBarLayer: Box | undefined;
  private groundLayer: PanelGround | undefined;
  private bottomGroup: Box | undefined;
  private isOpenNow: boolean;
  private isPlayerClosing: boolean;
  private closeBlock: Timeout | undefined;

  /**
   * @param gBgType The frame: 1, 2 or 12; 0 for an unseen one; -1 for none.
   * @param gCloseType 1 for a close button, -1 for none.
   * @param gShowCloseArea Whether a tap outside a sub panel closes it.
   * @param gBottomBgType The number of the picture behind a full-screen panel; -1 for none.
   */
  constructor(
    skinName: string,
    readonly gIsSubPanel = false,
    protected readonly gBgType = 1,
    protected readonly gCloseType = 1,
    protected readonly gShowCloseArea = true,
    protected readonly gIsAutoClose = true,
    protected readonly gBottomBgType = 1,
  ) {
    super(skinName);
    this.isPlayerClose = this.isFirstPop = true;
    this.isShowMainUI = this.isOpenNow = this.isPlayerClosing = false;
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.onLeftStage, this);
    this.init();
  }

  /** Whether the panel is open. */
  get isPop(): boolean {
    return this.isOpenNow;
  }

  /** A group in the middle of the panel's bottom bar, as wide as what `configUI` puts into it. */
  protected get gBottomTitleGp(): Box {
    this.bottomGroup ??= this.add(new Box(), { horizontalCenter: 0, bottom: 0, height: 60 });
    return this.bottomGroup;
  }

  /** Shows the panel; one that is open only comes to the front. */
  open(): void {
    if (this.isOpenNow) {
      this.parent?.addChild(this);
      return;
    }
    this.isOpenNow = true;
    PopPanelManager.getInstance().track(this);
    this.showOn(this.gIsSubPanel ? LayerManager.subPopLayer : LayerManager.popLayer);
  }

  /** Does nothing to a panel that is not open. */
  close(): void {
    if (!this.isOpenNow) return;
    const manager = PopPanelManager.getInstance();
    this.isOpenNow = false;
    this.leaveLayer();
    manager.track(this);
    this.emit(PopPanel.CLOSE);
    manager.emit(PopPanelManager.PANEL_CLOSE_EVENT, this);
  }

  /** The player's closing: by the close button or a tap outside. */
  onClickCloseHandler(): void {
    if (this.closeBlock?.live) return;
    this.isPlayerClose = this.isPlayerClosing = true;
    try {
      this.close();
    } finally {
      this.isPlayerClosing = false;
    }
  }

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.dreawPanel();
    if (this.isPop) this.onResizeHandler();
  }

  /** A title in marked-up text. */
  setTitle(html: string, withBg = false): void {
    this.gTitle.showText(html);
    if (withBg) this.drawTitleBar();
  }

  /** A title picture by its name; the empty name changes nothing. */
  setImgTitle(name: string): void {
    if (!name) return;
    this.gTitle.showPicture(name);
    this.drawTitleBar();
  }

  /** The dark field behind a sub panel's content. Only the first call counts. */
  setInnerBg(width: number, height: number, x = 23, y = 77, bgIndex = 3, grid: Grid = [7, 5, 1, 1]): void {
    if (!this.gIsSubPanel || this.gInnerBg) return;
    this.gInnerBg = new Image(`bgSkin_json.bg_${bgIndex}_png`, grid).set({ x, y, width, height });
    this.frameLayer.addChildAt(this.gInnerBg, this.frameImage ? 1 : 0);
  }

  protected init(): void {
    const hasGround = !this.gIsSubPanel && this.gBottomBgType !== NONE;
    // Opaque under a ground, or the scene would flash through while that loads.
    this.gBgMask = this.addChildAt(new Backdrop(hasGround ? 1 : 0.5), 0);
    this.frameLayer = new Box().set({ percentWidth: 100, percentHeight: 100, touchEnabled: false, inLayout: false });
    this.addChildAt(this.frameLayer, 1);
    if (hasGround) this.groundLayer = this.addChildAt(new PanelGround(this.gBottomBgType), 1);
    this.gImgCloseTxt = this.add(new Image(), { visible: false, touchable: false, inLayout: false });
    if (this.gIsSubPanel || this.gCloseType === NONE) {
      this.gTitle = this.add(new PanelTitle({ horizontalCenter: 0 }), this.titleArea);
      this.gTitle.visible = this.gIsSubPanel;
    } else {
      this.gTopStrip = this.add(new PanelStrip());
      this.gTitle = this.gTopStrip.title;
      this.useCloseButton(this.gTopStrip.backButton);
    }
    if (this.gIsSubPanel) this.gImgCloseTxt.source = 'bgSkin_json.bg_txt_png';
    if (this.gIsSubPanel && this.gShowCloseArea)
      this.onTap(this.gBgMask, () => this.isSettled && this.onClickCloseHandler());
  }

  /** Keeps the player from closing the panel for a while; 0 means the usual half second. */
  setCloseTime(ms = 0): void {
    this.closeBlock?.cancel();
    this.closeBlock = this.startTimeout(ms || CLOSE_BLOCK_MS, () => {
      this.closeBlock = undefined;
    });
  }

  /** The opening is complete: `active` has run, on the panel and on all its parts. */
  protected openComp(): void {}

  /** Places the open panel: centred in the room below the strip, but never past the stage's bottom. */
  protected onResizeHandler(): void {
    const top = this.gTopStrip ? PanelStrip.HEIGHT : 0;
    const centredY = Math.floor((top + stage.height - this.height) / 2);
    const x = Math.floor((stage.width - this.width) / 2);
    const y = this.gTopStrip ? Math.min(centredY, stage.height - this.height) : centredY;
    this.move(x, y);
    this.gTopStrip?.set({ x: -x, y: -y, width: stage.width });
    this.groundLayer?.set({ x: -x, y: top - y, width: stage.width, height: stage.height - top });
  }

  protected showOn(layer: Box): void {
    if (this.gTopStrip) this.addChild(this.gTopStrip);
    this.onResizeHandler();
    if (this.openSound) SoundUtil.playEffectSound(this.openSound);
    this.unsettle();
    layer.addChild(this);
    // `active` may have closed it again.
    if (!this.onStage) return;
    this.listen(stage, Stage.RESIZE, this.onResizeHandler);
    this.openComp();
  }

  protected leaveLayer(): void {
    this.isPlayerClose = this.isPlayerClosing;
    this.removeFromParent();
  }

  protected dreawPanel(): void {
    if (this.gBgType !== NONE && !this.frameImage) {
      // Also without a picture it takes the taps inside it, which would else reach the backdrop.
      const [source, grid] = FRAMES[this.gBgType] ?? [];
      this.frameImage = new Image(source, grid).set({ percentWidth: 100, percentHeight: 100 });
      this.frameLayer.addChildAt(this.frameImage, 0);
    }
    if (!this.gIsSubPanel) return;
    const hintY = this.height + 15;
    const visible = this.gShowCloseArea && hintY <= MAX_HINT_Y;
    this.add(this.gImgCloseTxt, { x: Math.floor((this.width - HINT_WIDTH) / 2), y: hintY, visible });
    if (this.gCloseType !== NONE && !this.gBtnClose) {
      const button = new SimpleButton('btnSkin_json.btn_6_png');
      this.useCloseButton(this.add(button, { playClickSound: false }));
    }
    this.gBtnClose?.move(this.width - 68, 18);
  }

  private get titleArea(): typeof TITLE_AREA {
    return this.gBgType === SMALL_FRAME ? SMALL_TITLE_AREA : TITLE_AREA;
  }

  private drawTitleBar(): void {
    if (!this.gIsSubPanel || this.titleBarLayer) return;
    const bar = this.frameLayer.add(new Box(), this.titleArea);
    this.titleBarLayer = bar;
    if (this.gBgType === SMALL_FRAME) bar.add(new Image('bgSkin_json.bg_6_png'), { percentWidth: 100 });
    else {
      bar.add(new Image('bgSkin_json.bg_panel_3_png', [19, 0, 1, 0]), { percentWidth: 100, y: 55 });
      bar.add(new Image('bgSkin_json.bg_title_1_png', [250, 0, 1, 0]), { percentWidth: 100 });
    }
  }

  private useCloseButton(button: SimpleButton): void {
    this.gBtnClose = button;
    this.onTap(button, () => this.onClickCloseHandler());
  }

  private onLeftStage(): void {
    this.gAutoCloseTimer?.cancel();
    this.gAutoCloseTimer = undefined;
    // Taken off its layer by others, it must not go on hiding the HUD.
    if (this.isOpenNow && !this.parent) this.close();
  }
}
