/*
 * Shows the list of an inspected player's generals beside the details of one of them. Opening, a
 * tap in the list and a store update all end in showGeneral, which draws a general or, if only its
 * summary is held, asks for the full record. That request is not awaited: the store's update event
 * brings control back to showGeneral once the record is there.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { OtherPlayerMasterInfoView } from './OtherPlayerMasterInfoView';
import { OtherPlayerMasterListSubView } from './OtherPlayerMasterListSubView';

/** The generals of the player who is being looked at, one of them in detail. */
export class OtherPlayerMasterPanel extends PopPanel {
  private list: OtherPlayerMasterListSubView;
  private infoView: OtherPlayerMasterInfoView;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1177, 698);
    this.setImgTitle('lookMasterInfo');
    this.setInnerBg(1128, 593, 25, 80);
  }

  setType(masterTabType: number, masterId: number): void {
    // What it showed last may be another player's.
    this.infoView.visible = false;
    // The list has to be filled first, because setting its id looks for the general among the
    // present items, and scrollTo then reads that selection.
    this.list.updateView(masterTabType);
    this.list.id = masterId;
    this.list.scrollTo();
    this.showGeneral(masterId);
  }

  protected override configUI(): void {
    this.list = this.add(new OtherPlayerMasterListSubView(), { x: 28, y: 116 });
    this.infoView = this.add(new OtherPlayerMasterInfoView(), { x: 292, y: 51 });
    this.list.addEventListener(OtherPlayerMasterListSubView.CHANGE_MASTER_ID, () => this.showGeneral(this.list.id));
  }

  protected override active(): void {
    this.listen(OtherPlayerManager.getInstance(), OtherPlayerManager.UPDATE_OTHER_PALYER_MASTER, ({ data }) => {
      this.list.updateData();
      // An update for a general who is not selected refreshes the cells only.
      if (data.masterId === this.list.id) this.showGeneral(data.masterId);
    });
  }

  private showGeneral(masterId: number): void {
    const general = OtherPlayerManager.getInstance().getMasterVoById(masterId);
    if (general?.isPreData) {
      GameDispatcher.getInstance().emit(EventName.REQ_OTHER_MASTER_DETAIL, { masterId });
      return;
    }
    // An unknown id hides the view, while setMasterId still runs and shows the notice.
    this.infoView.visible = general !== undefined;
    this.infoView.setMasterId(masterId);
  }
}
