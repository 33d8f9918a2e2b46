import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for formation charts. */
export class DupTuView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_TU);
  }
}
