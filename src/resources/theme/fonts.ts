/** Each font weight is a separate font family. To make text bold, set `fontFamily`, not `fontWeight`. */
export const brandFontFamily = 'SFCompactDisplay-Regular'
export const brandFontFamilyMedium = 'SFCompactDisplay-Medium'
export const brandFontFamilySemibold = 'SFCompactDisplay-Semibold'
export const brandFontFamilyBold = 'SFCompactDisplay-Bold'
export const brandFontFamilyHeavy = 'SFCompactDisplay-Heavy'
export const brandFontFamilyItalicHeavy = 'SFCompactText-HeavyItalic'
