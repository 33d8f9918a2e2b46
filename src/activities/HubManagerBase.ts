import { HubFlagManagerBase } from './HubFlagManagerBase';
import type { HubTabs } from './HubTabs';

/** The manager of an activity hub: the red-dot flags of the tabs that `copy` names. */
export class HubManagerBase extends HubFlagManagerBase {
  /** The tabs ask the hub for its flags, so they are only looked up when they are needed. */
  declare readonly copy: { tabs(): HubTabs };

  get tabs(): HubTabs {
    return this.copy.tabs();
  }

  protected override isTabOpen(type: number): boolean {
    return this.tabs.checkIsOpen(type);
  }
}
