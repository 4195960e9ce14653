import type { Measure, Readings } from './measure.ts';

const figuresOf = (rounds: Readings[], name: string) =>
  rounds.map((readings) => readings[name] ?? NaN).sort((one, other) => one - other);

function median(sorted: number[]) {
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? NaN) + (sorted[Math.ceil(middle)] ?? NaN)) / 2;
}

const rounded = (figure = NaN) => Number(figure.toFixed(figure < 10 ? 1 : 0));

const withRange = (sorted: number[]) =>
  `${rounded(median(sorted))} (${rounded(sorted[0])} to ${rounded(sorted.at(-1))})`;

export function printVerdict(aim: string, isMet: boolean) {
  console.log(`Aim: ${aim}. ${isMet ? 'Met' : 'Missed'}.`);
}

/** Prints the medians of all rounds with their range, side by side. */
export function report({ title, aim }: Measure, app: Readings[], bare: Readings[]) {
  const names = Object.keys(app[0] ?? {});
  const byName = <Value>(valueOf: (name: string) => Value) =>
    Object.fromEntries(names.map((name) => [name, valueOf(name)]));
  const mediansOf = (rounds: Readings[]) => byName((name) => median(figuresOf(rounds, name)));

  function rowFor(name: string) {
    const [ours, least] = [figuresOf(app, name), figuresOf(bare, name)];
    const ratio = median(least) > 0 ? { ratio: rounded(median(ours) / median(least)) } : {};
    return { app: withRange(ours), 'bare page': withRange(least), ...ratio };
  }

  console.log(`\n${title} (${app.length} rounds)`);
  console.table(byName(rowFor));
  if (aim) printVerdict(aim.text, aim.isMet(mediansOf(app), mediansOf(bare)));
}
