/*
 * Shows the cities that have a specialty and sends the chosen ones as the sacrifice. The cards
 * write the choice into RoyalPalaceManager, so this panel reads it only on confirming. Closing the
 * panel without confirming keeps the choice for RoyalPalaceSacrificePanel.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../../../country/CountryWarManager';
import { RoyalPalaceManager } from '../../RoyalPalaceManager';
import { palaceWord, word } from '../palaceTexts';
import { RoyalPalaceChooseCityItem } from './RoyalPalaceChooseCityItem';

const FIELD = { x: 28, y: 80, width: 853, height: 470 };
const PER_ROW = 4;
/**
 * The same number at which RoyalPalaceChooseCityItem refuses a further city; the two have to
 * change together.
 */
const FULL_CHOICE = 3;

/** Chooses the cities of a sacrifice among those with a specialty. */
export class RoyalPalaceChooseCityPanel extends PopPanel {
  private list: ZorScroller<RoyalPalaceChooseCityItem>;
  private emptyLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(908, 644);
    this.setImgTitle('royalPalace_chooseCity');
    this.setInnerBg(FIELD.width, FIELD.height, FIELD.x, FIELD.y);
  }

  protected override configUI(): void {
    // Sets the list inside the inner background: 6 above and 6 below (470 - 12 = 458), 9 on the
    // left and 4 on the right (853 - 840 = 13).
    const place = { x: FIELD.x + 9, y: FIELD.y + 6 };
    this.list = this.add(new ZorScroller(RoyalPalaceChooseCityItem, 840, FIELD.height - 12), place);
    this.list.setOrientation('rows', PER_ROW);
    const middle = { x: FIELD.x, y: 290, width: FIELD.width, textAlign: 'center' } as const;
    this.emptyLabel = this.add(new Label(palaceWord('noSpecialty')), { ...middle, size: 24 });
    const confirm = this.add(new SimpleButton('btnTxtSkin_json.btn_confirm_png'), { y: 564, horizontalCenter: 0 });
    this.onTap(confirm, this.confirm);
  }

  protected override active(): void {
    this.listen(CountryWarManager.getInstance(), CountryWarManager.EVENT_SPECIALTY_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    // The specialties can change while the panel is open, so the list is taken anew at each
    // update. The label reads the list and has to come after it.
    this.list.dataProvider = CountryWarManager.getInstance().currentSpecialties;
    this.emptyLabel.visible = this.list.items.length === 0;
  }

  private confirm(): void {
    // No city brings a notice, three go off at once, and one or two are sent only after the player
    // agrees to offer so few.
    const { length } = RoyalPalaceManager.getInstance().sacrificeList;
    if (length === 0) Message.show(palaceWord('chooseCities'));
    else if (length >= FULL_CHOICE) this.sacrifice();
    else {
      const labels = { okLabel: word('ok'), noLabel: word('cancel') };
      Alert.ask({ text: word('fewCities'), ...labels, onOk: () => this.sacrifice() });
    }
  }

  private sacrifice(): void {
    // Read when the sacrifice is sent, not when the question was asked. The event carries a copy,
    // so that it does not share the manager's array.
    const cityIds = [...RoyalPalaceManager.getInstance().sacrificeList];
    GameDispatcher.getInstance().emit(EventName.REQ_ROYAL_PALACE_SACRIFICE, cityIds);
    this.close();
  }
}
