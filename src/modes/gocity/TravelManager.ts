import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import type { PropsVo } from '#items/PropsVo';
import type {
  GeneralJourneyIdSocketVo,
  GeneralJourneyLogSocketVo,
  M_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_INFO,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { OutingManagerBase } from './outing/OutingManagerBase';
import { TravelConst } from './travel/TravelConst';
import { TravelLogVo } from './travel/TravelLogVo';

/** The state of the journeys. */
export class TravelManager extends OutingManagerBase {
  static readonly REQ_LOG = eventType('REQ_LOG');
  static readonly REQ_PRE_AWARD = eventType('REQ_PRE_AWARD');
  static readonly REQ_GET_AWARD = eventType('REQ_GET_AWARD');
  /** Both carry the journey's length in seconds. The first only asks what it would bring. */
  static readonly REQ_PRE_GO_TRAVEL = eventType<number>('REQ_PRE_GO_TRAVEL');
  static readonly REQ_GO_TRAVEL = eventType<number>('REQ_GO_TRAVEL');
  static readonly UPDATE_LOG_DATA = eventType('UPDATE_LOG_DATA');
  static readonly UPDATE_PRE_AWARD_DATA = eventType('UPDATE_PRE_AWARD_DATA');
  static readonly UPDATE_PRE_TRAVEL_DATA = eventType('UPDATE_PRE_TRAVEL_DATA');

  /** The length last chosen, in seconds. */
  travelTime = 0;
  /** The awards that wait after a journey. */
  awardNum = 0;
  /** The bonus of an activity on the experience, in hundredths of a per cent; 0 for none. */
  actExpEffect = 0;
  /** How long the journey has lasted, in seconds; the preview of its awards counts it on. */
  useTime = 0;
  awardList: readonly PropsVo[] = [];
  logList: readonly TravelLogVo[] = [];
  /** What each general would gain on the journey that is being planned. */
  planList: readonly GeneralJourneyIdSocketVo[] = [];

  constructor() {
    super(FunctionOpenConst.FUNOPEN_TRAVEL);
  }

  static getInstance(): TravelManager {
    return singleton(TravelManager);
  }

  parsePanelInfo(info: M_GENERAL_JOURNEY_INFO): void {
    this.goldCost = info.immediatelyFinishCost;
    this.travelTime = info.lastSelectSecond;
    this.awardNum = info.awardNum.value;
    this.actExpEffect = info.activityEffect.value;
    this.takeInfo({
      state: info.journeyState.value,
      times: info.leftImmediatelyTimes.value,
      endTime: info.endTime,
      todayOpenCountry: info.todayOpenCountry.value,
      todayEffect: info.todayEffect.value,
      todayExp: info.generalExp,
      generalList: info.generalList,
    });
  }

  parsePreAward({ useTime, journeyAward }: M_GENERAL_JOURNEY_AWARD): void {
    this.useTime = useTime;
    this.awardList = AwardUtil.fromMessage(journeyAward).sort(TravelConst.sortProps);
    this.emit(TravelManager.UPDATE_PRE_AWARD_DATA);
  }

  /** A record gives a row for the experience and one for the items, as far as it has any. */
  parseLog(records: readonly GeneralJourneyLogSocketVo[]): void {
    const rows: TravelLogVo[] = [];
    for (const { time, generalExp, awardList, itemEffect } of records) {
      if (generalExp.length > 0) rows.push(new TravelLogVo(rows.length, time).parseExpData(generalExp));
      if (awardList.length > 0)
        rows.push(new TravelLogVo(rows.length, time).parseAwardData(awardList, itemEffect.value));
    }
    this.logList = rows;
    this.emit(TravelManager.UPDATE_LOG_DATA);
  }

  parsePlan(generals: readonly GeneralJourneyIdSocketVo[]): void {
    this.planList = generals;
    this.emit(TravelManager.UPDATE_PRE_TRAVEL_DATA);
  }

  /** Templates for the enemies along the way; they may repeat. */
  getRandomGeneralList(count: number): number[] {
    const tids = [...MasterManager.getInstance().getAllMasterConfigVo().keys()];
    return Array.from({ length: count }, () => tids[Math.floor(Math.random() * tids.length)]);
  }
}
