import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { Rect } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { ArenaManager } from './ArenaManager';
import { ownWord } from './arenaTexts';

const GENERALS = 5;
const SCALE = 0.56;
const STEP = 70;
/** Of a slot: its name would be too small to read. */
const HEAD = new Rect(0, 0, 112, 112);

/** The player's defence team in small: five generals and their adviser. */
export class ArenaDefenceStrip extends BaseContainer {
  private slots: PrepFightShowItem[];
  private adviser: PrepFightShowItem;

  updateMasterList(): void {
    const { defMasterIdList, defAdviserId } = ArenaManager.getInstance();
    for (const [index, slot] of this.slots.entries()) slot.data = ownedOrNone(defMasterIdList.at(index));
    this.adviser.data = ownedOrNone(defAdviserId);
  }

  protected override configUI(): void {
    this.set({ width: STEP * (GENERALS + 1) + 10, height: 110, touchable: false });
    this.add(new Label(ownWord('defence')), { y: 0, size: 20, textColor: 0x8799b4 });
    this.slots = Array.from({ length: GENERALS }, (_, index) =>
      this.add(new PrepFightShowItem(index), { x: STEP * index, y: 26, scale: SCALE, mask: HEAD }),
    );
    this.add(new Label(ownWord('adviser')), { x: STEP * GENERALS + 10, size: 20, textColor: 0x8799b4 });
    this.adviser = this.add(new PrepFightShowItem(), { x: STEP * GENERALS + 10, y: 26, scale: SCALE, mask: HEAD });
  }
}

/** A general who has left the roster leaves his slot empty. */
function ownedOrNone(id = 0): number {
  return MasterManager.getInstance().getMasterVoById(id) ? id : 0;
}
