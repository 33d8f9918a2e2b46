/*
 * Joins a row of the achievement table with the state and count that the server sends.
 * AchieveManager creates the records and passes each server entry in; the record then fetches its
 * own row back from the manager by id. Progress comes from the server's count or, for the city-map
 * kind, from the manager's count of conquered cities.
 */
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { AchievementConst, type AchievementSocketVo } from '#protocol';
import type { AchieveConfigVo } from './AchieveConfigVo';
import { AchieveManager } from './AchieveManager';

/** One achievement of the player: the fields of its row, and how far he has come. */
export class AchieveVo extends Emitter {
  static readonly COUNT_UPDATE = eventType('COUNT_UPDATE');

  id = 0;
  type = 0;
  typeName = '';
  subType = 0;
  subTypeName = '';
  achieveName = '';
  amount = 0;
  award: readonly PropsVo[] = [];
  des = '';
  achieveType = 0;
  achieveIdList: readonly number[] = [];
  state: number = AchievementConst.ACHIEVEMENT_STATE_0;

  private count = 0;

  get currCount(): number {
    return this.count;
  }

  /**
   * Listeners are told at every assignment, even if the count is the same as before.
   */
  set currCount(value: number) {
    this.count = value;
    this.emit(AchieveVo.COUNT_UPDATE);
  }

  get isClaimable(): boolean {
    return this.state === AchievementConst.ACHIEVEMENT_STATE_1;
  }

  get isClaimed(): boolean {
    return this.state === AchievementConst.ACHIEVEMENT_STATE_2;
  }

  /** Its progress is read from the campaign map, whatever the server counts. */
  get isCityMap(): boolean {
    return this.achieveType === AchievementConst.ACHIEVEMENT_TYPE_CITYMAP;
  }

  /**
   * For a city map the table's amount plays no part: 3 conquered cities in a region of 8 give 3 of
   * 8. A region without a city list gives 0 of 0, and the manager then leaves the server's state
   * alone.
   */
  get progress(): { current: number; total: number } {
    if (!this.isCityMap) return { current: this.count, total: this.amount };
    const [manager, regionId] = [AchieveManager.getInstance(), this.achieveIdList[0]];
    return { current: manager.getCurPro(regionId), total: manager.getTotalPro(regionId) };
  }

  setConfigData(config: AchieveConfigVo | undefined): void {
    if (!config) return;
    // Reading the award here makes the row's items, so the item table must be loaded by the time a
    // record is filled.
    const { id, type, typeName, subType, subTypeName, achieveName, amount, award, des } = config;
    Object.assign(this, { id, type, typeName, subType, subTypeName, achieveName, amount, award, des });
    this.achieveType = config.achieveType;
    this.achieveIdList = config.achieveIdList;
  }

  setInfoData({ id, state, count }: AchievementSocketVo): void {
    // The row and the state are set before the count, because setting the count emits an event and
    // its listeners should find the whole record up to date.
    this.setConfigData(AchieveManager.getInstance().getConfigVoById(id));
    this.state = state.value;
    this.currCount = count;
  }
}
