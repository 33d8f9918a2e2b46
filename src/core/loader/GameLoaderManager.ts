import { stage } from '#engine';
import { fillPlaceholders } from '#ui/util/fillPlaceholders';
import { ConfigManager } from '../app/ConfigManager';
import { readStartParameters } from '../app/startParameters';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import type { ChannelVo } from './ChannelVo';
import { LoginManager } from './LoginManager';

/** What the loader needs of the start parameters beyond `ConfigManager`, and what it writes back into them. */
export class GameLoaderManager {
  static readonly stage = stage;

  /** The bulletin differs for a server that runs a grey release. */
  static getBulletinUrl(is_grayscale = ''): string {
    return ConfigManager.signBulletinUrl({ is_grayscale });
  }

  /** Where the main program of a server lies. */
  static getContentAddress(server: ChannelVo): string {
    const { game_cdn } = readStartParameters(WebInterfaceUtil.getLoginParameters());
    return game_cdn ? fillPlaceholders(game_cdn, [server.cdn]) : server.cdn;
  }

  /** All that passes from the loader to the main program. */
  static writeChoice({ ip, port, serverId, name }: ChannelVo): void {
    const { presetSound } = LoginManager.getInstance();
    const choice = { ip, port, serverID: serverId, serverName: name, presetSound };
    Object.assign(WebInterfaceUtil.getLoginParameters() ?? {}, choice);
  }
}
