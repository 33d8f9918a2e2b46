/*
 * Holds the guild tasks, one row for each colour, and the texts that describe their conditions.
 * Each row offers three names and several variants of each condition, keyed from 1; the two
 * helpers repeat the key inside the entry, so both must stay equal. Demands grow with the row:
 * steps of 2, 4 and 6, stars of 1, 2 and 3, and as many generals as the row's key. The colour
 * demanded is that of the next row, so the BLUE task asks for VIOLET, and the last row asks for
 * RED.
 */
import { ColorType } from '#protocol';
import type { Table } from '../types';

/** The kinds of the first condition, in the order of their keys. */
const firstConditions = (step: number, stars: number, color: number) => ({
  1: { item: 1, num: step },
  2: { item: 2, num: stars },
  3: { item: 3, num: color },
});

/** The kinds of the second: a camp, a type and a sex, by their values in the generals' rows. */
const secondConditions = (camp: number, type: number, sex: number) => ({
  1: { type: 1, condition: camp },
  2: { type: 2, condition: type },
  3: { type: 3, condition: sex },
});

/** Rows of the table `guild_task`: one for each colour. */
export const guildTaskRows = {
  1: {
    task_color: ColorType.BLUE,
    general_limit: 1,
    need_time: 30,
    task_name: {
      1: { name: '巡視糧道', des: '糧道近來常有流寇出沒，派人前去巡視。' },
      2: { name: '招募鄉勇', des: '附近村落願出壯丁，需有人前去點驗。' },
      3: { name: '護送商隊', des: '軍團的商隊即將啟程，沿途須有人護送。' },
    },
    task_award: [
      { tid: 100013, num: 60 },
      { tid: 100002, num: 5000 },
    ],
    task_condition_1: firstConditions(2, 1, ColorType.VIOLET),
    task_condition_2: secondConditions(1, 1, 2),
    task_condition_3: { 1: { lvl: 20 }, 2: { lvl: 25 } },
  },
  2: {
    task_color: ColorType.VIOLET,
    general_limit: 2,
    need_time: 30,
    task_name: {
      1: { name: '夜探敵營', des: '敵營燈火通明，趁夜摸清其虛實再回報。' },
      2: { name: '修築關隘', des: '關隘年久失修，須有人督工，有人守備。' },
      3: { name: '勸降山寨', des: '山寨頭領有意歸順，一文一武同去最為穩妥。' },
    },
    task_award: [
      { tid: 100013, num: 120 },
      { tid: 130004, num: 2 },
    ],
    task_condition_1: firstConditions(4, 2, ColorType.ORANGE),
    task_condition_2: secondConditions(3, 2, 2),
    task_condition_3: { 1: { lvl: 30 }, 2: { lvl: 40 } },
  },
  3: {
    task_color: ColorType.ORANGE,
    general_limit: 3,
    need_time: 30,
    task_name: {
      1: { name: '火燒糧營', des: '敵軍屯糧之處守備空虛，三將齊出焚之。' },
      2: { name: '馳援邊城', des: '邊城被圍多日，援軍遲一刻便多一分危險。' },
      3: { name: '截斷歸路', des: '敵軍糧盡將退，在其歸路上設下埋伏。' },
    },
    task_award: [
      { tid: 100013, num: 200 },
      { tid: 130005, num: 1 },
      { tid: 110001, num: 5 },
    ],
    task_condition_1: firstConditions(6, 3, ColorType.RED),
    task_condition_2: secondConditions(2, 3, 1),
    task_condition_3: { 1: { lvl: 40 }, 2: { lvl: 50 } },
  },
};

/**
 * Some of these are halves of a sentence: 100934 and 100935 read as one with a number between
 * them, as do 100936 and 100937. Reword such a pair together.
 */
export const guildTaskTexts: Table = {
  100932: '今日的派遣次數已用完',
  100933: '派遣的武將人數不足',
  100934: '至少一名武將進階達到',
  100935: '階',
  100936: '至少一名武將達到',
  100937: '星',
  100938: '至少一名武將的品質不低於',
  100939: '至少一名武將來自',
  100940: '至少一名武將的類型為',
  100941: '至少一名武將的性別為',
  100942: '每名武將達到',
  100944: '武力',
  100945: '智力',
  100946: '統帥',
  101032: '派遣的武將人數已滿',
  101036: '沒有符合等級的空閒武將',
};
