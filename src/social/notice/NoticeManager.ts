import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { HearsayLocation, type M_SYSTEM_HEARSAY } from '#protocol';
import { ChatManager } from '../chat/ChatManager';
import { NoticeVo } from './NoticeVo';

const { CHAT, BANNER, BOTH } = HearsayLocation;

/** Takes the announcements for players of this level into the chat and into the banner's queue. */
export class NoticeManager {
  /** What the banner has still to show, the oldest first. */
  readonly noticeList: NoticeVo[] = [];

  static getInstance(): NoticeManager {
    return singleton(NoticeManager);
  }

  parseSystemNoticeMsg(message: M_SYSTEM_HEARSAY): void {
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    if (playerLvl < message.minLv.value || playerLvl > message.maxLv.value) return;
    const notice = new NoticeVo(message);
    const { location, channel, msg, params } = notice;
    if (location === BANNER || location === BOTH) this.noticeList.push(notice);
    if (location === CHAT || location === BOTH) ChatManager.getInstance().addSystemChat(channel, msg, params);
  }
}
