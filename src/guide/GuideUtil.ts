import { MainUIManager } from '#city/MainUIManager';
import { UI_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { type Box, Rect, type Size } from '#engine';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { FunctionOpenManager } from './FunctionOpenManager';
import { GuideType } from './GuideConst';
import { GuideManager } from './GuideManager';
import { ArrowDir, type GuideHole, type GuideShowVo } from './GuideShowVo';
import { StoryManager } from './story/StoryManager';

/** What a step may want different from a locking mask with an arrow from above. */
export interface GuideOptions extends Omit<GuideShowVo, 'rect' | 'measure'> {
  /** Another size of the hole, around the control's centre. */
  size?: Size;
  /** The part of the control to leave open, in its own space; by default its `width` by `height`. */
  area?: Rect;
}

/** Points the tutorial at a control. The hole is measured from the control and follows it, at any stage size. */
export class GuideUtil {
  /** The HUD shows, and no result, level-up, story, show, window or locking mask lies over it or is about to. */
  static get isScreenFree(): boolean {
    const [hud, functions] = [MainUIManager.getInstance(), FunctionOpenManager.getInstance()];
    const isHeld =
      hud.isBattleResultShown() ||
      hud.lvUpAwardList !== null ||
      StoryManager.getInstance().isStoryIng ||
      GuideManager.getInstance().guideType === GuideType.LockGuide ||
      PopPanelManager.getInstance().openPanels.length > 0 ||
      LayerManager.topPopLayer.children.length > 0 ||
      functions.isPresenting ||
      functions.screenHolders.some((isUp) => isUp());
    return hud.mainuiInitComplete && hud.getUIIsShow(UI_TYPE.RIGH_DOWN) && !isHeld;
  }

  /** Shows the step: `GuideUtil.pointAt(this.useBtn, { arrowDir: ArrowDir.RIGHT })`. */
  static pointAt(control: Box, options?: GuideOptions): void {
    GameDispatcher.getInstance().emit(EventName.SHOW_GUIDE, GuideUtil.showVoOf(control, options));
  }

  /** Unless the options differ it locks, and a tap in the hole goes to `touchCB` or, without one, to the control. */
  static showVoOf(control: Box, { size, area, ...options }: GuideOptions = {}): GuideShowVo {
    const hole = () => ({ ...holeOf(control, area, options.thisParent), ...size });
    return {
      ...options,
      arrowDir: options.arrowDir ?? ArrowDir.DOWN,
      lockView: options.lockView ?? true,
      usePixelHit: options.usePixelHit ?? !options.touchCB,
      rect: hole(),
      measure: () => (isShown(control) ? hole() : null),
    };
  }
}

function holeOf(control: Box, area: Rect | undefined, space: Box | undefined): GuideHole {
  const corners = (area ?? new Rect(0, 0, control.width, control.height)).corners
    .map(({ x, y }) => control.localToStage(x, y))
    .map((point) => space?.stageToLocal(point.x, point.y) ?? point);
  const { center, width, height } = Rect.around(corners);
  return { ...center, width, height };
}

function isShown(control: Box): boolean {
  for (let box: Box | null = control; box; box = box.parent) if (!box.visible) return false;
  return control.onStage;
}
