/** Why the role is reported to the channel. */
export enum ChangeReportType {
  ENTER_SERVER = 1,
  /** Sent when the server confirms a new name. */
  CREATE_ROEL = 2,
  LEVEL_UP = 3,
}
