import { strings } from '@/resources/strings'
import { BEN } from '../../server/testing/client'
import { test } from '../fixtures'
import { expectNoPlaceIn } from '../photo-with-place'
import { signIn } from '../sign-in'
import { openScreen, start } from './phone'

test('a photo doesn’t tell where it was taken', async ({ page, backEnd }, { project }) => {
  await signIn(page, backEnd)
  await start(page)
  await openScreen(page, 'Chat', { userId: BEN })
  const kind = project.name === 'android' ? 'photo' : 'media'
  await expectNoPlaceIn(page, backEnd, strings[`media-picker-choose-${kind}-button-title`])
})
