/** The pages of the window of god equipment. */
export class GodEquipConst {
  static readonly VIEW_INDEX_AWAKEN = 1;
}
