/*
 * Shows one of two views: the list of cities with the time left, or a picture with the time until
 * the start. onUpdateView chooses between them from specialtyStartTime whenever the panel is
 * activated or the manager reports an update. The visibility of notStarted then serves as the
 * state that onTimerHandler reads each second to know which label to count down.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarSpecialtyItem } from './CountryWarSpecialtyItem';

const word = languageTexts({ endsIn: 100392, rules: 1566 });

const PER_ROW = 4;
/** The field inside the frame. */
const FIELD = { x: 28, y: 80, width: 853, height: 537 };

const manager = () => CountryWarManager.getInstance();

/**
 * Clamped at zero, so a time already past shows as zero rather than as a negative span. With the
 * clock at 60, a time of 160 gives 100 seconds and a time of 50 gives 0.
 */
const timeTo = (time: number) => TimeUtil.seconds2Common(Math.max(time - GameManager.getInstance().clientTime, 0));

/** The cities that carry a specialty, or the time until the next ones do. */
export class CountryWarSpecialtyPanel extends PopPanel {
  private listPart: Box;
  private endLabel: Label;
  private list: ZorScroller<CountryWarSpecialtyItem>;
  private notStarted: Image;
  private startLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(908, 644);
    this.setImgTitle('countryWarSpecialty');
    this.setInnerBg(FIELD.width, FIELD.height, FIELD.x, FIELD.y);
  }

  protected override configUI(): void {
    this.listPart = this.add(new Box(), { x: FIELD.x, y: FIELD.y });
    this.listPart.add(new Image('bgSkin_json.bg_15_png'), { x: 2, y: 2, width: FIELD.width - 4, height: 36 });
    const middle = { width: FIELD.width, textAlign: 'center' } as const;
    // A child of listPart, so it hides together with the list; startLabel sits on the panel itself
    // and has to be emptied instead.
    this.endLabel = this.listPart.add(new Label(), { ...middle, y: 9, size: 22, textColor: 0xdcdcdc });
    this.list = this.listPart.add(new ZorScroller(CountryWarSpecialtyItem, 840, 490), { x: 9, y: 42 });
    this.list.setOrientation('rows', PER_ROW);
    // Four cards of 212 need at least 848, a little more than the scroller's 840, and that excess
    // must not make the list slide sideways.
    this.list.scrollPolicyH = 'off';
    const center = { x: FIELD.x + FIELD.width / 2, y: FIELD.y + 220, centered: true };
    this.notStarted = this.add(new Image('specialtySkin_json.specialty_3_png'), center);
    this.startLabel = this.add(new Label(), { ...middle, x: FIELD.x, y: FIELD.y + 300, size: 32 });
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 26, y: 20 });
    this.onTap(help, () => this.onHelpHandler(help));
  }

  protected override active(): void {
    this.listen(manager(), CountryWarManager.EVENT_SPECIALTY_UPDATE, this.onUpdateView);
    this.startTimer(Timer.SECOND, this.onTimerHandler);
    this.onUpdateView();
  }

  private onUpdateView(): void {
    const { currentSpecialties, specialtyStartTime } = manager();
    const isBefore = specialtyStartTime > GameManager.getInstance().clientTime;
    this.listPart.visible = !isBefore;
    this.notStarted.visible = isBefore;
    this.list.dataProvider = currentSpecialties;
    // Both are emptied because the timer writes only one of them, and the other would keep the
    // text of the former view.
    this.endLabel.text = this.startLabel.text = '';
    // Fills the label at once instead of a second later; it must follow the visibility changes
    // above, which it reads.
    this.onTimerHandler();
  }

  /** What is counted changes only with the view. */
  private onTimerHandler(): void {
    const { specialtyStartTime, specialtyEndTime } = manager();
    if (this.notStarted.visible) this.startLabel.text = timeTo(specialtyStartTime);
    else this.endLabel.htmlText = word('endsIn', timeTo(specialtyEndTime));
  }

  private onHelpHandler(help: SimpleButton): void {
    // The tip is placed in stage coordinates, 35 to the right of the button's origin.
    const { x, y } = help.localToStage(35, 0);
    RequestTipBaseView.setContent(word('rules'), x, y);
  }
}
