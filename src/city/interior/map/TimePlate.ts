import { Image } from '#core/lib/Image';
import { Box, Rect } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { SitePlate } from './SitePlate';

const BAR = { width: 95, height: 7 };

/** The countdown of a construction, over a bar that fills as it goes on. */
export class TimePlate extends SitePlate {
  private readonly bar: Image;

  constructor() {
    super(ColorUtil.RED_NUM);
    this.add(new Image('interior_json.bar_bg_png'), { horizontalCenter: 0, y: 26 });
    this.bar = this.add(new Box(), { ...BAR, horizontalCenter: 0, y: 28 }).add(new Image('interior_json.bar_png'));
  }

  /** In seconds. Without a total, as for a level that the table lacks, the bar is full. */
  setTime(left: number, total: number): void {
    const share = total > 0 ? Math.min(Math.max(1 - left / total, 0), 1) : 1;
    this.label.text = TimeUtil.getTimeStrBySeconds(left);
    this.bar.mask = new Rect(0, 0, Math.floor(BAR.width * share), BAR.height);
  }
}
