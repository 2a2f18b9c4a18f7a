import { lightClass } from './light-class'
import type * as native from './light-view'

export const LightView: typeof native.LightView = ({ style, children }) => (
  <div className={lightClass(style)}>{children}</div>
)

export const LightText: typeof native.LightText = ({ style, children }) => (
  <div dir="auto" className={lightClass([text, style])}>
    {children}
  </div>
)

const text = { display: 'block', whiteSpace: 'pre-wrap', overflowWrap: 'break-word' }
