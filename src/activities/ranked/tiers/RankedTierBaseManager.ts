import type { ReplyMessage } from '#core/codec/index';
import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { Emitter, eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import type { TiersRow } from '../RankedRow';
import type { RankedTierVo } from './RankedTierVo';

const readRows = raw.byId(raw.record({ target: raw.number, awards: readAwards }));

/** The tiers of a ranked activity, and the total that reaches them. */
export class RankedTierBaseManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The page asks for a tier. */
  static readonly REQ_AWARD = eventType<{ id: number }>('REQ_AWARD');

  declare readonly copy: { tiers: TiersRow };
  /** Points, seconds or goes; 0 before the first message. */
  total = 0;
  private tiers: readonly RankedTierVo[] = [];

  /** Whether a tier can be claimed. */
  get isFlag(): boolean {
    return this.tiers.some((tier) => this.canGet(tier));
  }

  /** The claimed ones last, each by rising target. */
  get exchangeList(): readonly RankedTierVo[] {
    return this.tiers.toSorted((a, b) => Number(a.isClaimed) - Number(b.isClaimed) || a.target - b.target);
  }

  parseConfigData(table: unknown): void {
    this.tiers = [...readRows(table)].map(([id, { target, awards }]) => ({
      id,
      target,
      awardList: awards.map(({ tid, num }) => new PropsVo(tid, num)),
      isClaimed: false,
    }));
  }

  /** A tier that the message leaves out stays claimed. */
  parsePanelInfoMsg(message: ReplyMessage): void {
    const { total, claimed } = this.copy.tiers.read(message);
    this.total = total;
    for (const { value: id } of claimed) {
      const tier = this.getExchangeVoById(id);
      if (tier) tier.isClaimed = true;
    }
    this.emit(RankedTierBaseManager.UPDATE_DATA);
  }

  /** The server has granted it. Returns the tier; nothing for one that the table lacks. */
  markClaimed(id: number): RankedTierVo | undefined {
    const tier = this.getExchangeVoById(id);
    if (!tier) return undefined;
    tier.isClaimed = true;
    this.emit(RankedTierBaseManager.UPDATE_DATA);
    return tier;
  }

  getExchangeVoById(id: number): RankedTierVo | undefined {
    return this.tiers.find((tier) => tier.id === id);
  }

  canGet({ isClaimed, target }: RankedTierVo): boolean {
    return !isClaimed && this.total >= target;
  }
}
