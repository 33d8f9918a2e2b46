import { FunctionOpenConst } from '#guide/FunctionOpenConst';

/** The entries of the hub; they stand there in the order of these numbers. */
export const PveConst = {
  TYPE_ARENA: 1,
  /** The martial contest. */
  TYPE_BI_WU: 2,
  TYPE_LIST: [1, 2],

  /** The function that opens an entry; 0 for none. */
  getFunctionIdByType(type: number): number {
    if (type === PveConst.TYPE_ARENA) return FunctionOpenConst.FUNOPEN_ARENA;
    return type === PveConst.TYPE_BI_WU ? FunctionOpenConst.FUNOPEN_BI_WU : 0;
  },
} as const;
