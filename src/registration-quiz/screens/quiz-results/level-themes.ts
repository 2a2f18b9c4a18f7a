import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette, screenColors } from '@/resources/theme'

/** How the results look on each level. */
export const purpleLevelTheme = {
  ground: palette.electricViolet,
  ink: colors.onColor,
  accent: palette.teal,
  emblem: images.purpleLevelEmblem,
  subtitle: strings['thinking-level-young'],
}

export const orangeLevelTheme = {
  ground: palette.orange,
  ink: colors.text, // white can't be read on orange
  accent: screenColors.electricYellow,
  emblem: images.orangeLevelEmblem,
  subtitle: strings['thinking-level-old'],
}
