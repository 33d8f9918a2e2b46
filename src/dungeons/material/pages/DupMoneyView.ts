import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for silver. */
export class DupMoneyView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_MONEY);
  }
}
