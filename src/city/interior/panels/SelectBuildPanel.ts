/*
 * Offers a card for each of the choosable types and reports the pick as SELECT_INTERIOR_BUILD with
 * the plot's id. show stores that id before opening, because a card knows only its type and
 * onBuild needs the plot later. When the tutorial wants a certain type, openComp points at its
 * card.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideInteriorManager } from '../GuideInteriorManager';
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorPanelBase } from './InteriorPanelBase';
import { SelectBuidItem } from './SelectBuidItem';

/** Lets the player choose what to build on an empty plot. */
export class SelectBuildPanel extends InteriorPanelBase {
  private cards: SelectBuidItem[];
  private tileId: number;

  constructor() {
    super(848, 584, false);
    this.setImgTitle('jzyl');
    this.setInnerBg(795, 477, 27, 80);
  }

  show(tileId: number): void {
    this.tileId = tileId;
    this.open();
  }

  protected override configUI(): void {
    this.cards = InteriorConst.CHOOSABLE_TYPES.map((type, index) => {
      // A step of 395 leaves 10 pixels between cards 385 wide: the first starts at 34, the second
      // at 429.
      const card = this.add(new SelectBuidItem(type), { x: 34 + index * 395, y: 97 });
      card.addEventListener(SelectBuidItem.BUILD, () => this.onBuild(type), this);
      return card;
    });
  }

  protected override openComp(): void {
    const type = guidedType();
    // Outside the tutorial the type is undefined, no card matches, and nothing is pointed at.
    this.cards.find((card) => card.type === type)?.guildBuild();
  }

  private onBuild(type: number): void {
    const bus = GameDispatcher.getInstance();
    bus.emit(EventName.SELECT_INTERIOR_BUILD, { id: this.tileId, type });
    this.close();
    if (guidedType() !== undefined) bus.emit(EventName.CLOSE_STORY);
  }
}

/** The kind that the tutorial wants built now. */
function guidedType(): number | undefined {
  const guide = GuideInteriorManager.getInstance();
  if (guide.needToGuideSelectBuilding()) return BuildingType.HOUSE;
  return guide.needToGuideSelectBuilding2() ? BuildingType.FARMLAND : undefined;
}
