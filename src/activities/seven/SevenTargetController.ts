/*
 * Runs the icon of the seven-day hub and hands its base class the row that describes the hub's one
 * tab. It keeps no time of its own: open state and end are read from `SevenBossManager`. New boss
 * data makes that manager emit `UPDATE_KAIFU_SEVEN_TARGET`, on which the icon is checked again
 * here.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ActivityBaseController } from '../ActivityBaseController';
import type { HubRow } from '../ActivityHubPanel';
import { SevenBossController } from './boss/SevenBossController';
import { SevenBossManager } from './boss/SevenBossManager';
import { SevenBossPanel } from './boss/SevenBossPanel';
import { SevenTargetManager } from './SevenTargetManager';
import { SEVEN_TARGET_TYPE } from './SevenTargetType';

/**
 * A further tab needs its type, its page in `pages` and its controller here, and a title and gate
 * in `SevenTargetConst`.
 */
const HUB: HubRow = {
  Manager: SevenTargetManager,
  firstTab: SEVEN_TARGET_TYPE.SEVEN_BOSS,
  controllers: [SevenBossController],
  pages: { [SEVEN_TARGET_TYPE.SEVEN_BOSS]: SevenBossPanel },
  title: UrlManager.getPanelTitleUrl('sevenTarget'),
  headerUrl: (tab) => UrlManager.getSevenTargetTopBg(tab),
};

/** The hub of the first seven days after the server's opening, which runs as long as its bosses do. */
export class SevenTargetController extends ActivityBaseController {
  constructor() {
    super();
    // The open state alone decides.
    this.gHasData = true;
  }

  static getInstance(): SevenTargetController {
    return singleton(SevenTargetController);
  }

  /**
   * `remainTime` is 0 while the tab's function is closed and falls to 0 or below at the end, so
   * one comparison covers both cases.
   */
  override get isOpen(): boolean {
    return SevenBossManager.getInstance().remainTime > 0;
  }

  override get lastSeconds(): number {
    return SevenBossManager.getInstance().endTime;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_KAIFU_SEVEN_TARGET;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_KAIFU_SEVEN_TARGET;
  }

  protected override get hub(): HubRow {
    return HUB;
  }

  /** Whatever the gate says, it does not glow. */
  protected override createIcon(): ActivityIcon | undefined {
    // Without an entry for the function there is no icon at all.
    const own = FunctionOpenConst.getFunctionConstData(this.funcOpenId);
    return own ? this.icons.createIcon(own.upResId, own.upSortId) : undefined;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.checkAtCountdownEnd();
    this.on(EventName.OPEN_KAIFU_SEVEN_TARGET_PANEL, ({ data }) => this.openPanel(data));
    // The event comes after new boss data and also from the page when its countdown runs out.
    this.on(EventName.UPDATE_KAIFU_SEVEN_TARGET, () => this.checkIconShow());
  }
}
