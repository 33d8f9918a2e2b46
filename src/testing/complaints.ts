import { type LogLevel, LogLines } from '#core/lib/log';
import { resources } from '#engine';
import { LanguageUtil } from '#ui/util/LanguageUtil';

/** Gives a function that lists the log lines of these levels from now on, and every missing picture and text. */
export function watchComplaints(...levels: LogLevel[]): () => string[] {
  const lines: string[] = [];
  const lineWriter = LogLines.getInstance();
  lineWriter.addEventListener(
    LogLines.LINE,
    ({ data }) => levels.includes(data.level) && lines.push(data.values.join(' ')),
    lines,
  );
  resources.missingPictures.clear();
  return () => [
    ...lines,
    ...[...resources.missingPictures].map((key) => `missing picture: ${key}`),
    ...[...LanguageUtil.missingTexts].map((id) => `missing text: ${id}`),
  ];
}
