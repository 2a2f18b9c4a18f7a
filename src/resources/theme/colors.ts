import { palette } from './palette'
import { screenColors } from './screen-colors'
import { styleVariables } from './style-variables'

/** Colours by what they mean. A meaning that a second screen needs gets its name here. */
export const colors = {
  text: styleVariables.$brandTextColor,
  secondaryText: styleVariables.$secondaryTextColor,
  placeholder: styleVariables.$secondaryTextColor,
  link: palette.electricPurple,
  /** Texts and icons on violet, pink or a photo. */
  onColor: styleVariables.$accentTextColor,

  background: styleVariables.$brandColor,
  /** Fields, cards and bubbles that lie on the background. */
  surface: styleVariables.$lightBlueColor,
  /** Where a photo will be: as the drawn avatar begins. */
  photoGround: screenColors.lilac,
  transparent: 'transparent',
  /** Dims what lies beneath a sheet. */
  scrim: palette.black5,
  shadow: palette.black2,
  separator: styleVariables.$chatItemsSeparatorColor,
  /** The violet ground of the loading screen and of everything before sign-in. */
  brandGround: palette.electricViolet,

  action: styleVariables.$mainPinkColor,
  disabled: palette.wistful,
  error: styleVariables.$errorColor,
  /** Red words on white; brighter reds can't be read well. */
  warning: palette.crimson,
  unread: palette.pomegranate,
  /** The ground of a price that somebody can't pay. */
  tooDear: palette.crimson,

  headerTitle: palette.navy,
  tabBar: palette.electricViolet8,
  activeTab: palette.teal,
} as const
