/** The pages of the window of god armour. */
export class GodClothConst {
  static readonly VIEW_INDEX_AWAKEN = 1;
}
