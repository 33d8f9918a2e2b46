import { GameManager } from '#core/app/GameManager';
import type { PropsVo } from '#items/PropsVo';
import type { SevenBossInfoSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';

const SECONDS_A_DAY = 86_400;

/** A boss of the first seven days. */
export class SevenBossVo {
  id = 0;
  /** A `ReceiveState`; any other number is none. */
  state = 0;
  awardList: readonly PropsVo[] = [];
  /** Templates. */
  generalList: readonly number[] = [];
  adviserSkill = 0;
  /** The day of the server, from 1, on which it opens. */
  day = 0;

  /** Its day has come. */
  get isOpen(): boolean {
    const { clientTime, openTime } = GameManager.getInstance();
    return clientTime > openTime + (this.day - 1) * SECONDS_A_DAY;
  }

  setData({ id, state, awardList, generalList, counsellorSkill, day }: SevenBossInfoSocketVo): this {
    this.id = id.value;
    this.state = state.value;
    this.awardList = AwardUtil.fromMessage(awardList);
    this.generalList = [...generalList];
    this.adviserSkill = counsellorSkill;
    this.day = day.value;
    return this;
  }
}
