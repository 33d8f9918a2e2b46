/*
 * Shows one tier of posts at a time in nine fixed cells, with a button for each tier and a line on
 * the tier's status. Opening it asks for fresh data through the manager, and the update either
 * picks the first tier to show or redraws the current one. Buttons, setPage and the first update
 * all go through showViewByPage, which records the tier and marks its button before updateData
 * fills the cells.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { GuildOfficerBtn } from './GuildOfficerBtn';
import { GuildOfficerItem } from './GuildOfficerItem';
import { GuildOfficerManager } from './GuildOfficerManager';

const word = languageTexts({ active: 728, surpassed: 729, condition: 730 });

const TIERS = [1, 2, 3, 4];
/** The highest post, its two deputies, and the six below them. */
const PLACES = [
  [389, 204],
  [170, 278],
  [609, 278],
  [31, 461],
  [169, 461],
  [307, 461],
  [472, 461],
  [610, 461],
  [748, 461],
] as const;

const manager = () => GuildOfficerManager.getInstance();

/** The posts of a guild in the country war, tier by tier. */
export class GuildOfficerPanel extends PopPanel {
  /** The tier shown; 0 for none yet. */
  private gCurPage: number;
  private buttons: GuildOfficerBtn[];
  private posts: GuildOfficerItem[];
  private lines: Image;
  private status: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(912, 640);
    this.setImgTitle('guildOfficer');
    this.setInnerBg(866, 542, 23, 76);
  }

  /** Tier 0 leaves the choice to the panel. */
  setPage(tier: number): void {
    if (tier !== 0) this.showViewByPage(tier);
  }

  showViewByPage(tier: number): void {
    // Picking the tier already shown changes nothing; new data for it comes in through
    // onUpdateDataHandler.
    if (tier === this.gCurPage) return;
    this.gCurPage = tier;
    for (const button of this.buttons) button.selected = button.type === tier;
    this.updateData();
  }

  protected override configUI(): void {
    // The controller calls setPage on a new panel before open, so the page and the buttons must be
    // ready by then.
    this.gCurPage = 0;
    this.add(new Image(UrlManager.getGuildOfficerBgUrl()), { x: 26, y: 79 });
    this.lines = this.add(new Image('guildOfficer_json.lineBg_png'), { x: 98, y: 270 });
    this.buttons = TIERS.map((tier) => {
      // The buttons stand 134 apart: tier 1 at x 209, tier 4 at 209 + 402 = 611.
      const button = this.add(new GuildOfficerBtn(tier), { x: 209 + 134 * (tier - 1), y: 83 });
      button.addEventListener(GuildOfficerBtn.CLICK, () => this.onTapBtnHandler(tier), this);
      return button;
    });
    this.status = this.add(new Label(), { x: 40, y: 168, size: 22, textColor: ColorUtil.RED_NUM });
    this.posts = PLACES.map(([x, y]) => this.add(new GuildOfficerItem(), { x, y }));
  }

  protected override active(): void {
    // Listens before asking, so the answer can't be missed.
    this.listen(manager(), GuildOfficerManager.UPDATE_DATA, this.onUpdateDataHandler);
    manager().emit(GuildOfficerManager.REQ_DATA);
  }

  /** The next opening shows the active tier again. */
  protected override deActive(): void {
    this.gCurPage = 0;
  }

  private onTapBtnHandler(tier: number): void {
    this.showViewByPage(tier);
  }

  private onUpdateDataHandler(): void {
    // An activeType of 0 falls back to tier 1. A tier chosen through setPage is kept and redrawn
    // with updateData, as showViewByPage would return early for it.
    if (this.gCurPage === 0) this.showViewByPage(manager().activeType || TIERS[0]);
    else this.updateData();
  }

  private updateData(): void {
    const tier = this.gCurPage;
    const posts = manager().getOfficerListByType(tier) ?? [];
    // Posts fill the cells in the order of PLACES. A tier with five posts passes undefined to the
    // last four cells, which hides them.
    for (const [index, cell] of this.posts.entries()) cell.setData(posts[index]);
    ColorUtil.setGray(this.lines, !manager().getActiveByType(tier));
    this.status.htmlText = statusOf(tier);
  }
}

/**
 * With activeType 2, tier 1 reads as surpassed, tier 2 as active, and tiers 3 and 4 show their
 * condition with the number from the config. With activeType 0, every tier shows its condition.
 */
function statusOf(tier: number): string {
  if (manager().getActiveByType(tier)) return HtmlUtil.condition(word('active'), true);
  if (tier < manager().activeType) return HtmlUtil.condition(word('surpassed'), true);
  return word('condition', manager().getOfficerTypeBaseVoByType(tier)?.active ?? '');
}
