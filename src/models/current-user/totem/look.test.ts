import { expect, it } from 'vitest'
import { wsEvents } from '@/api/events'
import { CustomizationSkinTone, TotemCustomizationCategorySingular } from '@/core/enums'
import { ANNA_ID } from '../../../../server/testing/client'
import { server, soon } from '../testing/back-end'
import { phone } from '../testing/phone'

const { SkinTone } = TotemCustomizationCategorySingular

it('doesn’t go back to what was only tried on, however late the answers are', async () => {
  const { actions, selectors } = phone.currentUser
  wsEvents.start(ANNA_ID)
  actions.fetchUserTotem()
  await soon(() => expect(phone.user.totem).toBeTruthy())
  await soon(() => expect(server.backEnd.world.streams.get(ANNA_ID)?.listeners.size).toBe(1))
  const own = phone.user.totem?.skinToneId ?? null
  server.anna.ownedItems.push(CustomizationSkinTone.Rainbowy)
  const seen = new Set<string | null | undefined>()
  server.backEnd.faults.loseAnswer({ method: 'PUT', path: /totems$/ })

  actions.applyTotemCustomization({ skinToneId: CustomizationSkinTone.Rainbowy, types: [SkinTone] })
  actions.applyTotemCustomization({ skinToneId: own, types: [SkinTone] })
  const watching = selectors.user$.subscribe(({ totem }) => seen.add(totem?.skinToneId))
  await soon(() => expect(server.writes).toHaveLength(2))
  await soon(() => expect(phone.user.totem?.unanswered).toBeUndefined())

  watching.unsubscribe()
  expect([...seen]).toEqual([own])
  expect(server.anna.totem?.skinToneId).toBe(own)
})
