import { expect, it } from 'vitest'
import { unityViewService as service, type UnityViewProps } from './unity-view-service'

const bar = { pageX: 120, pageY: 700, width: 150, height: 120 }
const scene = { pageX: 0, pageY: 90, width: 390, height: 300 }

it('moves the 3D view back to a stored position', () => {
  service.applyTotemCustomizationScreenCoordinates()
  expect(service.getValue()).toMatchObject({ position: 'NavBar', pageX: -100, isVisible: false })

  service.setTopBarCoordinates(bar)
  service.open()
  service.setTotemCustomizationScreenCoordinates(scene)
  service.setMeta('Outfits')
  expect(service.getScreenLabel()).toBe('TotemScreen_Outfits')

  service.applyTopBarCoordinates()
  expect(service.getValue()).toMatchObject({ ...bar, position: 'NavBar', isVisible: true, meta: null })
  expect(service.getValue().oldState).toMatchObject({ ...scene, oldState: null })
  expect(service.getScreenLabel()).toBe('NavBar')

  service.hide()
  service.applyTotemCustomizationScreenCoordinates()
  expect(service.getValue()).toMatchObject({ ...scene, isVisible: false, meta: { totemCustomizationTab: 'Treats' } })
})

it('doesn’t emit when the same tab is set again', () => {
  const told: UnityViewProps[] = []
  const following = service.onGetNewCoordinates().subscribe((state) => told.push(state))
  service.hide()
  service.hide()
  service.setMeta('Powers')
  service.setMeta('Powers')
  following.unsubscribe()
  expect(told).toHaveLength(4)
})
