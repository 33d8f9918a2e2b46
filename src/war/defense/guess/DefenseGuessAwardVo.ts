import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { ownWord } from './guessTexts';

const readRow = raw.record({ min_point: raw.number, max_point: raw.number, reward: readAwards });

/** What a band of scores earns in the guessing game. */
export class DefenseGuessAwardVo {
  min_point = 0;
  /** Belongs to the band; 0 for no upper end. */
  max_point = 0;
  private reward: readonly AwardEntry[] = [];

  /** Names the band. */
  get pointMsg(): string {
    return this.max_point > 0 ? ownWord('band', this.min_point, this.max_point) : ownWord('topBand', this.min_point);
  }

  get awardList(): readonly PropsVo[] {
    return AwardUtil.toItems(this.reward);
  }

  parseConfigData(id: number, data: unknown): this {
    return Object.assign(this, readRow(data, String(id)));
  }
}
