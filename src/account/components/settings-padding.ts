/** In points. The left padding of the settings and the FAQ. */
export const SETTINGS_PADDING = 23
