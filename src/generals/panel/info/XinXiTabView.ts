/*
 * Builds the information tab and keeps it in step with the game. `updateView` stores the general
 * in `masterVo` and redraws everything from it; after that, events redraw only the parts they
 * touch. `updateProgress` covers the level bar, `onUpdateSkillHandler` the skills, and
 * `updateGrowth` rank, gear, sub-general and red dots. `isSelf` is asked throughout: the player's
 * own generals are read from the managers and listened for, while a read-only view takes
 * everything from the record and listens to nothing.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { log } from '#core/lib/log';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { MasterType } from '#protocol';
import { SubMasterFlagManager } from '#subgenerals/equipment/SubMasterFlagManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { AlignType } from '#ui/base/AlignType';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ItemTips } from '#ui/util/ItemTips';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AdviserManager } from '../../data/growth/AdviserManager';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { SkillManager } from '../../data/skills/SkillManager';
import { SkillType } from '../../data/skills/SkillType';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { AdviserSkillGrid } from '../../shared/AdviserSkillGrid';
import { MasterBaseTabView } from '../../shared/MasterBaseTabView';
import { MasterSkillGrid } from '../../shared/MasterSkillGrid';
import { MasterSubMasterGrid } from '../../shared/MasterSubMasterGrid';
import { SectionHeading } from '../../shared/SectionHeading';
import { panelWord, word } from '../panelTexts';
import { guideLevelUp } from '../tutorial/guideLevelUp';
import { MasterGearSlots } from './MasterGearSlots';
import { MasterLevelBar } from './MasterLevelBar';
import { MasterLvlUpSubView } from './MasterLvlUpSubView';

const LEFT = 336;
const OFFICER_BUTTON = { x: 600, y: 101, width: 105, height: 45 };
const SKILL_SLOTS = [0, 1, 2];
/**
 * Stands for an empty skill cell, so that the skills after it keep their slots.
 */
const NO_SKILL = -1;
/** The card of an attached sub-general offers to change it, take it off and improve it. */
const OWN_SUB_MASTER_MENU = 3;

/**
 * The information tab: level, rank, skills, gear and sub-general. A read-only subclass answers `isSelf` with false and
 * calls `updateView`; the tab then shows what the record brings, without any control or red dot.
 */
export class XinXiTabView extends MasterBaseTabView {
  lvlUpButton: SimpleButton;
  adviserGrid: AdviserSkillGrid;
  gearSlots: MasterGearSlots;
  /** The general shown. */
  protected masterVo: MasterVo | undefined;
  private levelBar: MasterLevelBar;
  private officerLabel: Label;
  private officerButton: SimpleButton;
  private awakenIcon: Image;
  private skillGrids: MasterSkillGrid[];
  private subMasterGrid: MasterSubMasterGrid;
  /**
   * Made at the first opening and kept for later ones; whether it is open shows in its `parent`.
   */
  private lvlUpView: MasterLvlUpSubView | undefined;

  get isSelf(): boolean {
    return true;
  }

