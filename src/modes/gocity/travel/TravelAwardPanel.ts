/*
 * Shows the awards a journey has gathered and counts the time spent, second by second. Opening
 * draws what the manager already holds, then requests fresh data; when that arrives, the list is
 * redrawn and the timer starts. The manager's state decides whether the button is gray and whether
 * collecting is refused. Its useTime is shared, so the count made here is written back to the
 * manager.
 */
import { EventName } from '#core/app/EventName';
import { Timer } from '#core/lib/Timer';
import { GuideUtil } from '#guide/GuideUtil';
import { AwardPreviewBase } from '#modes/shared/AwardPreviewBase';
import { OutingState } from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { TravelManager } from '../TravelManager';
import { word } from './travelTexts';

/** What a journey has brought so far; once it is over, it can be collected here. */
export class TravelAwardPanel extends AwardPreviewBase {
  private timeLabel: Label;

  constructor() {
    super('travelAward');
  }

  protected get collectPicture(): string {
    return 'travel_json.getBtn_png';
  }

  protected override configUI(): void {
    super.configUI();
    this.timeLabel = this.add(new Label(), { x: 46, y: 510, size: 22 });
  }

  protected override active(): void {
    const manager = TravelManager.getInstance();
    super.active();
    this.drawTime();
    this.drawButton();
    this.listen(manager, TravelManager.UPDATE_PRE_AWARD_DATA, this.onAwards);
    this.listenBus(EventName.GUIDE_GET_AWARD, () =>
      GuideUtil.pointAt(this.collectButton, { touchCB: () => this.collect() }),
    );
    // Sent last, so that the listener above is in place before an answer can come.
    manager.emit(TravelManager.REQ_PRE_AWARD);
  }

  protected collect(): void {
    const manager = TravelManager.getInstance();
    if (manager.state === OutingState.RUNNING) {
      Message.show(word('notYetOver'));
      return;
    }
    manager.emit(TravelManager.REQ_GET_AWARD);
    this.close();
  }

  private onAwards(): void {
    this.drawAwards(TravelManager.getInstance().awardList);
    this.drawButton();
    // Started before the first tick, so that a tick which finds the journey over can stop it
    // again.
    this.startTimer(Timer.SECOND, this.tick);
    this.tick();
  }

  private tick(): void {
    const manager = TravelManager.getInstance();
    this.drawTime();
    if (manager.state === OutingState.RUNNING) {
      // Counted up after drawing: with 65 in useTime, this tick shows 65 and leaves 66 for the
      // next.
      manager.useTime++;
      return;
    }
    this.stopTimer(this.tick);
    this.drawButton();
  }

  private drawTime(): void {
    const time = TimeUtil.getMinsTimeStrBySeconds(TravelManager.getInstance().useTime);
    this.timeLabel.htmlText = word('timeSpent') + HtmlUtil.green(time);
  }

  private drawButton(): void {
    ColorUtil.setGray(this.collectButton, TravelManager.getInstance().state === OutingState.RUNNING);
  }
}
