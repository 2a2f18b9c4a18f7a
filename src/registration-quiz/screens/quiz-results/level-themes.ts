import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette, screenColors } from '@/resources/theme'

/** The colours, picture and subtitle of the quiz results. Users with the mental level "purple" see this theme. */
export const purpleLevelTheme = {
  ground: palette.electricViolet,
  ink: colors.onColor,
  accent: palette.teal,
  emblem: images.purpleLevelEmblem,
  subtitle: strings['thinking-level-young'],
}

export const orangeLevelTheme = {
  ground: palette.orange,
  ink: colors.text, // dark text, because white text isn't readable on orange
  accent: screenColors.electricYellow,
  emblem: images.orangeLevelEmblem,
  subtitle: strings['thinking-level-old'],
}
