import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import { BaseContainer } from '../base/BaseContainer';
import { SimpleButton } from '../widgets/SimpleButton';
import { MenuList } from './MenuList';

/** The screens start their lists this far below the menu. */
const HEIGHT = 40;

/** A drop-down selector: it shows the chosen entry, and all of them on a tap. */
export class DownMenu extends BaseContainer {
  /** An entry has been chosen, also the one that was chosen before. */
  static readonly EVENT_MENU_TAP = eventType<{ index: number }>('EVENT_MENU_TAP');

  private head: SimpleButton;
  private list: MenuList;
  private labels: readonly string[];
  private chosen: number;

  constructor(width: number, index = 0) {
    super();
    this.width = width;
    this.height = HEIGHT;
    this.chosen = index;
  }

  get index(): number {
    return this.chosen;
  }

  /** Chooses as the player would, with the event. */
  set index(index: number) {
    if (!(index in this.labels)) return;
    this.changeIndexOnly(index);
    this.emit(DownMenu.EVENT_MENU_TAP, { index });
  }

  /** The chosen index stays if the new list reaches that far, else it is the first. */
  setMenuList(labels: readonly string[]): void {
    this.labels = labels;
    this.list.removeFromParent();
    this.chosen = this.chosen in labels ? this.chosen : 0;
    this.head.label = labels[this.chosen] ?? '';
  }

  /** Shows an entry as chosen without raising the event. */
  changeIndexOnly(index: number): void {
    if (!(index in this.labels)) return;
    this.chosen = index;
    this.head.label = this.labels[index];
  }

  protected override configUI(): void {
    this.labels = [];
    this.list = new MenuList();
    this.head = this.add(new SimpleButton('btnSkin_json.btn_10_png'), { percentWidth: 100, percentHeight: 100 });
    this.head.set({ scale9Grid: [16, 16, 205, 20], labelSize: 22 });
    this.head.addChildInBtn(new Image('btnSkin_json.btn_9_png'), { right: 12, verticalCenter: 0, scale: 0.8 });
    this.onTap(this.head, this.dropDown);
  }

  protected override deActive(): void {
    this.list.removeFromParent();
  }

  private dropDown(): void {
    const { x, bottom, width } = this.getStageRect();
    const entries = this.labels.map((label, index) => ({
      label,
      isChosen: index === this.chosen,
      choose: () => {
        this.index = index;
      },
    }));
    this.list.openAt(entries, x, bottom, width);
  }
}
