/*
 * Binds the shared super pub controller to the sub-generals' family and its four screens. It
 * differs from the generals' one in behaviour only after an exchange, when it also closes the
 * shop.
 */
import { singleton } from '#core/lib/singleton';
import { SuperSubPubDrawPanel } from '../draw/SuperSubPubDrawPanel';
import { SUB_GENERAL_PUBS } from '../PubFamily';
import { SuperSubPubDetailPanel } from '../page/SuperSubPubDetailPanel';
import { SuperSubPubPicturePanel } from '../pool/SuperSubPubPicturePanel';
import { SuperSubPubScoreAwardPanel } from '../score/SuperSubPubScoreAwardPanel';
import { SuperPubControllerBase } from './SuperPubControllerBase';

/** Runs the sub-generals' super pub. */
export class SuperSubPubController extends SuperPubControllerBase {
  constructor() {
    super(
      SUB_GENERAL_PUBS,
      {
        Page: SuperSubPubDetailPanel,
        Pool: SuperSubPubPicturePanel,
        Shop: SuperSubPubScoreAwardPanel,
        Result: SuperSubPubDrawPanel,
      },
      '服务器发来的副将超级酒馆的招募类型错误',
    );
  }

  static getInstance(): SuperSubPubController {
    return singleton(SuperSubPubController);
  }

  protected override onExchanged(): void {
    // Refreshes the score data before the shop closes. The shop is undefined until it has first
    // been opened, hence the optional call.
    super.onExchanged();
    this.shop?.close();
  }
}
