import type { RechargeRecord, RoleReport } from '#sdk/Adapter';

/** Named values as the page hands them over; `ConfigManager` gives them their types. */
export type StartParameters = Record<string, unknown>;

/** An entry of the debug panel's drop-down: a log type and its label. */
export interface LogTypeEntry {
  type: number;
  value: string;
}

/** What the host page offers the two programs. The names are fixed, and a page may leave out any of them. */
export interface HostPage {
  /** Absent: the main program offers the developer login. */
  parameters: StartParameters;
  /** Version by path below `resource/`. */
  verData: Record<string, string | number>;

  reportStep(step: number, playerId?: string, serverId?: number): void;
  reportLoadingTime(kind: number, ms: number, serverId?: number): void;

  /** The page's own bar, until the login view shows. */
  setLoadingProgress(percent: number): void;
  hideLoading(): void;
  /** The loader cannot even draw an alert: the page says so itself. */
  showLoadingFailure(): void;
  /** The loader's bar, from the tap on start until the world is entered. */
  setLoadingProgress2(percent: number): void;
  hideLoading2(): void;
  /** The main program shows something that the loader's bar must not lie over. */
  setLoadingCovered(isCovered: boolean): void;

  /** Loads the main program from a content address. */
  loadFileTime(address: string): void;
  showAlert(text: string): void;
  copyClipBoard(text: string): boolean;
  /** The log panel; in development only. */
  showDebug(typeList: readonly LogTypeEntry[], tab: number, content: string): void;
  hideDebug(): void;

  recharge(record: RechargeRecord): void;
  report(report: RoleReport): void;
}

/** What the loader puts on the page as `GameLoader`. */
export interface LoaderEntry {
  /** Starts the stage inside the element and the loader on it. `skipLogin` starts the preselected server at once. */
  start(frame: HTMLElement, options?: { skipLogin?: boolean }): Promise<void>;
  finish(): void;
  enterGame(): void;
  showProgress(fraction: number): void;
  setCovered(isCovered: boolean): void;
  showAlert(text: string): void;
}

declare global {
  interface Window extends Partial<HostPage> {
    GameLoader?: LoaderEntry;
  }
}
