/*
 * Puts the bonus countdown over a background picture; `addCountdown` has to run here, because the
 * base's `draw` restarts the countdown that it stores.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Label } from '#ui/widgets/Label';
import { KaifuCountryWarViewBase } from './KaifuCountryWarViewBase';

/** The page that explains the bonus. */
export class KaifuCountryWarAddView extends KaifuCountryWarViewBase {
  protected override configUI(): void {
    this.add(new Image(UrlManager.getKaifuCountryWarBg(1)), { y: 84 });
    this.addCountdown('bonusTime').set({ x: 40, y: 648, ...Label.OUTLINED });
  }
}