  override setMasterId(masterId: number): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    // An unknown id leaves the tab with the general it showed before.
    if (general) this.updateView(general);
  }

  updateView(general: MasterVo): void {
    // Stored first, because the update methods below read it and do nothing without it.
    this.masterVo = general;
    this.showBody(general);
    this.updateProgress();
    this.onUpdateSkillHandler();
    this.updateGrowth();
    // An open list is filled again for the new general; otherwise its buttons would feed the
    // former one.
    if (this.lvlUpView?.parent) this.lvlUpView.setData(general.id);
    const kind = general.masterType === MasterType.LORD ? 'zhugongji' : 'zhuangshu';
    // Hidden without an awakened skill, so a tap can only ask about one that exists.
    this.awakenIcon.set({ source: `master_json.icon_${kind}_png`, visible: general.awakeSkill > 0 });
  }

  protected override configUI(): void {
    super.configUI();
    // `isSelf` is a getter, so a subclass's answer already holds while the tab is being built.
    this.hideAttDan = !this.isSelf;
    this.add(stretched('well'), { x: 322, y: 32, width: 536, height: 587 });
    this.levelBar = this.add(new MasterLevelBar(), { x: LEFT, y: 52 });
    this.lvlUpButton = new SimpleButton('btnSkin_json.btn_add_png');
    this.add(this.lvlUpButton, { x: 790, y: 40, width: 47, height: 47, visible: this.isSelf });
    this.officerLabel = this.add(new Label(), { x: LEFT, y: 112, size: 24 });
    this.officerButton = this.add(new SimpleButton('master_json.btn_officer_png'), OFFICER_BUTTON);
    this.awakenIcon = this.add(new Image(), { x: 742, y: 105 });
    this.add(new SectionHeading(panelWord('skills'), 384), { x: LEFT, y: 152 });
    this.skillGrids = SKILL_SLOTS.map((slot) =>
      this.add(new MasterSkillGrid(), { x: 350 + 132 * slot, y: 180, alignType: AlignType.Bottom }),
    );
    this.adviserGrid = this.add(new AdviserSkillGrid(), { x: 740, y: 173 });
    this.gearSlots = this.add(new MasterGearSlots());
    const subMasterPlace = { x: 737, y: 474 };
    this.add(new Image('master_json.bg_subMaster_png'), subMasterPlace);
    // Added after its background picture at the same place, so that it lies on top.
    this.subMasterGrid = this.add(new MasterSubMasterGrid(), subMasterPlace);
    this.onTap(this.lvlUpButton, this.showLvlUpView);
    this.onTap(this.officerButton, this.openOfficer);
    this.onTap(this.awakenIcon, this.explainAwakenSkill);
    this.onTap(this.subMasterGrid, this.pickSubMaster);
  }

  protected override active(): void {
    // A read-only tab has no listeners and changes only when `updateView` is called.
    if (!this.isSelf) return;
    const roster = MasterManager.getInstance();
    // Experience alone moves nothing but the bar, so skills and gear are not redrawn for it.
    this.listenBus(EventName.CHANGE_MASTER_EXP, this.updateProgress);
    this.listenBus(EventName.CHANGE_MASTER_LVL, this.onLevel);
    // Sent for a single general, so `onRecord` first checks that it is the one shown.
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => this.onRecord(data.masterId));
    this.listenBus(EventName.OPEN_MASTER_LVLUP_PANEL, this.showLvlUpView);
    // From here on, gear, sub-generals, amounts held and rank all lead to `updateGrowth`, since
    // each can change a red dot.
    this.listen(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_LIST_INIT, this.updateGrowth);
    this.listen(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_UPDATE, this.updateGrowth);
    this.listen(SubMasterManager.getInstance(), SubMasterManager.UPDATE_DATA, this.updateGrowth);
    this.listen(SubMasterFlagManager.getInstance(), SubMasterFlagManager.FLAG_VALUE_CHANGE, this.updateGrowth);
    // These listeners are made elsewhere and handed over here, so that they end with the tab's
    // active time like the others.
    for (const listener of PriceUtil.hearAmounts(this.updateGrowth, this)) this.whileActive(listener);
    this.listen(roster, MasterManager.UPDATE_OFFICER, this.updateGrowth);
    this.listen(roster, MasterManager.UPDATE_OFFICER_EXP, this.updateGrowth);
    this.listen(AdviserManager.getInstance(), AdviserManager.UPDATE_ADVISER_LVL, this.onLevel);
    this.startJueWeiGuide();
  }

  protected override deActive(): void {
    // Takes the level-up list away with the tab, which also gives its rows back to the pool. The
    // view itself is kept.
    this.lvlUpView?.removeFromParent();
  }

  protected findSubMaster(general: MasterVo): SubMasterVo | undefined {
    return this.isSelf ? SubMasterManager.getInstance().getVoByMasterId(general.id) : general.subMasterVo;
  }

  /** By slot; -1 leaves one empty. */
  protected getSkillIds(general: MasterVo): number[] {
    // For the player's own general, ids that are no active skill become -1 at their place. A
    // record's skills are taken as they are listed.
    return this.isSelf ? general.activeSkillList.map(asActiveSkill) : general.skillList.map(({ id }) => id);
  }

  protected onUpdateSkillHandler(): void {
    const general = this.masterVo;
    if (!general) return;
    const ids = this.getSkillIds(general);
    // A list shorter than the three slots leaves the rest empty: with two ids, slot 2 gets -1.
    for (const [slot, grid] of this.skillGrids.entries()) grid.setData(slot, ids[slot] ?? NO_SKILL, general);
    // Done before `canRaise`, which reads the grid's `data`.
    this.adviserGrid.setSkillId(general.getShowAdviserSkill(), AlignType.Bottom);
    const canRaise =
      this.isSelf &&
      this.adviserGrid.data &&
      FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ADVISER_LVLUP, false, general.id);
    const raise = () => OpenLinkUtil.openByEvent(EventName.OPEN_ADVISER_LVLUP_PANEL, { masterId: general.id });
    // Set anew each time, so a general who may not raise the skill does not keep the action of the
    // one shown before.
    this.adviserGrid.tapAction = canRaise ? raise : undefined;
  }

  private updateProgress(): void {
    if (this.masterVo) this.levelBar.show(this.masterVo, this.isSelf);
  }

  /** All that depends on what the player holds. */
  private updateGrowth(): void {
    const general = this.masterVo;
    if (!general) return;
    this.updateOfficer(general);
    // The menu number is 0 in a read-only tab, which leaves out the controls of the card.
    this.subMasterGrid.setData(general, this.findSubMaster(general), this.isSelf ? OWN_SUB_MASTER_MENU : 0);
    if (!this.isSelf) {
      this.gearSlots.showReadOnly(general);
      // The red dots below are for the player's own generals only.
      return;
    }
    const flags = MasterFlagManager.getInstance();
    this.gearSlots.showOwn(general);
    this.subMasterGrid.updateAddState();
    ThingTipManager.setTipIcon(this.officerButton, flags.canOfficer(general), 77, -3);
    ThingTipManager.setTipIcon(this.lvlUpButton, flags.canLvlUp(general), 30, -10);
    if (flags.canAdviserLvlUp(general)) this.adviserGrid.addBubble();
    else this.adviserGrid.removeBubble();
  }

  private updateOfficer({ tid, officerLv, officerName }: MasterVo): void {
    // Tells whether the configuration has an entry for this general at the given rank.
    const hasRank = (level: number) => MasterManager.getInstance().getMasterOfficerConfigVo(tid, level) !== undefined;
    this.officerLabel.htmlText = HtmlUtil.captioned(word('rankCaption'), officerName || word('none'));
    // Moves right only when the text needs the room. From x 336, a text 200 wide ends at 542 with
    // the gap and the button stays at 600; one 280 wide pushes it to 622.
    this.officerButton.x = Math.max(this.officerLabel.x + this.officerLabel.width + 6, OFFICER_BUTTON.x);
    // Shown while the present or the next rank is configured, so it stays at the highest rank and
    // disappears for generals without ranks.
    this.officerButton.visible = this.isSelf && (hasRank(officerLv) || hasRank(officerLv + 1));
  }

  /** A level may open a function for the general. */
  private onLevel(): void {
    this.updateProgress();
    this.onUpdateSkillHandler();
    this.updateGrowth();
  }

  /** Not `updateView`, which would rebuild the level-up list under the player's finger. */
  private onRecord(masterId: number): void {
    // Also true when no general is shown yet, as no id equals undefined.
    if (masterId !== this.masterVo?.id) return;
    // The manager may hold a new object for the same id, so it is fetched again; if it is gone,
    // the old one stays in use.
    this.masterVo = MasterManager.getInstance().getMasterVoById(masterId) ?? this.masterVo;
    this.onLevel();
  }

  private showLvlUpView(): void {
    if (!this.masterVo) return;
    this.lvlUpView ??= new MasterLvlUpSubView().set({ x: 310, y: 88 });
    // Filled after it is added, because the view drops its rows whenever it leaves the stage.
    // Opening it again while it is shown just fills it anew.
    this.addChild(this.lvlUpView).setData(this.masterVo.id);
    guideLevelUp(this.lvlUpView, this.masterVo.id);
  }

  private openOfficer(): void {
    if (this.masterVo) OpenLinkUtil.openByEvent(EventName.OPEN_MASTER_OFFICER_PANEL, { masterId: this.masterVo.id });
  }

  private explainAwakenSkill(): void {
    // The middle of the icon's lower edge, in stage coordinates, is where the tip is anchored.
    const { x, y } = this.awakenIcon.localToStage(this.awakenIcon.width / 2, this.awakenIcon.height);
    if (this.masterVo) ItemTips.open('skill', this.masterVo.awakeSkill, x, y, AlignType.Top);
  }

  private pickSubMaster(): void {
    // Opens the choice only for an empty place. With a sub-general attached, the grid's own card
    // offers the changes.
    if (!this.isSelf || !this.masterVo || this.subMasterGrid.data) return;
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUB_MASTER, true)) return;
    OpenLinkUtil.openByEvent(EventName.OPEN_SUB_MASTER_WEAR_PANEL, { masterId: this.masterVo.id });
  }

  private startJueWeiGuide(): void {
    if (!GuideManager.getInstance().needToGuideJueWei) return;
    // The guide's callback opens the same panel as a normal tap on the button.
    GuideUtil.pointAt(this.officerButton, { touchCB: () => this.openOfficer() });
  }
}

/** The id itself for an active skill, else that of an empty cell. */
export function asActiveSkill(skillId: number): number {
  // Zero and negative ids mean an empty cell and are passed over without a warning.
  if (skillId <= 0) return NO_SKILL;
  // A skill with no configuration fails this test just like one of another type; both are logged
  // and shown as an empty cell.
  if (SkillManager.getInstance().getSkillConfigVo(skillId)?.skillType === SkillType.ACTIVE_SKILL) return skillId;
  log.warn(`查不到对应的主动技能${skillId}`);
  return NO_SKILL;
}
