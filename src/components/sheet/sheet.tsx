import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { Portal } from 'react-native-teleport'
import { runAfterFirstScreen } from '@/core/first-screen'
import { createCodeLoader } from '@/core/load-code'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { usePrevious } from '@/hooks/screen/use-previous'
import { useStream } from '@/hooks/use-stream'
import type { BaseSheetProps } from './sheet-panel'

/** Loads the code of sheets. With React's `lazy`, the first sheet would appear 300 ms late. */
const panel = createCodeLoader(async () => (await import('./sheet-panel')).SheetPanel)

export interface SheetMethods {
  present: () => void
  dismiss: () => void
}

interface SheetProps extends BaseSheetProps {
  ref: Ref<SheetMethods>
  /** Called when the sheet has closed completely. Wait for this before you open another sheet or screen. */
  onDismiss?: () => void
}

/** A sheet above the whole screen, including the tab bar. Open the sheet with `sheet.current?.present()`. */
export const Sheet = ({ ref, onDismiss, ...look }: SheetProps) => {
  const SheetPanel = useStream(panel.code$)
  const [isWanted, setIsWanted] = useState(false)
  const [isVisible, setIsVisible] = useState(false)
  const isOpen = useIsScreenFocused() && isWanted
  const isPresent = isWanted || isVisible
  const wasPresent = usePrevious(isPresent)

  useImperativeHandle(
    ref,
    () => ({
      present: () => {
        panel.load()
        setIsWanted(true)
      },
      dismiss: () => setIsWanted(false),
    }),
    [],
  )
  useEffect(() => runAfterFirstScreen(panel.load), []) // loads the code before the user opens the first sheet
  useEffect(() => {
    if (wasPresent && !isPresent) onDismiss?.()
  })

  if (!isPresent) return null
  return (
    <Portal hostName="sheets" style={isOpen && isVisible ? open : closing}>
      {SheetPanel && (
        <SheetPanel {...look} isOpen={isOpen} onClose={() => setIsWanted(false)} onVisible={setIsVisible} />
      )}
    </Portal>
  )
}

// In browsers, `pointerEvents` decides whether the portal receives touches.
const open = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const
const closing = { ...open, pointerEvents: 'none' } as const
