/*
 * Draws a war's card from its entry type. The fixed parts are built in configUI, and dataChanged
 * fills them by whether the type's function is open. Nothing here listens for changes, so a new
 * flag or a newly opened function shows once the data is set again.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { MeleeEnterConst } from './MeleeEnterConst';
import { MeleeEnterManager } from './MeleeEnterManager';

const word = languageTexts({ locked: 101217 });

const WIDTH = 278;
const HEIGHT = 486;

/** The card of one war; its data is the entry type. */
export class MeleeEnterItem extends BaseItemRenderer<number> {
  private picture: Image;
  private namePicture: Image;
  private lock: Image;
  private lockText: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.picture = this.add(new Image());
    this.namePicture = this.add(new Image(), { y: 400, horizontalCenter: 0 });
    this.lock = this.add(new Image(UrlManager.getMeleeWorldLockUrl()), { x: WIDTH / 2, y: 220, centered: true });
    const caption = { y: 290, width: WIDTH, size: 24, textAlign: 'center', textColor: 0xdcdcdc } as const;
    this.lockText = this.add(new Label(word('locked')), { ...caption, ...Label.OUTLINED });
  }

  protected override dataChanged(): void {
    const type = this.data;
    // Type 0 has no function and so counts as closed: its card gets bg_0, no name and the lock.
    const isOpen = MeleeEnterConst.getFunctionIsOpenByType(type);
    this.picture.loadByURL(UrlManager.getMeleeEnterBgUrl(`bg_${type}`));
    this.namePicture.source = isOpen ? UrlManager.getMeleeEnterNameUrl(`name_${type}`) : '';
    this.lock.visible = this.lockText.visible = !isOpen;
    // A closed war shows no dot, even when its flag is 1.
    ThingTipManager.setTipIcon(this, isOpen && MeleeEnterManager.getInstance().getFlagValue(type) === 1, 250, 0);
  }
}
