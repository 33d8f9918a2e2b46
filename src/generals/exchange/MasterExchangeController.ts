/*
 * Ties the exchange's icon, its red dot and its window together. `init` also starts the advisers'
 * controller, whose messages feed the managers. From there events come back: a changed flag
 * updates the dot, the first server list triggers the icon check, and a request on the bus opens
 * the window at a page. The icon counts as open once the advisers' manager has heard from the
 * server.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { AdviserExchangeController } from './AdviserExchangeController';
import { AdviserExchangeManager } from './AdviserExchangeManager';
import { EXCHANGETYPE } from './MasterExchangeConst';
import { MasterExchangeManager } from './MasterExchangeManager';
import { MasterExchangePanel } from './MasterExchangePanel';

/** Keeps the exchange's icon with its red dot, and opens its window. */
export class MasterExchangeController extends ActivityBaseController {
  protected override gHasData = true;

  static getInstance(): MasterExchangeController {
    return singleton(MasterExchangeController);
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_EXCHANGE;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_MASTER_EXCHANGE;
  }

  override get isOpen(): boolean {
    return AdviserExchangeManager.getInstance().isOpen();
  }

  override init(): void {
    super.init();
    AdviserExchangeController.getInstance().init();
  }

  protected override listNotification(): void {
    super.listNotification();
    const flags = MasterExchangeManager.getInstance();
    flags.addEventListener(MasterExchangeManager.FLAG_CHANGE, this.checkFlag, this);
    flags.addEventListener(MasterExchangeManager.CHECK_ICON_SHOW, this.checkIconShow, this);
    this.on(EventName.OPEN_EXCHANGE_PANEL, ({ data }) => this.openPanel(data));
    // The event is compared by id, so that only this function's own opening refreshes the dot.
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => data.id === this.funcOpenId && this.checkFlag());
  }

  /**
   * A request that names no page lands on the advisers' one. While the function itself is not
   * open, nothing is shown, whoever asked.
   */
  protected override openPanel(kind: number = EXCHANGETYPE.ADVISER): void {
    if (FunctionOpenManager.getInstance().isOpen(this.funcOpenId, true)) singleton(MasterExchangePanel).showPanel(kind);
  }

  protected override checkFlag(): void {
    this.setDot(MasterExchangeManager.getInstance().hasFlag());
  }
}
