import { expect, it, vi } from 'vitest'
import { UserTagType } from '@/core/enums'
import { markUserAsUnderAge } from './age-block'
import { advanceClockByOneMinute, errorResponse, simulatedPhone, successResponse } from './testing/simulated-phone'

it('marks the user’s account as under age, even after two failed requests', async () => {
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
