import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for treasures. */
export class DupBaoView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_BAO_CAILIAO);
  }
}
