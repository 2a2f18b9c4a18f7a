import { describe, expect, it, vi } from 'vitest'
import { MediaTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { simulateRestart } from '@/models/testing/simulate-restart'
import { requests } from '../create-current-user-model'
import { CurrentUserErrors } from '../current-user-state'
import { server, soon } from '../testing/back-end'
import { failed, fetched, tagged, tagging } from '../testing/media'
import { phone } from '../testing/phone'

const untagging = { method: 'DELETE', path: /tags\/thumbnail/ }

describe('another thumbnail', () => {
  it('is tagged before the old one loses its tag', async () => {
    await fetched()
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    phone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await soon(() => expect(tagged()).toEqual(['p42c']))
    expect(server.writes).toEqual([
      'PUT /photos/p42b/tags/thumbnail',
      'PUT /photos/p42c/tags/thumbnail',
      'DELETE /photos/p42a/tags/thumbnail',
      'DELETE /photos/p42b/tags/thumbnail',
    ])
    expect(phone.user.thumbnail).toBe('p42c')
  })

  it('is the only one on the phone until the old one has lost its tag, also after a restart', async () => {
    await fetched()
    const end = server.backEnd.faults.fail(untagging, 500)
    const marked = () => phone.user.media.filter(({ tags }) => tags.includes(MediaTag.Thumbnail))
    const isMain = () => expect(marked()).toMatchObject([{ basename: 'p42b' }])
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(isMain)
    await simulateRestart()
    phone.restart(requests)
    phone.currentUser.actions.fetchUserMedia()
    await soon(() => expect(phone.currentUser.store.currentUser.state.error).toBe(CurrentUserErrors.UserLoaded))
    isMain()
    expect(tagged()).toEqual(['p42a', 'p42b'])

    end()
    await soon(() => expect(tagged()).toEqual(['p42b']))
    await soon(() => expect(phone.user.formerThumbnails).toEqual([]))
  })

  it('is tagged at once although the last one’s old mark can’t be removed', async () => {
    await fetched()
    const end = server.backEnd.faults.silence(untagging)
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(() => expect(server.backEnd.requests.find(untagging)).toHaveLength(1))
    phone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await soon(() => expect(phone.user.thumbnail).toBe('p42c'))
    end()
    vi.advanceTimersByTime(15_000)
    await soon(() => expect(tagged()).toEqual(['p42c']))
  })

  it('is tagged also when it was the last one, whose tag is being removed at that moment', async () => {
    await fetched()
    const remove = server.backEnd.faults.hold(untagging)
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(() => expect(server.backEnd.requests.find(untagging).length).toBe(1))
    phone.currentUser.actions.updateThumbnail({ basename: 'p42a', mediaType: 'image/jpeg' })
    await soon(() => expect(phone.user.thumbnail).toBe('p42a'))
    remove()
    await soon(() => expect(tagged()).toEqual(['p42a']))
    await soon(() => expect(phone.user.formerThumbnails).toEqual([]))
    expect(tagged()).toEqual(['p42a'])
  })

  it('that got lost on the way holds up the next one for seconds only', async () => {
    await fetched()
    const end = server.backEnd.faults.silence(tagging)
    const lost = outcomeOf(phone.currentUser.actions.updateThumbnail, { basename: 'p42b', mediaType: 'image/jpeg' })
    phone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await soon(() => expect(server.backEnd.requests.find(tagging)).toHaveLength(1))
    end()
    vi.advanceTimersByTime(15_000)
    expect(await lost).toBe('failed')
    await soon(() => expect(tagged()).toEqual(['p42c']))
  })

  it('that was chosen on another phone meanwhile keeps its tag', async () => {
    await fetched()
    const end = server.backEnd.faults.fail(untagging, 500)
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(() => expect(tagged()).toEqual(['p42a', 'p42b']))
    for (const medium of server.anna.media) medium.tags = medium.baseName === 'p42a' ? ['thumbnail'] : []
    end()
    await soon(() => expect(phone.user.formerThumbnails).toEqual([]))
    expect(tagged()).toEqual(['p42a'])
  })

  it('takes the place also of one that another phone has chosen', async () => {
    await fetched()
    for (const medium of server.anna.media) medium.tags = medium.baseName === 'p42b' ? ['thumbnail'] : []
    phone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await soon(() => expect(tagged()).toEqual(['p42c']))
  })

  it('isn’t taken for another phone’s choice before its answer has come', async () => {
    await fetched()
    const read = server.backEnd.faults.hold({ method: 'GET', path: /photos\/origin/ })
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(() => expect(phone.user.thumbnail).toBe('p42b'))
    const end = server.backEnd.faults.loseAnswer(tagging)
    phone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await soon(() => expect(tagged()).toContain('p42c'))
    end()
    read()
    await soon(() => expect(tagged()).toEqual(['p42c']))
    expect(phone.user.thumbnail).toBe('p42c')
  })

  it('that is refused leaves the old one in place', async () => {
    await fetched()
    server.backEnd.faults.fail(tagging, 500)
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await failed()
    expect(tagged()).toEqual(['p42a'])
    expect(phone.user.thumbnail).toBe('p42a')
  })
})
