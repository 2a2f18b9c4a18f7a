import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { ShopRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import type { Gift } from '../../components/gift-item-card/gift-item-card'

/**
 * Returns a function that takes a gift, and then shows it. If the user has left the shop, the gift is shown when they
 * return.
 */
export const useGrabGift = () => {
  const [grabbedId, setGrabbedId] = useState('')
  const [granted, setGranted] = useState<Gift>()

  useFocusEffect(
    useCallback(() => {
      if (!granted) return
      setGranted(undefined)
      Navigator.navigate(ShopRoutes.GiftsModal, { gift: granted })
    }, [granted]),
  )

  const grab = useCallback(async (gift: Gift) => {
    setGrabbedId(gift.id)
    const outcome = await outcomeOf(context.benefits.actions.getDailyReward, { rewardId: gift.id })
    setGrabbedId('')
    if (outcome === 'done') setGranted(gift)
    else if (outcome === 'failed') showAlert(strings.error, strings['default-error-message'])
  }, [])

  return { grab, grabbedId }
}
