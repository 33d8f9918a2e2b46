import { MAP_TYPE } from '#city/MapConst';
import { Stage, stage } from '#engine';
import { SettingType } from '#protocol';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { LoginManager } from '../loader/LoginManager';
import { SystemManager } from '../role/SystemManager';
import { SoundConst } from './SoundConst';
import { SoundUtil } from './SoundUtil';
import { singleton } from './singleton';

const NO_CHOICE = -1;
const VOLUME_SETTINGS: SettingType[] = [SettingType.music_control, SettingType.sound_control];
/** The server stores a volume times this. */
const STORED_SCALE = 100;
/** Each save may be answered by a settings message: a server that never keeps the value must not be flooded. */
const MAX_SAVE_ROUNDS = 5;

/** Keeps the volumes in step with the stored settings, starts the map music and mutes a page in the background. */
export class SoundController extends Controller {
  private saveRounds = 0;
  private isSavingChoice = false;

  static getInstance(): SoundController {
    return singleton(SoundController);
  }

  protected override listNotification(): void {
    this.on(EventName.SYSTEM_SETTING_INFO, this.onSettings);
    this.on(EventName.SAVE_SYSTEM_SETTING_INFO, ({ data }) => {
      // What the player sets in the game goes before the choice on the login view.
      if (!this.isSavingChoice && VOLUME_SETTINGS.includes(data.type)) this.forgetChoice();
    });
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => {
      if (data.mapType !== MAP_TYPE.MAIN_CITY) SoundUtil.playBgMusic(SoundConst.FIGHT_MAP);
    });
    stage.addEventListener(Stage.DEACTIVATE, SoundUtil.stopSound, this);
    stage.addEventListener(Stage.ACTIVATE, SoundUtil.startSound, this);
  }

  private onSettings(): void {
    const choice = LoginManager.getInstance().presetSound;
    if (choice === NO_CHOICE) {
      SoundUtil.musicSoundVolume = storedVolume(SettingType.music_control);
      SoundUtil.effectSoundVolume = storedVolume(SettingType.sound_control);
      return;
    }
    SoundUtil.musicSoundVolume = SoundUtil.effectSoundVolume = choice;
    const value = Math.round(choice * STORED_SCALE);
    const settings = SystemManager.getInstance();
    if (VOLUME_SETTINGS.every((type) => settings.getSettingValueByType(type) === value)) this.forgetChoice();
    else if (this.saveRounds++ < MAX_SAVE_ROUNDS) this.saveChoice(value);
  }

  private saveChoice(value: number): void {
    for (const type of VOLUME_SETTINGS) {
      this.isSavingChoice = true;
      this.dispatcher.emit(EventName.SAVE_SYSTEM_SETTING_INFO, { type, value });
      this.isSavingChoice = false;
    }
  }

  private forgetChoice(): void {
    LoginManager.getInstance().presetSound = NO_CHOICE;
  }
}

/** A new role has stored nothing yet. */
function storedVolume(type: SettingType): number {
  const value = SystemManager.getInstance().getSettingValueByType(type);
  return value === undefined ? SoundUtil.DEFUALT_VOLUME : value / STORED_SCALE;
}
