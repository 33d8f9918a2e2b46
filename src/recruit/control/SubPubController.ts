/*
 * Completes the shared pub controller for sub-generals, whose draws arrive as item templates
 * instead of generals. `showResult` therefore wraps them as items, drops those without a row, and
 * looks inside a lone card for the sub-general it grants. Its events travel on the family's own
 * dispatcher, through the inherited `hear`.
 */
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { UseEffectType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { knownItems } from '../data/DrawPoolVo';
import { SubPubOneDrawPanel } from '../draw/SubPubOneDrawPanel';
import { SubPubTenDrawPanel } from '../draw/SubPubTenDrawPanel';
import { PubMainPanel } from '../list/PubMainPanel';
import { SubPubPanel } from '../list/SubPubPanel';
import { SUB_GENERAL_PUBS } from '../PubFamily';
import { SubPubDetailPanel } from '../page/SubPubDetailPanel';
import { SubPubPicturePanel } from '../pool/SubPubPicturePanel';
import { SubPubConst } from '../SubPubConst';
import { SubPubScoreAwardNewPanel } from '../score/SubPubScoreAwardNewPanel';
import { PubControllerBase } from './PubControllerBase';
import { ResultScreen } from './ResultScreen';

/** Runs the sub-generals' pubs, and opens the hub. */
export class SubPubController extends PubControllerBase {
  constructor() {
    super(SUB_GENERAL_PUBS, {
      List: SubPubPanel,
      Page: SubPubDetailPanel,
      Pool: SubPubPicturePanel,
      Claim: SubPubScoreAwardNewPanel,
    });
  }

  static getInstance(): SubPubController {
    return singleton(SubPubController);
  }

  protected get ownedTids(): number[] {
    return SubMasterManager.getInstance()
      .getSubMasterList()
      .map(({ tid }) => tid);
  }

  protected override listNotification(): void {
    super.listNotification();
    // The hub stands in front of both families but is opened only from here, so the generals'
    // controller has no such listener.
    this.hear(SubPubConst.OPEN_PUB_MAIN_PANEL, () => singleton(PubMainPanel).open());
  }

  /** These pubs draw items. Only a sub-general's card alone gets the large card. */
  protected showResult(pubId: number, times: number, drawn: readonly number[]): void {
    // The reply holds bare templates, one entry per item, hence the count of 1 for each.
    const items = knownItems(drawn.map((tid) => new PropsVo(tid, 1)));
    const isOneCard = items.length === 1 && items[0].effectType === UseEffectType.ADD_SUB_MASTER;
    // The card's first effect value is the sub-general's template. It is undefined for other items
    // and for a card with an empty effect list, and both fall back to the list screen.
    const tid = isOneCard ? items[0].effectList.at(0) : undefined;
    if (tid === undefined) ResultScreen.show(SubPubTenDrawPanel, (panel) => panel.setPubData(pubId, times, items));
    else {
      // Compares the sub-general's template, not the card's, because `ownedBefore` holds templates
      // from the roster.
      const isFirst = !this.ownedBefore.has(tid);
      ResultScreen.show(SubPubOneDrawPanel, (panel) => panel.setData(pubId, times, [tid], isFirst));
    }
  }
}
