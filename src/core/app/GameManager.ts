import { clock, type DataEventType, Emitter, eventType } from '#engine';
import { singleton } from '../lib/singleton';

/** The start-up flags, the session flags and the server's clock. */
export class GameManager extends Emitter {
  static readonly LOADED_PRELOAD = eventType('LOADED_PRELOAD');
  static readonly LOADED_THEME_CONFIG = eventType('LOADED_THEME_CONFIG');
  static readonly CAN_LOAD_MUST_RES = eventType('CAN_LOAD_MUST_RES');
  static readonly LOADED_MUST_RES = eventType('LOADED_MUST_RES');
  static readonly DECODED_CONFIG = eventType('DECODED_CONFIG');
  static readonly GOT_PLAYER_DATA = eventType('GOT_PLAYER_DATA');
  static readonly LOADED_GUIDE_RES = eventType('LOADED_GUIDE_RES');
  /** Raised on the bus at local midnight of the server's clock. */
  static readonly CROSS_NEXT_DAY = eventType('CROSS_NEXT_DAY');
  /** Raised on the bus when a ping reply has set the clock. */
  static readonly GET_PING_SUCCESS = eventType('GET_PING_SUCCESS');

  isLoadedDefaultConfig = false;
  /** The world was entered and the connection is being restored. */
  isTryReConnect = false;
  /** The server took the last login as the return of a running session. */
  isReConnect = false;
  hasSelectedPlayer = false;
  /** The server ended the session because of the play-time limit. */
  isFcmLogout = false;
  /** The player was told that only a reload goes on from here; nothing reconnects any more. */
  hasEnded = false;
  /** When the server opened, in server seconds. */
  openTime = 0;

  /** The events of the flags that are set. */
  private readonly reached = new Set<DataEventType>();
  /** Server milliseconds minus the engine's. */
  private clockOffset = Number.NaN;

  static getInstance(): GameManager {
    return singleton(GameManager);
  }

  get isLoadedPreload(): boolean {
    return this.reached.has(GameManager.LOADED_PRELOAD);
  }

  set isLoadedPreload(value: boolean) {
    this.setFlag(GameManager.LOADED_PRELOAD, value);
  }

  get isLoadedThemeConfig(): boolean {
    return this.reached.has(GameManager.LOADED_THEME_CONFIG);
  }

  set isLoadedThemeConfig(value: boolean) {
    this.setFlag(GameManager.LOADED_THEME_CONFIG, value);
  }

  get canLoadMustRes(): boolean {
    return this.reached.has(GameManager.CAN_LOAD_MUST_RES);
  }

  set canLoadMustRes(value: boolean) {
    this.setFlag(GameManager.CAN_LOAD_MUST_RES, value);
  }

  get isLoadedMustRes(): boolean {
    return this.reached.has(GameManager.LOADED_MUST_RES);
  }

  set isLoadedMustRes(value: boolean) {
    this.setFlag(GameManager.LOADED_MUST_RES, value);
  }

  get isDecodedConfig(): boolean {
    return this.reached.has(GameManager.DECODED_CONFIG);
  }

  set isDecodedConfig(value: boolean) {
    this.setFlag(GameManager.DECODED_CONFIG, value);
  }

  /** The only flag that turns false again: from a lost connection until the data has come anew. */
  get isGotPlayerData(): boolean {
    return this.reached.has(GameManager.GOT_PLAYER_DATA);
  }

  set isGotPlayerData(value: boolean) {
    this.setFlag(GameManager.GOT_PLAYER_DATA, value);
  }

  get isLoadedGuideRes(): boolean {
    return this.reached.has(GameManager.LOADED_GUIDE_RES);
  }

  set isLoadedGuideRes(value: boolean) {
    this.setFlag(GameManager.LOADED_GUIDE_RES, value);
  }

  /** Server time in milliseconds. NaN until the server has told it, so that nothing counts as open by accident. */
  get clientMSTime(): number {
    return this.clockOffset + clock.now;
  }

  /** Server time in whole seconds; NaN until it is known. */
  get clientTime(): number {
    return Math.floor(this.clientMSTime / 1000);
  }

  get serverSec(): number {
    return this.clientTime;
  }

  getServerDate(): Date {
    return new Date(this.clientMSTime);
  }

  /** The server tells whole seconds only: a clock that is within that second stays, or countdowns would stutter. */
  setServerTime(seconds: number): void {
    if (seconds !== this.clientTime) this.clockOffset = seconds * 1000 - clock.now;
  }

  /** Calls back at once when the flag of that event is set, else the next time it is. */
  when(flagEvent: DataEventType, callback: () => void): void {
    if (this.reached.has(flagEvent)) callback();
    else this.once(flagEvent, callback);
  }

  private setFlag(flagEvent: DataEventType, value: boolean): void {
    if (!value) {
      this.reached.delete(flagEvent);
      return;
    }
    this.reached.add(flagEvent);
    this.emit(flagEvent);
  }
}
