/*
 * Answers the event that asks for the formation panel, creating the panel at the first request
 * that passes the gate and reusing it afterwards.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { FormationConst } from './FormationConst';
import { FormationPanel } from './formation/FormationPanel';

/** Opens the formation panel for generals who may study. */
export class FormationPanelController extends Controller {
  private panel: FormationPanel | undefined;

  static getInstance(): FormationPanelController {
    return singleton(FormationPanelController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_FORMATION_STUDY_PANEL, ({ data: { masterVo, pos, type } }) => {
      const gates = FunctionOpenManager.getInstance();
      // The study gate is asked for either page, and before the panel is built, so a refused
      // request creates nothing.
      if (!gates.isOpen(FunctionOpenConst.FUNOPEN_FORMATION_STUDY, true, masterVo.id)) return;
      this.panel ??= new FormationPanel();
      // A request without position or page opens slot 0 on the study page.
      this.panel.openByParam(pos ?? 0, type ?? FormationConst.FORMATION_STUDY, masterVo.id);
    });
  }
}
