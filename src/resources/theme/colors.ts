import { palette } from './palette'
import { screenColors } from './screen-colors'
import { styleVariables } from './style-variables'

/**
 * Colours with names that describe their purpose. If several screens use a colour for the same purpose, add a name
 * here.
 */
export const colors = {
  text: styleVariables.$brandTextColor,
  secondaryText: styleVariables.$secondaryTextColor,
  placeholder: styleVariables.$secondaryTextColor,
  link: palette.electricPurple,
  /** The colour of texts and icons on a strong colour or on a photo. */
  onColor: styleVariables.$accentTextColor,

  background: styleVariables.$brandColor,
  /** The colour of fields and cards on the background. */
  surface: styleVariables.$lightBlueColor,
  /** The colour behind a picture until the picture is loaded. */
  photoGround: screenColors.lilac,
  transparent: 'transparent',
  /** The half-transparent black behind sheets and dialogs, and of text shadows. */
  scrim: palette.black5,
  shadow: palette.black2,
  separator: styleVariables.$chatItemsSeparatorColor,
  /** The violet background of many screens, such as the profile. */
  brandGround: palette.electricViolet,

  action: styleVariables.$mainPinkColor,
  disabled: palette.wistful,
  error: styleVariables.$errorColor,
  /** The colour of red text on white. Brighter reds would be hard to read. */
  warning: palette.crimson,
  unread: palette.pomegranate,
  /** The background of a price that the user can't pay. */
  tooDear: palette.crimson,

  headerTitle: palette.navy,
  tabBar: palette.electricViolet8,
  activeTab: palette.teal,
} as const
