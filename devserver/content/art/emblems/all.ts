/*
 * Merges the emblem groups into one table, whose keys become the type of valid names and whose
 * functions do the drawing.
 */
import type { Material } from '../colour';
import type { Emblem } from './Emblem';
import { GEAR } from './gear';
import { SIGNS } from './signs';
import { SKILLS } from './skills';
import { STUDY } from './study';
import { WEALTH } from './wealth';

/**
 * On an equal key the later group would win.
 */
export const EMBLEMS = { ...GEAR, ...STUDY, ...WEALTH, ...SKILLS, ...SIGNS } satisfies Record<string, Emblem>;

export type EmblemName = keyof typeof EMBLEMS;

/** Draws an emblem, 100 x 100. */
export const emblem = (name: EmblemName, material?: Material): string => EMBLEMS[name](material);
