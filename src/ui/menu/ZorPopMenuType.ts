/** The actions that the player pop menu can offer. */
export enum ZorPopMenuType {
  CHECK_OTHER = 1,
  INVITE_GUILD,
  ADD_FRIEND,
  PRIVATE_CHAT,
  DEL_FRIEND,
  ADD_BLACK,
}
