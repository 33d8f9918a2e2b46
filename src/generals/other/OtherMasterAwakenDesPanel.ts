/*
 * Lists the skill descriptions of a template's awakening in one popup. `setData` passes the id
 * through `awakenTid` before the lookup, so callers hand over the general's plain `tid`, and each
 * skill found gives one text in the list.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterManager } from '../data/MasterManager';
import { DescriptionList } from '../shared/DescriptionList';
import { awakenTid } from './awakenTid';
import { word } from './otherTexts';

/** All awakening effects of a template. */
export class OtherMasterAwakenDesPanel extends PopPanel {
  private effects: DescriptionList;

  constructor() {
    super('', true, 12, -1);
    this.setSize(700, 470);
    this.setTitle(HtmlUtil.sizeColor(word('awakeningEffects'), null, 26), true);
  }

  setData(masterTid: number): void {
    const rows = MasterManager.getInstance().getAwakenSkillIdList(awakenTid(masterTid));
    this.effects.show(rows.map((row) => row.getSkillDes(-1)));
  }

  protected override configUI(): void {
    this.effects = this.add(new DescriptionList(650, 380, 24), { x: 25, y: 70 });
  }
}
