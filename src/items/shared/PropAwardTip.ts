import { LayerManager } from '#core/app/LayerManager';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { type Point, stage } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { PropsVo } from '../PropsVo';
import { PropAwardTipItem } from './PropAwardTipItem';

class Shown {
  cards: PropAwardTipItem[] = [];
  /** Keeps taps off the game while a card rises. */
  readonly blocker = new Backdrop(0);
}

/** Shows a small gain on a card that rises, stays a second and fades; it needs no tap. */
export class PropAwardTip {
  static readonly FLY_HEIGHT = 80;
  static readonly ITEM_HEIGHT = 215;
  static readonly MAX_SHOW_ITEM_COUNT = 3;

  /** The cards on the screen that are not fading yet, oldest first. */
  static get FLYING_ITEM_LIST(): readonly PropAwardTipItem[] {
    return singleton(Shown).cards;
  }

  /** `position` is where the card comes to rest. */
  static setPropsList(items: readonly PropsVo[], position?: Point | null, showBg = true): void {
    const { cards, blocker } = singleton(Shown);
    const card = PropAwardTipItem.getItem();
    card.setPropsList(items, showBg);
    const { x, y } = position ?? { x: (stage.width - card.width) / 2, y: (stage.height - card.height) / 3 };
    SoundUtil.playEffectSound('get_reward');
    LayerManager.topPopLayer.addChild(blocker);
    LayerManager.topPopLayer.add(card, { x, y: y + PropAwardTip.FLY_HEIGHT, alpha: 0.1, firstFlyPosY: y });
    card.flyIn(
      () => blocker.removeFromParent(),
      () => fadeOut(card),
    );
    singleton(Shown).cards = [...cards, card];
    for (const [index, older] of cards.entries()) pushUp(older, cards.length - index);
  }

  static setTids(tids: readonly number[]): void {
    PropAwardTip.setPropsList(tids.map((tid) => new PropsVo(tid)));
  }
}

function pushUp(card: PropAwardTipItem, newerCards: number): void {
  if (newerCards >= PropAwardTip.MAX_SHOW_ITEM_COUNT) fadeOut(card);
  else card.moveTo(card.firstFlyPosY - newerCards * PropAwardTip.ITEM_HEIGHT);
}

function fadeOut(card: PropAwardTipItem): void {
  const shown = singleton(Shown);
  if (!shown.cards.includes(card)) return;
  shown.cards = shown.cards.filter((other) => other !== card);
  card.fadeOut();
}
