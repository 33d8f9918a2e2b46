import { GameManager } from '#core/app/GameManager';
import { DupConst, type DupInfoSocketVo } from '#protocol';
import { dupKindOf } from '../dupKinds';
import { DupMainManager } from './DupMainManager';
import { isDupOpen } from './dupGates';

const SUNDAY = 7;
/** Their records ask no gate. */
const UNGATED: readonly number[] = [DupConst.TYPE_COMPETITION, DupConst.TYPE_ELITE];

export type StageState = 'passed' | 'current' | 'locked';

/** A general as a dungeon has left him. */
export interface DupGeneralInfoListVo {
  generalId: number;
  attrList: { key: number; value: number }[];
  state: number;
}

/** How far the player has come in one kind of dungeon. */
export class DupVo {
  type = 0;
  /** The stage to fight next; 0 when all are passed. */
  currentId = 0;
  /** The highest stage passed; 0 for none. */
  maxId = 0;
  resetTimes = 0;
  /** Fights left. */
  passTimes = 0;
  /** Fights bought so far. */
  buyTimes = 0;
  /** The price of the next. */
  buyGold = 0;
  generalInfoList: DupGeneralInfoListVo[] = [];
  hasPassList: number[] = [];

  get funntionIsOpen(): boolean {
    return dupKindOf(this.type) && !UNGATED.includes(this.type) ? isDupOpen(this.type) : this.type > 0;
  }

  /** Whether a material kind is open on this weekday. */
  get isOpen(): boolean {
    const today = GameManager.getInstance().getServerDate().getDay() || SUNDAY;
    return DupMainManager.getInstance().getOpenDayListByType(this.type).includes(today);
  }

  /** The stage that a screen shows: the current one, or the last when all are passed. */
  get shownId(): number {
    return this.currentId || this.maxId;
  }

  /** For the kinds whose stages are fought in the order of their ids. */
  stateOf(stageId: number): StageState {
    if (this.currentId === 0 || stageId < this.currentId) return 'passed';
    return stageId === this.currentId ? 'current' : 'locked';
  }

  canSweep(stageId: number): boolean {
    return stageId <= this.maxId;
  }

  parseMsgData(info: DupInfoSocketVo): this {
    this.type = info.type.value;
    this.currentId = info.curlDup.value;
    this.maxId = info.maxDup.value;
    this.resetTimes = info.resetTimes.value;
    this.passTimes = info.passTimes.value;
    this.buyTimes = info.buyTimes.value;
    this.buyGold = info.buyGold.value;
    this.generalInfoList = info.generalInfo.map(({ generalId, attr, state }) => ({
      generalId,
      attrList: attr.map(({ key, value }) => ({ key: key.value, value })),
      state: state.value,
    }));
    this.hasPassList = info.passDup.map(({ value }) => value);
    return this;
  }
}
