/*
 * Shows a head picture with a frame over it, either set by hand or taken from the player's role.
 * With `isSelf` on, entering the stage starts listening to the role and draws its present state,
 * which makes up for changes missed before. Each later change runs `showSelf`, which goes through
 * the same `headId` and `setFrame` that outside callers use.
 */
import { AppearanceManager } from '#city/AppearanceManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { BaseContainer } from '../base/BaseContainer';

/** A player's head in its frame, 100 x 100. */
export class RoleHead extends BaseContainer {
  private background: Image;
  private head: Image;
  private frame: Image;
  private gPlayerAvatarId: number;
  private gIsSelf: boolean;

  get headId(): number {
    return this.gPlayerAvatarId;
  }

  set headId(avatarId: number) {
    this.gPlayerAvatarId = avatarId;
    this.head.loadByURL(UrlManager.getRoleHeadUrl(avatarId));
  }

  /** Whether it shows, and follows, the player's own head and frame. */
  get isSelf(): boolean {
    return this.gIsSelf;
  }

  set isSelf(value: boolean) {
    this.gIsSelf = value;
    // On the stage `active` has already run, so it is called again here; off the stage the next
    // entry does it. Turning `isSelf` off leaves the last head and frame in view.
    if (this.onStage) this.active();
  }

  set showBg(value: boolean) {
    this.background.visible = value;
  }

  /** Has no effect; see `showBg`. */
  set headBgVisible(_value: boolean) {}

  /** Frame 0, like one that the table lacks, is none. */
  setFrame(frameId: number): void {
    // The picture is chosen by the record's `image`, not by `frameId` itself.
    const vo = frameId ? AppearanceManager.getInstance().getHeadFrameVo(frameId) : undefined;
    this.frame.source = vo ? UrlManager.getHeadFrameUrl(vo.image) : '';
  }

  /** Clears the head and the frame. */
  reset(): void {
    // `gIsSelf` stays as it is, so a head that follows the player fills again at the next change
    // or entry.
    this.gPlayerAvatarId = 0;
    this.head.reset();
    this.frame.reset();
  }

  protected override configUI(): void {
    this.gPlayerAvatarId = 0;
    this.gIsSelf = false;
    this.width = this.height = 100;
    this.touchChildren = false;
    this.background = this.add(new Image(UrlManager.getHeadFrameUrl(0)));
    const group = this.add(new Box(), { x: 5, y: 5, width: 90, height: 90 });
    this.head = group.add(new Image(), { width: 90, height: 90 });
    // Given no size, unlike the head, so that the frame keeps its picture's own and is centred on
    // the head.
    this.frame = group.add(new Image(), { horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override active(): void {
    if (!this.gIsSelf) return;
    const role = RoleManager.getInstance().roleInfo;
    this.listen(role, RoleVo.CHANGE_PLAYER_HEAD, this.showSelf);
    this.listen(role, RoleVo.CHANGE_HEAD_FRAME, this.showSelf);
    this.showSelf();
  }

  private showSelf(): void {
    // The listeners can outlast `isSelf`; without this check the next change of the player would
    // replace a head set by hand.
    if (!this.gIsSelf) return;
    const { playerAvatarId, headFrame } = RoleManager.getInstance().roleInfo;
    this.headId = playerAvatarId;
    this.setFrame(headFrame);
  }
}
