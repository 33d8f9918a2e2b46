/*
 * Draws one row of the skill list and opens the panel that raises the skill. The row holds just a
 * skill id; the general comes from MasterTuPoManager.masterId, which the tab must set before rows
 * are drawn. From the general's break-through level and his level in the skill, dataChanged works
 * out which of three states the right side shows.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { MasterTuPoManager } from '../../data/growth/MasterTuPoManager';
import { MasterManager } from '../../data/MasterManager';
import { word } from '../growthTexts';
import { MasterTuPoSkillGrid } from './MasterTuPoSkillGrid';

const CLOSED_COLOR = '#626b7a';
/**
 * Centre of the picture for a finished skill. It matches the centre of the button below, 390 + 108
 * / 2 = 444 and 14 + 50 / 2 = 39, so the two swap in place.
 */
const RIGHT_SIDE = { centered: true, x: 444, y: 39 };

/** One break-through skill, by its id, of the general on the break-through tab. */
export class MasterTuPoSkillItem extends BaseItemRenderer<number> {
  private grid: MasterTuPoSkillGrid;
  private nameLabel: Label;
  private desLabel: Label;
  private lockLabel: Label;
  private button: SimpleButton;
  private maxPicture: Image;

  protected override configUI(): void {
    this.set({ width: 512, height: 78 });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.grid = this.add(new MasterTuPoSkillGrid(), { x: 10, y: 6, scale: 0.76 });
    this.nameLabel = this.add(new Label(), { x: 88, y: 11, size: 22, textColor: 0xf0c868 });
    this.desLabel = this.add(new Label(), { x: 88, verticalCenter: 16, width: 290, size: 18 });
    this.lockLabel = this.add(new Label(), { x: 384, y: 29, width: 120, size: 20, textAlign: 'center' });
    this.lockLabel.textColor = ColorUtil.RED_NUM;
    this.maxPicture = this.add(new Image('master_json.tuPoMaxLv_png'), RIGHT_SIDE);
    this.button = new SimpleButton('btnSkin_json.btn_2_png', word('raise'));
    this.add(this.button, { x: 390, y: 14, width: 108, height: 50, labelSize: 22 });
    this.onTap(this.button, () => {
      // General and skill are read at the tap, not when the row is built, so a row that has been
      // given other data opens the panel for what it shows now.
      const { masterId } = MasterTuPoManager.getInstance();
      GameDispatcher.getInstance().emit(EventName.OPEN_TUPO_SKILL_UP_PANEL, { masterId, skillId: this.data });
    });
  }

  protected override dataChanged(): void {
    const manager = MasterTuPoManager.getInstance();
    const general = MasterManager.getInstance().getMasterVoById(manager.masterId);
    const skill = manager.getTuPoSkillConfigVo(this.data);
    // With no general or no record the row keeps what it last drew.
    if (!general || !skill) return;
    const isOpen = skill.tuPoLv <= general.tuPoLv;
    // A skill that was never raised has no entry in the map and counts as level 0, which the name
    // then leaves out.
    const level = general.tuPoSkillLvDic.get(skill.tid) ?? 0;
    const des = manager.getTuPoSkillDes(skill.tid, level);
    this.grid.setData(skill.tid, isOpen);
    this.nameLabel.htmlText = skill.name + (level > 0 ? HtmlUtil.white(` Lv.${level}`) : '');
    // A closed skill loses the markup of its description first, since colours inside the text
    // would win over the grey put around it.
    this.desLabel.htmlText = isOpen ? HtmlUtil.white(des) : HtmlUtil.color(HtmlUtil.removeHtml(des), CLOSED_COLOR);
    this.lockLabel.text = isOpen ? '' : skill.tuPoLv + word('opensAtLevel');
    // Closed gives the lock text, open below the top gives the button, and open at the top gives
    // the picture. A skill that asks for level 3 shows the lock text at 2 and the button from 3
    // on.
    this.button.visible = isOpen && level < MasterTuPoManager.MAX_SKILL_LV;
    this.maxPicture.visible = isOpen && !this.button.visible;
    this.button.setBubble(manager.canTuPoSkillUp(general.id, skill.tid));
  }
}
