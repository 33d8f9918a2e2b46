import { Image } from '#core/lib/Image';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { PubHeadSubView } from '../shared/PubHeadSubView';
import type { DrawCard } from './DrawKind';

/** The card of a drawn sub-general. Those have no full picture, so the head stands in for it. */
export class SubGeneralDrawCard extends PubHeadSubView<SubMasterConfigVo> implements DrawCard {
  private readonly head = this.add(new SubMasterGrid(), { x: 66, y: 128, scale: 1.7 });

  constructor() {
    super();
    this.addChildAt(new Image('subPubSkin_json.cardGround_png').set({ x: 7, y: 7 }), 0);
  }

  show(tid: number): boolean {
    const row = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
    if (row) this.setData(row);
    this.head.showBasic(tid);
    return row !== undefined;
  }
}
