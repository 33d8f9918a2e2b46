import { DnfEndViewBase } from './DnfEndViewBase';

/** The team has come to the deepest door. */
export class DnfPassView extends DnfEndViewBase {
  protected get look() {
    return {
      title: 'suc_pass',
      ground: 'bg2',
      words: 'dnfSkin_json.passFont_png',
      button: 'dnfSkin_json.backBtn_png',
    };
  }
}
