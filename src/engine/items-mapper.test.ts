import { expect, it } from 'vitest'
import { ActiveConsumableId, TotemType } from '@/core/enums'
import { UnityItemsMapper } from './items-mapper'

it('has a thing of its own for every treat, and a clone of whoever gets it', () => {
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
