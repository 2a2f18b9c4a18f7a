import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useMemo, useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { useDelayPopupsWhile } from '@/navigation/popups/use-delay-popups-while'
import { tick } from '@/platform/touch/haptics'
import { TREAT_FLIGHT_TIME } from '../layout'

/** In points. The size of a treat's picture, and its position in the window. */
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

/** A treat that is on its way to the totem. */
export interface TreatBeingFed {
  key: number
  id: string
  image: string
  from: PicturePosition
  /** How many of these treats the user has left. */
  left: number
  /** Whether the totem has eaten the treat. Undefined until the treat has arrived and the server has responded. */
  outcome?: 'eaten' | 'refused'
}

let lastKey = 0

/** Feeds the totem. The treat flies to the totem at once, while the server checks the request. */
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
  /** Popups wait until the totem has finished eating. */
  const isFeeding = offers.length > 0
  useDelayPopupsWhile(isFeeding)

  /** When the user leaves the screen, removes the treats that the totem has eaten or refused. */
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

  /** How many treats the user has left, by the treat's id. Contains only treats whose `outcome` is still undefined. */
  const counts = useMemo(
    () => Object.fromEntries(offers.flatMap(({ id, left, outcome }) => (outcome ? [] : [[id, left]]))),
    [offers],
  )
  return { offers, refusals, endOffer, feed, counts }
}
