/*
 * Plays the fixed effects of a field, chosen by its number. Setting a new number starts them;
 * afterwards the panel events stop them and start them from the beginning.
 */
import { EventName } from '#core/app/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';

type Place = readonly [effect: number, x: number, y: number, scale: number];

/** The banners and fires of a field, by its number. */
const PLACES: Readonly<Record<number, readonly Place[] | undefined>> = {
  2001: [
    [10045, 153, 510, 1],
    [10045, 208, 330, 0.8],
    [10045, 256, 212, 0.6],
    [10046, 1900, 510, 1],
    [10046, 1835, 330, 0.8],
    [10046, 1790, 212, 0.6],
    [10044, 155, 570, 1],
    [10044, 210, 437, 0.8],
    [10044, 245, 327, 0.6],
    [10044, 278, 235, 0.4],
    [10044, 1855, 685, 1.3],
    [10044, 1780, 470, 1],
    [10044, 1747, 317, 0.7],
    [10044, 1718, 223, 0.5],
  ],
};
/**
 * Has no entry in the table, so nothing plays for it.
 */
const NONE = -1;

/** What moves on a field by itself; it rests while a panel covers the scene. */
export class FightSceneEffectLayer extends BaseContainer {
  private gMapId: number;
  private effects: Effect[];

  setMapId(id: number): void {
    // The same number again leaves the running effects alone.
    if (id === this.gMapId) return;
    this.gMapId = id;
    this.playEffect();
  }

  protected override configUI(): void {
    this.set({ touchable: false, inLayout: false });
    this.gMapId = NONE;
    this.effects = [];
  }

  protected override active(): void {
    this.listenBus(EventName.CHANGE_PANEL_STATE, ({ data }) => (data ? this.playEffect() : this.resetEffect()));
  }

  protected override deActive(): void {
    this.resetEffect();
    // Without this, setting the same field on the next visit would count as no change and start
    // nothing.
    this.gMapId = NONE;
  }

  private playEffect(): void {
    const places = PLACES[this.gMapId];
    if (!places) return;
    // Clears the old set first, so that two calls in a row do not double the effects.
    this.resetEffect();
    this.effects = places.map(([id, x, y, scale]) => this.startEffect(Effect.createEffect(id), x, y).set({ scale }));
  }

  private resetEffect(): void {
    // The splice empties the list while handing out its effects, so each is reset once.
    for (const effect of this.effects.splice(0)) effect.reset();
  }
}
