/*
 * Shows one shared banner in the middle of the stage's width when a player has won several fights
 * in a row. `show` fills it and puts it into the given parent; coming on stage starts a single
 * chain of tweens that fades it in, holds it and takes it out again.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, stage, stopTweens } from '#engine';
import type { M_DEFENSE_SUCC_KILLS } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';

const Y = 200;
const FADE_MS = 200;
const SHOW_MS = 4900;

/** The banner for a player who wins fight after fight. */
export class DefenseKillsItem extends BaseContainer {
  private banner: Image;
  private nameLabel: Label;
  private head: RoleHead;

  static show(message: M_DEFENSE_SUCC_KILLS, parent: Box): void {
    const item = singleton(DefenseKillsItem);
    // This writes to the children, so `configUI` must have run before the singleton is handed out.
    item.setData(message);
    // It starts anew also for a second winner while the first is shown.
    item.removeFromParent();
    parent.addChild(item);
  }

  setData({ killTypes, playerName, gameId, playerAvatar }: M_DEFENSE_SUCC_KILLS): void {
    this.banner.source = `defenseSkin_json.defense_kills_${killTypes.value}_png`;
    this.nameLabel.text = RoleManager.getInstance().getSerPlayerName(playerName, gameId);
    this.head.headId = playerAvatar;
  }

  protected override configUI(): void {
    this.touchable = false;
    this.banner = this.add(new Image(), { centered: true });
    this.nameLabel = this.add(new Label(), { x: -130, y: 44, width: 260, size: 20, textAlign: 'center' });
    this.nameLabel.textColor = 0xedac00;
    this.head = this.add(new RoleHead(), { x: -210, y: -40, scale: 0.8, showBg: false });
  }

  protected override active(): void {
    // A chain left from the earlier winner would otherwise remove the banner in the middle of the
    // new showing.
    stopTweens(this);
    this.set({ x: stage.width / 2, y: Y, alpha: 0, scale: 0 });
    // It grows for 200 ms, stands until 4900 ms have passed and is gone after 5100 ms.
    this.startTween(this)
      .to({ alpha: 1, scale: 1 }, FADE_MS)
      .wait(SHOW_MS - FADE_MS)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.removeFromParent());
  }
}
