/*
 * Shows the gift for following the account, the account's name with a copy button, and the
 * instructions. The texts are fixed and placed in `configUI`, while the gift is looked up each
 * time the page becomes active. The strip therefore gets its items and its x in `active`, not
 * where it is built.
 */
import { Image } from '#core/lib/Image';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardUtil } from '../shared/AwardUtil';
import { copyText } from './copyText';
import { ownWord, word } from './platformTexts';

/** The strip is made for so many items, and moves in by half a step for each that is missing. */
const STRIP = { x: 130, items: 5, step: 126 };

/** The page of the welfare window that shows what following the game's official account brings. */
export class WeiXinPanel extends PopTabView {
  private strip: ZorScroller<TravelAwardGrid>;

  protected override configUI(): void {
    this.add(new Image('svipSkin_json.follow_png'), { x: 5, y: 88 });
    this.strip = this.add(new ZorScroller(TravelAwardGrid, 670, 150, 26, 0, 'columns'), { y: 330 });
    this.add(new Label(), { x: 116, y: 510, size: 24, text: ownWord('copyAccount') });
    // Kept in one constant so that the label and the copy button use the same name.
    const account = word('officialAccount');
    this.add(new Label(), { x: 265, y: 510, size: 24, textColor: ColorUtil.ORANGE_NUM, text: account });
    this.onTap(this.add(new SimpleButton('lvlGiftSkin_json.copyBtn_png'), { x: 632, y: 490 }), () => copyText(account));
    this.add(new Label(), { y: 618, width: 888, size: 22, textAlign: 'center', htmlText: word('howToFollow') });
  }

  protected override active(): void {
    const packageId = SysParamManager.numberOf(SysParamConst.FOLLOW_GIFT);
    const awards = AwardPackageManager.getInstance().getAwardList(packageId);
    this.strip.dataProvider = AwardUtil.toItems(awards);
    // The length is that of the list just assigned, so this must come after `dataProvider`. Three
    // items leave two missing: 130 + 126 * 2 / 2 = 256. With five or more the `Math.max` gives 0
    // and the strip stays at 130, since a negative count would push it to the left.
    this.strip.x = STRIP.x + (STRIP.step * Math.max(STRIP.items - this.strip.dataProviderLength, 0)) / 2;
  }
}
