import { CopyCellBase } from '#equipment/shared/CopyCellBase';

/** The place for one copy on the advance page of the sub-generals' forge. */
export class SubBuildAdvanceGrid extends CopyCellBase {
  protected override get boxSource(): string {
    return 'itemSkin_json.item_box_1_png';
  }

  protected override get addSource(): string {
    return 'subBuild_json.add_png';
  }
}
