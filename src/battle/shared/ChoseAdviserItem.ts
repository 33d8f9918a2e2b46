/*
 * Shows one general who may advise, with his skill, and turns a tap on the button into the choice
 * of him. `configUI` lays out the widgets and hangs the tap on the button, and `dataChanged` fills
 * them from the row's record. The tap handler reads that same record again, so the choice concerns
 * the general on show at that moment. The row keeps no state of its own about being chosen: it
 * sends an event and tells the guide.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { guideAdviserChosen } from '../prebattle/adviser/adviserGuide';
import type { ChoseAdviserVo } from '../prebattle/adviser/ChoseAdviserVo';
import { isAdviserOnClient } from '../prebattle/adviser/isAdviserOnClient';
import { prepWord } from '../prebattle/prepTexts';

/** One row of the adviser list: the general, its adviser skill, and the button that chooses it. */
export class ChoseAdviserItem extends BaseItemRenderer<ChoseAdviserVo> {
  gBtnChose: SimpleButton;
  protected gHead: MasterHeadGrid;
  protected gLabName: Label;
  protected gLabDes: Label;

  protected override configUI(): void {
    this.set({ width: 737, height: 140 });
    this.add(stretched('card'), { x: 10, width: 715, height: 140 });
    this.add(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]), { x: 135, y: 9, width: 430, height: 120 });
    this.gHead = this.add(new MasterHeadGrid(), { x: 20, y: 3 });
    this.gLabName = this.add(new Label(), { x: 145, y: 30, size: 22, textColor: 0xedac00 });
    this.gLabDes = this.add(new Label(), { x: 145, y: 65, width: 410, size: 20, lineSpacing: 4 });
    this.gBtnChose = this.add(new SimpleButton('btnTxtSkin_json.btn_chose_png'), { right: 25, verticalCenter: 0 });
    this.gBtnChose.set({ width: 135, height: 68 });
    this.onTap(this.gBtnChose, this.onClickBtnHandler);
  }

  protected override dataChanged(): void {
    const skill = this.data.getSkillVo();
    this.gHead.show(this.data.masterVo.id, HeadMode.OWN_KIND, false, true);
    this.gHead.showName(110);
    // A general without a skill empties both labels, so that no text of an earlier record stays in
    // the row.
    this.gLabName.htmlText = skill ? `${prepWord('adviserSkill')}：${skill.name}` : '';
    // This label gets plain `text`, where tags would show as characters, so they are stripped
    // first; a missing description counts as empty.
    this.gLabDes.text = HtmlUtil.removeHtml(skill?.dec ?? '');
  }

  protected onClickBtnHandler(): void {
    const { battleType, masterVo } = this.data;
    // The kind of battle decides which event carries the choice; the payload is the same for both.
    const choice = isAdviserOnClient(battleType)
      ? EventName.UPDATE_ARENA_DEFENSE_ADVISER
      : EventName.REQ_SELECT_ADVISER;
    GameDispatcher.getInstance().emit(choice, { battleType, adviserId: masterVo.id });
    guideAdviserChosen();
  }
}
