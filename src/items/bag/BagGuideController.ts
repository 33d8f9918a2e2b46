import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { FrameTimer } from '#core/lib/FrameTimer';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst, INDEX_4 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { PropsType } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { BagManager } from '../BagManager';
import { BagTabType } from '../BagTabType';
import { PropsManager } from '../PropsManager';
import type { PropsVo } from '../PropsVo';
import { hearBag } from '../shared/hearBag';
import { BagPanel } from './BagPanel';

const STEP = GuideConst.GUIDE_INDEX_4;

const makesGeneral = (debrisTid: number) => PropsManager.getInstance().getPropsComposeBaseVo(debrisTid)?.isMaster;

/** Main step 4 of the tutorial: leads the player into the bag to compose a general. */
export class BagGuideController extends Controller {
  private readonly bag = BagManager.getInstance();
  private readonly guide = GuideManager.getInstance();

  static getInstance(): BagGuideController {
    return singleton(BagGuideController);
  }

  /** Before a rebuild of the window: while the step is due, that rebuild points at the use of the debris. */
  leadToDebris(): void {
    const debris = this.isDue ? this.debris : undefined;
    if (!debris) return;
    BagPanel.getInstance().setPage(BagTabType.DEBRIS, debris);
    this.guide.guideIndex = INDEX_4.index_2;
  }

  protected override listNotification(): void {
    this.on(EventName.FINISH_GUIDE, ({ data }) => data === GuideConst.GUIDE_INDEX_3 && this.startSoon());
    this.on(EventName.CLOSE_STORY, ({ data }) => data === 3 && this.startSoon());
    this.on(EventName.ITEM_COMPOSED, ({ data }) => this.isDue && makesGeneral(data.tid) && this.finish());
    // These run before the window's own listeners. A tidy moves the debris, and each rebuild closes the hole.
    hearBag(this.keepLeading, this);
  }

  private get isDue(): boolean {
    return this.guide.checkNeedGuide(STEP);
  }

  /** Only debris whose use passes every check: under the mask a refusal would be a dead end. */
  private get debris(): PropsVo | undefined {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    const isUsable = (item: PropsVo) => !this.bag.isFull && !item.isExpired && item.useLvl <= playerLvl;
    return this.bag
      .getPropListByType(PropsType.DEBRIS)
      .find((item) => makesGeneral(item.tid) && this.bag.canCompose(item) && isUsable(item));
  }

  /** A frame later, and not before the list of open functions has brought the HUD. */
  private startSoon(): void {
    if (FunctionOpenManager.getInstance().openListDataInitComplete) FrameTimer.add(1, 1, this, this.start);
    else this.dispatcher.once(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.startSoon, this);
  }

  private start(): void {
    if (!this.isDue) return;
    // An open panel would hide the HUD.
    PopPanelManager.getInstance().closeAll();
    if (this.debris) {
      this.dispatcher.emit(EventName.GUIDE_TO_SHORT_ICON, { cusIcon: ActivityIconConst.ICON_BAG });
      return;
    }
    this.finish();
    this.dispatcher.emit(EventName.SHOW_STORY, { index: 10 });
  }

  private keepLeading(): void {
    if (this.isDue && BagPanel.getInstance().isPop) this.leadToDebris();
  }

  private finish(): void {
    this.dispatcher.emit(EventName.FINISH_GUIDE, STEP);
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
  }
}
