/*
 * Shows the violet choice as a count under a material picture, read afresh from the manager at
 * each update().
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { RebirthNewManager } from './RebirthNewManager';

/** How many of the six violet generals are chosen. */
export class RebirthNewMasterItem extends BaseContainer {
  private countLabel: Label;

  update(): void {
    const { masterList, needCount, isComplete } = RebirthNewManager.getInstance();
    // With four chosen the text is 4/6 and the condition false; at 6/6 it becomes true.
    this.countLabel.htmlText = HtmlUtil.condition(`${masterList.length}/${needCount}`, isComplete);
  }

  protected override configUI(): void {
    this.add(new Image('master_2_json.awakenMaterial_png'), { width: 90, height: 90 });
    this.countLabel = this.add(new Label(), { y: 94, width: 90, size: 22, textAlign: 'right', ...Label.OUTLINED });
  }
}
