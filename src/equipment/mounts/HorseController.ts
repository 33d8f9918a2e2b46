/*
 * Links the mount window, its managers and the server. Requests leave as events on the managers
 * and are sent from here as messages; the answers go back to the same managers to be parsed, so
 * this class keeps no mount data itself. Strengthening, advance and fly-up have controllers of
 * their own, which are started along with this one.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_RIDE_DAN_USE_NUM, C_RIDE_MANUAL, M_RIDE_DAN_USE_NUM, M_RIDE_MANUAL } from '#protocol';
import { HorseAdvanceController } from './advance/HorseAdvanceController';
import { HorseBookManager } from './book/HorseBookManager';
import { HorseFlyUpController } from './flyUp/HorseFlyUpController';
import { HorseConst } from './HorseConst';
import { HorseManager } from './HorseManager';
import { HorseStrengthController } from './strength/HorseStrengthController';
import { HorsePanel } from './window/HorsePanel';

/** Opens the mount window, carries the messages about pills and the book, and starts the controllers of its pages. */
export class HorseController extends Controller {
  private readonly manager = HorseManager.getInstance();
  private readonly book = HorseBookManager.getInstance();

  static getInstance(): HorseController {
    return singleton(HorseController);
  }

  override init(): void {
    super.init();
    // These controllers are reached only through their singletons, so without this loop their
    // pages' listeners would not be set up from here.
    for (const page of [HorseStrengthController, HorseAdvanceController, HorseFlyUpController])
      page.getInstance().init();
  }

  protected override listNotification(): void {
    // The event may come without data; the page then falls back to strengthening and the general
    // to 0.
    this.on(EventName.OPEN_HORSE, ({ data }) => this.openPanel(data?.page, data?.roleId));
    // The manager speaks of equipId where the message has rideId; both mean the mount.
    this.manager.addEventListener(HorseManager.REQ_DAN_INFO, ({ data }) =>
      this.socket.send(C_RIDE_DAN_USE_NUM.of({ generalId: data.generalId, rideId: data.equipId })),
    );
    this.book.addEventListener(HorseBookManager.BOOK_REQ, () => this.socket.send(new C_RIDE_MANUAL()));
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_RIDE_DAN_USE_NUM, (message) => this.manager.parseMsgDanInfo(message));
    this.onMsg(M_RIDE_MANUAL, (message) => this.book.parseMsgData(message));
  }

  private openPanel(page: number = HorseConst.VIEW_INDEX_STRENGTH, roleId = 0): void {
    // A page needs the gate of the whole window as well as its own. Advance, for example, needs
    // both the strengthening and the advance gate, while a page without its own gate is checked
    // against the window's.
    const gates = [FunctionOpenConst.FUNOPEN_HORSE_STRENG, HorseConst.getFunIdByPage(page)];
    // Stops at the first closed gate, so a later one is not asked about.
    if (gates.every((id) => FunctionOpenManager.getInstance().isOpen(id, true))) {
      singleton(HorsePanel).showPanel(page, [roleId]);
    }
  }
}
