/*
 * Shows the applicants that `FriendManager` holds and asks the server for a fresh list whenever
 * the page becomes active. The answer reaches `fill` through the manager's update event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FriendApplyItem } from './FriendApplyItem';
import { FriendManager } from './FriendManager';
import { FriendPageBase } from './FriendPageBase';
import { FriendQueryView } from './FriendQueryView';

/** Who wants to be a friend, and where to find others. */
export class FriendApplyView extends FriendPageBase<FriendApplyItem> {
  protected override configUI(): void {
    this.buildFrame(FriendApplyItem, true);
    const clearButton = this.strip.add(new SimpleButton('friendSkin_json.friend_9_png'), { x: 296, y: 3 });
    this.onTap(clearButton, () => {
      // Sends one request for each applicant. The manager replaces its array instead of changing
      // it, so a list that arrives meanwhile can't disturb this loop.
      for (const { id } of FriendManager.getInstance().friendApplyList) FriendApplyItem.refuse(id);
    });
    this.side.add(new FriendQueryView());
  }

  protected override active(): void {
    this.listen(FriendManager.getInstance(), FriendManager.EVENT_FRIEND_APPLY_UPDATE, this.fill);
    this.list.scrollV = 0;
    // The list known so far is shown at once; the request below brings a second `fill` when its
    // answer arrives.
    this.fill();
    GameDispatcher.getInstance().emit(EventName.REQ_FRIEND_APPLY_LIST);
  }

  private fill(): void {
    this.list.replaceAllDataProvider(FriendManager.getInstance().friendApplyList);
  }
}
