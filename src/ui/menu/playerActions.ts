import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Alert } from '../base/Alert';
import { LanguageUtil } from '../util/LanguageUtil';

const bus = () => GameDispatcher.getInstance();

function confirm(questionId: number, onOk: () => void): void {
  const [text, okLabel, noLabel] = LanguageUtil.getLanguageArr([questionId, 101476, 34]);
  Alert.ask({ text, okLabel, noLabel, onOk });
}

/** What the player menus can do with another player. The features that hear the events do the work. */
export const playerActions = {
  viewInfo: (playerId: string) => bus().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId }),
  inviteToGuild: (playerId: string) => bus().emit(EventName.REQ_INVITE_GUILD, { playerId }),
  chat: (roleID: string) => bus().emit(EventName.CHAT_OTHER_PLAYER_INFO_SEND, { roleID }),
  addFriend: (id: string) => bus().emit(EventName.REQ_FRIEND_ADD, { id }),
  deleteFriend: (id: string) => confirm(100285, () => bus().emit(EventName.REQ_FRIEND_DEL, { id })),
  block: (id: string) => confirm(100286, () => bus().emit(EventName.REQ_BLACK_ADD, { id })),
  unblock: (playerId: string) => bus().emit(EventName.REQ_BLACK_DEL, { playerId }),
};
