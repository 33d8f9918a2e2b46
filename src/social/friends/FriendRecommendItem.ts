import { SimpleButton } from '#ui/widgets/SimpleButton';
import { openPlayerMenu } from '../shared/openPlayerMenu';
import { FriendItem } from './FriendItem';

/** Somebody who might become a friend, with the player menu. */
export class FriendRecommendItem extends FriendItem {
  protected override configUI(): void {
    super.configUI();
    const menuButton = this.add(new SimpleButton('friendSkin_json.friend_3_png'), { x: 340, y: 24 });
    this.onTap(menuButton, () => {
      const { x, y } = menuButton.localToStage(65, 50);
      openPlayerMenu({ playerId: this.data.id }, x, y);
    });
  }

  /** Nobody is selected here. */
  protected override selectedChanged(): void {}
}
