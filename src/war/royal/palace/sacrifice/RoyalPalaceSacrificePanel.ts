/*
 * Lets the king look over his chosen cities, change them and offer them. The choice is shared with
 * RoyalPalaceChooseCityPanel through RoyalPalaceManager.sacrificeList, and SACRIFICE_CHANGE
 * redraws the three places. When the panel becomes active or the specialties change, cities
 * without a specialty are dropped first. Once the sacrifice is made, the list stays as it is and
 * the buttons answer with a notice.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../../../country/CountryWarManager';
import { RoyalPalaceManager } from '../../RoyalPalaceManager';
import { palaceWord, word } from '../palaceTexts';
import { RoyalPalaceChooseCityPanel } from './RoyalPalaceChooseCityPanel';
import { RoyalPalaceSacrificeItem } from './RoyalPalaceSacrificeItem';

const WIDTH = 724;
/**
 * The places start at x 48, 262 and 476. Each is 200 wide, so the gaps are 14 and the last ends at
 * 676, which leaves 48 on the right as on the left.
 */
const PLACES = { count: 3, x: 48, y: 136, step: 214 };

const manager = () => RoyalPalaceManager.getInstance();

/** The king's sacrifice of up to three cities, which raises what they next produce. */
export class RoyalPalaceSacrificePanel extends PopPanel {
  private places: RoyalPalaceSacrificeItem[];
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(WIDTH, 530);
    this.setImgTitle('royalPalace_sacrifice');
    this.setInnerBg(676, 340);
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_15_png'), { x: 25, y: 80, width: 672, height: 38 });
    const heading = {
      x: 25,
      y: 88,
      width: 672,
      size: 22,
      textAlign: 'center',
      textColor: ColorUtil.ORANGE_NUM,
    } as const;
    this.add(new Label(palaceWord('sacrificeHeading')), heading);
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 26, y: 20 });
    this.onTap(help, () => {
      // The tip is placed in stage coordinates, so a point beside the help button has to be
      // converted first.
      const { x, y } = help.localToStage(35, 0);
      RequestTipBaseView.setContent(palaceWord('sacrificeRules'), x, y);
    });
    this.places = Array.from({ length: PLACES.count }, (_, index) => {
      const place = this.add(new RoyalPalaceSacrificeItem(), { x: PLACES.x + index * PLACES.step, y: PLACES.y });
      this.onTap(place, this.choose);
      return place;
    });
    this.button = this.add(new SimpleButton('royalPalaceSkin_json.offer_png'), { y: 440, horizontalCenter: 0 });
    this.onTap(this.button, this.ask);
  }

  protected override active(): void {
    // Listened to before dropOld runs, since dropOld leaves the drawing to this event when it
    // assigns the list.
    this.listen(manager(), RoyalPalaceManager.SACRIFICE_CHANGE, this.update);
    this.listen(CountryWarManager.getInstance(), CountryWarManager.EVENT_SPECIALTY_UPDATE, this.dropOld);
    this.dropOld();
  }

  /** A chosen city may have lost its specialty since. */
  private dropOld(): void {
    const { isSacrificed, sacrificeList } = manager();
    const cityIds = CountryWarManager.getInstance().currentSpecialties.map(({ cityId }) => cityId);
    // After the sacrifice the list tells what was offered, so it is drawn and not filtered. Before
    // it, the list [3, 5, 8] with specialties left only in 3 and 8 becomes [3, 8], and the
    // assignment leads to update.
    if (isSacrificed) this.update();
    else manager().sacrificeList = sacrificeList.filter((id) => cityIds.includes(id));
  }

  private update(): void {
    const { sacrificeList, isSacrificed } = manager();
    // Past the end of the list, at gives undefined, which empties the place: with two cities the
    // third place shows its button.
    for (const [index, place] of this.places.entries()) place.show(sacrificeList.at(index));
    // The button is only greyed and keeps its listener, so that a press can still tell why nothing
    // happens.
    this.button.gray = isSacrificed;
  }

  private choose(): void {
    if (manager().isSacrificed) Message.show(palaceWord('sacrificed'));
    else singleton(RoyalPalaceChooseCityPanel).open();
  }

  private ask(): void {
    const { isSacrificed, sacrificeList } = manager();
    // A sacrifice already made is told first, even if the list should be empty too.
    if (isSacrificed || sacrificeList.length === 0) {
      Message.show(palaceWord(isSacrificed ? 'sacrificed' : 'chooseCities'));
      return;
    }
    // A city that is not found gives an empty name here, yet its id is still sent.
    const names = sacrificeList.map((id) => CountryWarManager.getInstance().getCityVo(id)?.cityName ?? '');
    Alert.ask({
      text: palaceWord('askSacrifice', names.join('、')),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      // Sends the list as it was when the question was put, so the cities offered are those that
      // the question named, even if the choice has changed meanwhile.
      onOk: () => GameDispatcher.getInstance().emit(EventName.REQ_ROYAL_PALACE_SACRIFICE, [...sacrificeList]),
    });
  }
}
