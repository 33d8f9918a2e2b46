/*
 * Ties the challenge hub to the rest of the game. It passes `init` and `gameStartCallBack` on to
 * the controllers in `kindControllers`, and shows the hub on the open event if its function is
 * open. Records and gates lead to `checkFlags`, which has the kinds' managers report their dots. A
 * changed flag comes back as `FLAG_VALUE_CHANGE`, and `updateDot` then draws the building's single
 * dot from `isFlag`.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { hearRecordsAndGates } from '../main/hearRecords';
import { DupTrialManager } from '../trial/DupTrialManager';
import { DupChallengeMainManager } from './DupChallengeMainManager';
import { DupChallengeMainView } from './DupChallengeMainView';
import { kindControllers } from './kindControllers';

/** Opens the challenge hub, keeps the red dot of its building, and starts the controllers of its kinds. */
export class DupChallengeMainController extends Controller {
  private readonly manager = DupChallengeMainManager.getInstance();

  static getInstance(): DupChallengeMainController {
    return singleton(DupChallengeMainController);
  }

  override init(): void {
    super.init();
    for (const kind of kindControllers) kind.getInstance().init();
  }

  override gameStartCallBack(): void {
    for (const kind of kindControllers) kind.getInstance().gameStartCallBack();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DUP_FIGHT_PANEL, () => {
      const isOpen = FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DUP_CHALLENGE, true);
      if (isOpen) singleton(DupChallengeMainView).open();
    });
    this.manager.addEventListener(DupChallengeMainManager.FLAG_VALUE_CHANGE, this.updateDot, this);
    hearRecordsAndGates(this.checkFlags, this);
  }

  private checkFlags(): void {
    this.manager.checkFlag();
    // The trial's manager is asked apart, since `checkFlag` of the hub's manager leaves it out.
    DupTrialManager.getInstance().setFlag();
  }

  private updateDot(): void {
    setIconDot({ downId: ActivityIconConst.ICON_DUP_CHALLENGE }, this.manager.isFlag);
  }
}
