export const campaignParams = {
  // The campaign cities whose conquest opens the second to fifth slot of the army.
  PREP_EXPE_ADD_1: 5281,
  PREP_EXPE_ADD_2: 5282,
  PREP_EXPE_ADD_3: 5283,
  PREP_EXPE_ADD_4: 5284,
} as const;
