/*
 * Lays the guild's declarations out as a row of pooled cards that scrolls sideways. Opening
 * requests fresh data and meanwhile draws what the manager already holds; an update event then
 * rebuilds the whole row. The panel owns its cards from `rebuild` until `clear`, which also runs
 * on closing.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarDeclareFenceItem } from './CountryWarDeclareFenceItem';
import { declarationWord } from './declarationTexts';

/**
 * A card is 205 wide, so this leaves a gap of 10. Three cards end at 2 * 215 + 205 = 635, within
 * the scroller's 650; a fourth has to be scrolled to.
 */
const STEP = 215;

/** The wars that the player's guild has declared, side by side. */
export class CountryWarDeclareFencePanel extends PopPanel {
  private scroller: Scroller;
  private items: CountryWarDeclareFenceItem[];
  private empty: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(710, 445);
    this.setImgTitle('guildDeclare');
    this.setInnerBg(663, 346, 23, 76);
  }

  protected override configUI(): void {
    this.items = [];
    this.add(new Image('guildSkin_json.declareBg_png'), { x: 27, y: 80, touchable: false });
    this.empty = this.add(new Label(declarationWord('noDeclaration')), { x: 34, y: 236, width: 650, size: 24 });
    this.empty.textAlign = 'center';
    this.scroller = this.add(new Scroller(), { x: 34, y: 85, width: 650, height: 326, scrollPolicyV: 'off' });
  }

  protected override active(): void {
    // Listening starts before the request, so that an answer that comes at once is not missed.
    this.listenBus(EventName.UPDATE_DECLARE_FENCE_PANEL, this.rebuild);
    GameDispatcher.getInstance().emit(EventName.REQ_DECLARE_FENCE_PANEL);
    this.rebuild();
  }

  protected override deActive(): void {
    // The guild's card counts them too.
    GameDispatcher.getInstance().emit(EventName.REQ_GUILD_DECLARE_DATA);
    this.clear();
  }

  private rebuild(): void {
    const { declareList } = CountryWarManager.getInstance();
    // Has to come before `items` is replaced, or the panel would lose its hold on the old cards
    // and could not release them.
    this.clear();
    this.items = declareList.map((declaration, index) => {
      const item = CountryWarDeclareFenceItem.getItem();
      item.data = declaration;
      return this.scroller.content.add(item, { x: STEP * index });
    });
    this.empty.visible = declareList.length === 0;
  }

  private clear(): void {
    // `splice(0)` empties the array while handing over its cards, so a second call cannot release
    // one twice.
    for (const item of this.items.splice(0)) item.dispose();
  }
}
