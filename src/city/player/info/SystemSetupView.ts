/*
 * Draws four rows with a switch each, of which music and sound effects act on `SoundUtil`. A tap
 * changes the volume locally, redraws the switches and then emits the new value to be saved,
 * without waiting for an answer. The volumes in `SoundUtil` are the only state; the pictures are
 * derived from them.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { SettingType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { word } from '../playerTexts';

type Volume = 'musicSoundVolume' | 'effectSoundVolume';

const switchPicture = (isOn: boolean) => `systemSkin_json.btn_${isOn ? 'open' : 'close'}_png`;

/** The page that switches music and sound effects; the server keeps the choice. */
export class SystemSetupView extends BaseContainer {
  private musicSwitch: SimpleButton;
  private effectSwitch: SimpleButton;

  protected override configUI(): void {
    this.add(stretched('field'), { width: 725, height: 295 });
    this.musicSwitch = this.addRow(0, word('music'), () => this.toggle('musicSoundVolume', SettingType.music_control));
    this.effectSwitch = this.addRow(1, word('soundEffects'), () =>
      this.toggle('effectSoundVolume', SettingType.sound_control),
    );
    // The returned button is not kept, so these two rows stay in the off picture.
    this.addRow(2, word('worldVoice'), OpenLinkUtil.showNotOpen);
    this.addRow(3, word('guildVoice'), OpenLinkUtil.showNotOpen);
  }

  protected override active(): void {
    this.drawSwitches();
  }

  private addRow(index: number, caption: string, onTap: () => void): SimpleButton {
    // Rows start at 20, 82, 144 and 206; with a height of 60 they leave a gap of 2.
    const y = 20 + 62 * index;
    this.add(new Image('bgSkin_json.bg_8_png'), { x: 14, y, width: 696, height: 60 });
    this.add(new Label(caption), { x: 180, y: y + 18, size: 24, textColor: 0x8799b4 });
    // The off picture is a start value; `active` draws the real state.
    const button = this.add(new SimpleButton(switchPicture(false)), { x: 430, y: y + 7 });
    this.onTap(button, onTap);
    return button;
  }

  private toggle(volume: Volume, type: SettingType): void {
    // Any volume but 0 turns to 0, and 0 turns to the default, so a level set before muting does
    // not return.
    SoundUtil[volume] = SoundUtil[volume] === 0 ? SoundUtil.DEFUALT_VOLUME : 0;
    this.drawSwitches();
    // The value goes out as a percentage: a volume of 0.5 is sent as 50, silence as 0.
    GameDispatcher.getInstance().emit(EventName.SAVE_SYSTEM_SETTING_INFO, { type, value: 100 * SoundUtil[volume] });
  }

  private drawSwitches(): void {
    this.musicSwitch.source = switchPicture(SoundUtil.musicSoundVolume > 0);
    this.effectSwitch.source = switchPicture(SoundUtil.effectSoundVolume > 0);
  }
}
