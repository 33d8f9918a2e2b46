/** The play rates of a battle. `X10` is that of a skipped one. */
export const RATE = { X1: 1, X2: 2, X3: 3, X10: 10 } as const;
