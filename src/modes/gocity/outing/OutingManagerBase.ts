import { Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideManager } from '#guide/GuideManager';
import { OutingState } from '#protocol';

interface OutingInfo {
  state: number;
  times: number;
  endTime: number;
  todayOpenCountry: number;
  todayEffect: number;
  todayExp: number;
  generalList: readonly { generalId: number }[];
}

/** The base of the state of generals who are away for a while: on a journey or in retreat. */
export abstract class OutingManagerBase extends Emitter {
  static readonly REQ_PANEL_INFO = eventType('REQ_PANEL_INFO');
  static readonly REQ_FINISH = eventType('REQ_FINISH');
  static readonly UPDATE_INFO_DATA = eventType('UPDATE_INFO_DATA');
  static readonly CHANGE_STATE = eventType('CHANGE_STATE');
  /** The selection has been confirmed. */
  static readonly SELECT_MASTER_FINISH = eventType('SELECT_MASTER_FINISH');

  /** An `OutingState`. */
  state: number = OutingState.NONE;
  /** In seconds, by the server's clock. */
  endTime = 0;
  /** The price of finishing at once, and how often that can still be done today. */
  goldCost = 0;
  times = 0;
  /** What one general gains, without a bonus. */
  todayExp = 0;
  /** The country whose generals get the day's bonus; 0 for none. */
  todayOpenCountry = 0;
  /** That bonus, in hundredths of a per cent. */
  todayEffect = 0;
  /** Who is away, or chosen to go. */
  generalList: readonly { generalId: number }[] = [];
  /** For the rest of the day, finishing at once does not ask first. */
  todayNoTips = false;

  constructor(private readonly functionId: number) {
    super();
  }

  /** Above 0 while the guide of its function runs. */
  get needToGuide(): number {
    return Number(GuideManager.getInstance().checkGuideByFunId(this.functionId));
  }

  /** Those of the list whom the player still has. */
  get partyIds(): number[] {
    const roster = MasterManager.getInstance();
    return this.generalList.map(({ generalId }) => generalId).filter((id) => roster.getMasterVoById(id));
  }

  /** Takes the generals that were confirmed in the selection. */
  selectGeneralListFinish(generalIds: readonly number[]): void {
    this.generalList = generalIds.map((generalId) => ({ generalId }));
    this.emit(OutingManagerBase.SELECT_MASTER_FINISH);
  }

  /** A new day has begun. */
  askAgain(): void {
    this.todayNoTips = false;
  }

  protected takeInfo({ generalList, ...info }: OutingInfo): void {
    const stateBefore = this.state;
    Object.assign(this, info);
    // The server knows of nobody before they leave, and the chosen ones stay chosen.
    if (info.state !== OutingState.NONE) this.generalList = generalList;
    this.emit(OutingManagerBase.UPDATE_INFO_DATA);
    if (info.state !== stateBefore) this.emit(OutingManagerBase.CHANGE_STATE);
  }
}
