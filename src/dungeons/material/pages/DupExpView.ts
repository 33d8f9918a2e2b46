import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for experience. */
export class DupExpView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_EXP);
  }
}
