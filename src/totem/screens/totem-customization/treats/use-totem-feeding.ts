import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useMemo, useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { useDelayPopupsWhile } from '@/navigation/popups/use-delay-popups-while'
import { tick } from '@/platform/touch/haptics'
import { TREAT_FLIGHT_TIME } from '../layout'

/** In the window. */
export interface PicturePosition {
  x: number
  y: number
  size: number
}

export interface OwnedTreat {
  id: string
  image: string
  activity: string
  count: number
}

/** A treat on its way to the totem. */
export interface TreatBeingFed {
  key: number
  id: string
  image: string
  from: PicturePosition
  /** How many the user has besides. */
  left: number
  /** Missing as long as the back end hasn't answered. */
  outcome?: 'eaten' | 'refused'
}

let lastKey = 0

/** Offers treats to the totem at once; it eats them when the back end has accepted them. */
export const useTotemFeeding = (onEaten: () => void) => {
  const [offers, setOffers] = useState<TreatBeingFed[]>([])
  const [refusals, setRefusals] = useState(0)

  const feed = useCallback(
    async ({ id, image, activity, count }: OwnedTreat, from: PicturePosition) => {
      tick()
      const key = ++lastKey
      setOffers((open) => [...open, { key, id, image, from, left: count - 1 }])
      const arrival = new Promise((arrive) => setTimeout(arrive, TREAT_FLIGHT_TIME))
      const answer = await outcomeOf(context.currentUser.actions.applyConsumable, { id, activity })
      await arrival

      const outcome = answer === 'done' ? 'eaten' : 'refused'
      setOffers((open) => open.map((offer) => (offer.key === key ? { ...offer, outcome } : offer)))
      if (outcome === 'eaten') onEaten()
      else setRefusals((times) => times + 1)
    },
    [onEaten],
  )
  /** A treat may bring a new level. It is eaten first, and so are those that quickly follow. */
  const isFeeding = offers.length > 0
  useDelayPopupsWhile(isFeeding)

  /** Whoever comes back has seen how it ended. */
  useFocusEffect(
    useCallback(
      () => () => {
        setOffers((open) => open.filter(({ outcome }) => !outcome))
        setRefusals(0)
      },
      [],
    ),
  )

  const endOffer = useCallback((key: number) => setOffers((open) => open.filter((offer) => offer.key !== key)), [])

  /** What is left of treats that are on their way. */
  const counts = useMemo(
    () => Object.fromEntries(offers.flatMap(({ id, left, outcome }) => (outcome ? [] : [[id, left]]))),
    [offers],
  )
  return { offers, refusals, endOffer, feed, counts }
}
