import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { type PubFamily, SUB_GENERAL_PUBS } from '../PubFamily';
import { PubScoreItemBase } from './PubScoreItemBase';

class Spares extends Pool<SubPubScoreItem> {
  constructor() {
    super(() => new SubPubScoreItem());
  }
}

/** A score tier of the sub-generals' pubs; pooled. */
export class SubPubScoreItem extends PubScoreItemBase {
  static getPubScoreItem(): SubPubScoreItem {
    return singleton(Spares).take();
  }

  protected get family(): PubFamily {
    return SUB_GENERAL_PUBS;
  }

  override dispose(): void {
    this.removeFromParent();
    singleton(Spares).release(this);
  }
}
