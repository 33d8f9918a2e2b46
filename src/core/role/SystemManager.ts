/*
 * Keeps a map from setting key to value, filled by pushes and read by type.
 */
import type { M_SETTING, SettingType } from '#protocol';
import { singleton } from '../lib/singleton';

/** The player's settings as the server last told them. */
export class SystemManager {
  private settings = new Map<number, number>();

  static getInstance(): SystemManager {
    return singleton(SystemManager);
  }

  parseSettingMsg(message: M_SETTING): void {
    // Replaces the whole map, so a setting that the message leaves out reads as undefined
    // afterwards; the last of repeated keys wins.
    this.settings = new Map(message.settingList.map(({ key, value }) => [key.value, value.value]));
  }

  getSettingValueByType(type: SettingType): number | undefined {
    return this.settings.get(type);
  }
}
