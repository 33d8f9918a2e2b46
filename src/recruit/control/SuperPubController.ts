/*
 * Binds the shared super pub controller to the generals' family and its four screens. All
 * behaviour is inherited, including the shop staying open after an exchange.
 */
import { singleton } from '#core/lib/singleton';
import { SuperPubDrawPanel } from '../draw/SuperPubDrawPanel';
import { GENERAL_PUBS } from '../PubFamily';
import { SuperPubDetailPanel } from '../page/SuperPubDetailPanel';
import { SuperPubPicturePanel } from '../pool/SuperPubPicturePanel';
import { SuperPubScoreAwardPanel } from '../score/SuperPubScoreAwardPanel';
import { SuperPubControllerBase } from './SuperPubControllerBase';

/** Runs the generals' super pub. */
export class SuperPubController extends SuperPubControllerBase {
  constructor() {
    // The last argument is the warning logged when a draw's reply has a type of 0 or less.
    super(
      GENERAL_PUBS,
      {
        Page: SuperPubDetailPanel,
        Pool: SuperPubPicturePanel,
        Shop: SuperPubScoreAwardPanel,
        Result: SuperPubDrawPanel,
      },
      '服务器发来的超级酒馆的招募类型错误',
    );
  }

  static getInstance(): SuperPubController {
    return singleton(SuperPubController);
  }
}
