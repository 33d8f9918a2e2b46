/*
 * Shows a mount on a wide card of fixed size, with a column for its figure, name and level beside
 * the scrolling sections. The base class creates ground, scroller and menu and drives each update;
 * this class adds the left column and fills it in updateHead. After the sections are laid out,
 * showGuide may point a tutorial hint at the menu's BUILD button.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { ViewFigure } from '#generals/shared/ViewFigure';
import { HORSE_STRENG } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { PropsVo } from '../PropsVo';
import { WIDE_CARD, WIDE_SCROLL_AREA } from './CardGround';
import { word } from './cardTexts';
import { GearTipsBase } from './GearTipsBase';
import { PropsMuneBtnType } from './menu/PropsMuneBtnList';
import { type GearSections, horseSections } from './sections/gearSections';
import { type SectionStyle, WIDE_STYLE } from './sections/SectionStyle';

/** The card of a mount: its figure at the left, its sections at the right. */
export class HorseTips extends GearTipsBase {
  private figure: ViewFigure;
  private qualityStrip: Image;
  private nameLabel: Label;
  private cell: PropsGrid;
  private levelLabel: Label;

  static getInstance(): HorseTips {
    return singleton(HorseTips);
  }

  static override showTip(item: PropsVo): void {
    HorseTips.getInstance().setTip(item);
  }

  protected override get style(): SectionStyle {
    return WIDE_STYLE;
  }

  protected override makeSections(style: SectionStyle): GearSections {
    return horseSections(style);
  }

  /**
   * The base must run first, because it creates the ground and the scroller that are resized here.
   * Their size then stays fixed, so the inherited layout, which just places the menu, is enough.
   * With a width of 843 the menu starts at x 838.
   */
  protected override configUI(): void {
    super.configUI();
    this.ground.set(WIDE_CARD);
    this.scroller.set(WIDE_SCROLL_AREA);
    const left = this.add(new Box(), { x: 17, y: 17, touchable: false });
    // Shared by name and level, so both are centred over the same 305 pixels.
    const line = { x: 7, width: 305, size: 26, textAlign: 'center' } as const;
    left.add(new Image(UrlManager.getHorseBgImageUrl()));
    this.figure = left.add(new ViewFigure(), { x: 150, y: 346 });
    left.add(new Image(UrlManager.getHorsePanelUrl('wenBg')), { y: 377 });
    this.qualityStrip = left.add(new Image(), { x: 7, y: 46 });
    this.nameLabel = left.add(new Label(), { ...line, y: 56, stroke: 2 });
    this.cell = left.add(new PropsGrid(), { x: 104, y: 400 });
    this.levelLabel = left.add(new Label(), { ...line, y: 522 });
  }

  protected override updateHead(item: PropsVo): void {
    this.figure.showMount(item.tid);
    this.qualityStrip.source = UrlManager.getMasterBorderBottomUrl(item.color);
    this.nameLabel.htmlText = StringUtil.getMaterName(item.name, 26);
    this.levelLabel.text = word('levelCaption') + item.strengthenLv;
    this.cell.setDataByPropVo(item);
    // The level is already written in the label beneath the cell.
    this.cell.hideStrengLabel();
  }

  /**
   * CLOSE_GUIDE goes out at any step of the mount tutorial, but the hint belongs to the single
   * step index_5.
   */
  protected override showGuide(): void {
    const guide = GuideManager.getInstance();
    if (!guide.isGuidingMount) return;
    GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
    if (guide.guideIndex !== HORSE_STRENG.index_5) return;
    const button = this.menu.getBtnByType(PropsMuneBtnType.BUILD);
    if (button) GuideUtil.pointAt(button, { arrowDir: ArrowDir.LEFT_UP, showMsg: word('trainMount') });
    // Advancing at once keeps the hint from coming back when the card is opened again, as the
    // index no longer equals index_5.
    guide.guideIndex++;
  }
}
