import { MountSectionBase } from '../../book/sections/MountSectionBase';
import { HorseBookManager } from './HorseBookManager';

/** The mounts of one quality on the book page of the mount window. */
export class HorseBookItem extends MountSectionBase {
  protected isCollected(tid: number): boolean {
    return HorseBookManager.getInstance().checkEquipIsActive(tid);
  }
}
