import { HubFlagManagerBase } from '#activities/HubFlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { MasterLinkConst } from './MasterLinkConst';

/** Whether the treasure and the totem can be raised now. */
export class MasterLinkManager extends HubFlagManagerBase {
  static getInstance(): MasterLinkManager {
    return singleton(MasterLinkManager);
  }

  protected override isTabOpen(kind: number): boolean {
    return MasterLinkConst.checkIsOpen(kind);
  }
}
