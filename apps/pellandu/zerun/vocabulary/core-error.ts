/** What the core could not do, as a sentence for the person. */
export class CoreError extends Error {
  readonly code?: string;
  constructor(message: string, code?: string) {
    super(message);
    this.name = "CoreError";
    this.code = code;
  }
}
