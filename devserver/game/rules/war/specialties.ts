/** What these cities sell while the specialties run. */
export const SPECIALTIES = [
  { cityId: 5, tid: 130001 },
  { cityId: 9, tid: 130004 },
  { cityId: 16, tid: 133007 },
];
