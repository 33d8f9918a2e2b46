/*
 * Lists the reports held by `CountryWarManager` and describes the chosen one for the base panel.
 * The button claims nothing itself: it emits an event, `CountryWarReportController` has the
 * manager claim, and `REPORT_GET_AWARD` then brings the panel up to date.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ReportResult } from '#protocol';
import { outcomeWord } from '../../common/panels/outcomeTexts';
import { type ReportDetail, ReportPanelBase } from '../../common/panels/ReportPanelBase';
import { CountryWarManager } from '../CountryWarManager';
import type { CountryWarReportVo } from './CountryWarReportVo';
import { ReportItem } from './ReportItem';
import { reportWord } from './reportTexts';

/**
 * Watching has its own words here, while won and lost share theirs with other reports.
 */
function outcomeOf(result: number): string {
  if (result === ReportResult.WATCHED) return reportWord('watched');
  return outcomeWord(result === ReportResult.WON ? 'won' : 'lost');
}

/** The player's battles in the country war, the newest first, and what the chosen one brought. */
export class CountryWarReportPanel extends ReportPanelBase<ReportItem> {
  constructor() {
    super('countryWarReport', reportWord('claimAll'));
  }

  protected get rowClass() {
    return ReportItem;
  }

  protected describe({ title, result, awardList }: CountryWarReportVo): ReportDetail {
    return { title, outcome: outcomeOf(result), awardList };
  }

  protected onButton(): void {
    GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_REPORT_ALL_AWARD);
  }

  protected override active(): void {
    const war = CountryWarManager.getInstance();
    // On opening no report is passed on; later updates pass the chosen one, so that a new battle
    // does not take the player away from what he reads.
    this.update();
    this.listen(war, CountryWarManager.REPORT_ADDED, () => this.update(this.chosen));
    this.listen(war, CountryWarManager.REPORT_GET_AWARD, () => this.update(this.chosen));
  }

  private update(read?: CountryWarReportVo): void {
    const war = CountryWarManager.getInstance();
    // The reports come in the order they were added. The spread makes a new array, so `reverse`
    // leaves the manager's store alone.
    this.showReports([...war.reports.values()].reverse(), read);
    this.button.visible = war.checkReportAward();
  }
}
