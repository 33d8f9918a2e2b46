import { PrepFightBasePanel } from '../../PrepFightBasePanel';

/** The army selection for a stage of an emergency. */
export class PreFightSuddenPanel extends PrepFightBasePanel {}
