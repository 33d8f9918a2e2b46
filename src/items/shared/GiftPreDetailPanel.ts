/*
 * Turns a gift's configuration into a preview, a list of items with one line of text, and shows it
 * in a single shared panel. `showTip` looks the gift up, lets `previewOf` choose the source by
 * effect type, and fills the list and the text before it opens the panel.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { UseEffectType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { PropsConfigVo } from '../PropsConfigVo';
import { PropsManager } from '../PropsManager';
import { PropsVo } from '../PropsVo';
import { TravelAwardGrid } from './TravelAwardGrid';

const word = languageTexts({ givesByChance: 101283, givesAll: 101284, givesOneOf: 101285 });

interface Preview {
  items: PropsVo[];
  description: string;
}

/**
 * Stands for a known gift with nothing to list. It differs from `undefined`: `showTip` still opens
 * the panel for it, with an empty list and no text, while `undefined` keeps the panel shut.
 */
const NOTHING: Preview = { items: [], description: '' };

/** Shows what a gift holds. */
export class GiftPreDetailPanel extends PopPanel {
  private list: ZorScroller<TravelAwardGrid>;
  private description: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 553);
    this.setImgTitle('diceAward');
    this.setInnerBg(698, 449, 24, 79);
  }

  static getInstance(): GiftPreDetailPanel {
    return singleton(GiftPreDetailPanel);
  }

  /** Opens nothing for a gift whose contents the tables lack. */
  static showTip(giftTid: number): void {
    const gift = PropsManager.getInstance().getPropConfigData(giftTid);
    const preview = gift && previewOf(gift);
    if (!preview) return;
    const panel = GiftPreDetailPanel.getInstance();
    panel.description.htmlText = preview.description;
    panel.list.dataProvider = preview.items;
    panel.open();
  }

  protected override configUI(): void {
    this.add(stretched('field'), { x: 31, y: 86, width: 684, height: 386 });
    this.list = this.add(new ZorScroller(TravelAwardGrid, 668, 386), { x: 41, y: 86 });
    this.list.setOrientation('rows', 5);
    this.add(new Image('bgSkin_json.bg_shade_png'), { x: 41, y: 438, width: 668, touchable: false });
    this.description = this.add(new Label(), { horizontalCenter: 0, y: 486, size: 24 });
  }
}

/**
 * Only the first entry of `effectList` is read, as the id of the package or gift to look up.
 */
function previewOf({ effectType, effectList: [id] }: PropsConfigVo): Preview | undefined {
  if (effectType === UseEffectType.ADD_SELECT_PROPS_GIFT) {
    const entries = AwardPackageManager.getInstance().getRewardPackage(id)?.awardList;
    const items = entries?.map((entry) => new PropsVo().setAwardPackgeData(entry));
    // A missing reward package leaves `items` undefined, and this passes that on. An empty award
    // list is still an array and gives a preview without items.
    return items && { items, description: word('givesOneOf') };
  }
  if (effectType !== UseEffectType.ADD_GIFT) return NOTHING;
  const gift = PropsManager.getInstance().getGiftPreBaseVoList(id);
  if (!gift) return undefined;
  // Random awards go first: a gift with two random and three fixed awards shows the two, with the
  // text for chance.
  if (gift.randAwards.length > 0) return { items: gift.randAwards, description: word('givesByChance') };
  if (gift.fixAwards.length > 0) return { items: gift.fixAwards, description: word('givesAll') };
  return NOTHING;
}
