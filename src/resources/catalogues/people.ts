/** The pronouns that users can choose. Both lists have the same order, so "she" and "her" have the same index. */
export const pronouns = {
  nouns: ['she', 'he', 'they', 'ne', 've', 'xe', 'ey', 'ze'],
  affiliations: ['her', 'him', 'them', 'nem', 'ver', 'xem', 'em', 'zir'],
}

export const interests = [
  'Corona2021',
  'Music',
  'GUCCI',
  'Eurovision2021',
  'Netflix',
  'Summer',
  'TikTok',
  'DC',
  'SnowPircer',
  'NightShow',
  'Travel',
  'Shopping',
  'Cooking',
  'Cars',
]
