import type { Listener } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import type { M_BATTLE_CALC } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { FightKindManager } from '../FightKindManager';
import { PrepFightBattleConst } from '../prebattle/PrepFightBattleConst';
import { FightEndFailExpPanel } from '../screens/result/FightEndFailExpPanel';
import { FightEndFailPanel } from '../shared/FightEndFailPanel';
import { FightEndPanel } from '../shared/FightEndPanel';
import { FightWinBasePanel } from '../shared/FightWinBasePanel';
import type { IFightResult } from '../shared/IFightResult';
import { word } from './controlTexts';
import { tutorialSteps } from './tutorialSteps';

/** Any other result is a defeat. */
const Result = { ERROR: 0, WON: 1 } as const;

/** The jump codes behind a defeat view's ways to grow stronger. */
const DEFEAT_LINKS = new Map<number, number>([
  [PrepFightBattleConst.TYPE_MATSER_STEP, OpenLinkUtil.CODE_MASTER_JINJIE],
  [PrepFightBattleConst.TYPE_MATSER_STAR, OpenLinkUtil.CODE_MASTER_JUEXING],
  [PrepFightBattleConst.TYPE_MATSER_XIULIAN, OpenLinkUtil.CODE_MASTER_XIULIAN],
  [PrepFightBattleConst.TYPE_MATSER_LVLUP, OpenLinkUtil.CODE_MASTER_LVLUP],
  [PrepFightBattleConst.TYPE_PUB, OpenLinkUtil.CODE_PUB],
  [PrepFightBattleConst.TYPE_EQUIP_STRENG, OpenLinkUtil.CODE_BUILD],
]);

/** Shows the server's last word on a battle, and ends the battle when the player has seen it. */
export class FightResults {
  /** The kind of the result that is shown; 0 for none. */
  gResultCityType = 0;
  gResultCityId = 0;
  isShown = false;
  private gResultView: IFightResult | undefined;
  private closing: Listener | undefined;

  constructor(private readonly endBattle: () => void) {}

  show(message: M_BATTLE_CALC): void {
    const result = message.result.value;
    this.dismiss();
    this.isShown = true;
    this.gResultCityType = message.cityType.value;
    this.gResultCityId = message.cityId;
    if (result === Result.ERROR) Alert.ask({ text: word('resultRefused'), onOk: () => this.fightResultError() });
    else {
      const view = result === Result.WON ? this.makeWinView() : this.makeDefeatView();
      this.gResultView = view;
      this.closing = view.once(FightWinBasePanel.EVENT_CLOSE, this.onFightEndPanelCloseHandler, this);
      view.show(message);
    }
    tutorialSteps.onResult(result === Result.WON);
  }

  /** Takes the result off the screen without ending a battle by it. */
  dismiss(): void {
    this.isShown = false;
    this.gResultCityType = this.gResultCityId = 0;
    this.closing?.cancel();
    this.gResultView?.removeFromParent();
    this.gResultView = undefined;
  }

  /** `type` is the battle's kind when the view was simply closed. */
  onFightResultOverHandler(type: number): void {
    const code = DEFEAT_LINKS.get(type);
    if (code !== undefined) OpenLinkUtil.open(code);
  }

  private makeWinView(): IFightResult {
    return FightKindManager.getInstance().getKind(this.gResultCityType).winView?.() ?? new FightEndPanel();
  }

  private makeDefeatView(): IFightResult {
    const isDungeon = this.gResultCityType === PrepFightBattleConst.BATTLE_TYPE_DUP;
    if (isDungeon && GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_DUP_EXP)) {
      return new FightEndFailExpPanel();
    }
    return FightKindManager.getInstance().getKind(this.gResultCityType).defeatView?.() ?? new FightEndFailPanel();
  }

  private onFightEndPanelCloseHandler(): void {
    // It leaves by itself.
    this.gResultView = undefined;
    this.endBattle();
  }

  private fightResultError(): void {
    if (this.isShown && !this.gResultView) this.endBattle();
  }
}
