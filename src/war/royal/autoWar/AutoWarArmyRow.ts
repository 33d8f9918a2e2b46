/*
 * Shows the player's saved armies as a row of buttons, followed by one that adds another. The
 * armies themselves live in `PrepFightAutoWarManager`; `update` reads them from there and must be
 * called after they change. What a tap does depends on whether the auto war is running.
 */
import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { autoWarDot } from '#battle/shared/autoWarDot';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { BaseContainer } from '#ui/base/BaseContainer';
import { StringUtil } from '#ui/util/StringUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarFormationInfoView } from './AutoWarFormationInfoView';
import { word } from './autoWarTexts';

const STEP = 140;
const MOST_ARMIES = 5;

/**
 * Here `cityId` carries the place of the army in the list, from 0, and not a city. An index equal
 * to the number of armies stands for a new one.
 */
const editArmy = (index: number) =>
  GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, {
    cityId: index,
    battleType: PrepFightBattleConst.BATTLE_TYPE_COUNTRY_WAR_AUTO,
  });

/** The saved armies of the auto war, each with a mark if its generals are out, and a button for another one. */
export class AutoWarArmyRow extends BaseContainer {
  private buttons: SimpleButton[];
  private addButton: SimpleButton;

  update(): void {
    const { formationData } = PrepFightAutoWarManager.getInstance();
    const count = Math.min(formationData.length, MOST_ARMIES);
    // Goes through all the buttons, also the hidden ones, so that a button whose army is gone is
    // hidden too. A missing army counts as an empty one.
    for (const [index, button] of this.buttons.entries()) {
      button.visible = index < count;
      const dot = autoWarDot(formationData[index] ?? []);
      if (dot === undefined) button.removeBubble();
      else button.addBubble(4, -2, 0, dot);
    }
    // The add button takes the first free place: with 3 armies it stands at 140 * 3 = 420, and
    // with 5 it is hidden.
    this.addButton.set({ x: STEP * count, visible: count < MOST_ARMIES });
  }

  protected override configUI(): void {
    this.buttons = Array.from({ length: MOST_ARMIES }, (_, index) => {
      const label = word('formation') + StringUtil.getNumberStr(index + 1);
      const button = this.add(new SimpleButton('btnSkin_json.btn_10_png', label), { x: STEP * index, visible: false });
      button.set({ width: 137, height: 67, scale9Grid: [16, 16, 205, 20] });
      this.onTap(button, () => this.onTapFormationHandler(index));
      return button;
    });
    this.addButton = this.add(new SimpleButton('autoWarSkin_json.autoWar_2_png'));
    // The length is read at the tap, since the number of armies may have changed since the button
    // was built.
    this.onTap(this.addButton, () => editArmy(PrepFightAutoWarManager.getInstance().formationData.length));
  }

  /**
   * While the war runs, an army can only be looked at; otherwise the tap opens it for editing.
   */
  private onTapFormationHandler(index: number): void {
    if (!AutoWarManager.getInstance().isFighting) {
      editArmy(index);
      return;
    }
    const { formationData, adviserData } = PrepFightAutoWarManager.getInstance();
    const view = singleton(AutoWarFormationInfoView);
    view.setData(adviserData[index] ?? 0, formationData[index] ?? []);
    view.open();
  }
}
