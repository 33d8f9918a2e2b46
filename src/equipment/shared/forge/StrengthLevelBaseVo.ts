import { MoneyType } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';

/** Chances are in hundredths of a per cent. */
const [CERTAIN, LOSS_PER_LEVEL, LEAST_CHANCE] = [10_000, 10, 1000];

/** What one attempt at strengthening costs at one level, and how likely it succeeds. */
export abstract class StrengthLevelBaseVo {
  constructor(
    readonly strength: number,
    private readonly maxLevel: number,
  ) {}

  /** What is paid; 0 at the top level. */
  get materiaTid(): number {
    return this.strength < this.maxLevel ? MoneyUtil.getMoneyTidByType(MoneyType.SILVER_COIN) : 0;
  }

  /** Silver; 0 at the top level. */
  get count(): number {
    return this.strength < this.maxLevel ? this.price : 0;
  }

  /** In per cent. */
  get rate(): number {
    return Math.max(CERTAIN - LOSS_PER_LEVEL * this.strength, LEAST_CHANCE) / 100;
  }

  /** Read when it is needed, for the system parameters may be decoded after this table. */
  protected abstract get price(): number;
}
