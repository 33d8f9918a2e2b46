import { type Box, type GameTouch, Stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MasterVo } from '../data/MasterVo';
import { MasterHeadSubView } from './MasterHeadSubView';

/** What the general panel needs of a tab's view. */
export interface IMasterTabView extends Box {
  /** Whether it was the player who closed the panel; set just before `parentClose`. */
  isPlayerClose: boolean;
  /** Called whenever the panel shows the view, which is on the stage by then. The general has its full record. */
  setMasterId(masterId: number): void;
  /** The panel closes. Every view that it has made is told, shown or not. */
  parentClose(): void;
  /** Only of the fetter tab: the tutorial has chosen another general. */
  setMasterTid?(masterId: number): void;
}

/**
 * The base of the general panel's tabs; `panel/tabViews.ts` lists them. The portrait takes the left, and the panel's
 * frame leaves x 326 to 860 and y 32 to 620 for the tab's own parts. A subclass calls `super.configUI()`.
 */
export class MasterBaseTabView extends BaseContainer implements IMasterTabView {
  isPlayerClose: boolean;
  /** Made by the first `showBody`. */
  headView: MasterHeadSubView | undefined;
  /** The portrait never offers attribute pills. */
  protected hideAttDan: boolean;
  private helpButton: SimpleButton | undefined;

  setMasterId(_masterId: number): void {}

  parentClose(): void {}

  showBody(general: MasterVo): void {
    this.headView ??= this.addChildAt(new MasterHeadSubView().set({ x: -4, y: 45 }), 0);
    this.headView.setData(general);
    this.headView.hideAttDan(
      this.hideAttDan || !FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_MASTER_DAN),
    );
  }

  /** The help button keeps the place of the first call. */
  showBtnRequestion(x = 800, y = 38): void {
    if (!this.helpButton) {
      this.helpButton = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x, y });
      this.onTap(this.helpButton, this.onClickRequestionHandler);
    }
    this.helpButton.visible = true;
  }

  hideBtnRequestion(): void {
    if (this.helpButton) this.helpButton.visible = false;
  }

  protected override configUI(): void {
    this.set({ width: 855, height: Stage.DESIGN_HEIGHT - 64 });
    this.isPlayerClose = this.hideAttDan = false;
  }

  /** A tab that has help overrides it. */
  protected onClickRequestionHandler(touch: GameTouch): void {
    touch.stopPropagation();
  }
}
