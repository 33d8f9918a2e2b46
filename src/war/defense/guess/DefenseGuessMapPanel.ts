/*
 * Shows the cities with their holders on a small map and the server's log below it. Opening draws
 * what DefenseGuessManager already holds and then asks for the latest; the reply comes back as
 * EVENT_INFO_UPDATE and draws again. A city's dot is made at its first draw and kept for later
 * ones.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Scroller } from '#engine';
import { Label } from '#ui/widgets/Label';
import { MiniMapPanelBase } from '../../common/map/MiniMapPanelBase';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessManager } from './DefenseGuessManager';
import { DefenseGuessMapItem } from './DefenseGuessMapItem';

const LOG_HEIGHT = 104;

/** Who holds which city, and below it the news of the event. */
export class DefenseGuessMapPanel extends MiniMapPanelBase {
  /** By city. */
  private dots: Map<number, DefenseGuessMapItem>;
  private log: Scroller;
  private lines: Label;

  constructor() {
    super('defenseMap', LOG_HEIGHT);
  }

  protected get mapSize() {
    return { width: DefenseConst.MINI_MAP_WIDTH, height: DefenseConst.MINI_MAP_HEIGHT };
  }

  protected get mapPicture(): string {
    return UrlManager.getDefenseImg(2);
  }

  protected override configUI(): void {
    // Must come first: dotLayer is read just below to place the log 10 pixels under the map.
    super.configUI();
    this.dots = new Map();
    const { x, y } = this.dotLayer;
    const { width, height } = this.mapSize;
    this.log = this.add(new Scroller(), { x, y: y + height + 10, width, height: LOG_HEIGHT, scrollPolicyH: 'off' });
    this.lines = this.log.content.add(new Label(), { width, size: 20, lineSpacing: 6, wordWrap: true });
  }

  protected override active(): void {
    this.listen(DefenseGuessManager.getInstance(), DefenseGuessManager.EVENT_INFO_UPDATE, this.draw);
    this.draw();
    GameDispatcher.getInstance().emit(EventName.SEND_DEFENSE_GUESS_MAP);
  }

  private draw(): void {
    const { cityInfo, logList } = DefenseGuessManager.getInstance();
    for (const [cityId, country] of cityInfo) this.drawCity(cityId, country);
    this.lines.htmlText = logList.join('\n');
    // Scrolls to the last line. It has to follow the new text, because maxScrollV depends on the
    // height of the lines.
    this.log.scrollV = this.log.maxScrollV;
  }

  /**
   * Writes the holder into the city object that DefenseManager keeps, so other users of that
   * object see it too. The assignment stands before the return for known dots; otherwise a city
   * that changes hands later would keep its old country. A city that DefenseManager doesn't know
   * is passed over.
   */
  private drawCity(cityId: number, country: number): void {
    const city = DefenseManager.getInstance().getCityVo(cityId);
    if (!city) return;
    city.country = country;
    if (this.dots.has(cityId)) return;
    const dot = new DefenseGuessMapItem();
    dot.setData(city);
    this.dots.set(cityId, this.dotLayer.add(dot, { touchable: false }));
  }
}
