/*
 * Gathers what the pubs offer the app: controllers, jump links, texts and named screens. Links and
 * screens share the same opening functions, built once for each family by waysInto, so a jump code
 * and a screen name lead to the same event. Nothing is opened here directly; the functions emit
 * events on the family's dispatcher or super manager.
 */
import type { Feature } from '#core/app/Feature';
import { MasterType, PubType } from '#protocol';
import { JumpCodes } from '#ui/util/JumpCodes';
import { PubController } from './control/PubController';
import { SubPubController } from './control/SubPubController';
import { SuperPubController } from './control/SuperPubController';
import { SuperSubPubController } from './control/SuperSubPubController';
import { SuperPubManagerBase } from './data/SuperPubManagerBase';
import { GENERAL_PUBS, type PubFamily, SUB_GENERAL_PUBS } from './PubFamily';
import { pubOwnTexts } from './pubTexts';
import { SubPubConst } from './SubPubConst';

/** The ways to the screens of one family. */
function waysInto(family: PubFamily) {
  const { events } = family;
  // Called when a way is taken, not while the ways are built: that happens as this module loads,
  // before register.ts can pass the tables to the managers.
  const pubOf = (type: PubType) => ({ pubId: family.manager.getPubIdByType(type) });
  // The super pub's pool and shop are opened for a master type instead of a pub id.
  const firstType = { masterType: MasterType.FORCE };
  return {
    list: () => family.dispatcher.emit(events.OPEN_LIST),
    normal: () => family.dispatcher.emit(events.OPEN_DETAIL, pubOf(PubType.Normal)),
    top: () => family.dispatcher.emit(events.OPEN_DETAIL, pubOf(PubType.Top)),
    pool: () => family.dispatcher.emit(events.OPEN_PUB_PICTURE_PANEL, pubOf(PubType.Top)),
    // The claim needs a tier as well as a pub, so this way names tier 1.
    claim: () => family.dispatcher.emit(events.OPEN_PUB_AWARD_PANEL, { ...pubOf(PubType.Top), scoreId: 1 }),
    // Both families use the same event names for their super pubs; the manager that emits keeps
    // them apart.
    superPub: () => family.superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_DETAIL_PANEL, pubOf(PubType.Super)),
    superPool: () => family.superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_PICTURE_PANEL, firstType),
    shop: () => family.superManager.emit(SuperPubManagerBase.OPEN_SUPER_PUB_AWARD_PANEL, firstType),
  };
}

/**
 * The order of the array decides which family each name gets.
 */
const [generals, subGenerals] = [GENERAL_PUBS, SUB_GENERAL_PUBS].map(waysInto);
/**
 * The hub has a single event, on the sub-generals' dispatcher, though its link stands among the
 * generals' codes.
 */
const openHub = () => SUB_GENERAL_PUBS.dispatcher.emit(SubPubConst.OPEN_PUB_MAIN_PANEL);

/** The pubs up to the draw. */
export const pubs = {
  controllers: [PubController, SubPubController, SuperPubController, SuperSubPubController],
  links: {
    [JumpCodes.CODE_PUB]: generals.list,
    [JumpCodes.CODE_PUB_NORMAL]: generals.normal,
    [JumpCodes.CODE_PUB_TOP]: generals.top,
    [JumpCodes.CODE_PUB_SUPER]: generals.superPub,
    [JumpCodes.CODE_PUB_MAIN]: openHub,
    [JumpCodes.CODE_SUB_PUB]: subGenerals.list,
    [JumpCodes.CODE_SUB_PUB_TOP]: subGenerals.top,
    [JumpCodes.CODE_SUB_PUB_SUPER]: subGenerals.superPub,
  },
  texts: pubOwnTexts,
  screens: {
    pubHub: openHub,
    pubList: generals.list,
    pubNormal: generals.normal,
    pubTop: generals.top,
    pubPool: generals.pool,
    pubClaim: generals.claim,
    superPub: generals.superPub,
    superPubPool: generals.superPool,
    superPubShop: generals.shop,
    subPubList: subGenerals.list,
    subPubNormal: subGenerals.normal,
    subPubTop: subGenerals.top,
    subPubPool: subGenerals.pool,
    subPubClaim: subGenerals.claim,
    superSubPub: subGenerals.superPub,
    superSubPubPool: subGenerals.superPool,
    superSubPubShop: subGenerals.shop,
  },
} satisfies Feature;
