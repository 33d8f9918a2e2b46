/*
 * Switches between a level page and a gold page that share one background, head and title. Both
 * pages are built once and stay attached; `isShowVip` only changes which is visible, along with
 * the pictures of title and button. While the window is active, a change of the role's VIP level
 * or experience redraws the head and the level page.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { Effect } from '#ui/effect/Effect';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RechargePage } from '../recharge/RechargePage';
import { VipHeadView } from './VipHeadView';
import { VipLevelPage } from './VipLevelPage';
import { VipWindowBase } from './VipWindowBase';

const LEVEL_GLOW = 10021;
const BUTTON_GLINTS = 10020;

/** The player's VIP level above one of two pages: the levels with their gifts, or the gold packs. */
export class VipPanel extends VipWindowBase {
  private main: Box;
  private title: Image;
  private head: VipHeadView;
  private levelPage: VipLevelPage;
  private rechargePage: RechargePage;
  private switchButton: SimpleButton;

  /** True shows the levels, false the gold packs. */
  set isShowVip(isShown: boolean) {
    this.levelPage.visible = isShown;
    this.rechargePage.visible = !isShown;
    this.title.source = isShown ? 'vipSkin_json.title_png' : 'rechargeSkin_json.title_png';
    this.switchButton.source = isShown ? 'vipSkin_json.btn_png' : 'rechargeSkin_json.btn_png';
    if (!isShown) this.rechargePage.scrollToStart();
  }

  updateVipView(): void {
    this.head.draw();
    this.levelPage.draw();
  }

  protected override configUI(): void {
    this.main = this.add(new Box(), { touchEnabled: false });
    this.main.add(new Image('vipSkin_json.bg_png'), { x: 160, y: 30 });
    this.title = this.main.add(new Image(), { x: 540, y: 42 });
    this.head = this.main.add(new VipHeadView());
    this.levelPage = this.main.add(new VipLevelPage());
    this.rechargePage = this.main.add(new RechargePage(), { x: 182, y: 262 });
    this.switchButton = this.main.add(new SimpleButton(), { x: 895, y: 140 });
    // The visibility of the level page is the only record of which page is up, so a tap just
    // inverts it.
    this.onTap(this.switchButton, () => {
      this.isShowVip = !this.levelPage.visible;
    });
    // This comes last because the setter touches both pages, the title and the button, which must
    // all exist by then.
    this.isShowVip = true;
  }

  protected override active(): void {
    const role = RoleManager.getInstance().roleInfo;
    this.listen(role, RoleVo.CHANGE_VIP_LVL, this.updateVipView);
    this.listen(role, RoleVo.CHANGE_VIP_EXP, this.updateVipView);
    this.head.draw();
    // With `isPlayerClose` set, the window jumps to the player's own level, but never below 1:
    // level 0 selects 1, level 5 selects 5. Otherwise the selection is left alone and only
    // redrawn.
    if (this.isPlayerClose) this.levelPage.select(Math.max(role.playerVipLvl, 1));
    else this.levelPage.draw();
    this.startEffect(Effect.createEffect(LEVEL_GLOW), 270, 177, this.main, 2);
    this.startEffect(Effect.createEffect(BUTTON_GLINTS), 987, 174, this.main);
  }
}
