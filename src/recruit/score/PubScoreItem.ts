import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubScoreItemBase } from './PubScoreItemBase';

class Spares extends Pool<PubScoreItem> {
  constructor() {
    super(() => new PubScoreItem());
  }
}

/** A score tier of the generals' pubs; pooled. */
export class PubScoreItem extends PubScoreItemBase {
  static getPubScoreItem(): PubScoreItem {
    return singleton(Spares).take();
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  override dispose(): void {
    this.removeFromParent();
    singleton(Spares).release(this);
  }
}
