/*
 * Joins the outings, the sand table and the underground into the one feature `modes`.
 */
import { joinFeatures } from '#core/app/joinFeatures';
import { underground } from './dnf/underground';
import { outings } from './gocity/outings';
import { sandTable } from './sandtable/sandTable';

export const modes = joinFeatures([
  // One line each.
  outings,
  sandTable,
  underground,
]);
