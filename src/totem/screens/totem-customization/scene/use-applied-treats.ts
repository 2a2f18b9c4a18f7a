import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { SECOND } from '@/core/utilities/duration'
import { useAvailableSkins, useConsumables } from '@/hooks'
import { type AppliedTreat, updateAppliedTreats } from './applied-treats'
import type { TotemSkins } from './random-places'

const UPDATE_INTERVAL = 20 * SECOND

/** The treats that have an effect now. The list is only updated while the screen is focused. */
export const useAppliedTreats = (skinId: TotemSkins['skinId']) => {
  const availableSkins = useAvailableSkins()
  const { activities, consumablesConfig } = useConsumables()
  const [appliedTreats, setAppliedTreats] = useState<AppliedTreat[]>([])

  useFocusEffect(
    useCallback(() => {
      const update = () =>
        setAppliedTreats((applied) =>
          updateAppliedTreats(applied, { activities, consumablesConfig, availableSkins, skinId }),
        )
      update()
      const updates = setInterval(update, UPDATE_INTERVAL)
      return () => clearInterval(updates)
    }, [activities, consumablesConfig, availableSkins, skinId]),
  )

  return appliedTreats
}
