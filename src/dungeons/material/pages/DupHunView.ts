import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for souls. */
export class DupHunView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_HUN_CAILIAO);
  }
}
