import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Alert } from '../base/Alert';
import { languageTexts } from '../util/languageTexts';

const word = languageTexts({
  cancel: 34,
  askDeleteFriend: 100285,
  askBlock: 100286,
  ok: 101476,
});

const bus = () => GameDispatcher.getInstance();

/** Carries out what cannot be undone once the player has agreed. */
export function confirm(text: string, onOk: () => void): void {
  Alert.ask({ text, okLabel: word('ok'), noLabel: word('cancel'), onOk });
}

/** What the player menus can do with another player. The features that hear the events do the work. */
export const playerActions = {
  viewInfo: (playerId: string) => bus().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId }),
  inviteToGuild: (playerId: string) => bus().emit(EventName.REQ_INVITE_GUILD, { playerId }),
  chat: (roleID: string) => bus().emit(EventName.CHAT_OTHER_PLAYER_INFO_SEND, { roleID }),
  addFriend: (id: string) => bus().emit(EventName.REQ_FRIEND_ADD, { id }),
  deleteFriend: (id: string) => confirm(word('askDeleteFriend'), () => bus().emit(EventName.REQ_FRIEND_DEL, { id })),
  block: (id: string) => confirm(word('askBlock'), () => bus().emit(EventName.REQ_BLACK_ADD, { id })),
  unblock: (playerId: string) => bus().emit(EventName.REQ_BLACK_DEL, { playerId }),
};
