/** Which roster a screen shows. */
export enum MasterTotalTabType {
  MASTER = 0,
  SUB_MASTER = 1,
}
