import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst, INDEX_2, INDEX_5, INDEX_7, INDEX_9, INDEX_12, INDEX_15, INDEX_17 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { MainUIManager } from '../MainUIManager';
import type { CityInfoPanel } from './CityInfoPanel';
import type { CityMapBuild } from './CityMapBuild';
import { CityMapManager } from './CityMapManager';
import type { CityScene } from './CityScene';

interface Attack {
  step: number;
  /** At `index_0` the arrow is on the city, at `index_1` on the fight button. */
  subSteps: { index_0: number; index_1: number };
  /** The task tracker leads to the city's panel. */
  isFromTracker?: boolean;
}

const ATTACKS: readonly Attack[] = [
  { step: GuideConst.GUIDE_INDEX_2, subSteps: INDEX_2 },
  { step: GuideConst.GUIDE_INDEX_5, subSteps: INDEX_5 },
  { step: GuideConst.GUIDE_INDEX_7, subSteps: INDEX_7 },
  { step: GuideConst.GUIDE_INDEX_9, subSteps: INDEX_9 },
  { step: GuideConst.GUIDE_INDEX_12, subSteps: INDEX_12 },
  { step: GuideConst.GUIDE_INDEX_15, subSteps: INDEX_15, isFromTracker: true },
  { step: GuideConst.GUIDE_INDEX_17, subSteps: INDEX_17, isFromTracker: true },
];

/** Such an attack goes on only in the city's panel, so the tracker's jump has to open that. */
export const isTrackerAttackDue = () =>
  ATTACKS.some(({ step, isFromTracker }) => isFromTracker && GuideManager.getInstance().checkNeedGuide(step));

/** The tutorial on the campaign map: locking arrows for the first attacks, light pointers for those after them. */
export class CityMapGuide {
  private readonly bus = GameDispatcher.getInstance();
  private readonly guide = GuideManager.getInstance();
  private readonly manager = CityMapManager.getInstance();

  constructor(private readonly views: { scene: CityScene | undefined; infoPanel: CityInfoPanel | undefined }) {}

  onStepClosed(step: number | undefined): void {
    if (step === GuideConst.GUIDE_INDEX_8 || step === GuideConst.GUIDE_INDEX_9) this.showGuide();
  }

  onStoryClosed(story: number | undefined): void {
    if (story === 17) this.guide.guideIndex++;
    if (story === 0 && this.guide.checkNeedGuide(GuideConst.GUIDE_INDEX_7)) {
      if (!this.manager.mapIsPop) this.bus.emit(EventName.GUIDE_TO_MAIN_CITY, { isLock: true });
    } else if (story !== undefined && [0, 1, 3, 10, 17].includes(story)) this.showGuide();
  }

  /** Shows the arrow that is due now, if any. */
  showGuide(): void {
    if (!this.views.scene) return;
    const attack = ATTACKS.find(({ step }) => this.guide.checkNeedGuide(step));
    if (attack) this.leadAttack(attack);
    else if (this.isFreeToPoint) {
      const panel = this.views.infoPanel;
      if (panel?.isPop && panel.cityVo.id === this.manager.currCityId) this.cityInfoNomalGuide(panel);
      else this.guideNomal(this.views.scene);
    }
  }

  private get isFreeToPoint(): boolean {
    return this.manager.isGuideCity && this.guide.nomalGuideId <= 0 && this.guide.specialGuideId === 0;
  }

  private leadAttack({ subSteps, isFromTracker }: Attack): void {
    const startsHere = !isFromTracker;
    if (startsHere) this.bus.emit(EventName.CLOSE_GUIDE);
    const { guideIndex } = this.guide;
    if (guideIndex === subSteps.index_1 && this.views.infoPanel?.isPop) this.showCityInfoGuide();
    // Also at `index_1`: a story's end and the map's arrival both come here, and the later has closed the arrow.
    else if (guideIndex <= subSteps.index_1 && startsHere && this.showCityMapBuildGuide()) {
      this.guide.guideIndex = subSteps.index_1;
    }
  }

  /** The next city to conquer, if it lies in the region that is shown. */
  private get nextCityBuild(): CityMapBuild | undefined {
    const { currRegion, currCityId } = this.manager;
    const index = this.manager.getCityIdListByRegionId(currRegion)?.cityList.indexOf(currCityId) ?? -1;
    return this.views.scene?.mapView.getBuild(index);
  }

  /**
   * False when the city is not in view. It is the next one whatever the step: a win that was lost with the session
   * leaves its step due, and a city that is taken cannot be attacked.
   */
  private showCityMapBuildGuide(): boolean {
    const item = this.nextCityBuild;
    if (!item?.onStage) return false;
    const cityVo = item.data;
    GuideUtil.pointAt(item, { touchCB: () => this.bus.emit(EventName.OPEN_CITY_INFO_PANEL, { cityVo }) });
    return true;
  }

  private showCityInfoGuide(): void {
    const panel = this.views.infoPanel;
    // The button of any other city takes no taps, and the arrow would lock the player in.
    if (!panel?.isPop || panel.cityVo.id !== this.manager.currCityId) return;
    GuideUtil.pointAt(panel.fightBtn, { arrowDir: ArrowDir.LEFT });
    this.guide.guideIndex++;
  }

  private guideNomal({ mapView }: CityScene): void {
    if (!this.manager.mapIsPop || MainUIManager.getInstance().isBattleResultShown()) return;
    const item = this.nextCityBuild;
    if (item) GuideUtil.pointAt(item, { lockView: false, thisParent: mapView });
  }

  /** No sub-step: the counter may be that of a guide which goes on in the battle, as the adviser's does. */
  private cityInfoNomalGuide(panel: CityInfoPanel): void {
    GuideUtil.pointAt(panel.fightBtn, { arrowDir: ArrowDir.LEFT, lockView: false, thisParent: panel });
  }
}
