import type { StartParameters } from '#host/HostPage';
import { staticFace } from '../lib/singleton';
import { isOn } from './startParameters';

class PlatformConfig {
  /** The channel offers the super-VIP privilege. */
  openSvipPrivilege = false;

  decodeUserParameters(parameters: StartParameters): void {
    this.openSvipPrivilege = isOn(parameters.openSvipPrivilege);
  }
}

/** The settings that differ from channel to channel. */
export const PlatformConfigManager = staticFace(PlatformConfig);
