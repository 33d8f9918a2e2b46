import { FIRST_ADVISER_LEVEL } from '../../../content/generals/bonds';
import { templates } from '../../../content/generals/roster';
import { generalRows } from '../../../content/generals/templates';

/** A learned troop or formation. */
export interface Slot {
  id: number;
  level: number;
  /** Of formations only. */
  refine: number;
}

export type SlotKind = 'troops' | 'formations';

/** What the server keeps of a general; attributes and fighting power follow from it. */
export interface General {
  id: number;
  tid: number;
  level: number;
  exp: number;
  step: number;
  awaken: number;
  quality: number;
  breakThrough: number;
  adviser: number;
  rank: number;
  merit: number;
  pills: number;
  /** By position. */
  troops: Slot[];
  formations: Slot[];
  inUse: Record<SlotKind, number>;
  /** Levels by fetter id; one that is not active is missing. */
  fetters: Record<number, number>;
  /** Levels by the id of the break-through skill. */
  skills: Record<number, number>;
  /** Progress by attribute key. */
  training: Record<number, number>;
}

/** As he is recruited, but for `state`. */
export function createGeneral(id: number, tid: number, state: Partial<General> = {}): General {
  const { troop, formation } = generalRows[tid];
  return {
    id,
    tid,
    level: 1,
    exp: 0,
    step: 0,
    awaken: 0,
    quality: 0,
    breakThrough: 0,
    adviser: FIRST_ADVISER_LEVEL,
    rank: 0,
    merit: 0,
    pills: 0,
    troops: [{ id: troop, level: 1, refine: 0 }],
    formations: [{ id: formation, level: 1, refine: 0 }],
    inUse: { troops: 0, formations: 0 },
    fetters: {},
    skills: {},
    training: {},
    ...state,
  };
}

/** The template before quality-up changed it. */
export const baseTidOf = ({ tid }: General) => templates.find((template) => template.tid === tid)?.baseTid ?? tid;
