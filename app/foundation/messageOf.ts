interface ResponseBody {
  message?: unknown;
  data?: unknown;
  /** The review services put their text here. */
  status?: unknown;
}

const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

/** The server's own text in a response body, wherever it was put. */
export function messageOf(body: ResponseBody | null | undefined) {
  const data: { errorMessage?: unknown; message?: unknown } = Object(body?.data);
  const { message }: { message?: unknown } = Object(body?.status);
  return (
    textOf(body?.message) ?? textOf(data.errorMessage) ?? textOf(data.message) ?? textOf(message)
  );
}
