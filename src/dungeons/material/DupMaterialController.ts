import { Controller } from '#core/app/Controller';
import { PAGE_LOOKS } from './pageLooks';

/** The base of the controllers of single material kinds, which only lead the player to the dungeon building. */
export class DupMaterialController extends Controller {
  constructor(protected readonly dupType: number) {
    super();
  }

  protected override listNotification(): void {
    PAGE_LOOKS[this.dupType].lesson?.guide.watchEntry();
  }
}
