/*
 * Lays out the cities that can be attacked in two rows that scroll together, and lets the player
 * choose among them. `update` takes the cities from `AutoWarManager` and fills the cards, reusing
 * those set aside by `clear`. Choices are written straight to the manager's `cityList`, then shown
 * on the cards and announced with `CHOICE_CHANGE`.
 */
import { eventType, Scroller } from '#engine';
import { CityType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarCityItem } from './AutoWarCityItem';

const [WIDTH, HEIGHT] = [620, 150];
const STEP = 140;
const ROW_Y = { [CityType.GATE]: 0, [CityType.COUNTY_EAT]: 78 };
const ARROW_Y = HEIGHT / 2 - 21;

/** The cities that the auto war can attack, gates above counties. */
export class AutoWarCityStrip extends BaseContainer {
  /** The player has chosen a city or let it go. */
  static readonly CHOICE_CHANGE = eventType('CHOICE_CHANGE');

  private scroller: Scroller;
  private cards: AutoWarCityItem[];
  private spareCards: AutoWarCityItem[];
  private leftArrow: SimpleButton;
  private rightArrow: SimpleButton;

  /** Back to the start, with the cities that can be attacked now. */
  update(): void {
    // Counts the cards in each row, so both fill from the left on their own. A gate, a county and
    // a second gate land at x 0, 0 and 140.
    const filled = { [CityType.GATE]: 0, [CityType.COUNTY_EAT]: 0 };
    this.clear();
    for (const city of AutoWarManager.getInstance().targetCities) {
      // Whatever is not a gate goes into the lower row.
      const row = city.cityType === CityType.GATE ? CityType.GATE : CityType.COUNTY_EAT;
      const card = this.spareCards.pop() ?? this.createCard();
      card.data = city;
      this.cards.push(this.scroller.content.add(card, { x: STEP * filled[row]++, y: ROW_Y[row] }));
    }
    this.scroller.scrollH = 0;
    // The number of cards can change while the scroll position stays at 0, so the arrows are not
    // left to the scroller's event alone.
    this.updateArrows();
  }

  /** All of them, also those out of view. */
  chooseAll(): void {
    const war = AutoWarManager.getInstance();
    // Chosen cities that are not on offer now stay in the list, and the set keeps a city from
    // being entered twice.
    war.cityList = [...new Set([...war.cityList, ...this.cards.map(({ data }) => data.id)])];
    for (const card of this.cards) card.updateState(true);
    this.emit(AutoWarCityStrip.CHOICE_CHANGE);
  }

  protected override configUI(): void {
    this.cards = [];
    this.spareCards = [];
    this.set({ width: WIDTH, height: HEIGHT });
    this.scroller = this.add(new Scroller(), { width: WIDTH, height: HEIGHT, scrollPolicyV: 'off' });
    this.scroller.addEventListener(Scroller.CHANGE, this.updateArrows, this);
    const arrow = (x: number, direction: number) => {
      const button = this.add(new SimpleButton('btnSkin_json.btn_arrow_2_png'), { x, y: ARROW_Y, inLayout: false });
      this.onFastTap(button, () => this.step(direction));
      return button;
    };
    this.leftArrow = arrow(-38, -1);
    this.rightArrow = arrow(WIDTH + 38, 1);
    this.rightArrow.scaleX = -1;
  }

  protected override deActive(): void {
    this.clear();
  }

  private createCard(): AutoWarCityItem {
    const card = new AutoWarCityItem();
    // The handler is bound once per card and looks up the city at the tap, so it still holds when
    // the card is reused.
    this.onTap(card, () => this.toggle(card));
    return card;
  }

  private toggle(card: AutoWarCityItem): void {
    const war = AutoWarManager.getInstance();
    const { id } = card.data;
    const isChosen = !war.getCityHasSelect(id);
    // Puts a new array in place of the old one instead of changing it.
    war.cityList = isChosen ? [...war.cityList, id] : war.cityList.filter((cityId) => cityId !== id);
    card.updateState(isChosen);
    this.emit(AutoWarCityStrip.CHOICE_CHANGE);
  }

  private step(direction: number): void {
    const { scroller } = this;
    // Moves by one card and stays within the ends: from 100, a step to the left would give -40 and
    // becomes 0.
    scroller.scrollH = Math.min(Math.max(scroller.scrollH + direction * STEP, 0), scroller.maxScrollH);
  }

  private updateArrows(): void {
    this.leftArrow.visible = this.scroller.scrollH > 0;
    this.rightArrow.visible = this.scroller.scrollH < this.scroller.maxScrollH;
  }

  /**
   * Takes the cards off the strip but keeps them, with their tap handlers, for the next `update`.
   */
  private clear(): void {
    for (const card of this.cards.splice(0)) {
      card.removeFromParent();
      this.spareCards.push(card);
    }
  }
}
