/** For what is longer than a line: capitals are for titles. */
export const paragraphStyle = { fontSize: 16, lineHeight: 22 }
