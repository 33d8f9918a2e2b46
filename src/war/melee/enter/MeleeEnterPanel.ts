/*
 * Lists the wars as cards and turns a tap into an action. The list is built in configUI and filled
 * in active with the types from MeleeEnterManager. Entering is left to whoever hears the emitted
 * event, so the panel itself changes no map.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { MeleeEnterConst } from './MeleeEnterConst';
import { MeleeEnterItem } from './MeleeEnterItem';
import { MeleeEnterManager } from './MeleeEnterManager';

const word = languageTexts({ notOpen: 1363 });

/**
 * Three cards of 278 and two gaps of 8 make 850, the width of the list.
 */
const GAP = 8;

/** Where the player chooses among the world's wars. */
export class MeleeEnterPanel extends PopPanel {
  private list: ZorScroller<MeleeEnterItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(918, 612);
    this.setImgTitle('meleWorld');
    this.setInnerBg(863, 506, 28, 80);
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(MeleeEnterItem, 850, 500, GAP, 0, 'columns'), { x: 34, y: 90 });
    this.list.setOrientation('columns', 1);
    this.list.scrollPolicyV = 'off';
    // A tap reports an index, which is turned back into the entry type that choose compares.
    this.list.setClickItemCall(this, (index) => this.choose(this.list.items[index]));
  }

  protected override active(): void {
    this.list.stopAnimation();
    this.list.dataProvider = MeleeEnterManager.getInstance().baseList;
  }

  /** The war says for itself why it is closed. */
  private choose(type: number): void {
    if (type === MeleeEnterConst.WAR) GameDispatcher.getInstance().emit(EventName.ENTER_COUNTRY_WAR_SCENE);
    else Message.show(word('notOpen'));
  }
}
