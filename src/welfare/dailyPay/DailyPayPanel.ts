import { PopPanel } from '#ui/base/PopPanel';
import { DailyPayPage } from '../shared/DailyPayPage';

/** The daily pay in a window of its own. */
export class DailyPayPanel extends PopPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(948, 690);
    this.setImgTitle('dailyPay');
    this.setInnerBg(902, 590);
  }

  protected override configUI(): void {
    this.add(new DailyPayPage(), { x: 28, y: 81 });
  }
}
