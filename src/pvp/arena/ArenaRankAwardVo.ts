import { raw } from '#core/config/raw';
import type { PropsVo } from '#items/PropsVo';
import { RankBandVo } from './RankBandVo';

const readRow = raw.record({ rankMsg: raw.text });

/** A band of the arena's rank awards. */
export class ArenaRankAwardVo extends RankBandVo {
  /** Names the band, in marked-up text. */
  rankMsg = '';

  get awardList(): PropsVo[] {
    return this.awards;
  }

  override parseData(id: number, data: unknown): this {
    this.rankMsg = readRow(data, String(id)).rankMsg;
    return super.parseData(id, data);
  }
}
