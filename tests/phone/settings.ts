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
}
