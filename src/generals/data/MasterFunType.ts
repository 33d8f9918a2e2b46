/** The function tabs of the general panel. */
export enum MasterFunType {
  /** Information. */
  XINGXI = 0,
  /** Awakening. */
  JUEXING = 1,
  /** Troops and formations. */
  BINGZHONG = 2,
  /** Step-up. */
  JINJIE = 3,
  /** Training. */
  XIULIAN = 4,
  FETTER = 5,
  /** Break-through. */
  TUPO = 6,
  GODCLOTH = 7,
  UPQUAILTY = 8,
}
