import { GameManager } from '#core/app/GameManager';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { eventType } from '#engine';
import type { M_INVEST_AWARD, M_INVEST_PANEL } from '#protocol';
import { TimeUtil } from '#ui/util/TimeUtil';
import { FundInvestVo } from './FundInvestVo';

/** The investment fund: bought once, then claimed entry by entry. An entry's flag says that it can be claimed. */
export class FundInvestManager extends FlagManagerBase {
  /** After the whole state has come or the level has risen; a claim changes only its flag. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly BUY_REQ = eventType('BUY_REQ');
  /** The data is the entry's id. */
  static readonly AWARD_REQ = eventType<number>('AWARD_REQ');

  /** 0 until the fund is bought. */
  curDay = 0;
  /** The days for which it is still on sale. */
  day = 0;
  private entries: readonly FundInvestVo[] = [];
  private claimedIds: number[] = [];

  static getInstance(): FundInvestManager {
    return singleton(FundInvestManager);
  }

  get isBuy(): boolean {
    return this.curDay > 0;
  }

  get isGetAllAward(): boolean {
    return this.claimedIds.length === this.entries.length;
  }

  /** It is on sale, or was bought and has something left. */
  get isOpen(): boolean {
    return this.day > 0 || (this.isBuy && (this.isFlag || !this.isGetAllAward));
  }

  /** The midnight that ends the sale, in server seconds: no duration. 0 once the fund is bought. */
  get remainTimes(): number {
    if (this.isBuy) return 0;
    return Math.floor(TimeUtil.getZeroTime(GameManager.getInstance().clientMSTime, this.day) / 1000);
  }

  /** By rising level, the claimed ones last. */
  get configDataList(): FundInvestVo[] {
    const rank = ({ id }: FundInvestVo) => Number(this.getHasGetById(id));
    return this.entries.toSorted((a, b) => rank(a) - rank(b) || a.day - b.day);
  }

  parsePanelInfoMsg({ investData, awardList, accDay, endDay }: M_INVEST_PANEL): void {
    this.curDay = accDay.unsigned;
    this.day = endDay.unsigned;
    this.claimedIds = awardList.map(({ value }) => value);
    this.entries = investData.map((info) => new FundInvestVo().parseMsgData(info));
    this.updateFlag();
  }

  /** Marks an entry as claimed, and returns it; nothing for an id that is not listed. */
  parseGetAwardMsg({ id: { value: id } }: M_INVEST_AWARD): FundInvestVo | undefined {
    if (!this.getHasGetById(id)) {
      this.claimedIds.push(id);
      this.setFlagValue(id, 0);
    }
    return this.entries.find((entry) => entry.id === id);
  }

  /** Also for a new level of the player. */
  updateFlag(): void {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    for (const { id, day } of this.entries) {
      this.setFlagValue(id, Number(this.isBuy && day <= playerLvl && !this.getHasGetById(id)));
    }
    this.emit(FundInvestManager.UPDATE_DATA);
  }

  getHasGetById(id: number): boolean {
    return this.claimedIds.includes(id);
  }
}
