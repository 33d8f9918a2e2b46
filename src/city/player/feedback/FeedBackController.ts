/*
 * Carries a report from the manager's `REQ_SEND` event to the web service and judges the answer.
 * The panel emits that event and never calls this class. On success the manager is told to start
 * the waiting time, and its `ACCEPTED` event brings the panel back to empty fields.
 */
import { ConfigManager } from '#core/app/ConfigManager';
import { Controller } from '#core/app/Controller';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { raw } from '#core/config/raw';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { startWord } from '#ui/util/startWord';
import { word } from '../playerTexts';
import { FeedBackManager, type FeedBackReport } from './FeedBackManager';

const FAILED = 0;
const DONE = 1;

/**
 * Turns null and undefined into an empty string; every other value, 0 and false included, passes
 * unchanged.
 */
const asItComes = (value: unknown) => value ?? '';

const readReply = raw.record({
  status: raw.optional(raw.number),
  // The service may put anything into the fields that its status does not use.
  data: asItComes,
  message: asItComes,
  errorcode: asItComes,
});

/**
 * Text that is not JSON, or that `readReply` rejects by throwing, gives undefined instead of an
 * error in the request's callback.
 */
function parseReply(text: string): ReturnType<typeof readReply> | undefined {
  try {
    return readReply(JSON.parse(text));
  } catch {
    return undefined;
  }
}

const showFailure = (text: string) => Alert.ask({ text, okLabel: startWord('ok') });

/** Posts the player's reports to the operator's feedback service. */
export class FeedBackController extends Controller {
  private readonly manager = FeedBackManager.getInstance();

  static getInstance(): FeedBackController {
    return singleton(FeedBackController);
  }

  protected override listNotification(): void {
    this.manager.addEventListener(FeedBackManager.REQ_SEND, ({ data }) => this.send(data), this);
  }

  /** The address is signed and holds the player's words: it is never logged. */
  private send({ type, title, content }: FeedBackReport): void {
    WebInterfaceUtil.getDataXHRByPost(ConfigManager.getFeedBackUrl(type, title, content), this.onReply, this);
  }

  private onReply(text: string): void {
    const reply = parseReply(text);
    // Empty text is not JSON and parses to undefined, so the status branches below would miss it.
    if (!text) showFailure(startWord('feedbackFailed'));
    else if (reply?.status === FAILED) {
      showFailure(word('feedbackFailed'));
      // The player sees a fixed text; the service's own message and code go to the log.
      log.warn(`${word('feedbackFailureLog')}${reply.message}，错误码:${reply.errorcode}`);
    } else if (reply?.status === DONE && reply.data === 'success') {
      Message.show(word('feedbackReceived'));
      // The wait starts only here, so a failed report leaves the player's words in place and may
      // be sent again at once.
      this.manager.accept(SysParamManager.numberOf(SysParamConst.FEEDBACK_CD_TIME));
    }
  }
}
