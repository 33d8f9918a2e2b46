/*
 * Lays the title, the news, the panel of teams and ranks, and passing notices over the map.
 * Bubbles come from lost cities or from outside through `showPaopao`; the newest stands lowest and
 * the earlier ones move up until they fade out. `bubbles` holds just those that still have a
 * place, while `noticeLayer` also holds the fading ones and the kills banner. Leaving the stage
 * clears both, whereas the news is drawn anew from the manager on return.
 */
import { Image } from '#core/lib/Image';
import { Box, stage, stopTweens } from '#engine';
import type { M_DEFENSE_SUCC_KILLS } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { DefenseManager } from '../DefenseManager';
import { DefenseKillsItem } from './DefenseKillsItem';
import { DefenseLogItem } from './DefenseLogItem';
import { DefenseSceneInfoView } from './DefenseSceneInfoView';
import { DefenseSceneTitle } from './DefenseSceneTitle';
import { DefenseTipPaopao } from './DefenseTipPaopao';
import { PaopaoType } from './PaopaoType';

const word = languageTexts({ cityLost: 100422 });

/**
 * The height fits three lines of 25. `width` and `line` must match the size of `DefenseLogItem`,
 * or the scrolling goes astray.
 */
const LOG = { width: 320, height: 75, line: 25 };
const INFO_Y = 195;
const MOVE_MS = 300;
const HOLD_MS = 10_000;
/** Left of the title, the news and the main screen's buttons. */
const FROM_RIGHT = 330;

/** What lies over the map of the city defense. */
export class DefenseSceneUI extends BaseContainer {
  /** How far a bubble rises, coming and going. */
  static readonly FLY_HEIGHT = 153;
  static readonly ITEM_HEIGHT = 153;
  static readonly MAX_SHOW_ITEM_COUNT = 3;

  /** The oldest first, without those that fade out. */
  private bubbles: DefenseTipPaopao[];
  /** Whatever shows for a while; it goes with the HUD. */
  private noticeLayer: Box;
  private logGroup: Box;
  private logGround: Image;
  private logScroller: ZorScroller<DefenseLogItem>;

  /** Floats a bubble up, which pushes the earlier ones upwards. */
  showPaopao(html: string, type: number, target: readonly number[]): void {
    // Off the stage a bubble is dropped, not saved up for the return.
    if (!this.onStage) return;
    const bubble = new DefenseTipPaopao();
    bubble.setData(html, type, target);
    this.noticeLayer.add(bubble, {
      x: stage.width - bubble.width - FROM_RIGHT,
      y: stage.height - bubble.height,
      alpha: 0.1,
    });
    this.bubbles.push(bubble);
    // On a stage 720 high a bubble starts at y 567 and rises to 414; the two before it go to 261
    // and 108.
    const firstY = bubble.y - DefenseSceneUI.FLY_HEIGHT;
    // The reversed copy puts the newest at index 0 and stays untouched when `fadeOut` replaces
    // `bubbles` during the loop.
    for (const [index, it] of this.bubbles.toReversed().entries()) {
      if (index < DefenseSceneUI.MAX_SHOW_ITEM_COUNT) this.hold(it, firstY - index * DefenseSceneUI.ITEM_HEIGHT);
      else this.fadeOut(it);
    }
  }

  showKills(message: M_DEFENSE_SUCC_KILLS): void {
    DefenseKillsItem.show(message, this.noticeLayer);
  }

  /** Draws the news anew; the latest are in view. */
  showLog(): void {
    const { logList } = DefenseManager.getInstance();
    const contentHeight = logList.length * LOG.line;
    this.logGroup.visible = logList.length > 0;
    // Two lines give 50 + 6, five lines stop at 75 + 6.
    this.logGround.height = Math.min(contentHeight, LOG.height) + 6;
    this.logScroller.replaceAllDataProvider([...logList]);
    // Five lines are 125 high, so scrolling by 50 brings the last three into view; up to three
    // lines need no scrolling.
    const scrollV = Math.max(0, contentHeight - LOG.height);
    stopTweens(this.logScroller);
    if (this.onStage) this.startTween(this.logScroller).to({ scrollV }, 100);
  }

  protected override configUI(): void {
    // The HUD covers the whole stage but takes no taps itself, so that they reach the map between
    // its parts.
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.bubbles = [];
    this.add(new DefenseSceneTitle());
    this.logGroup = this.add(new Box(), { right: 10, top: 174, touchable: false });
    this.logGround = this.logGroup.add(new Image('bgSkin_json.bg_11_png', [60, 5, 2, 2]), { width: LOG.width });
    this.logScroller = this.logGroup.add(new ZorScroller(DefenseLogItem, LOG.width, LOG.height), { y: 3 });
    this.add(new DefenseSceneInfoView(), { y: INFO_Y });
    // Added last, so that notices lie above the other parts.
    this.noticeLayer = this.add(new Box(), { touchEnabled: false });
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
    // A removed bubble must not stay in the list either, or it would take a place among those
    // shown after the return.
    this.noticeLayer.removeChildren();
  }

  /**
   * Every new bubble calls this for those that remain, so their ten seconds start again. A bubble
   * that nothing follows begins to fade after 10.3 seconds.
   */
  private hold(bubble: DefenseTipPaopao, y: number): void {
    stopTweens(bubble);
    this.startTween(bubble)
      .to({ alpha: 1, y }, MOVE_MS)
      .wait(HOLD_MS)
      .call(() => this.fadeOut(bubble));
  }

  private fadeOut(bubble: DefenseTipPaopao): void {
    stopTweens(bubble);
    // It leaves the list before the tween starts; a bubble that arrives meanwhile would otherwise
    // pull it back into a place.
    this.bubbles = this.bubbles.filter((it) => it !== bubble);
    this.startTween(bubble)
      .to({ alpha: 0, y: bubble.y - DefenseSceneUI.FLY_HEIGHT }, MOVE_MS)
      .call(() => bubble.removeFromParent());
  }
}
