/*
 * Shows the player's own data and repaints it as the role changes. configUI builds the parts,
 * while active subscribes first and then reads every value afresh, so changes made while the head
 * was hidden appear when it returns. Power takes a separate path through updateFight because it
 * needs the size of the change, whereas the other role values are simply repainted together.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { TweenLiteUtils } from '#core/lib/TweenLiteUtils';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { PRIVILEGE_TYPE } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { MainUIManager } from '../../MainUIManager';
import { FightNumber } from './FightNumber';

const HEAD_FLASH_MS = 400;
/**
 * Any of these repaints everything in refresh. The power change is left out because its listener
 * has to pass on the amount.
 */
const REFRESHING = [
  RoleVo.CHANGE_PLAYER_LVL,
  RoleVo.CHANGE_PLAYER_EXP,
  RoleVo.CHANGE_VIP_LVL,
  RoleVo.CHANGE_PLAYER_NAME,
];

/** Who the player is: head, name, level, fighting power and VIP level, with the way to the recharge. */
export class HudHeadView extends BaseContainer {
  private head: RoleHead;
  private nameLabel: Label;
  private level: ImageFront;
  private expBar: UIProgressBar;
  private fight: FightNumber;
  private vipButton: SimpleButton;
  private vipLevel: ImageFront;
  private rechargeButton: SimpleButton;
  private privilegeMark: Image;

  /** Shows the fighting power; only a gain flashes. */
  updateFight(change: number, animate = false): void {
    // Set before the early return, so a loss or a change of 0 still corrects the digits and skips
    // only the flash and the arrow text.
    this.fight.number.setValue(RoleManager.getInstance().roleInfo.playerFight, 1, animate);
    if (change <= 0) return;
    this.fight.flash();
    this.fight.showChange(change);
  }

  protected override configUI(): void {
    this.add(new Image('mainUISkin_json.main_head_rim_png'));
    this.head = this.add(new RoleHead(), { x: 2, y: 2, scale: 0.97, isSelf: true, showBg: false, touchable: true });
    this.onTap(this.head, () => OpenLinkUtil.openByEvent(EventName.OPEN_ROLE_PANEL));
    this.nameLabel = this.add(new Label(), { x: 110, y: 8, size: 25, textColor: 0xdcdcdc });
    this.add(new Image('master_json.Lv_png'), { x: 110, y: 36 });
    this.level = this.add(ImageFront.getImageFront(), { x: 136, y: 36 });
    const track = new Image('progress_json.bar_bg_1_png', [10, 0, 2, 24]);
    const bar = new Image('progress_json.bar_7_png', [3, 3, 3, 3]);
    this.add(track, { x: 183, y: 41, width: 156, height: 13 });
    this.add(bar, { x: 185, y: 43, width: 151, height: 9 });
    this.expBar = this.add(new UIProgressBar(bar, track));
    this.fight = this.add(new FightNumber(24), { x: 108, y: 66 });

    this.vipButton = new SimpleButton('mainUISkin_json.main_vip_png');
    // The grid marks the stretchable middle of the picture: refresh changes the width with the VIP
    // level, and the ends keep their shape.
    this.add(this.vipButton, { x: 340, y: 5, scale9Grid: [50, 0, 10, 54] });
    this.vipButton.addChildInBtn(new Image('iconSkin_json.icon_vip_png'), { x: 20, y: 13 });
    this.vipLevel = this.vipButton.addChildInBtn(ImageFront.getImageFront(), { x: 55, y: 13 });
    this.onTap(this.vipButton, () => OpenLinkUtil.openByEvent(EventName.OPEN_VIP_PANEL));
    // The starting x suits a one-digit VIP level, 340 + 115 = 455; refresh moves the button when
    // the level is longer.
    this.rechargeButton = this.add(new SimpleButton('mainUISkin_json.main_recharge_png'), { x: 455, y: 5 });
    this.onTap(this.rechargeButton, () => OpenLinkUtil.openByEvent(EventName.OPEN_RECHARGE_PANEL));
    this.privilegeMark = this.add(new Image('mainUISkin_json.privilege_1_png'), { x: 470, y: 65 });
  }

  protected override active(): void {
    const { roleInfo } = RoleManager.getInstance();
    for (const change of REFRESHING) this.listen(roleInfo, change, this.refresh);
    this.listen(roleInfo, RoleVo.CHANGE_PLAYER_FIGHT, ({ data }) => this.updateFight(data, true));
    this.listen(PrivilegeManager.getInstance(), PrivilegeManager.PANEL_UPDATE, this.updatePrivilege);
    this.listenBus(EventName.UPDATE_VIP_BUBBLE, ({ data }) => this.showVipBubble(data.num));
    this.listenBus(EventName.FLY_HEAD_COMPELE, ({ data }) => {
      // The sender's callback is handed to the flash, so whoever sent the event can continue from
      // it. An event without data still flashes, with no callback.
      TweenLiteUtils.lighting(this.head, HEAD_FLASH_MS, data?.callBack, null, data?.callThisObj);
    });
    this.refresh();
    this.updatePrivilege();
    // Read from the manager because the event may have come before this view was listening.
    this.showVipBubble(MainUIManager.getInstance().vipBubbleNum);
    // A change of 0 without animation puts the current power in place at once, so showing the head
    // again does not look like a gain.
    this.updateFight(0);
  }

  private refresh(): void {
    const role = RoleManager.getInstance().roleInfo;
    // While the level is 0 or missing the role data is treated as not ready, and the labels, bar
    // and buttons stay as they are.
    if (!role.playerLvl) return;
    this.head.headId = role.playerAvatarId;
    this.nameLabel.text = role.playerName;
    this.level.setText(role.playerLvl, 'front_black', 0);
    this.expBar.setValue(Number(role.playerExp), Number(role.playerMaxExp), true);
    this.vipLevel.setText(role.playerVipLvl, 'front_vip', -40);
    // The width is 95 plus 20 for each digit: 115 for level 9, 135 for level 12. It must be set
    // before the next line, which places the recharge button against the right edge.
    this.vipButton.width = 95 + 20 * String(role.playerVipLvl).length;
    this.rechargeButton.x = this.vipButton.x + this.vipButton.width;
  }

  private updatePrivilege(): void {
    this.privilegeMark.visible = PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.PLAYER);
  }

  private showVipBubble(count: number): void {
    // Only whether the count is above 0 matters; the number itself is not passed to the bubble.
    this.vipButton.setBubble(count > 0, -6);
  }
}
