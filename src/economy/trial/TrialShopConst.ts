/** The pages of the trial shop. */
export class TrialShopConst {
  static readonly VIEW_INDEX_COMMON = 1;
}
