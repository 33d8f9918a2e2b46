/*
 * Shows a skill at its present level above the next one, with the cost in points and a button to
 * raise it. The panel stores just two ids and reads the records anew at each update and each tap,
 * so it follows the roster while it is open. A tap emits a request and changes nothing here; the
 * new level appears when the roster reports changed data.
 */
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box } from '#engine';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SubMasterManager } from '../../roster/SubMasterManager';
import { ownWord, word } from '../../subTexts';
import { SubMasterSkillManager } from '../SubMasterSkillManager';
import { SubMasterSkillUpItem } from './SubMasterSkillUpItem';

const ROW_X = 38;
/**
 * At the top level the lower card is hidden, and the remaining one moves down from 92 to 180.
 */
const CURRENT_Y = { aboveNext: 92, alone: 180 };

/** A skill at its level and at the next, with the button that raises it. */
export class SubMasterSkillUpPanel extends PopPanel {
  private subMasterId: number;
  private skillId: number;
  private current: SubMasterSkillUpItem;
  private next: SubMasterSkillUpItem;
  /** All that is gone at the top level. */
  private offer: Box;
  private costLabel: Label;
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(636, 560);
    this.setInnerBg(590, 459);
  }

  setData(subMasterId: number, skillId: number): void {
    this.subMasterId = subMasterId;
    this.skillId = skillId;
    // Off the stage the ids are only stored, and active draws them when the panel is shown.
    if (this.onStage) this.updateData();
  }

  protected override configUI(): void {
    this.current = this.add(new SubMasterSkillUpItem(), { x: ROW_X });
    this.offer = this.add(new Box());
    this.offer.add(new Image('master_json.arrow_1_png'), { centered: true, x: 318, y: 248, rotation: 90 });
    this.next = this.offer.add(new SubMasterSkillUpItem(), { x: ROW_X, y: 268 });
    // Belongs to the panel and not to the offer, because it stays at the top level to say that the
    // level is reached.
    this.costLabel = this.add(new Label(), { horizontalCenter: 0, y: 420, size: 22 });
    this.button = this.offer.add(new SimpleButton('btnSkin_json.btn_3_png'), {
      x: 243,
      y: 458,
      width: 150,
      height: 61,
    });
    this.onTap(this.button, this.raise);
  }

  protected override active(): void {
    this.listen(SubMasterManager.getInstance(), SubMasterManager.UPDATE_DATA, this.updateData);
    this.listen(SubMasterSkillManager.getInstance(), SubMasterSkillManager.UP_SUC, () =>
      SoundUtil.playEffectSound('general_upgrade'),
    );
    this.updateData();
  }

  private updateData(): void {
    const { skillId } = this;
    const subGeneral = SubMasterManager.getInstance().getSubMasterVo(this.subMasterId);
    const skill = SubMasterSkillManager.getInstance().getSkillBaseVo(skillId);
    // The sub-general may leave the roster while the panel is open; then there is nothing left to
    // show and it closes.
    if (!subGeneral || subGeneral.isPreData || !skill) {
      this.close();
      return;
    }
    const level = subGeneral.getSkillLvById(skillId);
    const hasNext = level < SubMasterSkillManager.MAX_SKILL_UP_LV;
    // At the top level this asks for one level past the last, and so does the lower card. Neither
    // result is seen, as the offer is hidden and the label takes its other text.
    const cost = skill.getMaterialNum(level + 1);
    // With 3 points and a cost of 2 this reads 3/2 and counts as met; equal numbers are enough
    // too.
    const points = HtmlUtil.condition(`${subGeneral.skillPoint}/${cost}`, subGeneral.skillPoint >= cost);
    this.setTitle(skill.name, true);
    this.current.setData(skillId, level);
    this.current.y = hasNext ? CURRENT_Y.aboveNext : CURRENT_Y.alone;
    this.offer.visible = hasNext;
    this.next.setData(skillId, level + 1);
    this.costLabel.htmlText = hasNext ? ownWord('pointCost', points) : ownWord('topSkillLevel');
    // From level 0 the first step is called learning, later ones levelling up.
    this.button.label = ownWord(level > 0 ? 'levelUp' : 'learn');
  }

  private raise(): void {
    const { subMasterId, skillId } = this;
    const skills = SubMasterSkillManager.getInstance();
    const subGeneral = SubMasterManager.getInstance().getSubMasterVo(subMasterId);
    // Checked at the tap, since the points may have been spent after the panel was drawn.
    if (subGeneral && skills.canRaise(subGeneral, skillId))
      skills.emit(SubMasterSkillManager.REQ_UP, { subMasterId, skillId });
    else Message.show(word('notEnough'));
  }
}
