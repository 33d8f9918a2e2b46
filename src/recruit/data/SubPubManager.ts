import { singleton } from '#core/lib/singleton';
import type { PubLogSocketVo } from '#protocol';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubManagerBase } from './PubManagerBase';
import { SubPubLogVo } from './SubPubLogVo';

/** The sub-generals' pubs. It carries all their events itself, and marks no icon. */
export class SubPubManager extends PubManagerBase {
  protected readonly poolColumn = 'sub_pub_list';

  static getInstance(): SubPubManager {
    return singleton(SubPubManager);
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  /** None: the showcase knows only generals, and a picture covers it. */
  getPubShowList(): number[] {
    return [];
  }

  protected toLogVo(record: PubLogSocketVo): SubPubLogVo {
    return new SubPubLogVo(record);
  }
}
