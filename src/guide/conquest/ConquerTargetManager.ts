import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { type M_GUIDE_AWARD_DATA, type M_MAP_TARGET_PANEL, ReceiveState } from '#protocol';
import { ConquerTargetInfoVo } from './ConquerTargetInfoVo';

const STATE_ORDER: readonly number[] = [ReceiveState.CanReceive, ReceiveState.UnReceive, ReceiveState.HasReceive];

/** Holds the campaign's targets, and the one award that the server ties to the tutorial. */
export class ConquerTargetManager extends Emitter {
  /** A new list of targets has come. The welfare window takes its tab's flag from `hasAward` then. */
  static readonly CONQUER_TARGET_INFO_UPDATE = eventType('CONQUER_TARGET_INFO_UPDATE');
  /** A new guide award has come. */
  static readonly CONQUER_TARGET_DATA_UPDATE = eventType('CONQUER_TARGET_DATA_UPDATE');

  static readonly PROPS_TID_1 = 100001;
  static readonly PROPS_TID_2 = 200600;
  static readonly PROPS_TID_3 = 110013;
  static readonly PROPS_TID_4 = 150848;
  static readonly PROPS_TID_5 = 154014;
  static readonly PROPS_TID_6 = 150847;
  static readonly MASTER_TID_1 = 1010;
  static readonly MASTER_TID_2 = 1037;
  static readonly MASTER_TID_3 = 1056;

  /** Claimable targets first and claimed ones last, each by city. */
  infoList: readonly ConquerTargetInfoVo[] = [];

  /** The guide award; 0 for none. */
  id = 0;
  cityId = 0;
  awardList: readonly PropsVo[] = [];
  generalList: readonly number[] = [];

  /** A display of a target is pending: the announcements after a level-up wait. */
  needOpen = false;

  static getInstance(): ConquerTargetManager {
    return singleton(ConquerTargetManager);
  }

  get hasAward(): boolean {
    return this.infoList.some(({ state }) => state === ReceiveState.CanReceive);
  }

  getInfoVo(id: number): ConquerTargetInfoVo | undefined {
    return this.infoList.find((target) => target.id === id);
  }

  parseConquerTargetInfoMsg({ infoList }: M_MAP_TARGET_PANEL): void {
    this.infoList = infoList
      .map((info) => new ConquerTargetInfoVo(info))
      .sort((a, b) => STATE_ORDER.indexOf(a.state) - STATE_ORDER.indexOf(b.state) || a.cityId - b.cityId);
    this.emit(ConquerTargetManager.CONQUER_TARGET_INFO_UPDATE);
  }

  parseGuideAwardDataMsg(message: M_GUIDE_AWARD_DATA): void {
    this.id = message.id.value;
    this.cityId = message.cityId;
    this.awardList = PropsVo.fromAwards(message.awardList);
    this.generalList = [...message.awardGeneral];
    this.emit(ConquerTargetManager.CONQUER_TARGET_DATA_UPDATE);
  }
}
