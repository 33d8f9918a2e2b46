/*
 * Lays out the skills of the selected sub-general as a tree of cells, with his unspent points and
 * a button for skill books below. Cells are created on first need, kept by their place and
 * refilled for each sub-general. The button marks whether a book can be used now, and a tap hands
 * the first book to the panel that asks for the amount.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box } from '#engine';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { ownWord, word } from '../../subTexts';
import { SubMasterPageBase } from '../SubMasterPageBase';
import { SubMasterSkillManager } from '../SubMasterSkillManager';
import { SubMasterSkillGrid } from './SubMasterSkillGrid';

const skills = () => SubMasterSkillManager.getInstance();

/** The page with a sub-general's skill tree, his unspent points and the way to more. */
export class SubMasterSkillView extends SubMasterPageBase {
  private tree: Box;
  /** By their place in the tree. */
  private cells: SubMasterSkillGrid[];
  private pointsLabel: Label;
  private bookButton: SimpleButton;

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    this.tree = this.content.add(new Box(), { x: SubMasterPageBase.MIDDLE - 216, y: 18 });
    this.pointsLabel = this.content.add(new Label(), { x: 380, y: 517, size: 24 });
    this.bookButton = this.addGrowButton('subMaster_json.bookBtn_png', this.offerBook).set({ x: 620 });
  }

  protected override draw(subGeneral: SubMasterVo): void {
    // All are hidden first, because the list may be shorter than the last one: after five skills,
    // a list of three leaves places 3 and 4 hidden.
    for (const cell of this.cells) cell.visible = false;
    for (const [place, skillId] of subGeneral.skillList.entries()) {
      const skill = skills().getSkillBaseVo(skillId);
      // A new cell goes in at the bottom, so it lies beneath those made before it.
      this.cells[place] ??= this.tree.addChildAt(new SubMasterSkillGrid(), 0);
      // A skill without config stays hidden but keeps its place, so the cells after it do not move
      // up.
      const cell = this.cells[place].set({ visible: skill !== undefined });
      cell.moveToPlace(place);
      if (skill) cell.setData(skillId, subGeneral, skill.isOpenFor(subGeneral), place);
    }
    this.pointsLabel.htmlText = ownWord('unspentPoints', HtmlUtil.green(subGeneral.skillPoint));
    this.updateMaterial();
  }

  protected override updateMaterial(): void {
    const { selected } = this;
    this.bookButton.setBubble(selected !== undefined && skills().canUseBook(selected));
  }

  private offerBook(): void {
    // The books come from the manager's list; if it is empty, the player gets a message and no
    // panel opens.
    const book = skills().getBooks().at(0);
    if (book) GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_SKILL_USE_PANEL, book);
    else Message.show(word('notEnough'));
  }
}
