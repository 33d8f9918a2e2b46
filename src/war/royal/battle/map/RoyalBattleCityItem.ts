/*
 * Draws a city on the map as a banner and a plate with four lines, adding a mark and effects where
 * the player's guild may attack. setData places the parts and writes the name and the guards;
 * active adds the guild and calls updateState, which runs again whenever the state of the round
 * changes. setData has to come first, because active reads the city that it stores. A tap on the
 * plate emits the city's id, which opens its lane battle.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, ColorFilter, GameTouch, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import type { RoyalBattleCityVo } from '../RoyalBattleCityVo';

const word = languageTexts({ guards: 1303, own: 1304, target: 1305, open: 1306, outOfReach: 1307 });

type Place = readonly [plateX: number, plateY: number, bannerX: number, bannerY: number];

/** From the city's place, by its id. */
const PLACES: Readonly<Record<number, Place>> = {
  1: [-260, -220, -68, -150],
  2: [-432, -70, -240, 5],
  3: [127, -40, 20, 20],
  4: [70, -80, -38, -20],
  5: [60, -140, -25, -70],
};
const PLATE = { width: 180, height: 126 };
/**
 * The rows stand for red, green, blue and alpha. Each colour keeps 80 percent, so 200 becomes 160,
 * and alpha stays as it is.
 */
const DIMMED = new ColorFilter([0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 1, 0]);
/** What a city is to the player's guild, each in its colour. */
const COLORS = { own: 0x00b8e0, target: 0xf12b2b, open: 0xedac00, outOfReach: 0xedac00 };

/** A city of the royal battle that a guild holds. */
export class RoyalBattleCityItem extends BaseContainer {
  private gVo: RoyalBattleCityVo;
  private plate: Box;
  /**
   * From top to bottom: the city's name, its guild, the guards left and its standing to the
   * player's guild.
   */
  private lines: Label[];
  private banner: Image;
  private attackMark: Image;
  private effectLayer: Box;
  private effects: Effect[];

  get vo(): RoyalBattleCityVo {
    return this.gVo;
  }

  setData(city: RoyalBattleCityVo): void {
    this.gVo = city;
    this.move(city.x, city.y);
    // An id without an entry of its own takes the offsets of city 1.
    const [plateX, plateY, bannerX, bannerY] = PLACES[city.cityId] ?? PLACES[1];
    this.plate.move(plateX, plateY);
    this.banner.move(bannerX, bannerY);
    // The pictures are numbered from 11, so city 1 shows royalBattle_11 and city 5 royalBattle_15.
    this.banner.source = `royalBattleSkin_json.royalBattle_${10 + city.cityId}_png`;
    // Just below the plate: for city 3 that is 127 + 30 = 157 across and -40 + 126 + 12 = 98 down,
    // counted from the city's place.
    this.attackMark.move(plateX + 30, plateY + PLATE.height + 12);
    this.lines[0].text = city.cityName;
    this.lines[2].text = word('guards', city.npcNum);
  }

  protected override configUI(): void {
    this.effects = [];
    this.effectLayer = this.add(new Box(), { touchable: false, inLayout: false });
    this.banner = this.add(new Image(), { touchable: false });
    this.plate = this.add(new Box(), PLATE);
    this.plate.add(new Image('royalBattleSkin_json.cityPlate_png'));
    const line = { width: PLATE.width, size: 20, textAlign: 'center', touchable: false } as const;
    this.lines = [10, 38, 66, 94].map((y) => this.plate.add(new Label(), { ...line, y }));
    this.attackMark = this.add(new Image('countryWarMap_json.xl_png'), { touchable: false });
    this.onTap(this.plate, () => {
      GameDispatcher.getInstance().emit(EventName.ENTER_ROYAL_BATTLE_FIGHT, this.gVo.cityId);
    });
    this.plate.addEventListener(GameTouch.BEGIN, () => this.dim(true), this);
  }

  protected override active(): void {
    this.listen(RoyalBattleManager.getInstance(), RoyalBattleManager.EVENT_ROUND_STATE_UPDATE, this.updateState);
    // The end of a touch is awaited on the stage, because the finger may have left the plate by
    // then, which would otherwise stay dark.
    for (const end of [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE]) {
      this.listen(stage, end, () => this.dim(false));
    }
    this.plate.visible = this.gVo.guildName !== '';
    this.lines[1].text = this.gVo.guildName;
    this.updateState();
  }

  protected override deActive(): void {
    this.effects = [];
    this.dim(false);
  }

  private dim(isTouched: boolean): void {
    this.plate.filters = isTouched ? [DIMMED] : null;
  }

  /** With a city of its own a guild attacks only what is linked to it, without one any. */
  private get standing(): keyof typeof COLORS {
    const war = RoyalBattleManager.getInstance();
    if (war.isOwner(this.gVo.cityId)) return 'own';
    if (!war.isOwnCity()) return 'open';
    return war.isLink(this.gVo.cityId) ? 'target' : 'outOfReach';
  }

  private updateState(): void {
    const { standing } = this;
    this.lines[3].set({ text: word(standing), textColor: COLORS[standing] });
    // Marks only a linked city. One that is open to a guild without a city gets the effects below
    // but no mark.
    this.attackMark.visible = standing === 'target';
    // Taking the old effects out of the list as they are reset keeps a repeated update from laying
    // a second pair over the first. It comes before the return below, so that they also vanish
    // when roundState falls to 0 or the city can no longer be attacked.
    for (const effect of this.effects.splice(0)) effect.reset();
    const isFought = standing === 'target' || standing === 'open';
    if (RoyalBattleManager.getInstance().roundState === 0 || !isFought) return;
    this.effects = [
      this.startEffect(Effect.createEffect(70001), 0, 0, this.effectLayer),
      this.startEffect(Effect.createEffect(10028), 0, -80, this.effectLayer),
    ];
  }
}
