/* The back end's time. It decides when an auction ends, and phones are often minutes off. */
let offset = 0;

export const currentTime = () => Date.now() + offset;

/**
 * Takes the time from a response's `Date` header. That holds whole seconds, and was written at some
 * moment since `sentAt`, so the clock moves only as far as the header proves it wrong.
 */
export function correctClock(header: string | undefined, sentAt: number) {
  const written = new Date(header ?? NaN).getTime();
  if (Number.isNaN(written)) return;
  const least = written - Date.now();
  const most = written + 999 - sentAt;
  offset = Math.min(Math.max(offset, least), most);
}
