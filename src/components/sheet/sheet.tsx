import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { Portal } from 'react-native-teleport'
import { runAfterFirstScreen } from '@/core/first-screen'
import { createCodeLoader } from '@/core/load-code'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { usePrevious } from '@/hooks/screen/use-previous'
import { useStream } from '@/hooks/use-stream'
import type { BaseSheetProps } from './sheet-panel'

/** Without `lazy`: React would show the first sheet 300 ms late, also when its code is there. */
const panel = createCodeLoader(async () => (await import('./sheet-panel')).SheetPanel)

export interface SheetMethods {
  present: () => void
  dismiss: () => void
}

interface SheetProps extends BaseSheetProps {
  ref: Ref<SheetMethods>
  /** It is out of sight, whoever closed it: now something else can open. */
  onDismiss?: () => void
}

/**
 * Slides up over the whole screen, tab bar included. `sheet.current?.present()` opens it; it closes downwards, by a
 * touch beside it, by the back key and by `dismiss`. While another screen is in front it waits out of sight.
 */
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
  useEffect(() => runAfterFirstScreen(panel.load), []) // so that the first press finds it there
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

// Browsers need to be told whether it takes touches: not while its code is still on the way.
const open = { position: 'absolute', inset: 0, pointerEvents: 'auto' } as const
const closing = { ...open, pointerEvents: 'none' } as const
