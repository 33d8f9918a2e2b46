/*
 * Shows one declaration of war as a pooled card, with the city's picture and name, the state in
 * words and a countdown. The owner takes a card from the pool, assigns `data`, which fills the
 * widgets and writes the first countdown, and then adds the card to a container. `active` hands
 * the same countdown to a timer, and `dispose` puts the card back for a later declaration.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarConst } from '../CountryWarConst';
import { CountryWarManager, type Declaration } from '../CountryWarManager';

const [WIDTH, HEIGHT] = [205, 316];

/** One declaration of war: the city, its state and the time that this lasts. */
export class CountryWarDeclareFenceItem extends BaseContainer {
  private static readonly pool = new Pool(() => new CountryWarDeclareFenceItem());

  private declaration: Declaration;
  private picture: Image;
  private cityName: Label;
  private state: Label;
  private time: Label;

  static getItem(): CountryWarDeclareFenceItem {
    return CountryWarDeclareFenceItem.pool.take();
  }

  /**
   * Writes straight into the widgets that `configUI` creates, so they must exist by then. For a
   * city that the manager does not know, the picture and name are blanked, while state and time
   * still show.
   */
  set data(declaration: Declaration) {
    const city = CountryWarManager.getInstance().getCityVo(declaration.cityId);
    this.declaration = declaration;
    this.picture.source = city?.cityModel ?? '';
    this.cityName.text = city?.cityName ?? '';
    this.state.text = CountryWarConst.getStateStr(declaration.state);
    // A reused card would otherwise keep the time of its last declaration until the timer runs.
    this.countDown();
  }

  override dispose(): void {
    this.removeFromParent();
    this.resetLook();
    CountryWarDeclareFenceItem.pool.release(this);
  }

  protected override configUI(): void {
    const line = { width: WIDTH, textAlign: 'center' } as const;
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    this.cityName = this.add(new Label(), { ...line, y: 18, size: 26, textColor: ColorUtil.BUTTON_YELLOW });
    this.picture = this.add(new Image(), { x: WIDTH / 2, y: 140, centered: true });
    this.state = this.add(new Label(), { ...line, y: 236, size: 22, textColor: ColorUtil.RED_NUM });
    this.time = this.add(new Label(), { ...line, y: 270, size: 22 });
  }

  protected override active(): void {
    this.startTimer(1, this.countDown);
  }

  private countDown(): void {
    // Clamped at zero: with an end time of 100 and a clock at 103, the card shows 0 and not -3.
    const left = Math.max(this.declaration.endTime - GameManager.getInstance().clientTime, 0);
    this.time.text = TimeUtil.getTimeStrBySeconds(left);
  }
}
