/** The kinds of game tip, in the order of their buttons. */
export enum GameTipType {
  MasterUseType,
  BookType,
}
