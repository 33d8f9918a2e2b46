/*
 * Draws a strip with a title, an icon and a running time for one city. The owner asks isDue
 * whether the city needs it, puts it on the stage and calls show; from then on a timer rewrites
 * the time and takes the whole thing away once isDue no longer holds.
 */
import { Image } from '#core/lib/Image';
import { CityState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { TextStrip } from '../../common/TextStrip';
import type { CityVo } from '../cities/CityVo';

const word = languageTexts({ isProtected: 687 });

const WIDTH = 188;

/** How long a city is protected, or when the war on it begins. It goes when neither holds any more. */
export class CityCountdown extends BaseContainer {
  private city: CityVo | undefined;
  private title: TextStrip;
  private icon: Image;
  private time: Label;

  /**
   * Decides both when CityItem adds the countdown and when the countdown removes itself, so the
   * two cannot disagree.
   */
  static isDue(city: CityVo): boolean {
    return city.isProtectting || city.state === CityState.READY_TO_FIGHT;
  }

  show(city: CityVo): void {
    this.city = city;
    const isDeclared = city.state === CityState.READY_TO_FIGHT;
    // Before a battle the strip names the guild that declared the war, otherwise it says that the
    // city is protected.
    this.title.write(isDeclared ? city.declareGuildName : word('isProtected'));
    this.icon.source = isDeclared ? 'countryWarMap_json.xz_icon_png' : 'countryWarMap_json.mz_icon_png';
    // Must follow the writing of the title, on whose length it depends: a strip of 188 puts the
    // icon at -104.
    this.icon.x = -this.title.length / 2 - 10;
    this.writeTime();
  }

  protected override configUI(): void {
    this.touchable = false;
    const look = { source: 'countryWarMap_json.protect_bg_png', grid: [40, 20, 20, 10], margin: 80 } as const;
    this.title = this.add(new TextStrip({ ...look, minLength: WIDTH, textY: 6 }));
    this.icon = this.add(new Image(), { y: -2 });
    this.time = this.add(new Label(), { x: -WIDTH / 2, y: 36, width: WIDTH, size: 20, textAlign: 'center' });
  }

  protected override active(): void {
    this.startTimer(1, this.writeTime);
  }

  private writeTime(): void {
    const { city } = this;
    // CityItem adds the countdown to the stage before it calls show, so the timer may already run
    // without a city.
    if (!city) return;
    const seconds = city.state === CityState.READY_TO_FIGHT ? city.oddFightTime : city.oddProtectTime;
    this.time.text = TimeUtil.getTimeStrBySeconds(seconds);
    // Checked at each tick, so the countdown also goes when no event announces the end.
    if (!CityCountdown.isDue(city)) this.removeFromParent();
  }
}
