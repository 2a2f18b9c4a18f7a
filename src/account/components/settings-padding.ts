/** Titles, captions and rows of the settings pages share it. */
export const SETTINGS_PADDING = 23
