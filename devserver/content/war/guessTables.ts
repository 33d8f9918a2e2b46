/** An answer with a picture of its own, or with words. */
const [PICTURE, WORDS] = [1, 2];

interface Answer {
  index: number;
  answer_type: number;
  answer_content: string;
}

const inWords = (...answers: string[]): Answer[] =>
  answers.map((answer_content, index) => ({ index: index + 1, answer_type: WORDS, answer_content }));

/** The three countries, by their banners. */
const countries = (): Answer[] => [1, 2, 3].map((index) => ({ index, answer_type: PICTURE, answer_content: '' }));

const asked = (words: string) => `<font color='#edac00'>${words}</font>`;

/** Two questions for each of the three themes: the countries, the cities and the players. */
export const guessRows: Record<number, { guess_type: number; question: string; answer: Answer[] }> = {
  1: { guess_type: 1, question: `活動結束時，${asked('哪一國')}佔領的城池最多？`, answer: countries() },
  2: { guess_type: 1, question: `${asked('哪一國')}最先失去一座城池？`, answer: countries() },
  3: { guess_type: 2, question: `活動結束時，${asked('哪一國')}佔領中心城池？`, answer: countries() },
  4: {
    guess_type: 2,
    question: `中心城池會易主${asked('幾次')}？`,
    answer: inWords('不超過3次', '4次以上'),
  },
  5: { guess_type: 3, question: `戰功第一名會出自${asked('哪一國')}？`, answer: countries() },
  6: {
    guess_type: 3,
    question: `戰功第一名會取勝${asked('多少場')}？`,
    answer: inWords('不到5場', '5至9場', '10場以上'),
  },
};

const silver = (num: number) => ({ tid: 100002, num });
const token = (num: number) => ({ tid: 130006, num });

/** By the final score; both ends belong to the band, and the last one has no upper end. */
export const guessAwardRows = {
  1: { min_point: 1, max_point: 999, reward: [silver(20_000), token(1)] },
  2: { min_point: 1000, max_point: 1999, reward: [silver(50_000), token(4)] },
  3: { min_point: 2000, max_point: 0, reward: [silver(100_000), token(10)] },
};
