import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { mapTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { AchievementConst, type AchievementSocketVo, type M_GAIN_ACHIEVEMENT_AWARD } from '#protocol';
import { WELFAREYPE, WelfareConst } from '../window/WelfareConst';
import { WelfareManager } from '../window/WelfareManager';
import { AchieveConfigVo } from './AchieveConfigVo';
import { AchieveVo } from './AchieveVo';

const {
  ACHIEVEMENT_STATE_0: IN_PROGRESS,
  ACHIEVEMENT_STATE_1: CLAIMABLE,
  ACHIEVEMENT_STATE_2: CLAIMED,
} = AchievementConst;
const STATE_ORDER: readonly number[] = [CLAIMABLE, IN_PROGRESS, CLAIMED];

/** The player's achievements. It judges those of the campaign map itself, so that rows and red dot agree. */
export class AchieveManager {
  private configs = new Map<number, AchieveConfigVo>();
  private readonly records = new Map<number, AchieveVo>();

  static getInstance(): AchieveManager {
    return singleton(AchieveManager);
  }

  /** Claimable ones first and claimed ones last, each by id. */
  get achieveList(): AchieveVo[] {
    const rank = ({ state }: AchieveVo) => STATE_ORDER.indexOf(state);
    return [...this.records.values()].sort((a, b) => rank(a) - rank(b) || a.id - b.id);
  }

  get hasAward(): boolean {
    return [...this.records.values()].some((record) => record.isClaimable);
  }

  parseConfigData(table: unknown): void {
    this.configs = mapTable(table, (id, row) => new AchieveConfigVo().parseConfigData(id, row));
  }

  getConfigVoById(id: number): AchieveConfigVo | undefined {
    return this.configs.get(id);
  }

  getAchieveVoById(id: number): AchieveVo | undefined {
    return this.records.get(id);
  }

  /** The conquered cities of a region. */
  getCurPro(regionId: number): number {
    return citiesOf(regionId).filter((cityId) => CityMapManager.getInstance().getCityIdIsPass(cityId)).length;
  }

  getTotalPro(regionId: number): number {
    return citiesOf(regionId).length;
  }

  parseAchieveListMsg(list: readonly AchievementSocketVo[]): void {
    this.records.clear();
    for (const info of list) this.takeIn(info);
    this.refresh();
  }

  parseAchieveUpdateMsg(info: AchievementSocketVo): void {
    this.takeIn(info);
    this.refresh();
  }

  parseGetAwardBackMsg({ achievementId }: M_GAIN_ACHIEVEMENT_AWARD): void {
    const record = this.records.get(achievementId);
    if (record) record.state = CLAIMED;
    this.refresh();
  }

  /** The records or the campaign have changed. */
  refresh(): void {
    for (const record of this.records.values()) {
      const { current, total } = record.progress;
      // Of a region that the map lacks, only the server can tell.
      if (record.isCityMap && !record.isClaimed && total > 0) record.state = current < total ? IN_PROGRESS : CLAIMABLE;
    }
    GameDispatcher.getInstance().emit(EventName.UPDATE_ACHIEVE_PANEL);
    this.checkBubble();
  }

  /** The flag stays off until the tab opens: only then is its coming on announced to the icon. */
  checkBubble(): void {
    const flag = this.hasAward && WelfareConst.checkIsOpen(WELFAREYPE.ACHIEVE);
    WelfareManager.getInstance().setFlag(WELFAREYPE.ACHIEVE, flag);
  }

  private takeIn(info: AchievementSocketVo): void {
    if (!this.configs.has(info.id)) {
      log.warn(`The achievement table lacks ${info.id}`);
      return;
    }
    const record = this.records.get(info.id) ?? new AchieveVo();
    this.records.set(info.id, record);
    record.setInfoData(info);
  }
}

const citiesOf = (regionId: number) => CityMapManager.getInstance().getCityIdListByRegionId(regionId)?.cityList ?? [];
