/*
 * Builds the card from a scaled frame holding the head, with the name as a label beneath; show
 * fills both from one id.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { Label } from '#ui/widgets/Label';
import type { DrawCard } from './DrawKind';

/** A sub-general's head and name on a small frame, for its presentation in a grid. */
export class SubGeneralSpecialCard extends Box implements DrawCard {
  private readonly frame = this.add(new Box(), { x: 25, y: 96, scale: 1.5 });
  private readonly head = this.frame.add(new SubMasterGrid(), { x: 35, y: 28 });
  private readonly nameLabel = this.add(new Label(), { y: 338, width: 320, size: 26, textAlign: 'center' });

  constructor() {
    super();
    // Field initializers have run by now, so index 0 puts the picture behind the head.
    this.frame.addChildAt(new Image('subPubSkin_json.bg_3_png'), 0);
  }

  show(tid: number): boolean {
    const row = SubMasterManager.getInstance().getSubMasterConfigVo(tid);
    this.head.show(tid, 2, false);
    // An unknown id clears the name, so that of the former card does not linger.
    this.nameLabel.htmlText = row?.colorName ?? '';
    return row !== undefined;
  }
}
