import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { BuildManager } from '#equipment/forge/BuildManager';
import { BuildStrengthManager } from '#equipment/forge/strength/BuildStrengthManager';
import { MasterManager } from '#generals/data/MasterManager';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GuideConst } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import { EquipStrengShowView } from './EquipStrengShowView';
import { MasterLevelUpShowView } from './MasterLevelUpShowView';

/** By the city that the campaign has just reached. Nothing leads into `GUIDE_HUAXIONG_EQUIP`, so none starts it. */
const CITY_GUIDES = new Map<number, number>([
  [GuideConst.CITY_ID_HUAXIOGN_1, GuideConst.GUIDE_HUAXIONG_STEP_1],
  [GuideConst.CITY_ID_HUAXIOGN_2, GuideConst.GUIDE_HUAXIONG_STEP_2],
]);

/** Starts the special guides that no screen starts, and opens the shows of main steps 9 and 12. */
export class SpecialGuideController extends Controller {
  private readonly manager = GuideManager.getInstance();
  private levelUpView: MasterLevelUpShowView | undefined;
  private strengthenView: EquipStrengShowView | undefined;

  static getInstance(): SpecialGuideController {
    return singleton(SpecialGuideController);
  }

  protected override listNotification(): void {
    this.on(EventName.UPDATE_MASTER_SPECIAL_lVLUP, ({ data }) => this.showLevelUp(data.masterId, data.curLevel));
    this.on(EventName.UPDATE_CITY_MAP, ({ data }) => this.onCityChange(data));
    MasterManager.getInstance().addEventListener(
      MasterManager.EVENT_MASTER_UPDATE,
      ({ data }) => data.type === 1 && this.onGeneralsJoined(data.list),
      this,
    );
    BuildStrengthManager.getInstance().addEventListener(
      BuildStrengthManager.STRENG_BACK,
      ({ data }) => this.showStrengthening(data.equipId),
      this,
    );
  }

  /** A login names the city too, but with none before it, or the same. */
  private onCityChange(lastCityId: number): void {
    const { currCityId } = CityMapManager.getInstance();
    const guideId = CITY_GUIDES.get(currCityId);
    if (guideId && lastCityId > 0 && lastCityId !== currCityId) this.manager.setSpecialGuide(guideId);
  }

  /** The guide points at the first copy, whose id is its template. */
  private onGeneralsJoined(generals: readonly { id: number }[]): void {
    if (generals.some(({ id }) => id === GuideConst.MASTER_TID_8)) {
      this.manager.setSpecialGuide(GuideConst.GUIDE_PRE_FIGHT_XIAHOUDUN);
    }
  }

  private showStrengthening(equipId: number): void {
    if (!this.manager.checkNeedGuide(GuideConst.GUIDE_INDEX_12)) return;
    // Read first: the forge may drop its selection as it closes.
    const item = BuildManager.getInstance().selecteEquip;
    PopPanelManager.getInstance().closeAll();
    if (item?.id !== equipId) return;
    this.strengthenView ??= new EquipStrengShowView();
    this.strengthenView.open();
    this.strengthenView.setData(item);
  }

  private showLevelUp(masterId: number, level: number): void {
    const master = MasterManager.getInstance().getMasterVoById(masterId);
    if (master?.tid === GuideConst.MASTER_TID_6 && this.manager.checkNeedGuide(GuideConst.GUIDE_INDEX_9)) {
      this.levelUpView ??= new MasterLevelUpShowView();
      PopPanelManager.getInstance().closeAll([this.levelUpView]);
      this.levelUpView.open();
    }
    if (this.levelUpView?.isPop) this.levelUpView.updateLevel(masterId, level);
  }
}
