/** The state of one day of the sign-in. */
export enum SignState {
  NoAchieve,
  CanSign,
  HasSign,
}

/** The state of an award for a number of signed days. */
export enum SignAwardState {
  NoAchieve,
  CanRec,
  HasRec,
}
