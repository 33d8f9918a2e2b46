/*
 * Carries the choice of frames and titles between the screens and the server. Events from the
 * screens go out as requests with the chosen id, and nothing is changed locally at that point. The
 * server's panel messages update AppearanceManager, while its answers to a request are told to the
 * player as floating texts.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_PLAYER_CHANGE_FRAME,
  C_PLAYER_CHANGE_TITLE,
  C_USE_ACTIVE_FRAME,
  C_USE_ACTIVE_TITLE,
  M_PLAYER_CHANGE_FRAME,
  M_PLAYER_CHANGE_TITLE,
  M_PLAYER_FRAME_PANEL,
  M_PLAYER_TITLE_PANEL,
  M_RETURN_ACTIVE_FRAME,
  M_RETURN_ACTIVE_TITLE,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { AppearanceManager } from '../../AppearanceManager';
import type { AppearanceVo } from '../../AppearanceVo';
import { type Word, word } from '../playerTexts';

/** Floats the text that stands at the result's place; a result beyond the list shows nothing. */
function announce(result: number, texts: readonly Word[], about?: AppearanceVo): void {
  if (result in texts) Message.show(word(texts[result], about?.colorName ?? ''));
}

/** Asks the server to put on or unlock a frame or title, and tells how that went. */
export class AppearanceController extends Controller {
  static getInstance(): AppearanceController {
    return singleton(AppearanceController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.REQ_CHANGE_HEAD_FRAME, ({ data }) => socket.send(C_PLAYER_CHANGE_FRAME.of({ newFrame: data })));
    this.on(EventName.REQ_CHANGE_TITLE, ({ data }) => socket.send(C_PLAYER_CHANGE_TITLE.of({ newTitle: data })));
    this.on(EventName.ACTIVE_FRAME, ({ data }) => socket.send(C_USE_ACTIVE_FRAME.of({ frameId: data })));
    this.on(EventName.ACTIVE_TITLE, ({ data }) => socket.send(C_USE_ACTIVE_TITLE.of({ titleId: data })));
  }

  protected override registerMsgHandler(): void {
    const manager = AppearanceManager.getInstance();
    // These two bring the state itself, so they feed the manager and float no text.
    this.onMsgAfterConfig(M_PLAYER_FRAME_PANEL, (message) => manager.updateHeadFrameData(message));
    this.onMsgAfterConfig(M_PLAYER_TITLE_PANEL, (message) => manager.updateTitleData(message));
    // The answer is read for its result alone, so the text names no frame.
    this.onMsg(M_PLAYER_CHANGE_FRAME, ({ result }) => announce(result.value, ['frameChanged']));
    this.onMsg(M_PLAYER_CHANGE_TITLE, ({ result }) => announce(result.value, ['titleChanged']));
    this.onMsg(M_RETURN_ACTIVE_FRAME, ({ result, frameId }) => {
      // Result 0 tells of a first unlocking and 1 of added time, both with the frame's coloured
      // name, or an empty one if the manager does not know the id.
      announce(result.value, ['frameActivated', 'frameExtended'], manager.getHeadFrameVo(frameId));
    });
    this.onMsg(M_RETURN_ACTIVE_TITLE, ({ result, titleId }) => {
      announce(result.value, ['titleActivated', 'titleExtended'], manager.getTitleVo(titleId));
    });
  }
}
