import { expect, it } from 'vitest'
import { wsEvents } from '@/api/events'
import { CustomizationSkinTone, TotemCustomizationCategorySingular } from '@/core/enums'
import { ANNA_ID } from '../../../../server/testing/client'
import { testServer, waitUntil } from '../testing/back-end'
import { simulatedPhone } from '../testing/simulated-phone'

const { SkinTone } = TotemCustomizationCategorySingular

it('never shows an old look of the totem again, even after lost responses', async () => {
  const { actions, selectors } = simulatedPhone.currentUser
  wsEvents.start(ANNA_ID)
  actions.fetchUserTotem()
  await waitUntil(() => expect(simulatedPhone.user.totem).toBeTruthy())
  await waitUntil(() => expect(testServer.backEnd.world.streams.get(ANNA_ID)?.listeners.size).toBe(1))
  const own = simulatedPhone.user.totem?.skinToneId ?? null
  testServer.anna.ownedItems.push(CustomizationSkinTone.Rainbowy)
  const seen = new Set<string | null | undefined>()
  testServer.backEnd.faults.loseAnswer({ method: 'PUT', path: /totems$/ })

  actions.applyTotemCustomization({ skinToneId: CustomizationSkinTone.Rainbowy, types: [SkinTone] })
  actions.applyTotemCustomization({ skinToneId: own, types: [SkinTone] })
  const watching = selectors.user$.subscribe(({ totem }) => seen.add(totem?.skinToneId))
  await waitUntil(() => expect(testServer.writes).toHaveLength(2))
  await waitUntil(() => expect(simulatedPhone.user.totem?.unanswered).toBeUndefined())

  watching.unsubscribe()
  expect([...seen]).toEqual([own])
  expect(testServer.anna.totem?.skinToneId).toBe(own)
})
