import { type PlayerMenuParams, ZorDownMenu } from '#ui/menu/ZorDownMenu';
import { ZorDownMenuConst as Kind } from '#ui/menu/ZorDownMenuConst';
import { FriendManager } from '../friends/FriendManager';
import { GuildManager } from '../GuildManager';

/**
 * Opens the drop-down menu on another player at a stage point: the four entries that all such menus have, then the
 * caller's own. Left out, those are the invitation into the guild, for a player who may give one. Unless
 * `offersRemoval` is off, the entries for a friend and for a blocked player take him off their list.
 */
export function openPlayerMenu(
  params: PlayerMenuParams,
  x: number,
  y: number,
  ownKinds: readonly number[] = GuildManager.getInstance().isOfficer ? [Kind.TYPE_ADD_GUILD] : [],
  offersRemoval = true,
): void {
  const { playerId } = params;
  const friends = FriendManager.getInstance();
  const kinds = [
    Kind.TYPE_VIEW_INFO,
    offersRemoval && friends.getFriendVoByPlayerId(playerId) ? Kind.TYPE_DELETE_FRIEND : Kind.TYPE_ADD_FRIENDS,
    offersRemoval && friends.checkIsBlack(playerId) ? Kind.TYPE_DELETE_BLACK : Kind.TYPE_PULL_BLACK,
    Kind.TYPE_PRIVATE_CHAT,
  ];
  ZorDownMenu.setData([...kinds, ...ownKinds], params, x, y);
}
