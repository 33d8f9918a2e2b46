/*
 * Turns each battle result from the server into a report, kept by `CountryWarManager`. The
 * manager's events come back here: a new report or a claim makes `updateDot` work out the icon's
 * dot again, and a claim also shows the items gained. The panels open by events, and a claim of
 * everything passes from the panel's event through this controller to the manager.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { ATTACK_WON, BattleSide, M_COUNTRY_WAR_FIGHT_RESULT, ReportResult } from '#protocol';
import { MeleeEnterManager } from '../../melee/enter/MeleeEnterManager';
import { CountryWarManager } from '../CountryWarManager';
import { GuideCountryWarManager } from '../guide/GuideCountryWarManager';
import { CountryWarReportPanel } from './CountryWarReportPanel';
import { CountryWarReportVo } from './CountryWarReportVo';
import { CountryWarTips } from './CountryWarTips';
import { reportWord } from './reportTexts';

const { ICON_WAR_REQORT } = ActivityIconConst;

/** Writes a report of each battle that ends, and opens the reports and the rules of the country war. */
export class CountryWarReportController extends Controller {
  private readonly gMgr = CountryWarManager.getInstance();

  static getInstance(): CountryWarReportController {
    return singleton(CountryWarReportController);
  }

  protected override listNotification(): void {
    const { gMgr } = this;
    this.on(EventName.OPEN_COUNTRY_WAR_REPORT_PANEL, () => singleton(CountryWarReportPanel).open());
    this.on(EventName.OPEN_WAR_TIPS_PANEL, () => singleton(CountryWarTips).open());
    // The server keeps no reports, so there is nobody to ask first.
    this.on(EventName.GET_COUNTRY_WAR_REPORT_ALL_AWARD, () => gMgr.getReportAward([...gMgr.reports.keys()]));
    // Both listeners live as long as the controller, so the dot stays right while the report panel
    // is closed.
    gMgr.addEventListener(
      CountryWarManager.REPORT_GET_AWARD,
      ({ data: items }) => {
        // `items` is what the claimed reports held together, shown in one panel.
        ShowRewardPropPanel.showByPropsList(items);
        this.updateDot();
      },
      this,
    );
    gMgr.addEventListener(CountryWarManager.REPORT_ADDED, this.updateDot, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_WAR_FIGHT_RESULT, this.addReport);
  }

  /** The message comes before those that set the player's generals free. */
  private addReport({ cityId, result }: M_COUNTRY_WAR_FIGHT_RESULT): void {
    // The tutorial's battle has taken no city.
    if (GuideCountryWarManager.getInstance().isGuiding) return;
    // The result tells how the attackers fared, not the player; his side decides below whether
    // that is good for him.
    const isAttackWon = result.value === ATTACK_WON;
    // The first of the player's generals in the city stands for his side. Without one he merely
    // watched.
    const [general] = this.gMgr.getGeneralStateVoByCityid(cityId.value);
    // True when the player's side is the one that won. A defender in a battle the attackers lost
    // gives false === false, so he has won; if they win, false === true makes it a loss. Without a
    // general the value means nothing, and the result below passes it over.
    const hasWon = (general?.side === BattleSide.ATTACK) === isAttackWon;
    const report = new CountryWarReportVo();
    report.time = GameManager.getInstance().clientTime;
    report.title = reportWord(isAttackWon ? 'taken' : 'held', this.gMgr.getCityVo(cityId.value)?.cityName ?? '');
    report.result = general ? (hasWon ? ReportResult.WON : ReportResult.LOST) : ReportResult.WATCHED;
    // These reports carry no items, so they are marked as claimed before they are added; otherwise
    // they would count as unclaimed and their rows would show a dot.
    report.claim();
    this.gMgr.addReport(report);
  }

  private updateDot(): void {
    const isDue = this.gMgr.checkReportAward();
    setIconDot({ warId: ICON_WAR_REQORT, count: 1 }, isDue);
    // The flag is kept as a number, 1 for due and 0 for not.
    MeleeEnterManager.getInstance().setFlagValue(ICON_WAR_REQORT, Number(isDue));
  }
}
