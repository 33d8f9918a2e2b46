/*
 * Opens the gate and tutorial views on demand with made-up data, without playing up to them. An
 * entry is either a function that opens its view or a pair, where `leave` takes the view away
 * again. The helpers supply what the game would otherwise have provided, such as a target
 * rectangle or a strengthened item.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { languageTexts } from '#ui/util/languageTexts';
import { FunctionOpenConst } from '../FunctionOpenConst';
import { FunctionOpenController } from '../functionOpen/FunctionOpenController';
import { GuideConst } from '../GuideConst';
import { ArrowDir } from '../GuideShowVo';
import { GuideMaskView } from '../mask/GuideMaskView';
import { GuideFunPreManager } from '../preview/GuideFunPreManager';
import { GuideDupExpeditionView } from '../shared/GuideDupExpeditionView';
import { OrderOpenView } from '../shared/OrderOpenView';
import { EquipStrengShowView } from './EquipStrengShowView';

const word = languageTexts({ taxReady: 100097, allGo: 917 });

/**
 * The rectangle is worked out on each call, so it fits the current stage: at 1280 by 720 it starts
 * at x 190, y 440. Without `showMsg` no text is passed on.
 */
function showMask(arrowDir: ArrowDir, showMsg?: string): void {
  // Where the granary stands while the home city is centred.
  const rect = { x: stage.width / 2 - 450, y: stage.height / 2 + 80, width: 134, height: 67 };
  GuideMaskView.show({ rect, arrowDir, showMsg, lockView: true });
}

function showStrengthening(): void {
  const view = new EquipStrengShowView();
  view.open();
  // Data follows the opening, the same order that the controller uses.
  view.setData(Object.assign(new PropsVo(GuideConst.EQUIP_TID_1), { strengthenLv: 4 }));
}

/** A player who has every function is shown a sample. */
function showPreview(): void {
  // `||=` keeps a preview that is already set and fills in the sample only when the id is 0 or
  // unset.
  GuideFunPreManager.getInstance().preId ||= FunctionOpenConst.FUNOPEN_GUILD;
  GameDispatcher.getInstance().emit(EventName.OPEN_GUIDE_FUN_PRE_PANEL);
}

/** The views of the gate and the tutorial, for `?open=`. */
export const guideScreens = {
  functionOpen: () => FunctionOpenController.getInstance().addFunOpenIcon(FunctionOpenConst.FUNOPEN_MALL),
  orderOpen: () =>
    OrderOpenView.show('fightUI_json.btn3_1_png', 1, { x: 1065, y: 12 }, null, null, null, word('allGo')),
  functionPreview: showPreview,
  guideExpedition: () => GuideDupExpeditionView.show(),
  guideStrengthen: showStrengthening,
  guideArrow: { open: () => showMask(ArrowDir.DOWN), leave: GuideMaskView.close },
  guideBubble: { open: () => showMask(ArrowDir.RIGHT_UP, word('taxReady')), leave: GuideMaskView.close },
};
