import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import type { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';

/** The arrow at a building of the main city. */
export interface BuildingArrow {
  id: number;
  cusDir?: ArrowDir;
  uiCode?: number;
  showMsg?: string;
}

/** How a guide leads to its building. */
export interface Entry {
  /** The sub-step at which it does. */
  at: number;
  arrow: BuildingArrow;
  /** What it says on the campaign map. */
  wayHome?: string;
}

const bus = () => GameDispatcher.getInstance();

/** Points at a building, or at the way to it. True when the building has its arrow. */
export function leadToBuilding(arrow: BuildingArrow, wayHome?: string): boolean {
  const isOnCampaign = CityMapManager.getInstance().mapIsPop;
  const isHome = !isOnCampaign && MainUIManager.getInstance().curMapType === MAP_TYPE.MAIN_CITY;
  if (isOnCampaign) bus().emit(EventName.GUIDE_TO_MAIN_CITY, wayHome ? { showMsg: wayHome } : undefined);
  // On other maps the arrow comes with the return to the city.
  else if (isHome) bus().emit(EventName.NOMAL_GUIDE_TO_BUILD, arrow);
  return isHome;
}

/** The normal guide of one dungeon: its entry step, and what its screens need for theirs. */
export class DupGuide {
  /**
   * @param entryFrom Gets the sub-step that the guide is at.
   * @param startsOn Besides a change of the guide, this runs the entry step.
   */
  constructor(
    private readonly funId: number,
    private readonly entryFrom: (guideIndex: number) => Entry,
    private readonly startsOn: 'iconLanded' | 'mapEntered' = 'iconLanded',
  ) {}

  /** Whether it runs; if sub-steps are given, at one of them. */
  runs(...subSteps: number[]): boolean {
    const guides = GuideManager.getInstance();
    return guides.checkGuideByFunId(this.funId) && (subSteps.length === 0 || subSteps.includes(guides.guideIndex));
  }

  /** For the controller of its dungeon, once. */
  watchEntry(): void {
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.enter, this);
    if (this.startsOn === 'mapEntered') bus().addEventListener(EventName.ENTER_NEW_MAP, this.enter, this);
    else bus().addEventListener(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, this.onIconLanded, this);
  }

  /** One sub-step: a locking hole over the control, and the counter moves on. */
  pointAt(control: Box, options?: GuideOptions): void {
    GuideUtil.pointAt(control, options);
    GuideManager.getInstance().guideIndex++;
  }

  /** Takes the mask away, if the guide `runs` at these sub-steps. */
  closeMask(...subSteps: number[]): void {
    if (this.runs(...subSteps)) bus().emit(EventName.CLOSE_GUIDE);
  }

  /** Ends it, if it runs, so that nothing follows it. */
  end(): void {
    if (this.runs()) bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { finishId: 0 });
  }

  /** Says why a button does nothing, and does not leave the player locked before it. */
  refuse(text: string): void {
    Message.show(text);
    this.end();
  }

  /** Another function's icon may land in the midst of the guide, which would begin anew. */
  private onIconLanded({ data }: { data: { id: number } }): void {
    if (data.id === this.funId) this.enter();
  }

  private enter(): void {
    if (!this.runs()) return;
    const guides = GuideManager.getInstance();
    PopPanelManager.getInstance().closeAll();
    // A panel that closes may end the guide.
    if (!this.runs()) return;
    const { at, arrow, wayHome } = this.entryFrom(guides.guideIndex);
    guides.guideIndex = at;
    if (leadToBuilding(arrow, wayHome)) guides.guideIndex++;
  }
}
