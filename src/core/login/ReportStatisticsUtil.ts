import { clock } from '#engine';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';
import { RoleManager } from '../role/RoleManager';
import { ReportLoadingType } from './ReportLoadingType';
import type { ReportStep } from './ReportStep';

class Reporting {
  isOff = false;
  loadingType = ReportLoadingType.LOGIN;
  loadingStartTime = 0;
}

/** Tells the host page how far a start has come and how long its loads took. */
export class ReportStatisticsUtil {
  /** Set for an account that has a role already: the operator counts first starts only. */
  static get NO_REPORT(): boolean {
    return singleton(Reporting).isOff;
  }

  static set NO_REPORT(isOff: boolean) {
    singleton(Reporting).isOff = isOff;
  }

  static get LOADING_TYPE(): ReportLoadingType {
    return singleton(Reporting).loadingType;
  }

  static get LOADING_START_TIME(): number {
    return singleton(Reporting).loadingStartTime;
  }

  static reportStep(step: ReportStep): void {
    if (ReportStatisticsUtil.NO_REPORT) return;
    WebInterfaceUtil.reportStep(step, RoleManager.getInstance().roleInfo.playerID || undefined);
  }

  /** Replaces the load that is being timed. */
  static startLoading(kind: ReportLoadingType): void {
    const reporting = singleton(Reporting);
    reporting.loadingType = kind;
    reporting.loadingStartTime = clock.now;
  }

  static reportLoadingTime(kind: ReportLoadingType): void {
    const { isOff, loadingType, loadingStartTime } = singleton(Reporting);
    if (isOff || kind !== loadingType) return;
    WebInterfaceUtil.reportLoadingTime(kind, Math.round(clock.now - loadingStartTime));
  }
}
