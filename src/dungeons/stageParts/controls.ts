// What the dungeons' screens do alike.
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameTouch } from '#engine';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupMainManager } from '../main/DupMainManager';

/** Nothing while the kind has no record. */
export const fightsLeftOf = (type: number) => DupMainManager.getInstance().getDupVoByType(type)?.passTimes;

export function openSelection(battleType: number, cityId: number, isSweep = false): void {
  GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType, isSweep });
}

export function helpButton(text: () => string, tipAt = { x: 50, y: 120 }): SimpleButton {
  const button = new SimpleButton('dupSkin_json.wenhao_png');
  button.addEventListener(GameTouch.TAP, (touch) => {
    // The tip closes on any tap that reaches the stage.
    touch.stopPropagation();
    RequestTipBaseView.setWindowContent(text(), tipAt.x, tipAt.y);
  });
  return button;
}
