/** So long may the back end take over a result before the person hears that something is wrong. */
export const PATIENCE = 45_000
