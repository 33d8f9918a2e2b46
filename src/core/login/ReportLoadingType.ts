/** The loads whose time is reported. */
export enum ReportLoadingType {
  /** From the start of the loader to its login view. */
  LOGIN = 1,
  CREATE_ROLE = 2,
  MUST = 3,
}
