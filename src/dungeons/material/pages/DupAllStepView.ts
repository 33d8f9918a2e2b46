import { DupConst } from '#protocol';
import { DupDanView } from '../DupDanView';

/** The material page for all step materials. */
export class DupAllStepView extends DupDanView {
  constructor() {
    super(DupConst.TYPE_ALL_STEP);
  }
}
