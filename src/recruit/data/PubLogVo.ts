/*
 * Names the general of one log record in his colour; without a row the text is empty, and
 * `DrawLog` drops the entry.
 */
import type { PubLogSocketVo } from '#protocol';
import { DrawLogVo } from './DrawLogVo';
import { generalRow } from './generalRow';

/** A general drawn in a pub. */
export class PubLogVo extends DrawLogVo {
  readonly masterTid: number;

  constructor(record: PubLogSocketVo) {
    super(record);
    this.masterTid = record.generalId;
  }

  get gains(): string {
    return generalRow(this.masterTid)?.colorName ?? '';
  }
}
