/*
 * Reads the record's `generalId` as the id of an item, and words the gain from that item's config.
 */
import { PropsManager } from '#items/PropsManager';
import type { PubLogSocketVo } from '#protocol';
import { DrawLogVo } from './DrawLogVo';

/** An item drawn in a sub-generals' pub. */
export class SubPubLogVo extends DrawLogVo {
  readonly propsTid: number;

  constructor(record: PubLogSocketVo) {
    super(record);
    this.propsTid = record.generalId;
  }

  get gains(): string {
    const item = PropsManager.getInstance().getPropConfigData(this.propsTid);
    // An item without config gives an empty text.
    return item ? `${item.colorName}x1` : '';
  }
}
