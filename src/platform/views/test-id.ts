import { platformName } from '@/platform/device/platform-name'

/** Returns a property with an id for automated tests. Pass the property to the control. */
export const testId = (id: string) => (platformName() === 'android' ? { accessibilityLabel: id } : { testID: id })
