import { raw } from '#core/config/raw';
import { RankBandVo } from './RankBandVo';

const readRow = raw.record({ rank: raw.text });

/** A band of the arena's award list. */
export class ArenaAwarConfigVo extends RankBandVo {
  /** Names the band, in marked-up text. */
  rank = '';

  override parseData(id: number, data: unknown): this {
    this.rank = readRow(data, String(id)).rank;
    return super.parseData(id, data);
  }
}
