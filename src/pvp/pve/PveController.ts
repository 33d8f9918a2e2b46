/*
 * Runs the entrance to arena and contest. It initialises their controllers along with itself,
 * decides whether a request to open leads to the hub or straight to the arena, and copies the
 * combined flag of the manager to the icon of the building.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ArenaController } from '../arena/ArenaController';
import { BiWuController } from '../biwu/BiWuController';
import { PveManager } from './PveManager';
import { PvePanel } from './PvePanel';

/** Opens the hub of arena and contest, keeps the red dot of its building, and starts both controllers. */
export class PveController extends Controller {
  private readonly manager = PveManager.getInstance();

  static getInstance(): PveController {
    return singleton(PveController);
  }

  override init(): void {
    super.init();
    ArenaController.getInstance().init();
    BiWuController.getInstance().init();
  }

  override gameStartCallBack(): void {
    ArenaController.getInstance().gameStartCallBack();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_PVE_PANEL, this.openHub);
    this.manager.addEventListener(PveManager.FLAG_VALUE_CHANGE, this.updateDot, this);
  }

  /** With one entry the hub would only be in the way. */
  private openHub(): void {
    const functions = FunctionOpenManager.getInstance();
    // The arena is the condition for everything here: while it is closed nothing opens, even if
    // the contest is open. With both open the hub appears; with the arena alone its panel opens
    // directly.
    if (!functions.isOpen(FunctionOpenConst.FUNOPEN_ARENA, true)) return;
    if (functions.isOpen(FunctionOpenConst.FUNOPEN_BI_WU)) singleton(PvePanel).open();
    else this.dispatcher.emit(EventName.OPEN_ARENA_PANEL);
  }

  private updateDot(): void {
    // Takes the flag of the manager as a whole, so the icon does not tell which entry caused it.
    setIconDot({ downId: ActivityIconConst.ICON_ARENA }, this.manager.isFlag);
  }
}
