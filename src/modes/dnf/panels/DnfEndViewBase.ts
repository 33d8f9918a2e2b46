import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DnfManager } from '../DnfManager';

/** The pictures in which the ends of a run differ. */
export interface DnfEndLook {
  title: string;
  ground: string;
  words: string;
  button: string;
}

const SIZE = { width: 1064, height: 300 };
const GROUND_RISE = 166;
/** The middle of the ground's banner. */
const TITLE_Y = -26;
const BUTTON_Y = 190;

/** The base of the two ends of a run, which only its button leaves: for a new run. */
export abstract class DnfEndViewBase extends SucBasePanel {
  constructor() {
    super('', true, -1, -1, false);
    this.setSize(SIZE.width, SIZE.height);
  }

  protected abstract get look(): DnfEndLook;

  protected override get titleRes(): string {
    return this.look.title;
  }

  protected override configUI(): void {
    super.configUI();
    const { ground, words, button } = this.look;
    this.gImgBg.set({ source: UrlManager.getAwardShowTitleUrl(ground), y: -GROUND_RISE });
    this.gImgTitle.y = TITLE_Y;
    this.gContentGp.add(new Image(words), { x: SIZE.width / 2, y: 84, centered: true });
    const again = this.add(new SimpleButton(button), { horizontalCenter: 0, y: BUTTON_Y });
    this.onTap(again, () => {
      this.close();
      DnfManager.getInstance().emit(DnfManager.REQ_RESET);
    });
  }

  protected override playEffect(): void {
    super.playEffect();
    this.titleEffects[0].visible = false;
  }
}
