/** What a phone is like. Its page finds this in the name of its window, as text. */
export interface PhoneSettings {
  /** A camera in the upper edge. Only iPhones have one unless told. */
  hasNotch?: boolean
  /** Android's three buttons at the lower edge, in place of a thin bar. */
  hasButtons?: boolean
  /** Neither bars nor a keyboard, as in a browser. */
  isBare?: boolean
  /** A push has started the script, and nobody has opened the application yet: a tap on the home screen does. */
  isClosed?: boolean
  /** Whether it shows the application's notifications. It asks whoever is undecided; all have allowed them unless told. */
  notifications?: 'allowed' | 'refused' | 'undecided'
  /** The application hears that a screen reader is on. */
  hasScreenReader?: boolean
  /** The 3D engine, which only iPhones can have. */
  has3d?: boolean
  /** How much larger than designed the letters are that follow the phone's settings. */
  fontScale?: number
}
