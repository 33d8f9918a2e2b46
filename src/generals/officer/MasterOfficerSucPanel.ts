/*
 * Fills the shared success window with one promotion: the rank's name, a skill text and the raised
 * attributes. `setData` reads rank and totals from the general, so the record must be updated
 * before the call, while the gains are passed separately. When the window goes away and the
 * officer guide is still flagged, a story event follows.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { AttVo } from '#core/role/AttVo';
import { GuideManager } from '#guide/GuideManager';
import { StoryConst } from '#guide/story/StoryConst';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { attrLine } from '../shared/attrLines';
import { GrowthSucBasePanel } from '../shared/GrowthSucBasePanel';
import { LabelColumn } from '../shared/LabelColumn';

/** Shows a promotion: the new rank, what it has raised, and its skill. */
export class MasterOfficerSucPanel extends GrowthSucBasePanel {
  private nameLabel: Label;
  private column: LabelColumn;

  /** The record holds the new rank and values already; the gains come under the keys of its `attDic`. */
  setData(general: MasterVo, gains: readonly AttVo[]): void {
    const rank = MasterManager.getInstance().getMasterOfficerConfigVo(general.tid, general.officerLv);
    this.setTime();
    this.nameLabel.htmlText = rank?.colorName ?? '';
    // A rank without a skill shows a preview of the next one in place of its own description.
    this.desLabel.htmlText = rank && rank.skillId > 0 ? rank.skillDes : previewNextRank(general);
    this.column.show(gains.map(({ key, value }) => attrLine(key, general.getAttValue(key), value)));
  }

  protected override get titleRes(): string {
    return 'suc_officer';
  }

  protected override configUI(): void {
    super.configUI();
    this.nameLabel = this.gContentGp.add(new Label(), { horizontalCenter: 0, y: 52, size: 28 });
    this.nameLabel.set({ stroke: 2, strokeColor: 0x180e0b });
    this.column = this.gContentGp.add(new LabelColumn(33, { textColor: 0x8799b4 }), { horizontalCenter: 0, y: 92 });
  }

  protected override deActive(): void {
    super.deActive();
    // The flag is only read here, not cleared, so the story is asked for each time the window
    // closes while it is set.
    if (!GuideManager.getInstance().needToGuideJueWei) return;
    GameDispatcher.getInstance().emit(EventName.SHOW_STORY, { index: StoryConst.STORY_INDEX_37 });
  }
}

/**
 * Takes the first entry above the present level, which is the next rank as long as the list
 * ascends. Markup is stripped from the skill text so that its own colours can't override the grey.
 * An empty skill text is filtered out together with the separator, and above the last rank the
 * result is empty.
 */
function previewNextRank({ tid, officerLv }: MasterVo): string {
  const ranks = MasterManager.getInstance().getMasterOfficerConfigVoList(tid);
  const next = ranks.find(({ lv }) => lv > officerLv);
  if (!next) return '';
  return HtmlUtil.color([next.name, HtmlUtil.removeHtml(next.skillDes)].filter(Boolean).join('：'), '#616b7a');
}
