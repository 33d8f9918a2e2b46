import type { CountryWarProduceSocketVo } from '#protocol';

/** What these items amount to is shown. */
export const YIELDS = { money: 100002, lc: 100003, item: 134001 } as const;

/** What a city of the player's guild has yielded. */
export class WorldMapInfoVo {
  readonly cityId: number;
  readonly money: number;
  readonly lc: number;
  readonly item: number;
  /** In hours. */
  readonly time: number;

  constructor({ cityId, awardList, hour }: CountryWarProduceSocketVo) {
    const amountOf = (wanted: number) =>
      awardList.filter(({ tid }) => tid === wanted).reduce((sum, { count }) => sum + count, 0);
    this.cityId = cityId.value;
    this.money = amountOf(YIELDS.money);
    this.lc = amountOf(YIELDS.lc);
    this.item = amountOf(YIELDS.item);
    this.time = hour.value;
  }
}
