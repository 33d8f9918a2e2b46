import { captured, clock, GameTouch, stage } from '#engine';
import { Controller } from '../app/Controller';
import { Debug } from '../app/Debug';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { type LogLevel, LogLines } from '../lib/log';
import { singleton } from '../lib/singleton';
import { RoleManager } from '../role/RoleManager';
import { DebugConst } from './DebugConst';
import { DebugManager } from './DebugManager';

const LEFT = { from: 0, to: 200 };
const RIGHT = { from: 1000, to: 1280 };
/** The stage x of the taps that open the panel. */
const OPENING_TAPS = [LEFT, RIGHT, RIGHT, LEFT, LEFT, LEFT];
const MAX_PAUSE_MS = 1000;

const LOG_TYPES: Record<LogLevel, number> = {
  info: DebugConst.TYPE_INFO,
  warn: DebugConst.TYPE_WARN,
  error: DebugConst.TYPE_ERROR,
};

/** Collects the log of a debug build and shows it in the page's panel, which a GM opens with six hidden taps. */
export class DebugController extends Controller {
  private readonly manager = DebugManager.getInstance();
  private shownTab: number = DebugConst.TAB_LOG;
  private shownType: number = DebugConst.TYPE_ALL;
  private isOpen = false;
  private tapsCounted = 0;
  private lastTapTime = 0;

  static getInstance(): DebugController {
    return singleton(DebugController);
  }

  override init(): void {
    if (!Debug.IS_DEBUG) return;
    super.init();
    this.collectLines();
    window.zorLibs = { GameDispatcher };
    window.EventName = EventName;
  }

  override gameStartCallBack(): void {
    // Heard on the way down, since the box under the finger may stop it. Of quick taps only the first raises `TAP`.
    if (RoleManager.getInstance().roleInfo.isOpenGM)
      stage.addEventListener(captured(GameTouch.BEGIN), this.onTap, this);
  }

  open(): void {
    this.shownTab = DebugConst.TAB_LOG;
    this.shownType = DebugConst.TYPE_ALL;
    this.isOpen = true;
    this.show();
  }

  protected override listNotification(): void {
    this.on(EventName.CHANGE_DEBUG_TAB, ({ data }) => this.changeTab(data ?? DebugConst.TAB_LOG));
    this.on(EventName.CHANGE_DEBUG_LOG, ({ data }) => this.changeType(data ?? DebugConst.TYPE_ALL));
    this.on(EventName.CLOSE_DEBUG_VIEW, this.onClose);
    this.on(EventName.CLEAR_DEBUG_LOG, () => this.manager.clearLog(this.shownType));
    this.manager.addEventListener(DebugManager.ADD_LOG, this.onAddLog, this);
  }

  private collectLines(): void {
    const { manager } = this;
    LogLines.getInstance().addEventListener(
      LogLines.LINE,
      ({ data }) => manager.addLog(LOG_TYPES[data.level], ...data.values),
      this,
    );
    // Not `addEventListener`: the test runner stops failing on uncaught errors once anybody listens that way.
    window.onerror = (message, _file, _line, _column, error) => manager.addLog(DebugConst.TYPE_ERROR, error ?? message);
    window.onunhandledrejection = ({ reason }) => manager.addLog(DebugConst.TYPE_ERROR, reason);
  }

  private onTap({ stageX }: GameTouch): void {
    if (clock.now - this.lastTapTime > MAX_PAUSE_MS) this.tapsCounted = 0;
    const { from, to } = OPENING_TAPS[this.tapsCounted];
    this.tapsCounted = stageX >= from && stageX <= to ? this.tapsCounted + 1 : 0;
    this.lastTapTime = clock.now;
    if (this.tapsCounted < OPENING_TAPS.length) return;
    this.tapsCounted = 0;
    this.open();
  }

  private changeTab(tab: number): void {
    if (tab === this.shownTab) return;
    this.shownTab = tab;
    this.show();
  }

  private changeType(type: number): void {
    if (type === this.shownType) return;
    this.shownType = type;
    if (this.shownTab === DebugConst.TAB_LOG) this.show();
  }

  private onClose(): void {
    this.isOpen = false;
  }

  /** The event names no type, so only the log of all types follows new lines. */
  private onAddLog(): void {
    if (this.isOpen && this.shownType === DebugConst.TYPE_ALL) this.show();
  }

  private show(): void {
    WebInterfaceUtil.showDebug(DebugConst.getTypeList(), this.shownTab, this.manager.getLogContent(this.shownType));
  }
}
