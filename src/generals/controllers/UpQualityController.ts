/*
 * Runs a quality-up from the choice of materials to the success panel. Before the request is sent,
 * a copy of the general is put aside in the manager; when the server reports success the manager
 * finishes the work, and its event brings the old and the new record back here for the panel. Any
 * other result only shows a message.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_GENERAL_UP_QUALITY,
  C_GENERAL_UP_QUALITY_PREVIEW,
  M_GENERAL_UP_QUALITY,
  M_GENERAL_UP_QUALITY_PREVIEW,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { UpQualityManager } from '../data/growth/UpQualityManager';
import { MasterManager } from '../data/MasterManager';
import { UpQualitySelectMaterialPanel } from '../growth/quality/UpQualitySelectMaterialPanel';
import { UpQualitySucPanel } from '../growth/success/UpQualitySucPanel';
import { opened } from './opened';

const word = languageTexts({ upQualityFailed: 101186 });

const SUCCESS = 1;

/** Asks for a general's quality-up and for its preview, and opens its picker and its success panel. */
export class UpQualityController extends Controller {
  private readonly manager = UpQualityManager.getInstance();

  static getInstance(): UpQualityController {
    return singleton(UpQualityController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_UPQUAILTY_MATERIAL_PANEL, ({ data }) =>
      opened(UpQualitySelectMaterialPanel).setData(data.masterId, data.gridIndex),
    );
    this.on(EventName.UPDATE_MASTER_UP_QUALITY, ({ data }) => {
      // `before` is undefined when no copy of that general was kept, and without it there is
      // nothing to compare, so no panel opens.
      if (data.before) opened(UpQualitySucPanel).setData(data.before, data.after);
    });
    this.on(EventName.REQ_MASTER_QUALITY_ATTR_DATA, ({ data }) =>
      this.socket.send(C_GENERAL_UP_QUALITY_PREVIEW.of({ id: data.masterId })),
    );
    // The copy has to be taken before sending and must be a clone, or the comparison would show
    // the new record on both sides. An unknown id stores undefined.
    this.on(EventName.REQ_MASTER_UP_QUALITY, ({ data }) => {
      // The roster gets the new record before the result comes.
      this.manager.oldMasterVo = MasterManager.getInstance().getMasterVoById(data.masterId)?.clone();
      this.socket.send(C_GENERAL_UP_QUALITY.of({ id: data.masterId, costGeneralList: data.consumeList }));
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_GENERAL_UP_QUALITY_PREVIEW, (message) => this.manager.updateUpQualityPreData(message));
    this.onMsgAfterConfig(M_GENERAL_UP_QUALITY, (message) => {
      // Only 1 is a success. On failure the manager is not called, so the chosen materials stay
      // selected for another try.
      if (message.result.value === SUCCESS) this.manager.finishUpQuality(message);
      else Message.show(word('upQualityFailed'));
    });
  }
}
