/*
 * Connects the report screens with the server and with the events that open them. Opening the
 * reports brings up the panel first and sends the request afterwards, so the panel is on screen
 * before the answer comes. The answer is turned into view objects and handed to that same panel. A
 * replay is asked for by the report's id alone.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_MELEE_REPORT_INFO, C_MELEE_VIEW_REPORT, M_MELEE_REPORT_INFO } from '#protocol';
import { MeleeReportVo } from '../MeleeReportVo';
import { MeleePlotPanel } from './MeleePlotPanel';
import { MeleeReportPanel } from './MeleeReportPanel';

/** Asks for the reports of the melee and has them replayed. The end of a replay opens the list again. */
export class MeleeReportController extends Controller {
  static getInstance(): MeleeReportController {
    return singleton(MeleeReportController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_MELEE_REPORT, () => {
      singleton(MeleeReportPanel).open();
      this.socket.send(C_MELEE_REPORT_INFO.of({}));
    });
    this.on(EventName.SEND_MELEE_REVIEW, ({ data: reportId }) =>
      this.socket.send(C_MELEE_VIEW_REPORT.of({ reportId })),
    );
    this.on(EventName.OPEN_MELEE_PLOT, () => singleton(MeleePlotPanel).open());
  }

  protected override registerMsgHandler(): void {
    // Each answer builds new report objects, which is why the panel finds the chosen report again
    // by id.
    this.onMsgAfterConfig(M_MELEE_REPORT_INFO, ({ reportInfo }) =>
      singleton(MeleeReportPanel).setData(reportInfo.map((report) => new MeleeReportVo(report))),
    );
  }
}
