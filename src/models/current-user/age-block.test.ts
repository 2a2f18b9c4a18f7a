import { expect, it, vi } from 'vitest'
import { UserTagType } from '@/core/enums'
import { markUserAsUnderAge } from './age-block'
import { advanceClockByOneMinute, errorResponse, simulatedPhone, successResponse } from './testing/simulated-phone'

it('marks an account as under age until the back end has taken it, and no other account', async () => {
  const apiPutUserTag = vi
    .fn(() => successResponse())
    .mockReturnValueOnce(errorResponse())
    .mockReturnValueOnce(errorResponse())
  simulatedPhone.restart({ apiPutUserTag })
  markUserAsUnderAge()
  await advanceClockByOneMinute()
  expect(apiPutUserTag).toHaveBeenCalledTimes(3)
  expect(simulatedPhone.user.tags).toEqual([UserTagType.Scam])

  apiPutUserTag.mockReturnValue(errorResponse())
  markUserAsUnderAge()
  simulatedPhone.signIn('')
  simulatedPhone.signIn('bob')
  await advanceClockByOneMinute()
  expect(apiPutUserTag).not.toHaveBeenCalledWith('bob', UserTagType.Scam)
})
