import { OperationActivityBaseManager } from './operation/OperationActivityBaseManager';

/** A tab of an activity hub. It is open while the server lists its activity, unless it has an `isOpen` of its own. */
export interface HubTab {
  title(): string;
  /** One of `OperationActivityBaseConst`. */
  activityId?: number;
  isOpen?(): boolean;
}

const UNKNOWN_NAME = 'xx';
const NO_ACTIVITY = -1;

/** The tabs of one hub by kind: how they are called, and when they are open. */
export class HubTabs {
  constructor(private readonly tabs: Readonly<Partial<Record<number, HubTab>>>) {}

  getTabName(kind: number): string {
    return this.find(kind)?.title() ?? UNKNOWN_NAME;
  }

  getActivityIdByTabType(kind: number): number {
    return this.find(kind)?.activityId ?? NO_ACTIVITY;
  }

  checkIsOpen(kind: number): boolean {
    const isOpen = this.find(kind)?.isOpen;
    return isOpen ? isOpen() : OperationActivityBaseManager.getInstance().isOpen(this.getActivityIdByTabType(kind));
  }

  private find(kind: number): HubTab | undefined {
    return this.tabs[kind];
  }
}
