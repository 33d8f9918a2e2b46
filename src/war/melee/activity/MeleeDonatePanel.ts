/*
 * Fills the left half of the donation activity's panel: the target, the number of givers, the
 * progress towards the target and the awards for it. The base redraws it through `drawLeft` when
 * the panel becomes active and at each donation update. Giving food happens in a popup of its own,
 * which sends the amount, so this panel changes when the manager reports new figures.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { MeleeManager } from '../MeleeManager';
import { ownWord } from './activityTexts';
import { MeleeActivityPanelBase } from './MeleeActivityPanelBase';
import { MeleeDonateOperate } from './MeleeDonateOperate';
import { openDonationAwards } from './openDonationAwards';

const LEFT = 54;
const BAR = { width: 450, height: 24 };
/** Makes the cells' distance 120 px. */
const AWARDS = { scale: 0.8, pitch: 150 };

/** The food that the countries gather together. */
export class MeleeDonatePanel extends MeleeActivityPanelBase {
  awardButton: SimpleButton;
  donateButton: SimpleButton;
  private target: Label;
  private givers: Label;
  private bar: UIProgressBar;
  private awards: AwardGrid;

  constructor() {
    super('meleeDonate');
  }

  protected get changed() {
    return MeleeManager.EVENT_DONATE_INFO_UPDATE;
  }

  /**
   * Countries before players, as the base's tabs expect; `as const` keeps the pair a tuple, which
   * the base's type demands.
   */
  protected get rankings() {
    const { donateCountryRankList, donatePlayerRankList } = MeleeManager.getInstance();
    return [donateCountryRankList, donatePlayerRankList] as const;
  }

  protected get valueHeading(): string {
    return ownWord('food');
  }

  protected override configUI(): void {
    // The base lays out the rankings first; the left half is then added beside them, ending at 54
    // + 450 = 504, short of the dividing line at 532.
    super.configUI();
    const line = { x: LEFT, size: 24, textColor: 0xdcdcdc };
    this.target = this.add(new Label(), { ...line, y: 112 });
    this.givers = this.add(new Label(), { ...line, y: 156 });
    const track = stretched('barTrack').set(BAR);
    // The fill is 24 - 4 = 20 high and starts 2 px down, which leaves an equal edge above and
    // below.
    const fill = new Image('progress_json.bar_2_png', [10, 8, 10, 8]).set({ x: 2, y: 2, height: BAR.height - 4 });
    this.bar = this.add(new UIProgressBar(fill, track, ProgressLabelType.PERCENT), { x: LEFT, y: 206 });
    this.add(new Label(ownWord('targetAwards')), { ...line, y: 270 });
    const { pitch, scale } = AWARDS;
    this.awards = this.add(new AwardGrid({ pitch, hasNames: true }), { x: LEFT, y: 316, scale });
    this.awardButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('rankAwards')), { x: 110, y: 560 });
    this.donateButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', ownWord('donate')), { x: 310, y: 560 });
    this.onTap(this.awardButton, openDonationAwards);
    // The popup is created at the first tap and reused afterwards.
    this.onTap(this.donateButton, () => singleton(MeleeDonateOperate).open());
  }

  protected drawLeft(): void {
    const { donateTargetVo, donateGrassNum, donateJoinNum } = MeleeManager.getInstance();
    this.target.text = ownWord('target', MoneyUtil.formatMoney(donateTargetVo.grassNum));
    this.givers.text = ownWord('givers', donateJoinNum);
    // The bar gets the bare amounts and not the formatted text: 500 gathered of a target of 2000
    // stands at a quarter. `Number` makes the gathered amount a plain number, like the target.
    this.bar.setValue(Number(donateGrassNum), donateTargetVo.grassNum);
    this.awards.show(donateTargetVo.awardList);
  }
}
