/** A weight is a family of its own here: give a text the family, never a `fontWeight`. */
export const brandFontFamily = 'SFCompactDisplay-Regular'
export const brandFontFamilyMedium = 'SFCompactDisplay-Medium'
export const brandFontFamilySemibold = 'SFCompactDisplay-Semibold'
export const brandFontFamilyBold = 'SFCompactDisplay-Bold'
export const brandFontFamilyHeavy = 'SFCompactDisplay-Heavy'
export const brandFontFamilyItalicHeavy = 'SFCompactText-HeavyItalic'
