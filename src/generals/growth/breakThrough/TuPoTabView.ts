/*
 * Shows a general's break-through skills and the items his next level costs, and sends the request
 * for that level. setMasterId also writes the id to MasterTuPoManager, the shared place from which
 * the rows of the list learn whose skills they show. A new level redraws everything, while a
 * raised skill or a change in amounts redraws the list on its own.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MasterTuPoManager } from '../../data/growth/MasterTuPoManager';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { holdsAll } from '../../flags/conditions';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { breakThroughGuide } from '../growthGuides';
import { growthWord, word } from '../growthTexts';
import { LevelTabBase, type LevelTabLook, MIDDLE } from '../LevelTabBase';
import { BREAK_THROUGH, type LevelKind, nextBreakThrough } from '../levelKinds';
import { MasterTuPoSkillItem } from './MasterTuPoSkillItem';

/** The break-through tab: a level costs items, and some open a skill that silver raises. */
export class TuPoTabView extends LevelTabBase {
  private skillList: ZorScroller<MasterTuPoSkillItem>;

  protected get kind(): LevelKind {
    return BREAK_THROUGH;
  }

  protected get look(): LevelTabLook {
    return {
      headings: [growthWord('breakAttributes'), growthWord('breakSkills'), word('breakCost')],
      button: 'breakThrough',
      help: 'breakHelp',
      fullPicture: 'master_json.tuPoMax_png',
      emptyPicture: 'master_json.tuPoEmpty_png',
    };
  }

  override setMasterId(masterId: number): void {
    const manager = MasterTuPoManager.getInstance();
    // Compared before the manager takes the new id. Another general starts with an empty list,
    // while the same one keeps his rows, which drawSkills then replaces.
    if (masterId !== manager.masterId) this.skillList.dataProvider = [];
    // Set ahead of super, so that rows drawn from there on read the new general and not the one
    // before.
    manager.masterId = masterId;
    super.setMasterId(masterId);
  }

  protected buildMiddle(): void {
    const { x, y, width, height } = MIDDLE;
    // The scroller creates the rows itself and hands them nothing but a skill id as data.
    this.skillList = this.content.add(new ZorScroller(MasterTuPoSkillItem, width, height + 6, 0, 2), { x, y });
  }

  protected override active(): void {
    super.active();
    const manager = MasterTuPoManager.getInstance();
    this.listen(manager, MasterTuPoManager.UPDATE_TUPO, this.ifShown(this.draw));
    // A raised skill changes neither the break-through level nor its cost, so the rows are enough.
    this.listen(manager, MasterTuPoManager.BACK_TUPO_SKILL_UP, this.ifShown(this.drawSkills));
    // Their red dots go by the silver.
    this.followAmounts(this.drawSkills);
  }

  protected override deActive(): void {
    // No general is on the tab any more. The 0 also makes the next setMasterId with a real id
    // count as a change, so the list starts empty again.
    MasterTuPoManager.getInstance().masterId = 0;
  }

  protected override draw(general: MasterVo): void {
    super.draw(general);
    this.drawSkills(general);
  }

  protected drawCost(general: MasterVo): void {
    // Past the last level there is no next row, and an empty list clears the cost.
    this.costRow.show(nextBreakThrough(general)?.materialList ?? []);
    this.button.setBubble(MasterFlagManager.getInstance().canTuPo(general));
  }

  protected override showGuide(): void {
    breakThroughGuide.show(this.shownButton);
  }

  protected onButton(general: MasterVo): void {
    breakThroughGuide.tapped();
    const row = nextBreakThrough(general);
    // At the last level a tap ends here without a message or a request.
    if (!row) return;
    // Checked here so that a price he cannot pay never becomes a request; the guide is told as
    // well, since the step it was showing did not go through.
    if (!holdsAll(row.materialList)) {
      Message.show(word('lacksMaterial'));
      breakThroughGuide.refused();
      return;
    }
    // Must come before the request, while attList still has the values from before the new level.
    MasterManager.getInstance().setCurAttrData(general.id, general.attList);
    GameDispatcher.getInstance().emit(EventName.MASTER_TUPO_REQ, general.id);
  }

  /**
   * The list goes by tid, the kind of general, while records and requests go by his id.
   */
  private drawSkills({ tid }: MasterVo): void {
    this.skillList.replaceAllDataProvider(MasterTuPoManager.getInstance().getMaterSkillList(tid));
  }
}
