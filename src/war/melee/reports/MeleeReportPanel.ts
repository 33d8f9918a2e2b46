import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { outcomeWord } from '../../common/panels/outcomeTexts';
import { type ReportDetail, ReportPanelBase } from '../../common/panels/ReportPanelBase';
import { MeleeManager } from '../MeleeManager';
import type { MeleeReportVo } from '../MeleeReportVo';
import { MeleeReportItem } from './MeleeReportItem';
import { ownWord, word } from './reportTexts';

/** The battles of the player's generals in the melee, the newest first. The chosen one can be watched again. */
export class MeleeReportPanel extends ReportPanelBase<MeleeReportItem> {
  constructor() {
    super('meleeReport', ownWord('replay'));
  }

  protected get rowClass() {
    return MeleeReportItem;
  }

  setData(reports: readonly MeleeReportVo[]): void {
    const newestFirst = reports.toSorted((one, other) => other.time - one.time);
    const read = newestFirst.find(({ id }) => id === this.chosen?.id);
    this.showReports(newestFirst, read);
    this.button.visible = reports.length > 0;
  }

  protected describe(report: MeleeReportVo): ReportDetail {
    const { cityId, isWon, generalName, enemyPlayerName, enemyGeneralName, awardList } = report;
    return {
      title: word('battleOf', MeleeManager.getInstance().getCityVo(cityId)?.cityName ?? ''),
      outcome: [
        outcomeWord(isWon ? 'won' : 'lost'),
        ownWord('opponents', generalName, enemyPlayerName, enemyGeneralName),
      ].join('\n'),
      awardList,
    };
  }

  protected onButton(): void {
    if (this.chosen) GameDispatcher.getInstance().emit(EventName.SEND_MELEE_REVIEW, this.chosen.id);
  }

  protected override configUI(): void {
    super.configUI();
    // Until the first answer there is nothing to show.
    this.setData([]);
  }

  /** The next opening begins with the newest. */
  protected override deActive(): void {
    this.list.itemIndex = -1;
  }
}
