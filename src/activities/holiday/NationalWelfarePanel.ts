/*
 * Shows a countdown, a grid for the `MASTER_EXP` item and a line of text; nothing on the page
 * sends a request. The time left comes from the activity whose id the copy carries.
 */
import { PropsConst } from '#items/PropsConst';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { TIME_LEFT } from '../activityTexts';
import { HubPageBase } from '../HubPageBase';
import { OperationActivityBaseManager } from '../operation/OperationActivityBaseManager';
import { ownWord } from './holidayTexts';

/** The page of what a holiday gives unasked, as long as its exchange runs. */
export class NationalWelfarePanel extends HubPageBase {
  declare readonly copy: { exchangeId: number };

  protected override configUI(): void {
    super.configUI();
    // A function and not a number, so that each call reads the time from the manager anew.
    const secondsLeft = () => OperationActivityBaseManager.getInstance().getRemainTime(this.copy.exchangeId);
    this.add(new CountdownLabel(secondsLeft, TIME_LEFT), { right: 60, y: 232 });
    const grid = this.add(new PropsNameGrid(), { horizontalCenter: 0, y: 360 });
    grid.setScaleType(0);
    grid.setData(PropsConst.MASTER_EXP);
    this.add(new Label(ownWord('doubleExp')), { horizontalCenter: 0, y: 520, size: 26 });
  }
}
