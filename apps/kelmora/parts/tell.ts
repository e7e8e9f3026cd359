import { refuse } from "#kit/notices/refuse.ts";
import { toast } from "#kit/notices/toast.ts";

/** Does something for the record, and says what came of it, or why it could not be kept. */
export function tell(deed: () => string): boolean {
  try {
    toast(deed(), 4000);
    return true;
  } catch (error) {
    return refuse(error);
  }
}
