/** Thrown wherever the shop says no; the API turns it into an error response. */
export class Refusal extends Error {
  readonly status: number;

  constructor(message: string, status = 400) {
    super(message);
    this.status = status;
  }
}

export function refuse(message: string, status?: number): never {
  throw new Refusal(message, status);
}
