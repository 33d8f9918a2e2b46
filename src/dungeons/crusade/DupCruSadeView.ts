/*
 * Shows the crusade's map with a level notice above and one award tier below. `CRUSADE` tells the
 * inherited view which manager, marker, picture and places to use, and `drawChapter` adds what
 * depends on the chapter on show. The award button is drawn from the manager's `awardState`, and a
 * tap on it sends the tier's id back through the manager as `REQ_GET_AWARD`.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MapKind } from '../map/DupMapViewBase';
import { TierState } from '../map/DupTierBaseVo';
import { DupTieredViewBase } from '../map/DupTieredViewBase';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import { crusadeGuide } from './crusadeGuide';
import type { DupCruSadeBaseVo } from './DupCruSadeBaseVo';
import { DupCruSadeConst } from './DupCruSadeConst';
import { DupCruSadeItem } from './DupCruSadeItem';
import { DupCruSadeManager } from './DupCruSadeManager';

const word = languageTexts({ opensAtLevel: 100598, claim: 432, claimed: 100007, unearned: 100555, help: 1045 });

/**
 * `manager` and `help` are functions, so the instance and the text are fetched when asked for and
 * not while the module loads.
 */
const CRUSADE: MapKind<DupCruSadeBaseVo> = {
  manager: () => DupCruSadeManager.getInstance(),
  markerClass: DupCruSadeItem,
  pictureOf: UrlManager.getDupCruSadeBg,
  placeOf: ({ pagePic }, sort) => DupCruSadeConst.getBuildPos(pagePic, sort),
  help: () => word('help'),
};

/** The crusade's map, with the next award tier below it. */
export class DupCruSadeView extends DupTieredViewBase<DupCruSadeBaseVo> {
  awardButton: SimpleButton;
  private awardRow: NamedAwardRow;
  private levelLock: Box;
  private levelLabel: Label;

  constructor() {
    super('dup_crusade');
  }

  updateAward(): void {
    const { curAwardBaseVo: tier, awardState } = this.manager;
    // Comes before the check for a tier, so that the row is emptied when none is on show; the
    // button then keeps its last look.
    this.awardRow.setItems(tier?.awardList ?? []);
    if (!tier) return;
    this.awardButton.label = word(awardState === TierState.CLAIMED ? 'claimed' : 'claim');
    // Gray is only a look: `onAwardTap` still answers a tap and explains why nothing can be
    // claimed. An unearned tier reads as 'claim' in gray, a claimed one as 'claimed' in gray.
    this.awardButton.gray = awardState !== TierState.CLAIMABLE;
    this.awardButton.setBubble(awardState === TierState.CLAIMABLE);
  }

  protected get kind(): MapKind<DupCruSadeBaseVo> {
    return CRUSADE;
  }

  protected get manager(): DupCruSadeManager {
    return DupCruSadeManager.getInstance();
  }

  protected override configUI(): void {
    // Added before the inherited parts so that it lies beneath the map.
    this.add(new Image(UrlManager.getDupGeneralUrl('bg')), { width: 1280, height: 670, touchable: false });
    super.configUI();
    // Takes no touches, so the notice doesn't block the map under it.
    this.levelLock = this.add(new Box(), { x: 520, y: 76, touchable: false, visible: false });
    this.levelLock.add(new Image('dupCruSadeSkin_json.lockLabBg_png'));
    this.levelLabel = this.levelLock.add(new Label(), { y: 6, width: 240, size: 22, textAlign: 'center' });
    this.levelLabel.textColor = ColorUtil.RED_NUM;
    this.awardRow = this.add(new NamedAwardRow(110, 0.8), { right: 190, y: 550 });
    this.awardButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 1116, y: 572 });
    this.onTap(this.awardButton, this.onAwardTap);
  }

  protected override openComp(): void {
    this.nomalGuideIcon();
  }

  protected drawChapter({ pageLv }: DupCruSadeBaseVo): void {
    // The same bound as in `getLackedLevel`: at exactly `pageLv` the notice is gone and the cities
    // can be entered.
    this.levelLock.visible = RoleManager.getInstance().roleInfo.playerLvl < pageLv;
    this.levelLabel.text = pageLv + word('opensAtLevel');
    this.updateAward();
  }

  private nomalGuideIcon(): void {
    // The guide points at one of these cells, so the markers must have been made by now.
    crusadeGuide.mapShown(this.markers.cells);
  }

  private onAwardTap(): void {
    // The state is read afresh at the tap, so the answer doesn't depend on how the button was last
    // drawn.
    const { curAwardBaseVo: tier, awardState } = this.manager;
    if (!tier) return;
    if (awardState === TierState.CLAIMABLE) this.manager.emit(DupCruSadeManager.REQ_GET_AWARD, tier.id);
    else Message.show(word(awardState === TierState.CLAIMED ? 'claimed' : 'unearned'));
  }
}
