import { useCallback, useState } from 'react'
import { StorageKeys } from '@/core/storage'
import { SECOND } from '@/core/utilities/duration'
import { useFocusEffectOnce } from '@/hooks'
import { showHintsOnce } from '@/totem/components/show-hints-once'

export enum TotemHintType {
  Food = 0,
  Fun = 1,
  Convo = 2,
}
const { Food, Convo } = TotemHintType

/**
 * The hints that explain the three bars for the totem's needs. They open automatically once after each sign-in. Later,
 * the user can open them with a press.
 */
export const useTotemHints = () => {
  const [open, setOpen] = useState<{ hint: TotemHintType; isSequence: boolean }>()

  const onStartHintsDisplaying = useCallback(() => setOpen((held) => held ?? { hint: Food, isSequence: true }), [])
  const onOpenHint = useCallback((hint: TotemHintType) => setOpen({ hint, isSequence: false }), [])
  const onNextHintOpen = useCallback(
    () => setOpen((held) => (held?.isSequence && held.hint < Convo ? { ...held, hint: held.hint + 1 } : undefined)),
    [],
  )

  useFocusEffectOnce((stop) => {
    const start = setTimeout(() => {
      stop()
      void showHintsOnce(StorageKeys.TotemHintsShown, onStartHintsDisplaying)
    }, 1.5 * SECOND)
    return () => clearTimeout(start)
  }, [])

  return { openHint: open?.hint, onStartHintsDisplaying, onOpenHint, onNextHintOpen }
}
