import { Image } from '#core/lib/Image';
import { Box, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { DefenseManager } from '../DefenseManager';
import { DefenseLogItem } from './DefenseLogItem';
import { DefenseTipPaopao } from './DefenseTipPaopao';
import { PaopaoType } from './PaopaoType';

const word = languageTexts({ cityLost: 100422 });

const LOG = { width: 320, height: 75, line: 25 };
const MOVE_MS = 300;
const HOLD_MS = 10_000;
const FROM_RIGHT = 50;

/** What lies over the map of the city defense. */
export class DefenseSceneUI extends BaseContainer {
  /** How far a bubble rises, coming and going. */
  static readonly FLY_HEIGHT = 153;
  static readonly ITEM_HEIGHT = 153;
  static readonly MAX_SHOW_ITEM_COUNT = 3;

  /** The oldest first, without those that fade out. */
  private bubbles: DefenseTipPaopao[];
  private bubbleLayer: Box;
  private logGroup: Box;
  private logGround: Image;
  private logScroller: ZorScroller<DefenseLogItem>;

  /** Floats a bubble up, which pushes the earlier ones upwards. */
  showPaopao(html: string, type: number, target: readonly number[]): void {
    if (!this.onStage) return;
    const bubble = new DefenseTipPaopao();
    bubble.setData(html, type, target);
    this.bubbleLayer.add(bubble, {
      x: stage.width - bubble.width - FROM_RIGHT,
      y: stage.height - bubble.height,
      alpha: 0.1,
    });
    this.bubbles.push(bubble);
    const firstY = bubble.y - DefenseSceneUI.FLY_HEIGHT;
    for (const [index, it] of this.bubbles.toReversed().entries()) {
      if (index < DefenseSceneUI.MAX_SHOW_ITEM_COUNT) this.hold(it, firstY - index * DefenseSceneUI.ITEM_HEIGHT);
      else this.fadeOut(it);
    }
  }

  /** Draws the news anew; the latest are in view. */
  showLog(): void {
    const { logList } = DefenseManager.getInstance();
    const contentHeight = logList.length * LOG.line;
    this.logGroup.visible = logList.length > 0;
    this.logGround.height = Math.min(contentHeight, LOG.height) + 6;
    this.logScroller.replaceAllDataProvider([...logList]);
    const scrollV = Math.max(0, contentHeight - LOG.height);
    stopTweens(this.logScroller);
    if (this.onStage) this.startTween(this.logScroller).to({ scrollV }, 100);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.bubbles = [];
    this.logGroup = this.add(new Box(), { right: 110, top: 210, touchable: false });
    this.logGround = this.logGroup.add(new Image('bgSkin_json.bg_11_png', [60, 5, 2, 2]), { width: LOG.width });
    this.bubbleLayer = this.add(new Box(), { touchEnabled: false });
    this.logScroller = this.logGroup.add(new ZorScroller(DefenseLogItem, LOG.width, LOG.height), { y: 3 });
  }

  protected override active(): void {
    const defense = DefenseManager.getInstance();
    this.listen(defense, DefenseManager.EVENT_DEFENSE_CITY_BEATTACK, ({ data: cityId }) => {
      const name = defense.getCityVo(cityId)?.cityName ?? '';
      this.showPaopao(word('cityLost', name), PaopaoType.LOST_CITY, [cityId]);
    });
    this.showLog();
  }

  protected override deActive(): void {
    this.bubbles = [];
    this.bubbleLayer.removeChildren();
  }

  private hold(bubble: DefenseTipPaopao, y: number): void {
    stopTweens(bubble);
    this.startTween(bubble)
      .to({ alpha: 1, y }, MOVE_MS)
      .wait(HOLD_MS)
      .call(() => this.fadeOut(bubble));
  }

  private fadeOut(bubble: DefenseTipPaopao): void {
    stopTweens(bubble);
    this.bubbles = this.bubbles.filter((it) => it !== bubble);
    this.startTween(bubble)
      .to({ alpha: 0, y: bubble.y - DefenseSceneUI.FLY_HEIGHT }, MOVE_MS)
      .call(() => bubble.removeFromParent());
  }
}
