import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { M_SYS_HINT } from '#protocol';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';

const HINT_GREEN = 0;

/** Shows what the server has to tell the player, such as why it refused a request. */
export class NoticeController extends Controller {
  static getInstance(): NoticeController {
    return singleton(NoticeController);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_SYS_HINT, ({ langId, color, params }) => {
      const text = LanguageUtil.getLanguage(langId, ...params);
      Message.show(text, color.value === HINT_GREEN ? Message.COLOR_GREEN : Message.COLOR_WHITE);
    });
  }
}
