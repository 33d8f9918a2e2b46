/*
 * Completes the shared pub controller for generals: it names the four screens, tells which
 * generals the player owns, and picks the result screen for a draw. The base takes the snapshot
 * `ownedBefore` when a draw is requested, and `showResult` reads it when the reply arrives.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { hearBag } from '#items/shared/hearBag';
import { knownGenerals } from '../data/generalRow';
import { PubOneDrawPanel } from '../draw/PubOneDrawPanel';
import { PubTenDrawPanel } from '../draw/PubTenDrawPanel';
import { PubPanel } from '../list/PubPanel';
import { GENERAL_PUBS } from '../PubFamily';
import { PubDetailPanel } from '../page/PubDetailPanel';
import { PubPicturePanel } from '../pool/PubPicturePanel';
import { pubGuide } from '../pubGuide';
import { PubScoreAwardNewPanel } from '../score/PubScoreAwardNewPanel';
import { PubControllerBase } from './PubControllerBase';
import { ResultScreen } from './ResultScreen';

/** Runs the generals' pubs, keeps the tavern's red dot, and leads a new player to his first draw. */
export class PubController extends PubControllerBase {
  constructor() {
    super(GENERAL_PUBS, { List: PubPanel, Page: PubDetailPanel, Pool: PubPicturePanel, Claim: PubScoreAwardNewPanel });
  }

  static getInstance(): PubController {
    return singleton(PubController);
  }

  protected get ownedTids(): number[] {
    return MasterManager.getInstance()
      .getMasterList()
      .map(({ tid }) => tid);
  }

  protected override listNotification(): void {
    super.listNotification();
    // Called for its side effect: the generals' manager sets the icon's dot whenever it checks, so
    // the returned value is dropped. A newly opened function counts too, since the super pub earns
    // a dot only once it is open.
    const updateDot = () => this.family.manager.checkBubble();
    hearBag(updateDot, this);
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, updateDot);
    this.on(EventName.FUNCTION_ADD, updateDot);
    this.on(EventName.CLOSE_STORY, ({ data }) => pubGuide.onStoryClosed(data));
  }

  protected showResult(pubId: number, times: number, drawn: readonly number[]): void {
    const tids = knownGenerals(drawn);
    // The count of known generals decides, not `times`: ten drawn with nine unknown still get the
    // single screen, and none at all gets the list screen.
    if (tids.length !== 1) ResultScreen.show(PubTenDrawPanel, (panel) => panel.setData(pubId, times, tids, false));
    else {
      // Must use the snapshot, since the roster may already hold the new general and would make
      // him look owned.
      const isFirst = !this.ownedBefore.has(tids[0]);
      ResultScreen.show(PubOneDrawPanel, (panel) => panel.setData(pubId, times, tids, isFirst));
    }
  }
}
