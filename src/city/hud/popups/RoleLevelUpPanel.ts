import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box, type GameTouch, Scroller, Stage, stage, type Timeout } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { IconFlyUtils } from '#ui/util/IconFlyUtils';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MainUIManager } from '../../MainUIManager';

const word = languageTexts({ playerLevel: 190, levelUnit: 274 });

const CELL_STEP = 125;
const CELLS_IN_VIEW = 4;
/** Long enough for the awards to reach the bag. */
const COLLECT_MS = 1100;

/** Shows a level-up with its awards. Its one button flies them to the bag and closes it. */
export class RoleLevelUpPanel extends PopPanel {
  private addLv: number;
  private shownLists: WeakSet<readonly PropsVo[]>;
  private pendingClose: Timeout | undefined;
  private content: Box;
  private oldLevel: Label;
  private newLevel: Label;
  private scroller: Scroller;
  /** Those in use have a parent. */
  private cells: PropsGrid[];

  constructor() {
    super('', true, -1, -1, false, false);
  }

  /** Also while the last level-up is being collected: the panel then stays for the new one. */
  setData(awardList: readonly PropsVo[], addLv: number): void {
    this.pendingClose?.cancel();
    this.addLv = addLv;
    this.shownLists.add(awardList);
    const level = RoleManager.getInstance().roleInfo.playerLvl;
    if (!level) return;
    this.oldLevel.text = word('playerLevel', level - addLv);
    this.newLevel.text = level + word('levelUnit');
    this.showAwards(awardList);
    this.showContent(true);
  }

  /** Whether this very list has been shown since the panel opened. */
  hasShown(awardList: readonly PropsVo[]): boolean {
    return this.shownLists.has(awardList);
  }

  /** However it closes, what waits for the level-up goes on. A level-up that was not shown yet keeps waiting. */
  override close(): void {
    if (!this.isPop) return;
    super.close();
    const manager = MainUIManager.getInstance();
    if (manager.lvUpAwardList && this.hasShown(manager.lvUpAwardList)) {
      manager.lvUpAwardList = null;
      manager.addLv = 0;
    }
    this.shownLists = new WeakSet();
    GameDispatcher.getInstance().emit(EventName.CLOSE_LEVEL_UP_PANEL, this.addLv);
  }

  protected override configUI(): void {
    this.addLv = 0;
    this.cells = [];
    this.shownLists = new WeakSet();
    this.touchEnabled = false;
    const design = { width: Stage.DESIGN_WIDTH, height: Stage.DESIGN_HEIGHT };
    const content = this.add(new Box(), { ...design, horizontalCenter: 0, verticalCenter: 0 });
    this.content = content;
    content.add(new Image('roleSkin_json.bg_png'), { x: design.width / 2 - 318 });
    this.oldLevel = content.add(new Label(), { x: 458, y: 190, width: 200, textAlign: 'right', size: 24 });
    content.add(new Image('master_json.arrow_1_png'), { x: 665, y: 195 });
    this.newLevel = content.add(new Label(), { x: 720, y: 190, size: 24, textColor: 0x05df38 });
    this.scroller = content.add(new Scroller(), { x: 393, y: 292, width: 495, height: 134, scrollPolicyV: 'off' });
    this.onTap(content.add(new SimpleButton('roleSkin_json.btn_1_png'), { x: 563, y: 465 }), this.collect);
  }

  protected override onResizeHandler(): void {
    this.set({ x: 0, y: 0, width: stage.width, height: stage.height });
  }

  private showAwards(awardList: readonly PropsVo[]): void {
    for (const cell of this.cells) cell.removeFromParent();
    const firstX = awardList.length >= CELLS_IN_VIEW ? 4 : 0.5 * (484 - CELL_STEP * awardList.length) + 14;
    for (const [index, award] of awardList.entries()) {
      this.cells[index] ??= PropsGrid.getPropGrid();
      const cell = this.scroller.content.add(this.cells[index], { x: firstX + CELL_STEP * index, y: 0 });
      cell.showNameLabel();
      cell.setDataByPropVo(award);
    }
    this.scroller.scrollH = 0;
  }

  /** The main screen is back as soon as the content has gone, unless another panel still covers it. */
  private showContent(isShown: boolean): void {
    this.content.visible = this.gBgMask.visible = isShown;
    this.isShowMainUI = !isShown;
    PopPanelManager.getInstance().track(this);
  }

  private collect(touch: GameTouch): void {
    touch.stopImmediatePropagation();
    if (!this.content.visible) return;
    for (const cell of this.cells) if (cell.parent) IconFlyUtils.propsGridToBag(cell);
    this.showContent(false);
    this.pendingClose = this.startTimeout(COLLECT_MS, this.onClickCloseHandler);
  }
}
