/** The style of texts with several lines. Don't use capital letters for such texts. */
export const paragraphStyle = { fontSize: 16, lineHeight: 22 }
