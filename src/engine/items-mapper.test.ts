import { expect, it } from 'vitest'
import { ActiveConsumableId, TotemType } from '@/core/enums'
import { UnityItemsMapper } from './items-mapper'

it('finds a different item in the room for each treat', () => {
  const things = () => Object.keys(ActiveConsumableId).map(UnityItemsMapper.mapMobileItemToUnity)
  const withoutTotem = things()
  expect(withoutTotem.filter((thing) => thing === undefined)).toHaveLength(1)

  UnityItemsMapper.setCurrentTotem(TotemType.Lally)
  expect(things()).toContain('LottyClone')
  expect(new Set(things()).size).toBe(withoutTotem.length)

  UnityItemsMapper.resetCurrentTotem()
  expect(things()).toEqual(withoutTotem)
  expect(UnityItemsMapper.mapMobileItemToUnity('your-super-clone')).toBeUndefined()
})
