import { expect, it, vi } from 'vitest'
import { UserTagType } from '@/core/enums'
import { markUnderAge } from './age-block'
import { failure, ok, phone, settle } from './testing/phone'

it('marks an account as under age until the back end has taken it, and no other account', async () => {
  const apiPutUserTag = vi
    .fn(() => ok())
    .mockReturnValueOnce(failure())
    .mockReturnValueOnce(failure())
  phone.restart({ apiPutUserTag })
  markUnderAge()
  await settle()
  expect(apiPutUserTag).toHaveBeenCalledTimes(3)
  expect(phone.user.tags).toEqual([UserTagType.Scam])

  apiPutUserTag.mockReturnValue(failure())
  markUnderAge()
  phone.signIn('')
  phone.signIn('bob')
  await settle()
  expect(apiPutUserTag).not.toHaveBeenCalledWith('bob', UserTagType.Scam)
})
