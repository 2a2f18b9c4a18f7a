/** Endings that say by themselves that a name is a page's. With others people just leave out a space after a full stop. */
const ending = 'com|org|net|edu|gov|info|app|dev|shop|online|site|xyz|io|tv|eu|de|fr|uk|es|nl|pl|ch|ca|au|br|ua|jp'
/** Letters of any language, as browsers copy them. Between them lie the signs of typography. */
const letter = String.raw`\w\xc0-\u1fff\u3040-\ud7ff`
/** Up to the last letter or sign that doesn't only end the sentence. Brackets belong to it when both do. */
const tail = String.raw`(?:[^\s<>"()]*(?:[${letter}/#=&%~+-]|\([^\s<>"()]*\)))+`

/** With its address between the other parts, since that is the only group. No mail address holds one. */
const link = new RegExp(
  String.raw`(\b(?:[Hh]ttps?:\/\/|HTTPS?:\/\/|[Ww]ww\.)${tail}|` +
    String.raw`(?<![\w@.-])(?:[\w-]+\.)+(?:(?:${ending})(?![\w@-]|\.\w)(?:[/?#]${tail}|\/)?|[a-z]{2,}\/\w(?:${tail})?))`,
)

/** A text and the links in it, by turns: every other part is a link. */
export const splitAtLinks = (text: string) => text.split(link)

/** The first link of a text, as it is written there. */
export const getTextMessageLink = (text = '') => splitAtLinks(text)[1] ?? null
