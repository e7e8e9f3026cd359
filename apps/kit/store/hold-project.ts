const WAIT_MS = 1500;

/**
 * For what only one window may have open, by its key in the store: two that write whole documents would overwrite each
 * other. Answers the way to let go, or nothing while another window has it; a page that was just reloaded takes a moment
 * to let go.
 */
export async function holdProject(key: string): Promise<(() => void) | undefined> {
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  return new Promise((resolve) => {
    const signal = AbortSignal.timeout(WAIT_MS);
    navigator.locks
      .request(key, { signal }, () => {
        resolve(release);
        return released;
      })
      .catch(() => resolve(undefined));
  });
}
