import { type TransitionEvent, useState } from 'react'
import { useKeyboard } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { isKeyboardExpected } from '../use-gif-panel-space'
import type * as native from './gif-panel-container'
import { gifPanelHeight } from './gif-panel-sizes'

/** Animates the panel's height when it opens or closes. The content is removed after the animation. */
export const GifPanelContainer: typeof native.GifPanelContainer = ({ isOpen, field, children }) => {
  const [isLeaving, setIsLeaving] = useState(false)
  const [wasOpen, setWasOpen] = useState(isOpen)
  const [glides, setGlides] = useState(true)
  const isCalm = useReducedMotion()
  const keyboard = useKeyboard()
  if (isOpen !== wasOpen) {
    // The keyboard has its own animation, so the panel isn't animated when the keyboard opens or closes.
    const isAlone = !isCalm && keyboard === 0 && !isKeyboardExpected(field)
    setWasOpen(isOpen)
    setGlides(isAlone)
    setIsLeaving(!isOpen && isAlone)
  }
  const end = ({ target, currentTarget }: TransitionEvent) => target === currentTarget && setIsLeaving(false)

  return (
    <div
      inert={!isOpen}
      onTransitionEnd={end}
      style={{
        height: isOpen ? gifPanelHeight : 0,
        overflow: 'hidden',
        transition: glides ? 'height 250ms cubic-bezier(0.2, 0.8, 0.2, 1)' : 'none',
      }}
    >
      {(isOpen || isLeaving) && children}
    </div>
  )
}
