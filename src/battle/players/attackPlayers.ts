import { AttackPlayer_1012 } from './areas/AttackPlayer_1012';
import { AttackPlayer_1021 } from './areas/AttackPlayer_1021';
import { AttackPlayer_1022 } from './areas/AttackPlayer_1022';
import { AttackPlayer_1030 } from './areas/AttackPlayer_1030';
import { AttackPlayer_1042 } from './areas/AttackPlayer_1042';
import { AttackPlayer_1060 } from './areas/AttackPlayer_1060';
import { AttackPlayer_2001 } from './areas/AttackPlayer_2001';
import { AttackPlayer_2002 } from './areas/AttackPlayer_2002';
import { AttackPlayer_2010 } from './areas/AttackPlayer_2010';
import { AttackPlayer_2022 } from './areas/AttackPlayer_2022';
import { AttackPlayer_2032 } from './areas/AttackPlayer_2032';
import { AttackPlayer_2073 } from './areas/AttackPlayer_2073';
import { AttackPlayer_2082 } from './areas/AttackPlayer_2082';
import { AttackPlayer_2092 } from './areas/AttackPlayer_2092';
import { AttackPlayer_2102 } from './areas/AttackPlayer_2102';
import { AttackPlayer_4014 } from './areas/AttackPlayer_4014';
import { AttackPlayer_4017 } from './areas/AttackPlayer_4017';
import { AttackPlayer_4029 } from './areas/AttackPlayer_4029';
import { AttackPlayer_2112 } from './army/AttackPlayer_2112';
import { AttackPlayer_3002 } from './army/AttackPlayer_3002';
import { AttackPlayer_3012 } from './army/AttackPlayer_3012';
import { AttackPlayer_3032 } from './army/AttackPlayer_3032';
import { AttackPlayer_3041 } from './army/AttackPlayer_3041';
import { AttackPlayer_3051 } from './army/AttackPlayer_3051';
import { AttackPlayer_3072 } from './army/AttackPlayer_3072';
import { AttackPlayer_3082 } from './army/AttackPlayer_3082';
import { AttackPlayer_3102 } from './army/AttackPlayer_3102';
import { AttackPlayer_3112 } from './army/AttackPlayer_3112';
import { AttackPlayer_4013 } from './army/AttackPlayer_4013';
import { AttackPlayer_4019 } from './army/AttackPlayer_4019';
import { AttackPlayer_4023 } from './army/AttackPlayer_4023';
import { AttackPlayer_1033 } from './balls/AttackPlayer_1033';
import { AttackPlayer_1041 } from './balls/AttackPlayer_1041';
import { AttackPlayer_4022 } from './balls/AttackPlayer_4022';
import { AttackPlayer_4028 } from './balls/AttackPlayer_4028';
import { AttackPlayer_1000 } from './caster/AttackPlayer_1000';
import { AttackPlayer_1002 } from './caster/AttackPlayer_1002';
import { AttackPlayer_4027 } from './caster/AttackPlayer_4027';
import { AttackPlayer_4031 } from './caster/AttackPlayer_4031';
import type { AttackPlayerClass } from './FightPlayerUtil';
import { AttackPlayer_1 } from './projectiles/AttackPlayer_1';
import { AttackPlayer_1032 } from './projectiles/AttackPlayer_1032';
import { AttackPlayer_1040 } from './projectiles/AttackPlayer_1040';
import { AttackPlayer_1050 } from './projectiles/AttackPlayer_1050';
import { AttackPlayer_1052 } from './projectiles/AttackPlayer_1052';
import { AttackPlayer_1080 } from './projectiles/AttackPlayer_1080';
import { AttackPlayer_1082 } from './projectiles/AttackPlayer_1082';
import { AttackPlayer_1092 } from './projectiles/AttackPlayer_1092';
import { AttackPlayer_2012 } from './projectiles/AttackPlayer_2012';
import { AttackPlayer_2072 } from './projectiles/AttackPlayer_2072';
import { AttackPlayer_4000 } from './projectiles/AttackPlayer_4000';
import { AttackPlayer_4016 } from './projectiles/AttackPlayer_4016';
import { AttackPlayer_4025 } from './projectiles/AttackPlayer_4025';

/** The player of each skill expression. */
export const attackPlayers: Record<number, AttackPlayerClass> = {
  1: AttackPlayer_1,
  1000: AttackPlayer_1000,
  1002: AttackPlayer_1002,
  1012: AttackPlayer_1012,
  1021: AttackPlayer_1021,
  1022: AttackPlayer_1022,
  1030: AttackPlayer_1030,
  1032: AttackPlayer_1032,
  1033: AttackPlayer_1033,
  1040: AttackPlayer_1040,
  1041: AttackPlayer_1041,
  1042: AttackPlayer_1042,
  1050: AttackPlayer_1050,
  1052: AttackPlayer_1052,
  1060: AttackPlayer_1060,
  1080: AttackPlayer_1080,
  1082: AttackPlayer_1082,
  1092: AttackPlayer_1092,
  2001: AttackPlayer_2001,
  2002: AttackPlayer_2002,
  2010: AttackPlayer_2010,
  2012: AttackPlayer_2012,
  2022: AttackPlayer_2022,
  2032: AttackPlayer_2032,
  2072: AttackPlayer_2072,
  2073: AttackPlayer_2073,
  2082: AttackPlayer_2082,
  2092: AttackPlayer_2092,
  2102: AttackPlayer_2102,
  2112: AttackPlayer_2112,
  3002: AttackPlayer_3002,
  3012: AttackPlayer_3012,
  3032: AttackPlayer_3032,
  3041: AttackPlayer_3041,
  3051: AttackPlayer_3051,
  3072: AttackPlayer_3072,
  3082: AttackPlayer_3082,
  3102: AttackPlayer_3102,
  3112: AttackPlayer_3112,
  4000: AttackPlayer_4000,
  4013: AttackPlayer_4013,
  4014: AttackPlayer_4014,
  4016: AttackPlayer_4016,
  4017: AttackPlayer_4017,
  4019: AttackPlayer_4019,
  4022: AttackPlayer_4022,
  4023: AttackPlayer_4023,
  4025: AttackPlayer_4025,
  4027: AttackPlayer_4027,
  4028: AttackPlayer_4028,
  4029: AttackPlayer_4029,
  4031: AttackPlayer_4031,
};
