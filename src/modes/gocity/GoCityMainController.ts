/*
 * Links the menu at the city gate to the rest of the game. Initialising it also initialises the
 * controllers of journeys and retreat, and the start of the game makes sure that the menu has
 * entries. From then on it only reacts: one event opens the menu, another passes the manager's
 * flag to the icon.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { AshramController } from './ashram/AshramController';
import { GoCityMainManager } from './GoCityMainManager';
import { GoCityMainView } from './menu/GoCityMainView';
import { TravelController } from './travel/TravelController';

/** Opens the menu at the city gate, keeps the gate's red dot, and starts journeys and retreat. */
export class GoCityMainController extends Controller {
  private readonly manager = GoCityMainManager.getInstance();

  static getInstance(): GoCityMainController {
    return singleton(GoCityMainController);
  }

  override init(): void {
    super.init();
    TravelController.getInstance().init();
    AshramController.getInstance().init();
  }

  override gameStartCallBack(): void {
    // Entries that are already filed take precedence. The check is needed because `setBaseData`
    // replaces the whole map and would discard them.
    if (!this.manager.hasBaseData) this.manager.setBaseData();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_GO_CITY_PANEL, this.onOpenGoCityPanel);
    this.manager.addEventListener(GoCityMainManager.FLAG_VALUE_CHANGE, this.onFlagValuChangeHandler, this);
  }

  private onOpenGoCityPanel(): void {
    const isOpen = FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_GO_CITY, true);
    // While the function is closed the request ends here, and no view is created.
    if (isOpen) singleton(GoCityMainView).open();
  }

  private onFlagValuChangeHandler(): void {
    setIconDot({ downId: ActivityIconConst.ICON_GO_CITY }, this.manager.isFlag);
  }
}
