/*
 * Shows the player's armies of one side in a row that scrolls sideways, under a title that depends
 * on the side. ArmyHelperView passes in the armies, and a tap on a card opens the window of that
 * army.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BattleSide } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { PlayerArmyVo } from '../CountryWarManager';
import { ArmyHelperArmyItem } from './ArmyHelperArmyItem';

const [WIDTH, LIST_Y, LIST_HEIGHT] = [877, 44, 186];

const LOOKS = {
  [BattleSide.ATTACK]: { title: 'jg_bg', empty: 'no_army_tips' },
  [BattleSide.DEFENSE]: { title: 'fs_bg', empty: 'no_army_tips2' },
};

/** The player's armies that attack, or those that defend, in one row. */
export class ArmyHelperItem extends BaseContainer {
  private list: ZorScroller<ArmyHelperArmyItem>;
  private empty: Image;
  /**
   * Set in configUI and not here: configUI has already run when super() returns, as the
   * constructor relies on, and an initialiser on a field would run after that and overwrite what
   * it had set.
   */
  private isFilled: boolean;

  constructor(side: BattleSide) {
    super();
    const { title, empty } = LOOKS[side];
    this.add(new Image(`countryWarHelper_json.${title}_png`));
    this.empty.source = `countryWarHelper_json.${empty}_png`;
  }

  /** Only an answer of the server can say that there is none. */
  setData(armies: readonly PlayerArmyVo[], isAnswer: boolean): void {
    if (this.isFilled) this.list.replaceAllDataProvider(armies);
    else this.list.dataProvider = armies;
    this.isFilled = true;
    // An empty list that comes from the stored data keeps the notice hidden, since the armies may
    // still be on their way; the same empty list after an answer shows it.
    this.empty.visible = isAnswer && armies.length === 0;
  }

  protected override configUI(): void {
    this.isFilled = false;
    this.set({ width: WIDTH, height: LIST_Y + LIST_HEIGHT });
    this.list = this.add(new ZorScroller(ArmyHelperArmyItem, WIDTH - 8, LIST_HEIGHT, 8, 0, 'columns'), {
      x: 8,
      y: LIST_Y,
    });
    this.list.setClickItemCall(this, (index) => {
      const data = this.list.dataProvider?.[index];
      // The index may have no army behind it, and then nothing opens. This row covers many cities,
      // so it asks for the button that leads to the army's own.
      if (data)
        GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_INFO_VIEW, { data, btn: true });
    });
    this.empty = this.add(new Image(), { x: WIDTH / 2, y: LIST_Y + LIST_HEIGHT / 2, centered: true, visible: false });
  }

  protected override deActive(): void {
    this.isFilled = false;
  }
}
