/**
 * A name without "https", "www" or a path only counts as a link with one of these endings. Other names may be two
 * sentences without a space between them.
 */
const ending = 'com|org|net|edu|gov|info|app|dev|shop|online|site|xyz|io|tv|eu|de|fr|uk|es|nl|pl|ch|ca|au|br|ua|jp'
/** The letters of most languages, because URLs can contain them. */
const letter = String.raw`\w\xc0-\u1fff\u3040-\ud7ff`
/** The rest of a URL, without the punctuation of the sentence. Brackets only belong to the URL in pairs. */
const tail = String.raw`(?:[^\s<>"()]*(?:[${letter}/#=&%~+-]|\([^\s<>"()]*\)))+`

/** Matches links, but no e-mail addresses. The link is the only group, so `split` returns texts and links in turn. */
const link = new RegExp(
  String.raw`(\b(?:[Hh]ttps?:\/\/|HTTPS?:\/\/|[Ww]ww\.)${tail}|` +
    String.raw`(?<![\w@.-])(?:[\w-]+\.)+(?:(?:${ending})(?![\w@-]|\.\w)(?:[/?#]${tail}|\/)?|[a-z]{2,}\/\w(?:${tail})?))`,
)

/** Splits a text at its links. Parts with an odd index are links, the others are text. */
export const splitAtLinks = (text: string) => text.split(link)

/** The first link in a text, exactly as the text contains it. Null if there is no link. */
export const getTextMessageLink = (text = '') => splitAtLinks(text)[1] ?? null
