/** The pages of the formation panel. */
export class FormationConst {
  static readonly FORMATION_STUDY = 0;
  static readonly FORMATION_REFINE = 1;
}
