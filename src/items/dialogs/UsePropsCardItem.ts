/*
 * Draws one general with a slider for the cards he is to receive. Drags, button taps and redraws
 * all pass through `allot`, which limits the wish by what the other rows hold, stores the result
 * in the shared `allotDic` and tells the panel. A general whose record is still preliminary is
 * drawn at once, then drawn again when his details arrive. Touching the knob also brackets the
 * drag with begin and end events, which the panel uses to hold the list still.
 */
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { captured, GameTouch, type Listener, Row, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { StarCount } from '#generals/shared/StarCount';
import { MoneyType, UseEffectType } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { PropsConst } from '../PropsConst';
import { PropsManager } from '../PropsManager';
import { CountSlider } from '../shared/CountSlider';
import { word } from './dialogTexts';

const ATTRIBUTES = [
  AttConst.ATTR_SHOW_FORCE,
  AttConst.ATTR_SHOW_INTELLECT,
  AttConst.ATTR_SHOW_COMMANDER,
  AttConst.ATTR_SHOW_HP_MAX,
];
const NAME_WIDTH = 100;

/** One general's row in the panel that spreads feats cards. The counts of all rows live in `PropsManager`. */
export class UsePropsCardItem extends BaseItemRenderer<MasterVo> {
  private head: MasterHeadGrid;
  private stars: StarCount;
  private nameLabel: Label;
  private levelLabel: Label;
  private attributeLabel: Label;
  private pointsLabel: Label;
  private slider: CountSlider;
  /**
   * True from the drawing of a preliminary record until a full one is drawn; attribute updates are
   * ignored otherwise.
   */
  private isWaiting: boolean;
  /**
   * Stage listeners of the drag in progress; an empty array means that no drag is running.
   */
  private dragListeners: Listener[];

  /** The roster's newest record of the general. */
  get dataVo(): MasterVo {
    // `data` may be older than the roster, and serves only if the roster has no such general.
    return MasterManager.getInstance().getMasterVoById(this.data.id) ?? this.data;
  }

  protected override configUI(): void {
    this.width = 825;
    this.height = 135;
    this.dragListeners = [];
    this.add(stretched('card'), { width: 828, height: 135 });
    this.add(new Image('itemSkin_json.bg_1_png'), { x: 270, y: 8 });
    this.add(new Image('master_json.tuPoNameBg_png'), { x: 100, y: 25 });
    this.head = this.add(MasterHeadGrid.getMasterHeadGrid(), { x: 10, y: 10, touchable: false });
    this.stars = this.add(new StarCount(), { x: 118, y: 11 });
    this.nameLabel = this.add(new Label(), { x: 118, y: 56 });
    this.levelLabel = this.add(new Label(), { x: 118, y: 86, size: 20 });
    this.attributeLabel = this.add(new Label(), { x: 280, y: 14, size: 22, lineSpacing: 5 });
    const points = this.add(new Row(), { right: 15, y: 10 });
    points.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.FEATS)), { width: 35, height: 35 });
    this.pointsLabel = points.add(new Label(), { size: 24, height: 35, verticalAlign: 'middle' });
    const slider = new CountSlider({ width: 230, height: 25 }, { width: 40, height: 50 }, -60, 245);
    this.slider = this.add(slider, { x: 525, y: 65 });
    slider.addEventListener(CountSlider.EVENT_CHANGE, () => this.allot(slider.value), this);
    slider.knob.addEventListener(GameTouch.BEGIN, this.onBeginHandler, this);
    // The buttons may ask for -1 or for one too many, since `allot` clamps both.
    this.onTap(slider.minusButton, () => this.allot(slider.value - 1));
    this.onTap(slider.plusButton, () => this.allot(slider.value + 1));
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => {
      // The event concerns any general, so the id must match before this row redraws.
      if (this.isWaiting && data.masterId === this.data.id) this.dataChanged();
    });
  }

  protected override deActive(): void {
    // A row taken away in mid-drag must still drop its stage listeners and report the end of the
    // drag.
    this.onTouchEndHandler();
  }

  protected override dataChanged(): void {
    const general = this.dataVo;
    this.drawGeneral(general);
    // Reads the count back from the shared map, so a row that is given another general shows that
    // general's share and not the one before.
    this.allot(PropsManager.getInstance().allotDic.get(general.id) ?? 0);
    // Set before the request goes out, so that even an immediate answer finds the row waiting.
    this.isWaiting = general.isPreData;
    if (this.isWaiting) GameDispatcher.getInstance().emit(EventName.REQ_MASTER_DETAIL_DATA, { masterId: general.id });
  }

  private drawGeneral({ tid, starLvl, name, stepLvl, color, level, attDic }: MasterVo): void {
    this.head.show(tid, 2, false);
    this.stars.count = starLvl;
    // The size returns to 20 each time because a longer name may have shrunk it on an earlier
    // draw.
    this.nameLabel.set({ size: 20, text: stepLvl > 0 ? `${name}+${stepLvl}` : name });
    this.nameLabel.textColor = ColorUtil.getPropColor(color);
    if (this.nameLabel.width > NAME_WIDTH) this.nameLabel.size = 18;
    this.levelLabel.htmlText = word('levelIs', level);
    const line = (key: number) => HtmlUtil.captioned(`${AttConst.getAttrKeyName(key)}：`, attDic.get(key) ?? 0);
    this.attributeLabel.htmlText = ATTRIBUTES.map(line).join('\n');
  }

  /** Gives this general that many cards, or as many as the other rows leave. */
  private allot(wanted: number): void {
    const { propsVo: card, allotDic } = PropsManager.getInstance();
    const { id } = this.data;
    const held = card?.count ?? 0;
    // This general's old count is left out because it is about to be replaced.
    const othersHave = [...allotDic].reduce((sum, [other, count]) => (other === id ? sum : sum + count), 0);
    const most = Math.min(held, PropsConst.MAX_REQUEST_COUNT);
    // With 10 cards held, 7 given to others and 5 wanted, the result is min(5, 3, 10) = 3. The
    // outer `max` turns negative wishes into 0.
    const count = Math.max(Math.min(wanted, held - othersHave, most), 0);
    // The scale spans the stack rather than the remainder, so equal counts put the knob at the
    // same place in every row; a knob dragged too far is set back by the next line.
    this.slider.setMaxValue(most);
    this.slider.value = count;
    if (card?.effectType === UseEffectType.ADD_MASTER_FEATS) this.pointsLabel.text = String(count * card.effectList[0]);
    // Stored before the event, as the panel sums the map when it hears it.
    allotDic.set(id, count);
    GameDispatcher.getInstance().emit(EventName.UPDATE_PROPS_CARD_PANEL, id);
  }

  private onBeginHandler(): void {
    // Closes a drag that is still open, so listeners never pile up and begin and end events stay
    // paired.
    this.onTouchEndHandler();
    PropsManager.getInstance().emit(PropsManager.SLIDER_BEGIN_TOUCH);
    // Listens on the stage because the finger may be far from the knob when it lifts.
    this.dragListeners = [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE].map((type) =>
      this.listen(stage, captured(type), this.onTouchEndHandler),
    );
  }

  private onTouchEndHandler(): void {
    // Several events can end the same drag; only the first gets past this check.
    if (this.dragListeners.length === 0) return;
    // `splice(0)` empties the array as it hands the listeners over, which marks the drag as
    // finished.
    for (const listener of this.dragListeners.splice(0)) listener.cancel();
    PropsManager.getInstance().emit(PropsManager.SLIDER_END_TOUCH);
  }
}
