/** For what is longer than a line: capitals are for titles. */
export const paragraph = { fontSize: 16, lineHeight: 22 }
