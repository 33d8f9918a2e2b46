import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';

const SOCKETS = { open: 'prepFightSkin_json.prepFight_6_png', still: 'travel_json.socket_png' };

/** The slot of a general on an outing. */
export class OutingHeadItem extends PrepFightShowItem {
  private bonusMark: Image;

  get hasGeneral(): boolean {
    return this.masterId > 0;
  }

  /** Its general is of the camp of the day, and gets the bonus. */
  get isAdd(): boolean {
    return this.bonusMark.visible;
  }

  /** Shows an owned general; any other id, or none, leaves the slot empty. */
  show(generalId: number | undefined, campOfTheDay = 0, canChoose = false): void {
    const general = MasterManager.getInstance().getMasterVoById(generalId ?? 0);
    this.data = general?.id ?? 0;
    this.bonusMark.visible = general !== undefined && general.camp === campOfTheDay;
    if (!general) this.setImgAdd(canChoose ? SOCKETS.open : SOCKETS.still);
  }

  protected override configUI(): void {
    super.configUI();
    this.bonusMark = this.add(new Image('travel_json.bonus_png'), { x: 27, y: -22, visible: false });
  }
}
