import { PrepFightBasePanel } from '../../PrepFightBasePanel';

/** The army selection of the military dungeon. */
export class PreFightDupMilitaryPanel extends PrepFightBasePanel {}
