/** What has become of a captured general. */
export enum SurrenderState {
  /** Undecided. */
  NONE,
  /** Recruited. */
  SUCC,
  /** He refused to be recruited, and can still be released or killed. */
  FAIL,
  /** Released. */
  GO,
  KILL,
}
