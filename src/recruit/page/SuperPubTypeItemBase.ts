/*
 * Draws one type card and reports taps on it with its config. The card does not select itself: its
 * owner hears SELECT_ITEM_CHANGE and sets select on every card. The family gives the picture
 * sheet, and look gives the height and the light effect.
 */
import { Image } from '#core/lib/Image';
import { eventType, Shape } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { SuperPubConfigVo } from '../data/SuperPubConfigVo';
import type { PubFamily } from '../PubFamily';

/** A general type to choose in the super pub. */
export abstract class SuperPubTypeItemBase extends BaseContainer {
  static readonly SELECT_ITEM_CHANGE = eventType<SuperPubConfigVo>('SELECT_ITEM_CHANGE');

  private config: SuperPubConfigVo;
  private picture: Image;
  private effect: Effect | undefined;

  protected abstract get family(): PubFamily;

  protected abstract get look(): { height: number; effectId: number; effectScale: number };

  set select(isSelected: boolean) {
    this.picture.alpha = isSelected ? 1 : 0.6;
    // The owner sets select again on every refresh, so a light that is still live is left running
    // and not started twice. A card that loses the choice resets its light.
    if (!isSelected) this.effect?.reset();
    else if (!this.effect?.live) {
      const effect = Effect.createEffect(this.look.effectId).set({ scale: this.look.effectScale });
      this.effect = this.startEffect(effect, this.width / 2, this.height / 2, this, 0);
    }
  }

  setData(config: SuperPubConfigVo): void {
    this.config = config;
    // The picture is chosen by type, and only while it has no source yet.
    this.picture.source ||= `${this.family.sheet}.card_${config.type}_png`;
  }

  getData(): SuperPubConfigVo {
    return this.config;
  }

  protected override configUI(): void {
    this.set({ width: 300, height: this.look.height });
    // A card that is not chosen fades into this, and not into the room behind it.
    this.add(new Shape()).rect(6, 6, this.width - 12, this.height - 12, { fill: 0x000000 });
    this.picture = this.add(new Image());
    this.onTap(this, () => this.emit(SuperPubTypeItemBase.SELECT_ITEM_CHANGE, this.config));
  }
}
