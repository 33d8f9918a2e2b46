import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for herbs. */
export class DupDanCailiaoView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_DAN_CAILIAO);
  }
}
