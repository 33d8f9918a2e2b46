import { Controller } from '#core/app/Controller';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { M_SYS_HINT, M_SYSTEM_HEARSAY } from '#protocol';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { NoticeManager } from './NoticeManager';
import { NoticeView } from './NoticeView';

const HINT_GREEN = 0;

/** Shows what the server has to tell: announcements to many players, and hints such as why it refused a request. */
export class NoticeController extends Controller {
  private isStarted = false;

  static getInstance(): NoticeController {
    return singleton(NoticeController);
  }

  override gameStartCallBack(): void {
    this.isStarted = true;
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_SYSTEM_HEARSAY, (message) => {
      // Nobody sees it while the game loads.
      if (this.isStarted) this.announce(message);
    });
    this.onMsgAfterConfig(M_SYS_HINT, ({ langId, color, params }) => {
      const text = LanguageUtil.getLanguage(langId, ...params);
      Message.show(text, color.value === HINT_GREEN ? Message.COLOR_GREEN : Message.COLOR_WHITE);
    });
  }

  private announce(message: M_SYSTEM_HEARSAY): void {
    const manager = NoticeManager.getInstance();
    manager.parseSystemNoticeMsg(message);
    if (manager.noticeList.length > 0) LayerManager.msgLayer.addChild(singleton(NoticeView)).showNotice();
  }
}
