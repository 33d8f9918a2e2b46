import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { ChannelVo } from './ChannelVo';

export const LOADER_SHEET = 'gameloader_json';

/** The key of a picture in the loader's one sheet. */
export const loaderPicture = (name: string) => `${LOADER_SHEET}.${name}_png`;

const CLOSED_COLOR = '#a58d70';

/** How the login view words and draws a server's state. */
export class LoginConst {
  static getServerStatusIcon(server: ChannelVo): string {
    if (!server.isOpen) return loaderPicture('login_status_0');
    return loaderPicture(server.isRecommend ? 'login_status_2' : 'login_status_1');
  }

  static getServerStatusText(server: ChannelVo): string {
    if (!server.isOpen) return HtmlUtil.color(server.isInMaintenance ? '維護' : '未開', CLOSED_COLOR);
    return server.isRecommend ? HtmlUtil.color('推薦', ColorUtil.ORANGE_STR) : HtmlUtil.green('流暢');
  }
}
