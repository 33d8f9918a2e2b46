import { HubPanelBase } from '#activities/HubPanelBase';
import type { TabData } from '#ui/widgets/TabData';
import { PrivilegeContentView } from './PrivilegeContentView';
import { PrivilegeManager } from './PrivilegeManager';

/** The window of the privilege cards: a tab for each card on offer, and one view that shows them in turn. */
export class PrivilegePanel extends HubPanelBase<number, PrivilegeContentView> {
  constructor() {
    super(HubPanelBase.WELFARE_LOOK);
  }

  protected get flags(): PrivilegeManager {
    return PrivilegeManager.getInstance();
  }

  protected get tabDatas(): TabData<number>[] {
    return this.flags.openConfigs.map(({ type, name }) => this.tab(type, name));
  }

  protected override get titleSource(): string {
    return 'offers_json.title_privilege_png';
  }

  override setPage(type: number): void {
    super.setPage(type);
    this.currentView?.setData(type);
  }

  protected initClasss(): void {}

  protected override createPage(): PrivilegeContentView {
    return PrivilegeContentView.getInstance();
  }
}
