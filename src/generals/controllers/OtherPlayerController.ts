/*
 * Fetches other players' generals on demand and hands each reply whole to the store, which decides
 * whether it still belongs to the player being viewed. A visit starts with the two overview lists;
 * details of a single general or sub-general follow when they are asked for. Those detail requests
 * take the player's id from the store, so an overview must have been received before them.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_OTHER_GENERAL_PRE_INFO,
  C_OTHER_SINGLE_GENERAL,
  C_OTHER_SINGLE_GENERAL_INFO,
  C_OTHER_SINGLE_SUB_GENERAL_INFO,
  C_OTHER_SUB_GENERAL_PRE_INFO,
  M_OTHER_GENERAL_PRE_INFO,
  M_OTHER_SINGLE_GENERAL,
  M_OTHER_SINGLE_GENERAL_INFO,
  M_OTHER_SINGLE_SUB_GENERAL_INFO,
  M_OTHER_SUB_GENERAL_PRE_INFO,
} from '#protocol';
import { OtherPlayerManager } from '../data/OtherPlayerManager';

/** Fetches the generals and sub-generals of other players; their panels open on the events of the store. */
export class OtherPlayerController extends Controller {
  private readonly store = OtherPlayerManager.getInstance();

  static getInstance(): OtherPlayerController {
    return singleton(OtherPlayerController);
  }

  protected override listNotification(): void {
    const { socket, store } = this;
    this.on(EventName.SEND_OTHER_PLAYER_INFO, ({ data: { playerId } }) => {
      // The generals last: their arrival says that everything is there.
      socket.send(C_OTHER_SUB_GENERAL_PRE_INFO.of({ playerId }));
      socket.send(C_OTHER_GENERAL_PRE_INFO.of({ playerId }));
    });
    // The event's data is the request's data unchanged, so this one can name any player and does
    // not depend on the store's current one.
    this.on(EventName.SEND_OTHER_MASTER_INFO, ({ data }) => socket.send(C_OTHER_SINGLE_GENERAL.of(data)));
    this.on(EventName.REQ_OTHER_MASTER_DETAIL, ({ data }) =>
      socket.send(C_OTHER_SINGLE_GENERAL_INFO.of({ playerId: store.curPlayerId, generalId: data.masterId })),
    );
    this.on(EventName.REQ_OTHER_SUB_MASTER_DETAIL, ({ data }) =>
      socket.send(C_OTHER_SINGLE_SUB_GENERAL_INFO.of({ playerId: store.curPlayerId, subGeneralId: data.id })),
    );
  }

  protected override registerMsgHandler(): void {
    const { store } = this;
    // The replies are passed on with their player id, because one for the previous player can
    // arrive after the view has moved on.
    this.onMsgAfterConfig(M_OTHER_GENERAL_PRE_INFO, (message) => store.parseOtherPlayerPreInfoMsg(message));
    this.onMsgAfterConfig(M_OTHER_SINGLE_GENERAL_INFO, (message) => store.parseOtherPlayerDetailInfoMsg(message));
    this.onMsgAfterConfig(M_OTHER_SUB_GENERAL_PRE_INFO, (message) => store.parseOtherPreSubMasterInfoMsg(message));
    this.onMsgAfterConfig(M_OTHER_SINGLE_SUB_GENERAL_INFO, (message) =>
      store.parseOtherDetailSubMasterInfoMsg(message),
    );
    this.onMsgAfterConfig(M_OTHER_SINGLE_GENERAL, (message) => store.parseOtherSingleMasterMsg(message));
  }
}
