/*
 * Draws an applicant's row with two buttons that send the numbers 0 and 1 as answers. Both end in
 * `reply`, which emits a request holding a list of one answer. Nothing here takes the row away;
 * that follows from the applicants' list being filled anew.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FriendItem } from './FriendItem';

const REFUSE = 0;
const ACCEPT = 1;

/** Somebody who wants to be a friend. */
export class FriendApplyItem extends FriendItem {
  static refuse(playerId: string): void {
    reply(playerId, REFUSE);
  }

  protected override configUI(): void {
    super.configUI();
    const refuseButton = this.add(new SimpleButton('friendSkin_json.friend_1_png'), { x: 288, y: 48 });
    const acceptButton = this.add(new SimpleButton('friendSkin_json.friend_2_png'), { x: 348, y: 48 });
    // The player is read at the tap and not when the button is built, so a row that has been given
    // other data answers for the player it now shows.
    this.onTap(refuseButton, () => this.isSettled && FriendApplyItem.refuse(this.data.id));
    this.onTap(acceptButton, () => this.isSettled && reply(this.data.id, ACCEPT));
  }

  /** Nobody is selected here. */
  protected override selectedChanged(): void {}
}

function reply(friendId: string, result: number): void {
  GameDispatcher.getInstance().emit(EventName.REQ_FRIEND_APPLY_REPLY, { list: [{ friendId, result }] });
}
