const email = /[A-Za-z0-9+._-]+@[A-Za-z0-9._-]+\.[A-Za-z0-9_-]+/g
const link = /(?:(?:https?|ftp):\/\/)?[\w-]+(?:\.[\w-]+)+(?:[\w.,@?^=%&:/~+#-]*[\w@?^=%&/~+#-])?/i

/** The first link of a text, as it is written there. */
export const getTextMessageLink = (text = '') => link.exec(text.replace(email, ''))?.[0] ?? null
