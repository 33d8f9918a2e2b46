/** What the label of a `UIProgressBar` says, after its word. */
export enum ProgressLabelType {
  NONE,
  /** "7" */
  CURRENT,
  /** "7/10" */
  FRACTION,
  /** "70%" */
  PERCENT,
  /** "15/10": the value asked for, also above the total. */
  REQUESTED,
}

/** How the bar picture of a `UIProgressBar` comes to its length. */
export enum ProgressBarType {
  STRETCH,
  /** It keeps its size and is cut off. */
  MASK,
}
