import { platformName } from '@/platform/device/platform-name'

/** Names a control for automated tests; spread it into the control's properties. */
export const testId = (id: string) => (platformName() === 'android' ? { accessibilityLabel: id } : { testID: id })
