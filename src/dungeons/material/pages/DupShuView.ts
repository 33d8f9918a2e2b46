import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for books. */
export class DupShuView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_SHU_CAILIAO);
  }
}
