import type { Material } from '../colour';

/** One object of 3 to 8 forms that fills 80 % of 100 x 100; the material replaces that of its main form. */
export type Emblem = (material?: Material) => string;
