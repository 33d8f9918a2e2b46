/*
 * Looks the general's row up by id; an unknown id leaves the former data in place and returns
 * false.
 */
import { generalRow } from '../data/generalRow';
import { PubHeadSubView } from '../shared/PubHeadSubView';
import type { DrawCard } from './DrawKind';

/** The card of a drawn general. */
export class GeneralDrawCard extends PubHeadSubView implements DrawCard {
  show(tid: number): boolean {
    const row = generalRow(tid);
    if (row) this.setData(row);
    return row !== undefined;
  }
}
