/*
 * Keeps three settings per player in a map that starts with the values of a table. Login sends
 * them all; a later change is stored without a reply if its key is in the table and its value in
 * range.
 */
import { C_SETTING, M_SETTING, SettingType } from '#protocol';
import { on, type Rules, slice } from '../feature';
import type { Player } from '../Player';

const SETTINGS = [
  { key: SettingType.music_control, min: 0, max: 100, start: 100 },
  { key: SettingType.sound_control, min: 0, max: 100, start: 100 },
  { key: SettingType.fight_play_rate, min: 1, max: 3, start: 1 },
];

const settings = slice(() => new Map<number, number>(SETTINGS.map(({ key, start }) => [key, start])));

/**
 * The undefined is only the type of `Map.get`: the key is set from the start and nothing here
 * removes it.
 */
export function soundVolumeOf(player: Player): number | undefined {
  return settings(player).get(SettingType.sound_control);
}

export const settingsRules: Rules = {
  name: 'settings',
  login(player) {
    player.send(M_SETTING.of({ settingList: [...settings(player)].map(([key, value]) => ({ key, value })) }));
  },
  requests: [
    // No answer: a client that saves on every settings message would never stop.
    on(C_SETTING, (player, { key, val }) => {
      const setting = SETTINGS.find((setting) => setting.key === key.value);
      // Both ends count: a play rate of 1 or 3 is stored, while 0 or 4 is dropped and the former
      // value stays.
      if (setting && val.value >= setting.min && val.value <= setting.max) settings(player).set(key.value, val.value);
    }),
  ],
};
