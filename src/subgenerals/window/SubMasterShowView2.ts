import { SubMasterShowView } from './SubMasterShowView';

/** The sub-general who is chosen in the list. No general is, so it offers no change. */
export class SubMasterShowView2 extends SubMasterShowView {
  override get isMasterView(): boolean {
    return false;
  }
}
