/*
 * Sets up ordinary and super pubs for generals and sub-generals alike.
 */
import { GENERALS, SUB_GENERALS } from './families';
import { pubRules } from './pubs';
import { superPubRules } from './superPub';

export const recruitRules = [GENERALS, SUB_GENERALS].flatMap((family) => [pubRules(family), superPubRules(family)]);
