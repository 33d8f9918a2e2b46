/*
 * Puts three views behind tabs and leaves the switching to the base panel, which gets the tabs,
 * their placing and the class for each page from here.
 */
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { topTab } from '#ui/widgets/tabLooks';
import { playerWord } from '../playerTexts';
import { GameTipView } from '../tips/GameTipView';
import { RoleInfoView } from './RoleInfoView';
import { SystemSetupView } from './SystemSetupView';

/**
 * The values serve as keys both for the tabs and for the classes, so a new page needs an entry in
 * `tabDatas` and in `initClasss`.
 */
export enum RolePage {
  INFO,
  SETTINGS,
  TIPS,
}

/** The player's own screen: information, settings and game tips. */
export class RolePanel extends PopTabPanel<RolePage> {
  constructor() {
    super('', true, 2, 1);
    this.setSize(775, 532);
    this.setImgTitle('playerInfo');
    this.openSound = 'click_player';
  }

  protected get tabDatas() {
    return [
      topTab(RolePage.INFO, playerWord('tabInfo')),
      topTab(RolePage.SETTINGS, playerWord('tabSettings')),
      topTab(RolePage.TIPS, playerWord('tabTips')),
    ];
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(10, 0, 0, false, true);
    this.setTabBtnPos(36, 88);
    this.setTabGroupPos(25, 135);
  }

  protected initClasss(): void {
    this.gClass = { [RolePage.INFO]: RoleInfoView, [RolePage.SETTINGS]: SystemSetupView, [RolePage.TIPS]: GameTipView };
  }
}
