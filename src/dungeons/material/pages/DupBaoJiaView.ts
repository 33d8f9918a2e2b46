import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for god armour. */
export class DupBaoJiaView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_BAOJIA);
  }
}
