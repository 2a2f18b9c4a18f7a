/** Request headers that the platform doesn't let the application set. */
export const forbiddenHeaders: readonly string[] = []
