import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for training. */
export class DupXiuLianView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_XIULIAN);
  }
}
