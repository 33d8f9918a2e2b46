/*
 * Shows a skill's icon and name under a lock that lifts at the level set for its slot. setData
 * looks up the skill and the threshold and keeps its arguments in shown. When a level changes, the
 * listener passes the kept slot and skill to setData again with the roster's current record. A tap
 * opens the tip for the skill id kept in the same field.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { ItemTips } from '#ui/util/ItemTips';
import { Label } from '#ui/widgets/Label';
import { MasterManager } from '../data/MasterManager';
import { SkillManager } from '../data/skills/SkillManager';
import { word } from './sharedTexts';

const ICON = { x: 10, y: 10, width: 67, height: 67 };
/**
 * Indexed by slot, counting from 0: slot 2 reads the third parameter, while slot 3 finds none and
 * gets a threshold of 0.
 */
const UNLOCK_PARAMS = [
  SysParamConst.FIRST_SKILL_LIMIT_LVL,
  SysParamConst.SECOND_SKILL_LIMIT_LVL,
  SysParamConst.THIRD_SKILL_LIMIT_LVL,
];

/**
 * An owner that leaves out isMySelf is treated as the player's own when levels change; an explicit
 * false is what shuts it out.
 */
type SkillOwner = { id: number; level: number; isMySelf?: boolean };

/** One skill of a general, locked until the level of its slot; a tap explains it. */
export class MasterSkillGrid extends BaseContainer {
  selected: boolean;
  /** Which point of the tip lies at the top of the cell. */
  alignType: AlignType;
  /**
   * Undefined while the cell is hidden. skillId then reads 0, and level events pass by because no
   * id matches.
   */
  private shown: { slot: number; skillId: number; general: SkillOwner } | undefined;
  private icon: Image;
  private lockMask: Image;
  private lockPlate: Image;
  private lockLabel: Label;
  private nameLabel: Label;

  get skillId(): number {
    return this.shown?.skillId ?? 0;
  }

  /** A skill id of 0 or less hides the cell. Slots past the third are never locked. */
  setData(slot: number, skillId: number, general: SkillOwner): void {
    this.visible = skillId > 0;
    this.shown = this.visible ? { slot, skillId, general } : undefined;
    // A hidden cell keeps its old icon and texts, which the next positive skill id overwrites.
    if (!this.visible) return;
    const skill = SkillManager.getInstance().getSkillConfigVo(skillId);
    this.nameLabel.text = skill?.name ?? '';
    this.icon.source = skill ? UrlManager.getSkillIconUrl(skill.icon) : '';
    const param = UNLOCK_PARAMS.at(slot);
    const level = param ? SysParamManager.numberOf(param) : 0;
    // The threshold itself already opens the slot: if it is 30, level 29 is locked and level 30 is
    // not.
    this.lockMask.visible = this.lockPlate.visible = general.level < level;
    this.lockLabel.text = general.level < level ? `${level}${word('opensAtLevel')}` : '';
  }

  reset(): void {
    this.icon.visible = true;
  }

  protected override configUI(): void {
    this.set({ width: 87, height: 87 });
    this.selected = false;
    this.alignType = AlignType.Custom;
    this.icon = this.add(new Image(), ICON);
    this.lockMask = this.add(new Image('master_json.mask_skill_png'), { ...ICON, visible: false });
    this.add(new Image('master_json.bg_skill_png'));
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 90, size: 18 });
    this.lockPlate = this.add(new Image('bgSkin_json.bg_caption_png'), { x: -10, y: 30, width: 107, height: 26 });
    this.lockPlate.set({ visible: false, touchable: false });
    this.lockLabel = this.add(new Label(), { horizontalCenter: 0, y: 34, size: 18, textColor: ColorUtil.RED_NUM });
    this.onTap(this, this.showTip);
  }

  protected override active(): void {
    this.listenBus(EventName.CHANGE_MASTER_LVL, ({ data }) => {
      const { shown } = this;
      if (shown?.general.id !== data.masterId || shown.general.isMySelf === false) return;
      // The record kept in shown may be an older object, so the level is taken from the roster; if
      // the general is no longer there, the cell stays as it was.
      const general = MasterManager.getInstance().getMasterVoById(data.masterId);
      if (general) this.setData(shown.slot, shown.skillId, general);
    });
  }

  private showTip(): void {
    const { x, y } = this.localToStage(0, 0);
    // The tip is placed in stage coordinates, 46 to the right of the cell's left edge, which is
    // about the middle of its width of 87.
    ItemTips.open('skill', this.skillId, x + 46, y + 10, this.alignType);
  }
}
